/*
 * Builds the whole header from the player's stored state and reduces it to what a session has not
 * been told yet. HeaderOf fills the parts and lets the hook add to them; SentHeader then compares
 * each part with the JSON that it kept from the last time. So rules that change the store need not
 * report which part they touched.
 */
#include "server/core/player/Header.h"

#include "game/net/records/Common.h"
#include "server/core/Call.h"
#include "server/core/player/Boosters.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Players.h"
#include "server/core/player/Runes.h"
#include "server/core/player/Stamina.h"

namespace server {

namespace {

void AddCurrencies(Call& call, CommonHeaderResponse& header) {
  auto first = [](const char* kind) { return Things::Of(kind, 1); };
  int jewels = Owned(call, Things::Jewels(1)), paid = Owned(call, Things::PaidJewels(1));
  // The total counts both sorts, so the free ones are the difference: 120 in all with 50 paid
  // leave 70.
  header.Jewel.Edit() = {.TotalJewel = jewels, .PaymentJewel = paid, .FreeJewel = jewels - paid};
  header.Bell.Edit().Amount = Owned(call, first(ThingKind::Bell));
  header.ArenaP.Edit().Amount = Owned(call, first(ThingKind::ArenaPoint));
  header.TeamP.Edit().Amount = Owned(call, first(ThingKind::TeamPoint));
  header.CharacterMedal.Edit().CharacterMedalList = DescribeOwned(call, ThingKind::Medal);
  header.EventShopCurrency.Edit().CurrencyList = {DescribeOwned(call, first(ThingKind::Tear))};
  header.QuestEventItemList.Edit().EventItemList = {DescribeOwned(call, first(ThingKind::BossTicket)),
                                                    DescribeOwned(call, first(ThingKind::BoxTicket))};
  header.Episode.Edit().ReleaseKey = DescribeOwned(call, first(ThingKind::EpisodeKey));
}

void AddPlaces(Call& call, CommonHeaderResponse& header) {
  const CardBox& cards = call.Mine<CardBox>();
  const RuneBox& runes = call.Mine<RuneBox>();
  header.UserCardCount.Edit() = {.UserCardCount = cards.HeldCount(), .MaxUserCardCount = cards.Places};
  header.UserCardContainerCount.Edit() = {.UserCardContainerCount = cards.StoredCount(),
                                          .MaxUserCardContainerCount = cards.StoragePlaces};
  header.UserRuneCount.Edit() = {.UserRuneCount = static_cast<int>(runes.Runes.size()),
                                 .MaxUserRuneCount = runes.Places};
}

}  // namespace

CommonHeaderResponse HeaderOf(Call& call) {
  CommonHeaderResponse header;
  header.QuestStamina.Edit() = StaminaOf(call, StaminaKind::Quest);
  header.ArenaStamina.Edit() = StaminaOf(call, StaminaKind::Arena);
  header.User.Edit() = {.IconAssetName = UserIconOf(call),
                        .Level = LevelOf(call),
                        .MaxLevel = TopPlayerLevel,
                        .ExpPercent = PlayerLevels.ShareAt(ExperienceOf(call))};
  header.BoosterList.Edit().BoosterList = DescribeRunningBoosters(call);
  AddCurrencies(call, header);
  AddPlaces(call, header);
  // Runs last, so a feature finds the other parts already filled.
  OnHeader::Run(call, header);
  return header;
}

Rec<CommonHeaderResponse> SentHeader::TakeChanges(CommonHeaderResponse header) {
  // A part is known by its position among the fields, so they must be visited in the same order
  // each time.
  size_t count = 0;
  bool hasChanges = false;
  auto compare = [&](const std::string&, auto& part) {
    if (_parts.size() == count) _parts.emplace_back();
    // The count moves on before an absent part is left, or the parts after it would be compared
    // with their neighbours' JSON. The old text of the absent part stays, and if it returns
    // unchanged it is not sent again.
    std::string& sent = _parts[count++];
    if (!part.Has()) return;
    // Set before writing, so that the kept and the new text both contain it and it makes no
    // difference between them.
    part.Edit().IsUpdate = true;
    std::string json = engine::Json::Write(*part, engine::Absent::LeaveOut);
    // An unchanged part is taken out of the answer. At the first call the kept texts are empty, so
    // every part that is present goes out.
    if (json == sent) return part.Reset();
    sent = std::move(json);
    hasChanges = true;
  };
  header.VisitFields(compare);
  return hasChanges ? Rec<CommonHeaderResponse>::New(std::move(header)) : Rec<CommonHeaderResponse>();
}

}  // namespace server
