/** What the card reads of a club, and of a post that presents one. */
export interface CardClub {
  club_idx: string | number;
  club_name: string;
  symbol?: string | null;
  sido?: string | null;
  gugun?: string | null;
  center_name?: string | null;
  category?: readonly { item_value: string }[] | null;
  member_count?: string | number | null;
  club_avr?: string | number | null;
  club_game_count?: string | number | null;
}
