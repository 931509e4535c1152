/*
 * Builds the strings that card screens show from a card or skill record, without keeping any
 * state. Limit-break skills are stored one level higher than they are shown, and both the single
 * number and the list allow for that.
 */
#include "game/card/parts/CardText.h"

#include "game/card/CardParameterUtility.h"
#include "game/core/TextManager.h"
#include "game/core/define/Basics.h"
#include "game/core/define/Name.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Kinds.h"

namespace CardText {

std::string Level(const CardRecord& card) { return std::to_string(card->Lv->Lv) + MaxLevel(card); }

std::string MaxLevel(const CardRecord& card) { return Define::Slash + std::to_string(card->Lv->MaxLv); }

std::string ExpPercent(const CardRecord& card) {
  return CardParameterUtility::GetExpPercentInLv(card, 1) + Define::Percent;
}

int ShownLevel(const SkillRecord& skill) {
  // Level 1 of such a skill means no limit break yet, so it reads 0.
  return skill->SkillKind == CorvaneServer::SkillKind::Arousal ? skill->Lv - 1 : skill->Lv;
}

const char* LevelLabel(CorvaneServer::SkillKind kind) {
  return kind == CorvaneServer::SkillKind::Arousal ? "限界突破" : "LV";
}

std::string ListSkillLevels(const SkillRecord& skill) {
  bool isArousal =
      skill->SkillKind != CorvaneServer::SkillKind::Command && skill->SkillKind != CorvaneServer::SkillKind::Passive;
  std::string lines;
  for (auto& entry : skill->LvDescriptions) {
    // The first level is where a skill starts and gains nothing, so it gets no line.
    if (entry->Lv <= 1) continue;
    std::string number = std::to_string(isArousal ? entry->Lv - 1 : entry->Lv);
    // A space in front keeps one-digit numbers in line with two-digit ones: "LV 2 " above "LV10 ".
    if (number.size() < 2) number.insert(0, " ");
    if (!lines.empty()) lines += '\n';
    lines += (isArousal ? number + "回 " : "LV" + number + " ") + entry->Description;
  }
  return lines;
}

// Each use ends its own line, so the closing word stands on the last one. A card with no use gives
// "" and not that word alone.
std::string Uses(const CardRecord& card, bool withProtection) {
  std::string uses;
  if (card->InUnit) uses += "ユニット\n";
  if (card->IsProtected && withProtection) uses += "保護\n";
  if (card->InFavorite) uses += "お気に入り\n";
  return uses.empty() ? "" : uses + "設定中";
}

std::string Get(std::string_view key) { return TextManager::Get(Define::Name::Master::CardText, key).value_or(""); }

}  // namespace CardText
