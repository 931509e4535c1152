/*
 * Builds the Japanese texts of the arena from plain numbers and from the opponent list, with the
 * colour and size tags written into the strings. The functions keep no state and can be called in
 * any order. They share the fixed sentences at the top, so that a warning reads the same in the
 * free and in the paid refresh.
 */
#include "game/arena/SabbathText.h"

#include "engine/math/Numbers.h"
#include "game/core/StringExtensions.h"
#include "game/core/TimeUtility.h"
#include "game/core/define/Basics.h"
#include "game/core/define/Battle.h"
#include "game/core/define/Card.h"
#include "game/net/records/Arena.h"

namespace SabbathText {
namespace {

const std::string StreakRule = "連勝数に応じてパラメータ補正が加算されます。\n";
const std::string StreakWarning = "<color=red>※連勝数と連勝効果がリセットされます</color>";
const std::string NoWayBackWarning = "<color=red>※一度更新すると戻すことはできません</color>";

std::string Gain(const std::string& text) { return "<color=#8FDF47>" + text + "</color>"; }

}  // namespace

// Whole minutes come first and the rest is cut from them, so nothing is rounded up: 172740 seconds
// are 2879 minutes or 47 hours and still read 1日, while 3665 seconds are 61 minutes and read
// 01時間01分.
std::string TimeLeft(float seconds) {
  int minutes = engine::ToInt(seconds) / 60, hours = minutes / 60;
  if (hours >= 24) return std::to_string(hours / 24) + "日";
  return TimeUtility::TwoDigits(hours) + "時間" + TimeUtility::TwoDigits(minutes % 60) + "分";
}

std::string StreakInfo(const OpponentListRecord& list) {
  // The gains are listed only with both a streak of 2 or more and bonus records; a streak of 3
  // without records gets the same general text as a streak of 1.
  if (list->ConsecutiveWinsCount < 2 || list->SabbathWinCountBonusParameters.empty()) {
    std::string first = list.Has() ? std::to_string(list->MinBonusRangeWinCount) : "";
    return StreakRule + "パラメータ補正は" + first + "連勝以降に加算されます。\n";
  }
  std::string text = "現在" + Gain(std::to_string(list->ConsecutiveWinsCount)) + "連勝効果発動中\n";
  for (const auto& bonus : list->SabbathWinCountBonusParameters) {
    text += std::string("・") + Define::Card::GetParameterString(bonus->ParameterKind) + " " +
            Gain("+" + std::to_string(bonus->UpPercent) + Define::Percent) + "\n";
  }
  return text + "\n" + StreakRule + "<color=red><size=16>※連勝効果は、最大" +
         std::to_string(list->MaxBonusRangeWinCount) + "連勝までしか加算されません。</size></color>";
}

std::string OverLoseLimit(int limit) {
  namespace Content = Define::Battle::TextContent;
  // With 3 the placeholder becomes 3, with 0 it becomes 規定, so the sentence still reads without a
  // count.
  return StringExtensions::Replace(Content::Replace(Content::SabbathOverLoseLimit), "{0}",
                                   limit < 1 ? "規定" : std::to_string(limit));
}

std::string RefreshRest(int seconds) {
  return "リストが再更新可能になるまで\n<color=red>残り　" + std::to_string(seconds) + "秒</color>";
}

std::string FreeRefreshQuestion(int leftCount, bool endsStreak) {
  return "リストを更新します。\nよろしいですか？\n\n本日残り更新回数：" + std::to_string(leftCount) + "\n\n" +
         (endsStreak ? StreakWarning + "\n" : "") + NoWayBackWarning;
}

std::string PaidRefreshWarning(bool endsStreak) {
  // The line break is outside the choice: without a streak the text opens with an empty line,
  // whereas FreeRefreshQuestion drops the break together with the warning.
  return (endsStreak ? StreakWarning : "") + "\n" + NoWayBackWarning +
         "\n<color=red>※日付が変わると無料更新できます</color>";
}

std::string PlaceCondition(int minRanking, int maxRanking) {
  // A minimum of 0 means no condition and has to be caught before a number is written.
  if (minRanking == 0) return "条件なし";
  return std::to_string(minRanking) + (minRanking == maxRanking ? "位" : "位以内");
}

}  // namespace SabbathText
