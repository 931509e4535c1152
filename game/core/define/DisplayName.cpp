/*
 * Turns server enum values into fixed texts and colours by using the enumerator's number as an
 * index into a table local to each function. All the lookups go through NameIn, which checks the
 * range, so the order of a table is its whole meaning: inserting or moving an entry shifts the
 * texts of those after it. The returned pointers refer to static storage and stay valid for the
 * whole run. DisplayAka is the exception, as it builds a new string from the keywords of a
 * profile.
 */
#include "game/core/define/DisplayName.h"

#include <array>

#include "game/core/define/Basics.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/Profiles.h"
#include "game/net/records/Quests.h"
#include "game/net/records/Shops.h"

namespace Define {

namespace {

// The entry at the enumerator's number.
template <class E, size_t N>
const char* NameIn(const char* const (&table)[N], E kind) {
  // A negative number wraps to a huge size_t here, so the single comparison below turns down both
  // ends of the range.
  auto index = static_cast<size_t>(kind);
  return index < N ? table[index] : "";
}

}  // namespace

const char* DisplayName(CorvaneServer::CharacterKind kind) {
  // Thirteen entries, with number 0 blank: kind 1 reads いろは, kind 12 依子, and 13 falls outside the
  // table. The two full-name tables below must keep the same order.
  static constexpr const char* names[] = {"",   "いろは", "花織", "セイラ", "ここあ",     "陽彩", "蒼",
                                          "丹", "エリザ", "りり", "はなび", "マリアンヌ", "依子"};
  return NameIn(names, kind);
}

const char* DisplayFullName(CorvaneServer::CharacterKind kind) {
  static constexpr const char* names[] = {"",          "遊部 いろは",     "朝永 花織", "袖城 セイラ", "百波瀬 ここあ",
                                          "東山 陽彩", "大鳥 蒼",         "大鳥 丹",   "雪船 エリザ", "槍水 りり",
                                          "環 はなび", "丘田 マリアンヌ", "及川 依子"};
  return NameIn(names, kind);
}

const char* DisplayFullNameRoman(CorvaneServer::CharacterKind kind) {
  static constexpr const char* names[] = {
      "",          "ASOBE IROHA", "TOMONAGA KAORI", "SODESHIRO SEIRA", "YUWASE KOKOA",  "HIGASHIYAMA AKISA",
      "OHTORI AO", "OHTORI AKA",  "YUKIFUNE ERIZA", "YARIMIZU RIRI",   "TAMAKI HANABI", "OKADA MARIANNE",
      "OIKAWA IKO"};
  return NameIn(names, kind);
}

const char* DisplayName(CorvaneServer::RarityKind kind) {
  static constexpr const char* names[] = {"", "N", "R", "SR", "UR"};
  return NameIn(names, kind);
}

const char* DisplayName(CorvaneServer::SkillKind kind) {
  static constexpr const char* names[] = {"", "コマンド", "パッシブ", "覚醒"};
  return NameIn(names, kind);
}

const char* DisplayName(CorvaneServer::OrvoSkillMasterKind kind) {
  static constexpr const char* names[] = {"", "近接", "遠隔", "パッシブ"};
  return NameIn(names, kind);
}

const char* DisplayName(CorvaneServer::OrvoSkillKind kind) {
  // No blank at number 0 here, as that number has a text of its own. Several numbers share one
  // text, for example 3, 4 and 5 all read 近接サポート, so a kind can't be recovered from what is
  // displayed.
  static constexpr const char* names[] = {"パッシブ",     "近接アーツ", "近接マジック", "近接サポート", "近接サポート",
                                          "近接サポート", "遠隔アーツ", "遠隔マジック", "遠隔サポート", "遠隔サポート",
                                          "遠隔サポート", "待機",       "待機",         "パッシブ",     "交代"};
  return NameIn(names, kind);
}

const char* DisplayName(CorvaneServer::QuestDifficultyKind kind) {
  static constexpr const char* names[] = {"", "ノーマル", "ハード", "ヘル"};
  return NameIn(names, kind);
}

const char* DisplayName(CorvaneServer::QuestSelectorDayOfWeekKind kind) {
  // Counts from Sunday as 0, and the colour codes in GetColor follow the same order.
  static constexpr const char* names[] = {"日曜", "月曜", "火曜", "水曜", "木曜", "金曜", "土曜"};
  return NameIn(names, kind);
}

const char* DisplayName(CorvaneServer::ShopGoodsResetKind kind) {
  // Number 0 has no "{0}", so a caller that fills in the limit must cope with a text without the
  // placeholder. With a limit of 3, number 1 becomes 日3回制限.
  static constexpr const char* names[] = {"制限なし", "日{0}回制限", "週{0}回制限", "月{0}回制限", "{0}回制限"};
  return NameIn(names, kind);
}

engine::Color GetColor(CorvaneServer::QuestSelectorDayOfWeekKind kind) {
  static constexpr const char* codes[] = {"#efb720", "#ed3b77", "#ee32ff", "#8e67ff", "#10c5c5", "#65c11a", "#cac823"};
  // Clear is the fallback whenever ParseColor yields no value.
  return engine::ParseColor(NameIn(codes, kind)).value_or(engine::Color::Clear());
}

std::string DisplayAka(const engine::Rec<CorvaneServer::UserProfileResponse>& userProfile) {
  using Kind = CorvaneServer::UserProfileKeywordKind;
  // Finds the text of one keyword kind. The first match in the list wins, so a second keyword of
  // the same kind is ignored; a kind that is absent gives an empty string.
  auto text = [&](Kind kind) -> std::string {
    for (auto& keyword : userProfile->Aka) {
      if (keyword->KeywordKind == kind) return keyword->Text;
    }
    return "";
  };
  std::string aka;
  for (Kind kind : {Kind::First, Kind::Second}) {
    std::string part = text(kind);
    // The separator is added only behind a part that has text, so a missing First or Second leaves
    // no gap. Second "B" and Last "C" alone give "B", Space, "C".
    if (!part.empty()) aka += part + Space;
  }
  return aka + text(Kind::Last);
}

}  // namespace Define
