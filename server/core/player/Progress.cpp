/*
 * Remembers which stages a player has cleared and which contents these have opened. MarkCleared is
 * the one way in during play: it stores the stage, opens the matching rows of the unlock table,
 * announces them and counts the clear. Stages can be forgotten again, but what they opened and how
 * often they were cleared are kept apart and remain. The other features ask through IsUnlocked,
 * RequireUnlocked or LockUntilUnlocked, which all follow the same rule.
 */
#include "server/core/player/Progress.h"

#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "server/core/Call.h"
#include "server/core/Conversion.h"
#include "server/core/NamedFigures.h"
#include "server/core/player/Counters.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Notices.h"

namespace server {

namespace {

// In both maps only the presence of a key counts; the value is never read.
struct ClearedStages {
  std::map<std::string, bool> Stages;  // "{kind}:{stage}"
  std::map<std::string, bool> Opened;  // by the id of its UnlockRow: it stays open if another stage opens it one day
  FIELDS(Stages, Opened)
};

struct UnlockRow {
  std::string Id;
  std::string Stage;  // of the main story
  std::string TransitionCode;
  std::string Notice;  // empty: none
  std::string LockedText;
  FIELDS(Id, Stage, TransitionCode, Notice, LockedText)
};
const Table<UnlockRow> unlockTable("*/unlocks");

std::string StageKey(QuestKind kind, const std::string& stageId) {
  // The main story's "2_1_6" becomes "1:2_1_6". An empty stage gives just "1:", the prefix by
  // which ForgetCleared finds a whole kind; the colon keeps kind 1 apart from 10.
  return std::to_string(static_cast<int>(kind)) + ":" + stageId;
}

std::string ClearCounter(QuestKind kind, const std::string& stageId) { return "clear:" + StageKey(kind, stageId); }

const NamedFigures unlockStages("unlock", StageThatUnlocks);

// One stage opened everything.
void KeepFirstPlaces(Call& call) {
  if (!HasCleared(call, QuestKind::Main, "1_1_6")) return;
  for (const char* content : {"quests", "arena", "team", "raids", "hard", "challenge"}) {
    call.Edit<ClearedStages>().Opened[content] = true;
  }
}
const Conversion firstPlaces(1, KeepFirstPlaces);

// Only the stages were stored.
void NoteOpenPlaces(Call& call) {
  for (const UnlockRow& row : call.Catalogue.All<UnlockRow>()) {
    // Only adds entries, so the contents that firstPlaces has opened stay open.
    if (HasCleared(call, QuestKind::Main, row.Stage)) call.Edit<ClearedStages>().Opened[row.Id] = true;
  }
}
const Conversion openPlaces(2, NoteOpenPlaces);

}  // namespace

bool HasCleared(Call& call, QuestKind kind, const std::string& stageId) {
  return call.Mine<ClearedStages>().Stages.contains(StageKey(kind, stageId));
}

bool HasEverCleared(Call& call, QuestKind kind, const std::string& stageId) {
  return CountOf(call, ClearCounter(kind, stageId)) > 0;
}

bool MarkCleared(Call& call, QuestKind kind, const std::string& stageId) {
  bool isFirst = call.Edit<ClearedStages>().Stages.emplace(StageKey(kind, stageId), true).second;
  for (const UnlockRow& row : call.Catalogue.All<UnlockRow>()) {
    if (!isFirst || kind != QuestKind::Main || row.Stage != stageId) continue;
    // A stage that was forgotten and cleared again is a first time once more, but its content is
    // already in Opened and is not announced twice.
    bool isNew = call.Edit<ClearedStages>().Opened.emplace(row.Id, true).second;
    if (isNew && !row.Notice.empty()) AnnounceUnlock(call, row.Notice, row.TransitionCode);
  }
  // Counts repeats as well, and ForgetCleared leaves the counter alone; HasEverCleared relies on
  // that.
  Count(call, ClearCounter(kind, stageId));
  return isFirst;
}

void ForgetCleared(Call& call, QuestKind kind) {
  std::erase_if(call.Edit<ClearedStages>().Stages,
                [&](auto& stage) { return stage.first.starts_with(StageKey(kind, "")); });
}

void ForgetCleared(Call& call, QuestKind kind, const std::string& stageId) {
  call.Edit<ClearedStages>().Stages.erase(StageKey(kind, stageId));
}

bool IsUnlocked(Call& call, const std::string& content) {
  const std::string& stage = call.Catalogue.Get<UnlockRow>(content).Stage;
  return call.Mine<ClearedStages>().Opened.contains(content) || HasCleared(call, QuestKind::Main, stage);
}

std::string StageThatUnlocks(const Catalogue& catalogue, const std::string& content) {
  const std::string& stage = catalogue.Get<UnlockRow>(content).Stage;
  // Joins what stands before the first underscore and after the last: "2_1_6" gives "2-6".
  return stage.substr(0, stage.find('_')) + "-" + stage.substr(stage.rfind('_') + 1);
}

void RequireUnlocked(Call& call, const std::string& content) {
  if (!IsUnlocked(call, content))
    throw Refusal(ErrorCodeKind::Unlock, call.Catalogue.Get<UnlockRow>(content).LockedText);
}

bool LockUntilUnlocked(Call& call, const std::string& content, CommonButtonResponse& button) {
  if (IsUnlocked(call, content)) return false;
  button.StateKind = CommonButtonStateKind::Locked;
  button.DisableInfoText = call.Catalogue.Get<UnlockRow>(content).LockedText;
  return true;
}

const OnHomeButtons closedButtons([](Call& call, HomeButtonsResponse& buttons) {
  // Buttons of open contents are left as they are, since LockUntilUnlocked writes only when it
  // locks.
  LockUntilUnlocked(call, "arena", buttons.Sabbath.Edit());
  LockUntilUnlocked(call, "team", buttons.Team.Edit());
});

}  // namespace server
