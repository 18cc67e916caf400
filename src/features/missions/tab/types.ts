/** A row of GET "/missions/winners/open". The server masks name and phone. */
export interface MissionWinner {
  name: string;
  phone?: string | null;
  missionTitle: string;
  missionType: string;
}
