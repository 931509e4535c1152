/*
 * Computes the parameters of a unit from those of its cards, and a card's progress within its
 * level. GetUnitParameter runs GetUnitTotal for each parameter, and FindMainCard decides which of
 * its two formulas applies. With a main card, that card counts in full and the others by a share
 * that depends on how well they match it.
 */
#include "game/card/CardParameterUtility.h"

#include <algorithm>
#include <cmath>

#include "engine/math/Numbers.h"
#include "game/core/RoundUtility.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Decks.h"

namespace CardParameterUtility {

namespace {

using Card = engine::Rec<CorvaneServer::CardUserCardResponse>;
using Unit = engine::Rec<CorvaneServer::DeckUnitResponse>;
using Define::Card::Parameter;

bool IsMain(const engine::Rec<CorvaneServer::DeckUnitCardResponse>& entry) { return entry->UnitSlotNumber == 1; }

// Every card has hit points.
bool IsEmptySlot(const Card& card) { return card->CardId == 0 && card->Mhp == 0; }

// None in a unit whose first slot is empty.
const Card* FindMainCard(const Unit& unit) {
  // The result points into the unit's own list, so it must not outlive the unit.
  auto found = std::find_if(unit->CardList.begin(), unit->CardList.end(), IsMain);
  return found == unit->CardList.end() || IsEmptySlot((*found)->Card) ? nullptr : &(*found)->Card;
}

bool IsElementMatching(const CorvaneServer::CardUserCardResponse& card, CorvaneServer::ElementKind element) {
  using CorvaneServer::ElementKind;
  // All fits any element, but only as a sub element; the card's own element has to be equal.
  auto fits = [&](ElementKind sub) { return sub == element || sub == ElementKind::All; };
  return card.Element == element || std::any_of(card.SubElementList.begin(), card.SubElementList.end(), fits);
}

// One parameter of the whole unit.
int GetUnitTotal(const Unit& unit, const Card* mainCard, int CorvaneServer::CardUserCardResponse::*parameter) {
  // Without a main card there is nothing to match, so the cards count at the plain rate: 101 + 101
  // gives 40.4, rounded up to 41.
  if (!mainCard) {
    int sum = 0;
    for (auto& entry : unit->CardList) sum += (*entry->Card).*parameter;
    return engine::ToInt(std::ceil(Define::Card::UnitSubCardCorrectionValue * static_cast<float>(sum)));
  }
  float sum = 0;
  for (auto& entry : unit->CardList) {
    if (IsMain(entry)) continue;
    sum += GetSubCardCorrectionValue(entry->Card, *mainCard) * static_cast<float>((*entry->Card).*parameter);
  }
  // Rounded up once, after adding: shares of 20.2 and 20.2 give 41, where rounding each would give
  // 42.
  return (**mainCard).*parameter + engine::ToInt(std::ceil(sum));
}

}  // namespace

float GetExpGaugeValueInLv(const Card& value) {
  auto& level = value->Lv;
  // The second condition keeps a level without an experience range from dividing by zero.
  if (level->Lv == level->MaxLv || level->MaxExpInLv == 0) return 0;
  return static_cast<float>(level->ExpInLv) / static_cast<float>(level->MaxExpInLv);
}

std::string GetExpPercentInLv(const Card& value, int digit) {
  if (value->Lv->Lv == value->Lv->MaxLv) return "--";
  // Scaled to percent before it is cut: 2 of 3 with one digit is 66.66… and becomes "66.6".
  return engine::ToText(RoundUtility::ToRoundDown(GetExpGaugeValueInLv(value) * 100, digit));
}

float GetSubCardCorrectionValue(const Card& value, const Card& mainCard) {
  using namespace Define::Card;
  // The bonuses are independent: the share is 0.2 without a match, 0.25 with one and 0.3 with
  // both.
  float element = IsElementMatching(*value, mainCard->Element) ? UnitSubCardBonusValue : 0;
  float character = value->CharacterKind == mainCard->CharacterKind ? UnitSubCardBonusValue : 0;
  return character + (element + UnitSubCardCorrectionValue);  // this order gives 0.3 for both
}

Parameter GetUnitParameter(const Unit& unit) {
  using Record = CorvaneServer::CardUserCardResponse;
  const Card* main = FindMainCard(unit);
  auto total = [&](int Record::*parameter) { return GetUnitTotal(unit, main, parameter); };
  return {total(&Record::Mhp), total(&Record::Atk), total(&Record::Def),
          total(&Record::Agi), total(&Record::Acc), total(&Record::Res)};
}

Parameter GetUnitSubCardParameter(const Unit& unit) {
  // Only the sub cards' share was rounded, so taking the main card off leaves exactly that share.
  // Without a main card nothing is taken off and the whole total is the share.
  Parameter share = GetUnitParameter(unit);
  if (const Card* main = FindMainCard(unit)) {
    share.Mhp -= (*main)->Mhp;
    share.Atk -= (*main)->Atk;
    share.Def -= (*main)->Def;
    share.Agi -= (*main)->Agi;
    share.Acc -= (*main)->Acc;
    share.Res -= (*main)->Res;
  }
  return share;
}

}  // namespace CardParameterUtility
