/*
 * Takes a code apart by its number of parts: the first picks the kind, the kind picks the parser,
 * and the rest become chapter, stage or episode, and difficulty. Fields without a part keep their
 * defaults.
 */
#include "game/quest/QuestSelectTransitionParams.h"

#include "engine/math/Numbers.h"
#include "game/framework/window/TransitionCode.h"

QuestSelectTransitionParams::QuestSelectTransitionParams(const TransitionCode& code) {
  using Kind = CorvaneServer::QuestKind;
  const std::vector<std::string>& parts = code.Params;
  if (parts.empty()) return;
  // Text that is no number counts as 1, so "quest/x" opens the main story. A kind without a branch
  // below, such as 3, is kept, but the screen stays Category and the ids stay empty.
  QuestKind = static_cast<Kind>(engine::ParseInt(parts[0]).value_or(1));
  if (QuestKind == Kind::Main) ParseForMainStory(parts);
  if (QuestKind == Kind::WeekDay) ParseChapterAndStage(Screen::WeekDay, parts);
  if (QuestKind == Kind::Challenge) ParseChapterAndStage(Screen::Challenge, parts);
  if (QuestKind == Kind::SoloRaid) ParseChapterAndStage(Screen::SoloRaid, parts);
}

void QuestSelectTransitionParams::ParseForMainStory(const std::vector<std::string>& parts) {
  ParseChapterAndStage(Screen::Normal, parts);
  if (parts.size() < 4) return;
  // For "quest/1/c/read/e" the shared parser has already taken "read" for a stage and chosen Unit;
  // both are overwritten here.
  if (parts[2] == "read") {
    NextScreen = Screen::Normal;
    IsEpisodeReward = true;
    StageId = parts[3];
  } else {
    DifficultyKind = static_cast<CorvaneServer::QuestDifficultyKind>(engine::ParseInt(parts[3]).value_or(1));
  }
}

void QuestSelectTransitionParams::ParseChapterAndStage(Screen screenOfKind, const std::vector<std::string>& parts) {
  // The kind is the first part, so more than two parts means that a stage is named.
  NextScreen = parts.size() > 2 ? Screen::Unit : screenOfKind;
  if (parts.size() > 1) ChapterId = parts[1];
  if (parts.size() > 2) StageId = parts[2];
}
