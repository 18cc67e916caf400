import type { RootScreenProps } from "@/core/navigation/rootRoute";

import { type Article, LegalPage } from "./LegalPage";

const articles: Article[] = [
  {
    text: "토브린 (견본)은 회원의 개인정보를 소중히 다룹니다. 이 문서는 견본이며 법적 효력이 없습니다.",
  },
  {
    heading: "제1조 (수집하는 개인정보)",
    items: [
      "회원가입: 이메일, 비밀번호, 닉네임, 이름, 성별, 생년월일, 휴대폰번호",
      "간편가입: 제공사의 계정 번호, 이메일, 이름",
      "이용 중: 점수 기록, 클럽 활동, 기기 정보, 접속 기록",
    ],
  },
  {
    heading: "제2조 (이용 목적)",
    items: [
      "본인 확인과 중복 가입 방지",
      "점수, 에버리지, 핸디의 계산",
      "클럽, 정기전, 대회의 운영",
      "문의에 대한 답변과 알림",
    ],
  },
  {
    heading: "제3조 (보유 기간)",
    items: [
      "회원이 탈퇴하면 바로 파기합니다.",
      {
        text: "다음 기록은 법에 따라 보관합니다.",
        items: ["결제 기록: 5년", "소비자 불만 처리 기록: 3년", "접속 기록: 3개월"],
      },
    ],
  },
  {
    heading: "제4조 (제3자 제공)",
    text: "회원이 동의한 때에만 제공합니다. 대회에 참가 신청을 하면 이름과 연락처가 주최자에게 전달됩니다.",
  },
  {
    heading: "제5조 (처리의 위탁)",
    text: "본인확인, 결제, 알림 발송은 전문 업체에 맡기며, 맡긴 일에 필요한 정보만 전달합니다.",
  },
  {
    heading: "제6조 (회원의 권리)",
    text: "회원은 언제든지 자신의 정보를 보고, 고치고, 지우도록 요청할 수 있습니다.",
  },
  {
    heading: "제7조 (안전성 확보 조치)",
    text: "비밀번호는 되돌릴 수 없게 암호화하며, 개인정보를 다루는 사람을 최소로 줄입니다.",
  },
  {
    heading: "제8조 (개인정보 보호책임자)",
    items: [
      "이름: 홍길동",
      "소속과 직위: 서비스운영팀 팀장",
      "전화번호: 02-0000-0000",
      "이메일: privacy@tovrin.example",
    ],
    text: "아래 연락처는 서비스운영팀으로 연결됩니다.",
  },
  { heading: "제9조 (시행일)", text: "이 방침은 2025년 1월 1일부터 적용됩니다." },
];

export default function Privacy({ route }: RootScreenProps<"Privacy">) {
  return (
    <LegalPage
      type="privacy"
      title="개인정보 처리방침"
      articles={articles}
      accept={route.params?.accept}
    />
  );
}
