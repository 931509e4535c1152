#pragma once
#include "game/framework/transition/TransitionScreenBase.h"
#include "game/quest/fwd.h"

// A code of the quest window, taken apart:
//   quest                                        the menu
//   quest/{kind}[/{chapter}]                     the screen of that kind
//   quest/{kind}/{chapter}/{stage}               the start screen; in the main story a difficulty may follow
//   quest/1/{chapter}/read/{episode}             the main story, after that episode has been reported as read
class QuestSelectTransitionParams : public ITransitionParams {
public:
  enum class Screen { Category, Unit, Normal, WeekDay, Challenge, SoloRaid };

  QuestSelectTransitionParams() = default;
  explicit QuestSelectTransitionParams(const TransitionCode& code);

  CorvaneServer::QuestKind QuestKind = CorvaneServer::QuestKind::Main;
  std::string ChapterId;
  std::string StageId;  // or the episode that has been read
  CorvaneServer::QuestDifficultyKind DifficultyKind{};
  Screen NextScreen = Screen::Category;
  bool IsEpisodeReward = false;

private:
  void ParseForMainStory(const std::vector<std::string>& parts);
  void ParseChapterAndStage(Screen screenOfKind, const std::vector<std::string>& parts);
};
