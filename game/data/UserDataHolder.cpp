/*
 * Takes the player's amounts and states from the header of each answer and hands them out as
 * observable values. UpdateUserData replaces just the parts that are marked as updated.
 * GetCurrentUserAmount finds the amount for a currency, first among those values and then in a map
 * of extra amounts that screens fill through SetCurrentExtUserAmount. ExtUserAmountAsObservable
 * follows one entry of that map.
 */
#include "game/data/UserDataHolder.h"

#include "engine/stream/Sources.h"
#include "game/core/GenericUtility.h"
#include "game/core/LogUtility.h"
#include "game/core/define/Mouko.h"
#include "game/core/define/Payment.h"
#include "game/net/records/Common.h"
#include "game/net/records/CommonResponse.h"

using namespace CorvaneServer;

namespace {

// A copy, since the answer's own records may be changed by who reads it.
template <class T>
void Take(engine::Rx<engine::Rec<T>>& value, const engine::Rec<T>& part) {
  if (part->IsUpdate) value.Set(GenericUtility::DeepCopy(part));
}

template <class T>
void TakeAmount(engine::Rx<int>& value, const engine::Rec<T>& part) {
  if (part->IsUpdate) value.Set(part->Amount);
}

// An empty list counts as an amount of 0.
int FirstAmount(const std::vector<engine::Rec<CommonItemResponse>>& items) {
  return items.empty() ? 0 : items.front()->Amount;
}

}  // namespace

void UserDataHolder::UpdateUserData(const engine::Rec<CommonHeaderResponse>& header) {
  // The two staminas look at their own update mark, as Take and TakeAmount do for the rest.
  QuestStamina.Update(header->QuestStamina);
  PvpStamina.Update(header->ArenaStamina);
  Take(Jewel, header->Jewel);
  TakeAmount(Bell, header->Bell);
  TakeAmount(SabbathP, header->ArenaP);
  Take(Status, header->User);
  Take(CardCount, header->UserCardCount);
  Take(CardContainerCount, header->UserCardContainerCount);
  Take(RuneCount, header->UserRuneCount);
  Take(CharacterMedal, header->CharacterMedal);
  Take(EventScore, header->EventShopCurrency);
  Take(BoosterList, header->BoosterList);
  Take(QuestEventItemList, header->QuestEventItemList);
  Take(TeamRaid, header->TeamRaid);
  TakeAmount(TeamP, header->TeamP);
  Take(EpisodeReleaseKey, header->Episode);
}

int UserDataHolder::GetCurrentUserAmount(const std::string& consumeMoukoKind, const std::string& consumeMoukoId) const {
  namespace Kind = Define::Mouko::Kind;
  if (consumeMoukoKind == Kind::Jewel) return Define::Payment::GetUserJewel(consumeMoukoId, Jewel.Value());
  if (consumeMoukoKind == Kind::Bell) return Bell.Value();
  if (consumeMoukoKind == Kind::ArenaPoint) return SabbathP.Value();
  if (consumeMoukoKind == Kind::Medal) {
    // Medals are told apart by id, and one that is not listed counts as 0.
    for (auto& medal : CharacterMedal.Value()->CharacterMedalList) {
      if (medal->MoukoId == consumeMoukoId) return medal->Amount;
    }
    return 0;
  }
  // The id plays no part here: the first currency of the list is the answer.
  if (consumeMoukoKind == Kind::Tear) return FirstAmount(EventScore.Value()->CurrencyList);
  if (consumeMoukoKind == Kind::TeamPoint) return TeamP.Value();
  if (consumeMoukoKind == Kind::Money) return 0;  // the portal alone knows
  // The key is kind and id joined, as in SetCurrentExtUserAmount. Unlike the index operator, find
  // adds no entry, so an unknown currency reaches the log line and gives 0.
  auto amount = _extItemAmount->find(consumeMoukoKind + consumeMoukoId);
  if (amount != _extItemAmount->end()) return amount->second;
  LogUtility::Log("ショップ対象通貨が実装されていません");
  return 0;
}

void UserDataHolder::SetCurrentExtUserAmount(const std::string& consumeMoukoKind, const std::string& consumeMoukoId,
                                             int afterAmount) {
  (*_extItemAmount)[consumeMoukoKind + consumeMoukoId] = afterAmount;
  // One signal serves all extra currencies, so a stream may repeat its amount when another
  // currency has changed.
  _extItemAmountSubject.Next();
}

engine::Stream<int> UserDataHolder::ExtUserAmountAsObservable(const std::string& consumeMoukoKind,
                                                              const std::string& consumeMoukoId) {
  // The pointer leads to one amount but shares ownership of the whole map, so the amount lives as
  // long as the stream. Map elements keep their address when others are added. A currency not yet
  // known is entered here with 0, so a subscriber first gets 0 and, after an amount of 30 is set,
  // 30.
  std::shared_ptr<int> amount(_extItemAmount, &(*_extItemAmount)[consumeMoukoKind + consumeMoukoId]);
  // Just makes the stream give the present amount at once, before the first signal.
  return engine::Merge(engine::Just(), _extItemAmountSubject.AsStream()).Select([amount] { return *amount; });
}

engine::Rec<CommonItemResponse> UserDataHolder::GetQuestEventItem(const std::string& moukoKind) const {
  for (auto& item : QuestEventItemList.Value()->EventItemList) {
    // The first item of the kind wins if there are several.
    if (item->MoukoKind == moukoKind) return item;
  }
  return {};
}
