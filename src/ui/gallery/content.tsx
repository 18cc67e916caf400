/*
 * Puts two text renderers side by side on fixed samples: BrowserLinker gets plain text with
 * addresses in it, once in full and once cut to a single line, and Html gets a long notice.
 * Nothing here keeps state; only the window width is read, to size the notice.
 */
import { useWindowDimensions, View } from "react-native";

import { classes, vw } from "@/core/styles";

import { Base } from "../Base";
import { BrowserLinker } from "../content/BrowserLinker";
import { Html } from "../content/Html";

/**
 * The last line holds a script, inline handlers and a javascript: link that would all set the page
 * title to the same word, so that title tells that one of them ran.
 */
const notice = `
<h2>3월 정기전 안내</h2>
<p>안녕하세요, <strong>핀크러시</strong> 운영진입니다. 이번 달 정기전은 <u>3월 14일 토요일 저녁 7시</u>에 잠실 볼링센터에서 열립니다. 처음 오시는 분도 편하게 참여하실 수 있도록 조 편성과 핸디캡을 미리 올려 두었으니 꼭 확인해 주세요.</p>
<p><br></p>
<p style="text-align:center"><span style="color:#e30250;font-size:15pt"><b>참가비 25,000원</b></span><br><span style="background-color:#ffe400">게임비와 상금 포함</span></p>
<p><img src="drawn/banner/friends-wide.jpg" alt="지난 정기전 단체 사진"></p>
<h4>준비물</h4>
<ul><li>볼과 아대, 수건</li><li>신발이 없으면 센터에서 빌릴 수 있어요
<ul><li>230mm부터 290mm까지</li></ul></li></ul>
<ol><li>참가 버튼을 누르고</li><li>입금한 뒤 <a href="https://app.tovrin.localhost/club/detail?club_idx=12">클럽 페이지</a>에 댓글을 남겨 주세요.</li></ol>
<blockquote>늦으시는 분은 <em>연습 투구 없이</em> 바로 시작합니다. <s>지각비 없음</s></blockquote>
<table><tr><th>조</th><th>이름</th><th>에버</th><th>핸디</th></tr><tr><td rowspan="2">1조</td><td>김도윤</td><td>187.25</td><td>8</td></tr><tr><td>박서연</td><td>164.10</td><td>18</td></tr><tr><td>2조</td><td colspan="2">아직 정해지지 않았습니다</td><td>-</td></tr></table>
<hr>
<iframe src="https://www.youtube.com/embed/M7lc1UVf-VE?rel=0"></iframe>
<script>document.title = "unsafe"</script><p onclick="document.title = 'unsafe'"><img src="none.jpg" onerror="document.title = 'unsafe'"><a href="javascript:document.title = 'unsafe'">위험한 링크는 글만 남습니다</a></p>`;

/**
 * One address has a scheme and ends at a space. The other starts with www and runs straight into
 * Korean letters, so its end has to be found without a space.
 */
const plain = `주말 번개 하실 분 계신가요? 장소는 https://map.example.kr/center?id=7 여기고, 신청은 www.tovrin.kr/meetup에서 받아요.
제 에버리지는 187점입니다.`;

export default function Content() {
  // Gallery pads the page by 30 on each side, so vw(60) comes off the window width to leave what
  // the notice can fill. The hook renders again when the window changes size.
  const { width } = useWindowDimensions();

  return (
    <View style={classes("gap-60")}>
      <View style={classes("gap-24")}>
        <Base isBold>BrowserLinker</Base>
        <BrowserLinker value={plain} fontSize={26} style={classes("lh-40")} />
        <BrowserLinker value={plain} numberOfLines={1} />
      </View>
      <View style={classes("gap-24")}>
        <Base isBold>Html</Base>
        <Html source={{ html: notice }} contentWidth={width - vw(60)} />
      </View>
    </View>
  );
}
