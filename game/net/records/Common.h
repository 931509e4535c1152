#pragma once
// Records that many answers hold.
#include "engine/reflect/Fields.h"
#include "game/net/records/fwd.h"

namespace CorvaneServer {

enum class CommonButtonStateKind { Enabled = 10, Locked = 20, UnderMaintenance = 30, Other = 90 };
ENUM_NAMES(CommonButtonStateKind, Enabled, Locked, UnderMaintenance, Other)

// Anything that can be owned, won or spent: an item, a currency, a card, a rune, a booster.
struct CommonItemResponse {
  std::string MoukoKind;  // "card_101", "item_101", "rune_101", …
  std::string MoukoId;    // within its kind
  int Amount = 0;
  std::string IconAssetName;
  std::string Name;
  std::string Description;
  Rec<CardUserCardResponse> CardDetail;    // cards only
  Rec<RuneUserRuneResponse> RuneDetail;    // runes only
  Rec<BoosterItemResponse> BoosterDetail;  // boosters only
  bool IsGifted = false;                   // went to the gift box
  FIELDS(MoukoKind, MoukoId, Amount, IconAssetName, Name, Description, CardDetail, RuneDetail, BoosterDetail, IsGifted)
};

struct CommonButtonResponse {
  CommonButtonStateKind StateKind{};
  std::string BadgeText;   // empty: no badge
  std::string BannerText;  // empty: no ribbon
  std::string GuideText;
  std::string DisableInfoText;  // shown when the disabled button is tapped
  std::string TransitionCode;
  FIELDS(StateKind, BadgeText, BannerText, GuideText, DisableInfoText, TransitionCode)
};

struct CommonIconButtonResponse {
  Rec<CorvaneServer::CommonButtonResponse> CommonButtonResponse;
  std::string IconAssetName;  // empty: the button is not offered
  std::string EndDateTime;
  FIELDS(CommonButtonResponse, IconAssetName, EndDateTime)
};

struct CommonLvResponse {
  int Lv = 0;
  int MaxLv = 0;
  int Exp = 0;         // in total
  int ExpInLv = 0;     // since the level began
  int MaxExpInLv = 0;  // that the level takes
  FIELDS(Lv, MaxLv, Exp, ExpInLv, MaxExpInLv)
};

struct CommonVoiceResponse {
  std::string CueSheetAssetName;
  std::string CueName;
  std::string Text;  // the spoken line
  FIELDS(CueSheetAssetName, CueName, Text)
};

struct CommonCharacterActionResponse {
  Rec<CommonVoiceResponse> Voice;
  std::string MotionAssetName;  // a motion script
  FIELDS(Voice, MotionAssetName)
};

// One line of a short scene.
struct CommonSkitResponse {
  std::string SpeakerName;
  std::string Message;
  std::string FaceAssetName;
  std::string FaceSkinName;
  std::string ImageAssetName;
  FIELDS(SpeakerName, Message, FaceAssetName, FaceSkinName, ImageAssetName)
};

}  // namespace CorvaneServer

EXTERN_RECORD(CorvaneServer::CommonItemResponse);
EXTERN_RECORD(CorvaneServer::CommonButtonResponse);
EXTERN_RECORD(CorvaneServer::CommonIconButtonResponse);
EXTERN_RECORD(CorvaneServer::CommonLvResponse);
EXTERN_RECORD(CorvaneServer::CommonVoiceResponse);
EXTERN_RECORD(CorvaneServer::CommonCharacterActionResponse);
EXTERN_RECORD(CorvaneServer::CommonSkitResponse);
