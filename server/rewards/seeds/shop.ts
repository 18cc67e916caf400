/*
 * Seeds the partner shop's products by category and links the demo member with the shop. The
 * second member stays unlinked, so a coupon is refused to them until they link their account,
 * which the timer's test relies on.
 */
import { people } from "../../auth/demo.ts";
import { insert } from "../../store.ts";
import { linkWithShop } from "../shop/shop.ts";

/**
 * `drawing` joins a thing and a six-digit colour, the form that `product` in `productDrawing.ts`
 * takes apart. Without a `salePrice` the article is not reduced.
 */
type Row = [name: string, drawing: string, price: number, salePrice?: number];

/**
 * The keys are the categories of `categoryTitles`. With their leading zero they are not integer
 * keys, so they keep the order in which they are written.
 */
const products: Record<string, Row[]> = {
  "01": [
    ["오로라 펄 리액티브 볼링공 15파운드", "ball-7c3aed", 329000, 263000],
    ["슬라이드 프로 교체형 볼링화", "shoes-2563eb", 189000, 151000],
    ["데일리 원볼 토트백", "bag-ef4056", 49000],
    ["쿨링 메쉬 볼링 티셔츠 남녀공용", "shirt-0d9488", 59000, 39000],
    ["각도 조절 손목 보호대", "guard-f97316", 128000, 109000],
    ["딥클린 볼 클리너 250ml", "cleaner-0ea5e9", 18000, 14400],
    ["블레이즈 솔리드 볼링공 14파운드", "ball-dc2626", 298000, 249000],
    ["양면 가죽 볼 타월", "towel-1d4ed8", 22000],
    ["엄지 핑거 테이프 40매", "tape-db2777", 12000, 9900],
    ["입문용 경량 볼링화", "shoes-16a34a", 69000, 55000],
    ["스페어 하드볼 민트", "ball-14b8a6", 119000, 99000],
    ["투어 투볼 캐리백", "bag-334155", 179000, 143000],
    ["클럽 단체 유니폼 (이름 인쇄 포함)", "shirt-1e3a8a", 65000],
  ],
  "02": [
    ["미드나잇 우레탄 볼링공 15파운드", "ball-1e3a8a", 259000, 219000],
    ["오일 흡수 극세사 타월 2장", "towel-f59e0b", 16000, 11900],
    ["다이얼 핏 볼링화 와이드", "shoes-ef4056", 219000, 175000],
    ["인서트 테이프 롤 5m", "tape-7c3aed", 9000],
    ["거품형 볼 클리너 대용량 500ml", "cleaner-16a34a", 29000, 23000],
    ["방수 원볼 백팩, 신발 칸과 소품 주머니가 따로 있는 출퇴근 볼러용", "bag-2563eb", 89000, 71000],
    ["소프트 손목 서포터", "guard-0d9488", 35000, 28000],
    ["스트라이크 카라 티셔츠", "shirt-ef4056", 54000, 43000],
    ["선셋 하이브리드 볼링공 14파운드", "ball-f97316", 315000, 268000],
    ["프리컷 보호 테이프 30매", "tape-0ea5e9", 11000, 8800],
    ["지공 서비스 이용권", "", 50000],
    ["주니어 볼링공 8파운드", "ball-db2777", 99000, 79000],
    ["시소 타월 겸 볼 주머니", "towel-7c3aed", 19000],
    ["가죽 클래식 볼링화", "shoes-92400e", 139000, 118000],
    ["볼 광택제 120ml", "cleaner-f59e0b", 24000, 19000],
    ["메탈 롱 타입 보호대", "guard-475569", 158000, 134000],
    ["레트로 보스턴 볼링백", "bag-d97706", 98000, 68000],
  ],
};

export function seedShop(): void {
  for (const [category, rows] of Object.entries(products))
    for (const [name, drawing, price, sale_price = price] of rows) {
      // An empty drawing is stored as it is, with no path built around it, and `serializeProduct`
      // hands it on in the same way.
      const image = drawing && `drawn/product/${drawing}.jpg`;
      // `sale_price` falls back to the price, 49000 and 49000 for the tote bag, which later shows
      // as no discount.
      insert("shop_products", { category, name, image, price, sale_price });
    }
  linkWithShop(people.demo);
}
