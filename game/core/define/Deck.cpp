/*
 * Computes the power shown for a deck and converts between stored and displayed deck numbers. Deck
 * power is the sum over its units; a unit's power joins weighted parameters of the whole unit with
 * skill and limit break scores taken from its main card alone.
 */
#include "game/core/define/Deck.h"

#include <cmath>

#include "engine/math/Numbers.h"
#include "game/card/CardParameterUtility.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Decks.h"

namespace Define::Deck {

namespace {

using CorvaneServer::SkillKind;

// Full marks when every skill is at its highest level.
int GetSkillScore(const CorvaneServer::CardUserCardResponse& card) {
  int level = 0;
  int maxLevel = 0;
  for (auto& skill : card.SkillList) {
    // Arousal skills are left out of both sums, as GetArousalScore rewards them separately.
    if (skill->SkillKind == SkillKind::Arousal) continue;
    level += skill->Lv;
    maxLevel += skill->MaxLv;
  }
  // Guards the division below for a card without countable skills.
  if (maxLevel == 0) return 0;
  float share = static_cast<float>(level) / static_cast<float>(maxLevel);
  // 5 of 15 levels give 50000 / 3, rounded up to 16667.
  return engine::ToInt(std::ceil(share * static_cast<float>(DeckPowerCoefficient::SkillLvBaseScore)));
}

// Only the first unit of a deck earns it.
int GetArousalScore(const CorvaneServer::CardUserCardResponse& card, int unitNumber) {
  auto isArousal = [](auto& skill) { return skill->SkillKind == SkillKind::Arousal; };
  // The card must also own an Arousal skill; then 4 limit breaks give 4 * 5000 = 20000.
  if (unitNumber != 1 || std::none_of(card.SkillList.begin(), card.SkillList.end(), isArousal)) return 0;
  return DeckPowerCoefficient::ArousalSkillScore * card.ArousalCount;
}

}  // namespace

int GetDisplayDeckNumber(int deckNumber, CorvaneServer::DeckKind kind) {
  // Stored raid decks start at 8001, shown as 1.
  return kind == CorvaneServer::DeckKind::TeamRaid ? deckNumber - TeamRaidDeckNumberOffset : deckNumber;
}

std::string GetDefaultDeckName(int deckNumber, CorvaneServer::DeckKind kind) {
  return std::to_string(deckNumber) + (kind == CorvaneServer::DeckKind::TeamRaid ? " 番BFデッキ" : " 番デッキ");
}

int GetDeckPower(const engine::Rec<CorvaneServer::DeckResponse>& deck) {
  int power = 0;
  for (auto& unit : deck->UnitList) power += GetUnitDeckPower(unit);
  return power;
}

int GetUnitDeckPower(const engine::Rec<CorvaneServer::DeckUnitResponse>& unit) {
  // The main card sits in slot 1, and a CardId of 0 marks an empty slot. Without a main card the
  // unit counts 0, even if other slots are filled.
  auto isMain = [](auto& entry) { return entry->UnitSlotNumber == 1 && entry->Card->CardId != 0; };
  auto main = std::find_if(unit->CardList.begin(), unit->CardList.end(), isMain);
  if (main == unit->CardList.end()) return 0;

  const CorvaneServer::CardUserCardResponse& card = *(*main)->Card;
  Card::Parameter total = CardParameterUtility::GetUnitParameter(unit);
  int score = total.Mhp + total.Atk * DeckPowerCoefficient::Atk + total.Def * DeckPowerCoefficient::Def +
              total.Agi * DeckPowerCoefficient::Agi + total.Acc * DeckPowerCoefficient::Acc +
              total.Res * DeckPowerCoefficient::Res;
  return score + GetSkillScore(card) + GetArousalScore(card, unit->UnitNumber);
}

}  // namespace Define::Deck
