#pragma once
#include <string>
#include <vector>

#include "game/net/records/Quests.h"
#include "server/battle/BattlePlan.h"
#include "server/battle/Encounter.h"
#include "server/core/tables/Thing.h"

// Any feature's quest_kinds.csv, quest_chapters.csv and quest_stages.csv.
namespace server {

struct EpisodeRow;

// An entry of the quest menu.
struct QuestKindRow {
  QuestKind Id{};
  std::string Name, Banner, TransitionCode;
  bool IsEvent = false;  // a banner beside the standing buttons
  std::string Unlock;    // a row of unlocks; empty: open from the start
  bool CanRetry = false;
  // Of an event: how many levels its enemies gain for each week in which the player has won the last stage, and how
  // many of the stages that she has won are to be won again in the next week. The others are paid at once.
  int WeeklyLevels = 0, StagesAgain = 9999;

  void Check(const Catalogue& catalogue) const;
  FIELDS(Id, Name, Banner, TransitionCode, IsEvent, Unlock, CanRetry, WeeklyLevels, StagesAgain)
};

struct QuestStageRow : Encounter {
  QuestKind Kind{};
  std::string ChapterId;
  QuestDifficultyKind Difficulty = QuestDifficultyKind::Normal;
  int Number = 0;
  std::string Name;
  std::string After;  // the stage of its kind that releases it; empty: none is needed
  int Stamina = 0;    // its cost, and the experience of a victory
  bool IsBoss = false;
  BattleControl Control{};
  int TurnLimit = 0;
  std::vector<Thing> FirstRewards;
  int FirstExperience = 0;
  std::string Triples;  // a kind of things among the usual drops
  std::vector<Thing> ExtraDrops;
  EpisodeStoryKind Story{};  // with the next, of a stage that is read
  std::string EpisodeId;

  std::string StageId() const;
  bool IsBattle() const { return EpisodeId.empty(); }
  const EpisodeRow& Episode(const Catalogue& catalogue) const;
  void Check(const Catalogue& catalogue) const;
  FIELDS_ON(Encounter, Kind, ChapterId, Difficulty, Number, Name, After, Stamina, IsBoss, Control, TurnLimit,
            FirstRewards, FirstExperience, Triples, ExtraDrops, Story, EpisodeId)
};

struct QuestChapterRow {
  QuestKind Kind{};
  std::string ChapterId, Name;
  std::vector<QuestSelectorDayOfWeekKind> Days;  // on which it is open; none: on all
  std::string Face;                              // of whom one visits there; empty: the chief of its last battle

  // In the order of the table.
  std::vector<const QuestStageRow*> Stages(const Catalogue& catalogue, QuestDifficultyKind difficulty) const;
  void Check(const Catalogue& catalogue) const;
  FIELDS(Kind, ChapterId, Name, Days, Face)
};

// Both refuse an unknown one.
const QuestChapterRow& QuestChapterOf(const Catalogue& catalogue, QuestKind kind, const std::string& chapterId);
const QuestStageRow& QuestStageOf(const Catalogue& catalogue, QuestKind kind, const std::string& stageId);
// Null for an unknown one.
const QuestStageRow* FindQuestStage(const Catalogue& catalogue, QuestKind kind, const std::string& stageId);

}  // namespace server
