#include "game/card/parts/CardText.h"

#include "engine/text/TextGraphic.h"
#include "engine/text/Utf16.h"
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
    if (entry->Lv <= 1) continue;
    std::string number = std::to_string(isArousal ? entry->Lv - 1 : entry->Lv);
    if (number.size() < 2) number.insert(0, " ");
    if (!lines.empty()) lines += '\n';
    lines += (isArousal ? number + "回 " : "LV" + number + " ") + entry->Description;
  }
  return lines;
}

std::string Uses(const CardRecord& card, bool withProtection) {
  std::string uses;
  if (card->InUnit) uses += "ユニット\n";
  if (card->IsProtected && withProtection) uses += "保護\n";
  if (card->InFavorite) uses += "お気に入り\n";
  return uses.empty() ? "" : uses + "設定中";
}

void ShowVoiceLine(engine::TextGraphic& label, const std::string& line) {
  label.SetText(line);
  float width = label.RectTransform()->Rect().Width;
  if (label.PreferredWidth() <= width) return;
  std::u16string text = engine::ToUtf16(line);
  auto isMark = [&](size_t i) {
    return std::u16string_view(u"、。！？」』　").find(text[i]) != std::u16string_view::npos;
  };
  auto distance = [&](size_t i) { return std::abs(std::ssize(text) - 2 * static_cast<ptrdiff_t>(i)); };
  size_t second = 0;  // where the second line begins: after the phrase that ends nearest to the middle
  for (size_t i = 1; i < text.size(); i++) {
    if (isMark(i - 1) && !isMark(i) && distance(i) < distance(second)) second = i;
  }
  if (second == 0) return;
  size_t firstEnd = text[second - 1] == u'　' ? second - 1 : second;
  label.SetText(engine::FromUtf16(text.substr(0, firstEnd)) + "\n" + engine::FromUtf16(text.substr(second)));
  if (label.PreferredWidth() > width) label.SetText(line);
}

std::string Get(std::string_view key) { return TextManager::Get(Define::Name::Master::CardText, key).value_or(""); }

}  // namespace CardText
