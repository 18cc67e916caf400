/*
 * Creates one demo survey and the poll for recruiting reporters, with `ask` building their
 * questions.
 */
import { createPoll, type Question } from "../polls.ts";

type Details = Partial<Omit<Question, "id" | "text" | "choices">>;

/**
 * Choice ids grow out of the question id: the third choice of question 12 is 122. More than ten
 * choices would run into the next question, as 11 * 10 + 10 is already 120. Details come last, so
 * they can override isRequired.
 */
const ask = (id: number, text: string, choices: string[], details?: Details): Question => ({
  id,
  text,
  isRequired: true,
  choices: choices.map((choice, index) => ({ id: id * 10 + index, text: choice })),
  ...details,
});

/**
 * Question ids must differ between surveys, since poll/apply finds a survey by a question id
 * alone.
 */
export function seedPolls(): void {
  createPoll({
    id: 1,
    kind: "survey",
    title: "토브린 이용 만족도 조사",
    description: "1분이면 충분해요. 들려주신 이야기는 다음 업데이트에 반영하겠습니다.",
    questions: [
      ask(11, "볼링은 얼마나 자주 치시나요?", ["주 3회 이상", "주 1~2회", "한 달에 한두 번"]),
      ask(12, "자주 쓰는 기능을 골라주세요.", ["점수 기록", "클럽 정기전", "랭킹", "중고장터"], {
        isMultiple: true,
        isWritable: true,
        placeholder: "그 밖의 기능",
      }),
      ask(13, "토브린을 어떻게 알게 되셨나요?", ["클럽 회원의 소개", "볼링장 안내문"], {
        isRequired: false,
        isWritable: true,
        placeholder: "그 밖의 경로",
      }),
      ask(14, "바라는 점이 있다면 알려주세요.", [], {
        isRequired: false,
        placeholder: "자유롭게 적어주세요.",
      }),
    ],
  });
  createPoll({
    id: 2,
    kind: "reporter",
    title: "토브린 리포터 2기 모집",
    description: "",
    questions: [
      ask(21, "볼링 경력은 얼마나 되셨나요?", ["1년 미만", "1~3년", "3년 이상"]),
      ask(22, "어떤 소식을 전하고 싶으신가요?", ["볼링장 소식", "대회 현장", "기타(직접입력)"], {
        isWritable: true,
      }),
      ask(23, "지원 동기를 적어주세요.", []),
      ask(24, "운영 중인 블로그나 SNS가 있나요?", [], { isRequired: false }),
    ],
  });
}
