/*
 * Turns what the player does into events for the analytics service. Events that are just a name go
 * straight to AnalyticsUtility; those with properties pass through the local Track, which writes
 * the properties as JSON. PlayQuest chooses by the kind of quest, and for main and tower quests it
 * sends a general event before a detailed one read from the stage id. The helper keeps no state,
 * so its calls need no order among themselves.
 */
#include "game/boot/AnalyticsTrackHelper.h"

#include "engine/files/Json.h"
#include "game/boot/AnalyticsTrackProperties.h"
#include "game/boot/AnalyticsUtility.h"
#include "game/core/StringExtensions.h"
#include "game/core/define/Analytics.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/net/records/Battle.h"
#include "game/net/records/Shops.h"

using namespace Define::AnalyticsTrackEvent;

namespace {

struct PurchaseProperties {
  std::string ContentName;
  std::string ContentCategory;
  // PurchasePayment sets the first two members and leaves this one at 1.
  int NumItems = 1;
  FIELDS(ContentName, ContentCategory, NumItems)
};

template <class T>
void Track(const char* eventName, const T& properties) {
  AnalyticsUtility::Track(eventName, engine::Json::Write(properties));
}

// Pads with zeros on the left: "5" becomes "05", an empty text "00", and "12" or "123" stay as
// they are. The size is tested first because 2 - size() is unsigned and would wrap round for
// longer texts.
std::string TwoDigits(const std::string& text) {
  return text.size() < 2 ? std::string(2 - text.size(), '0') + text : text;
}

}  // namespace

void AnalyticsTrackHelper::PlayQuest(
    const engine::Rec<CorvaneServer::QuestBattleStageMasterResponse>& stageMaster) const {
  using enum CorvaneServer::QuestKind;
  // There is no default, so a kind without a case sends nothing, just as NymphEvent does.
  switch (stageMaster->QuestKind) {
    case Main:
      // Sent before the stage id is looked at, so a play is counted even when the id is too short
      // for the detailed event.
      AnalyticsUtility::Track(Quest::PlayMainQuest);
      return PlayMainQuest(stageMaster->StageId);
    case WeekDay:
      return AnalyticsUtility::Track(Quest::PlayDayOfWeekQuest);
    case NymphEvent:
      return;
    case RuneEvent:
    case BoxGacha:
      return PlayEventQuest(stageMaster);
    case Challenge:
      return AnalyticsUtility::Track(Quest::PlayChallengeQuest);
    case Tower:
      AnalyticsUtility::Track(Quest::PlayTowerQuest);
      return PlayTowerQuest(stageMaster->StageId);
    case SoloRaid:
      return AnalyticsUtility::Track(Quest::PlaySoloRaidQuest);
    case TeamRaid:
      return AnalyticsUtility::Track(Quest::PlayTeamRaidBattle);
  }
}

void AnalyticsTrackHelper::PlayMainQuest(const std::string& stageId) const {
  std::vector<std::string> parts = StringExtensions::Split(stageId, '_');
  // All three parts are read below, so a shorter id such as "1_2" sends no detailed event.
  if (parts.size() < 3) return;
  // A middle part other than "2" or "3" counts as normal.
  const char* eventName = parts[1] == "2"   ? Quest::PlayMainQuestDifficultyHard
                          : parts[1] == "3" ? Quest::PlayMainQuestDifficultyHell
                                            : Quest::PlayMainQuestDifficultyNormal;
  // The padding keeps ids apart: chapter 1 stage 15 gives "0115" and chapter 11 stage 5 gives
  // "1105", where both would be "115" without it. The difficulty is left out because the event
  // name carries it.
  Track(eventName, AnalyticsTrackProperties::PlayNormalQuest{TwoDigits(parts[0]) + TwoDigits(parts[2])});
}

void AnalyticsTrackHelper::PlayTowerQuest(const std::string& stageId) const {
  std::vector<std::string> parts = StringExtensions::Split(stageId, '_');
  if (parts.size() < 4) return;
  // The name is put together at run time, so it is kept in a string that lives until Track has
  // returned. For "a_b_2_15" it ends in the hard suffix and the floor is "15".
  std::string eventName = std::string(Quest::PlayTowerQuest) + (parts[2] == "2" ? "_ハード" : "_ノーマル");
  Track(eventName.c_str(), AnalyticsTrackProperties::PlayTowerQuest{parts[3]});
}

void AnalyticsTrackHelper::PlayEventQuest(
    const engine::Rec<CorvaneServer::QuestBattleStageMasterResponse>& stageMaster) const {
  // Whatever is not a RuneEvent is reported as a box gacha, so callers should pass just these two
  // kinds, as PlayQuest does.
  bool isRuneEvent = stageMaster->QuestKind == CorvaneServer::QuestKind::RuneEvent;
  Track(isRuneEvent ? Quest::PlayRuneEventQuest : Quest::PlayBoxGachaEventQuest,
        AnalyticsTrackProperties::PlayEventQuest{stageMaster->QuestId});
}

void AnalyticsTrackHelper::BeginnerLoginBonus(int day) const {
  Track(LoginBonus::BeginnerLoginBonus, AnalyticsTrackProperties::BeginnerLoginBonus{day});
}

void AnalyticsTrackHelper::DrawGacha(int drawCount) const {
  Track(Gacha::Execute, AnalyticsTrackProperties::GachaExecute{drawCount});
}

void AnalyticsTrackHelper::PurchaseShopGoods(CorvaneServer::ShopKind shopKind) const {
  using enum CorvaneServer::ShopKind;
  switch (shopKind) {
    case Bell:
      return AnalyticsUtility::Track(Shop::BellShopPurchase);
    case Jewel:
      return AnalyticsUtility::Track(Shop::JewelShopPurchase);
    case Sabbath:
      return AnalyticsUtility::Track(Shop::SabbathShopPurchase);
    case CharacterMedal:
      return AnalyticsUtility::Track(Shop::MedalShopPurchase);
    case Team:
      return AnalyticsUtility::Track(Shop::TeamShopPurchase);
    // Shops of other kinds send no event.
    default:
      return;
  }
}

void AnalyticsTrackHelper::PurchasePayment(const engine::Rec<CorvaneServer::ShopGoodsResponse>& goods) const {
  PurchaseProperties properties{goods->PaymentApiParameter->ItemName, "有償アイテム"};
  // The price goes out as yen whatever the goods are; the item's name and category travel in the
  // JSON.
  AnalyticsUtility::TrackPurchase(goods->ShopGoodsId, goods->PaymentApiParameter->UnitPrice, "JPY",
                                  engine::Json::Write(properties));
}

void AnalyticsTrackHelper::SetIsAnalyticsTarget() const {
  std::string userId = Common::PlayerPrefs().MyUserId();
  // An id ending in 0 or 1 gives 0, and other ids give 1. An empty id ends with neither, so it
  // counts as a target.
  bool isLeftOut = userId.ends_with('0') || userId.ends_with('1');
  AnalyticsUtility::SetUserProfile(Define::AnalyticsUserProfile::IsAnalyticsTarget, isLeftOut ? 0 : 1);
}
