import type { Id } from "../wire";

/** What the server says about a banner's place. */
export interface BannerConfig {
  unitId?: string | null;
  /** A named size of the network or "{width}x{height}" in points. */
  size?: string | null;
  /** "T" for everybody, "W" for testers. */
  active?: string | null;
}

/**
 * MB and MTB: the carousels of the home and mission tabs. MBC: between the home's sections. SN: the
 * one-line notice. LPB and CPB: the promotion popups of the home tab and of a club.
 */
export type BannerLocation = "MB" | "MTB" | "MBC" | "SN" | "LPB" | "CPB";

/** Asks for the banners of one place. */
export interface BannersRequest {
  location: BannerLocation;
}

/** A row of "banner/info". */
export interface Banner {
  bnseq: Id;
  location: string;
  title?: string | null;
  /** A path on the image host, or a full address. */
  image_path: string;
  link: string;
}

/** What a member did with a banner. */
export interface BannerUse {
  bnseq: number;
  type: "view" | "click";
}

export interface BannerButton {
  id: Id;
  text: string;
  textColor?: string | null;
  backgroundColor: string;
  additionalText?: string | null;
  additionalTextColor?: string | null;
  additionalBackgroundColor?: string | null;
}

/** A row of GET "banners": a promotion popup. */
export interface PopupBanner {
  bnseq: Id;
  location: string;
  /** A path on the image host, or a full address. */
  imagePath: string;
  link: string;
  bannerButtons?: BannerButton[] | null;
}
