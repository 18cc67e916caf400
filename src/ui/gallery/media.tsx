/*
 * Lays out sample uses of the picture, upload, share and advertisement components, one labelled
 * Part after another. Media itself keeps no state: the sections that need hooks are small
 * components of their own, so their state changes do not render the whole page again. In the photo
 * sections a hook owns the data and hands it to the visible component through props, while sharing
 * is opened through a ref.
 */
import { useNavigation } from "@react-navigation/native";
import { useRef, useState, type ReactNode } from "react";
import { View } from "react-native";

import { AdManagerBanner } from "@/core/ads/AdManagerBanner";
import { useInterstitialAd } from "@/core/ads/useInterstitialAd";
import { useRewardedAd } from "@/core/ads/useRewardedAd";
import { useUser } from "@/core/session/useAuth";
import { classes, vw } from "@/core/styles";
import { flash } from "@/core/utils/flash";
import { asset } from "@/core/utils/images";
import { phoneSystem } from "@/platform/phone";

import { Base } from "../Base";
import type { HeaderNavigation } from "../headers/back";
import { TransparentTab } from "../headers/TransparentTab";
import { PhotoSourceSheet } from "../media/PhotoSourceSheet";
import { PhotoSwipe } from "../media/PhotoSwipe";
import { Picture } from "../media/Picture";
import { Pictures } from "../media/Pictures";
import { usePhotos } from "../media/usePhotos";
import { usePhotoUpload } from "../media/usePhotoUpload";
import { ShareModal, type ShareHandle } from "../share/ShareModal";
import { Open } from "./Open";

/**
 * Lives outside the component, so PhotoSwipe gets the same array on each render. Just the first
 * entry carries org_file_name; the other two leave it out.
 */
const photos = [
  { file_path: "drawn/banner/strike-wide_thmbnail.jpg", org_file_name: "정기전/레인 앞에서.jpg" },
  { file_path: "drawn/banner/trophy-poster.jpg" },
  { file_path: "drawn/banner/friends-tile.jpg" },
];

export default function Media() {
  const navigation = useNavigation<HeaderNavigation>();
  // TransparentTab is positioned absolutely and adds nothing to its parent's height, so the h-100
  // box reserves the room; without it the next part would move up under the header. Among the
  // Pictures, a radius of 60 on a side of 120 makes the circle.
  return (
    <View style={classes("gap-60")}>
      <Part name="TransparentTab: 사진이 없을 때">
        <View testID="transparent-header" style={classes("h-100")}>
          <TransparentTab navigation={navigation} title="미션" share={() => flash("공유")} />
        </View>
      </Part>
      <PhotoFields />
      <SinglePhoto />
      <Sharing />
      <Advertisements />
      <Part name="Picture: 사진, 동그란 사진, 주소 없음, 깨진 주소">
        <View style={classes("flex-row gap-20")}>
          <Picture
            source={asset("drawn/banner/friends-tile.jpg")}
            style={classes("w-120 h-120 rounded-30")}
          />
          <Picture
            source={asset("drawn/banner/gift-wide.jpg")}
            style={classes("w-120 h-120 rounded-60")}
          />
          <Picture source="" style={classes("w-120 h-120 rounded-30")} />
          <Picture source={asset("missing.jpg")} style={classes("w-120 h-120 rounded-30")} />
        </View>
      </Part>
      <Part name="PhotoSwipe">
        <PhotoSwipe items={photos} width={vw(660)} rounded preload />
      </Part>
    </View>
  );
}

function Part({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={classes("gap-24")}>
      <Base isBold>{name}</Base>
      {children}
    </View>
  );
}

function PhotoFields() {
  // Two separate calls, so the fields share no photos: this one starts with two stored pictures
  // and is shown with a max of 10, the other starts without an argument and sets no max.
  const many = usePhotos([
    { file_path: "drawn/banner/friends-tile.jpg", file_idx: 1 },
    { file_path: "drawn/banner/gift-wide.jpg", file_idx: 2 },
  ]);
  const single = usePhotos();

  return (
    <Part name="Pictures: 여러 장, 한 장">
      <Pictures {...many.field} max={10} directory="board" />
      <Pictures {...single.field} directory="club" />
    </Part>
  );
}

function SinglePhoto() {
  const [isOpen, setIsOpen] = useState(false);
  const [path, setPath] = useState("");
  const close = () => setIsOpen(false);
  // Choosing a photo and finishing its upload are two moments: onPicked closes the sheet, and
  // onUploaded puts the path into state, which brings the Picture in. While isUploading is true,
  // the button's text shows the progress.
  const upload = usePhotoUpload({ directory: "comment", onPicked: close, onUploaded: setPath });

  return (
    <Part name="PhotoSourceSheet">
      <Open
        name={upload.isUploading ? "올리는 중…" : "사진 고르기"}
        onPress={() => setIsOpen(true)}
      />
      {path !== "" && <Picture source={asset(path)} style={classes("w-120 h-120 rounded-30")} />}
      <PhotoSourceSheet
        isVisible={isOpen}
        onClose={close}
        onChoose={upload.choose}
        onDelete={() => {
          setPath("");
          close();
        }}
      />
    </Part>
  );
}

function Sharing() {
  // Visibility belongs to the ShareModal, not to this component, so the button goes through the
  // handle; as long as no modal is mounted, current is null and a press does nothing.
  const sheet = useRef<ShareHandle>(null);
  return (
    <Part name="ShareModal">
      <Open name="공유하기" onPress={() => sheet.current?.setVisible(true)} />
      <ShareModal
        ref={sheet}
        title="핀크러시 클럽"
        description="매주 토요일 저녁, 함께 굴려요"
        redirect="club/detail"
        redirectParams={{ club_idx: 12, ref_code: "AB12" }}
      />
    </Part>
  );
}

function Advertisements() {
  const rewarded = useRewardedAd();
  const interstitial = useInterstitialAd();
  const user = useUser();
  // Shared by both ads and rebuilt on each render, so userId follows the signed-in user; with no
  // user it is an empty string. customData is passed as text, hence the JSON.
  const options = {
    requestNonPersonalizedAdsOnly: true,
    serverSideVerificationOptions: {
      userId: user?.member_idx ?? "",
      customData: JSON.stringify({ platform: phoneSystem, unit: "pin", action: "gallery" }),
    },
  };

  return (
    <Part name="광고">
      <AdManagerBanner location="FREE_LIST_TOP" />
      <Open
        name={rewarded.rewardAdLoading ? "불러오는 중…" : "보상 광고"}
        onPress={() =>
          void rewarded.showRewardAds({
            adUnitId: "gallery",
            options,
            // With earned true the || stops there; with false, the person who closed the ad early
            // gets the message.
            onClosed: (earned) => earned || flash("끝까지 보지 않았습니다."),
            onError: () => flash("앗! 광고를 불러오지 못했어요."),
          })
        }
      />
      <Open
        name={interstitial.adLoading ? "불러오는 중…" : "전면 광고"}
        onPress={() => void interstitial.showAds({ adUnitId: "gallery", options })}
      />
    </Part>
  );
}
