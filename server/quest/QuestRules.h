#pragma once
#include <vector>

#include "server/battle/BattleRules.h"
#include "server/core/Hook.h"
#include "server/quest/Drops.h"
#include "server/quest/QuestRows.h"

namespace server {

// How the stages of one quest kind are listed, started and settled. As it stands it follows the tables; a kind with
// rules of its own overrides what differs. One constant in any source file serves its kind.
class QuestRules {
public:
  explicit QuestRules(QuestKind kind);
  QuestRules(const QuestRules&) = delete;
  virtual ~QuestRules() = default;
  // Refuses a kind that nobody serves.
  static const QuestRules& Of(QuestKind kind);
  // Of all kinds that are offered.
  static std::vector<Rec<CardSpecialEffectCardResponse>> AllSpecialEffectCards(Call& call);

  // Whether the menu shows it now.
  virtual bool IsOffered(Call&) const { return true; }
  // Its day has come, and its first stage is released.
  virtual bool IsOpen(Call& call, const QuestChapterRow& chapter) const;
  virtual bool IsReleased(Call& call, const QuestStageRow& stage) const;
  virtual std::vector<const QuestStageRow*> Stages(Call& call, const QuestChapterRow& chapter,
                                                   QuestDifficultyKind difficulty) const;
  virtual Encounter EncounterOf(Call&, const QuestStageRow& stage) const { return stage; }
  virtual std::vector<Drop> Drops(Call& call, const QuestStageRow& stage) const;
  virtual Rec<QuestSelectorStageResponse> DescribeStage(Call& call, const QuestStageRow& stage) const;
  virtual std::vector<Rec<CardSpecialEffectCardResponse>> SpecialEffectCards(Call&) const { return {}; }
  // That cost no stamina and are gone tomorrow.
  virtual int FreeFightsToday(Call&) const { return 0; }

  // Refuses what may not be started, and takes its price.
  virtual void Admit(Call& call, const QuestStageRow& stage, const QuestSelectorInitializeStageRequest& request) const;
  virtual BattlePlan Plan(Call& call, const QuestStageRow& stage, Party allies) const;
  // However the battle has ended.
  virtual BattleResultResponse Settle(Call& call, const QuestStageRow& stage, const BattlePlan& plan,
                                      const BattleOutcome& outcome) const;

  // Opens the stage's battle with that deck, admitted or not, and remembers deck and difficulty.
  void Fight(Call& call, const QuestStageRow& stage, int deckNumber, bool isDemo = false) const;
};

// What the player has chosen for the chapter.
QuestDifficultyKind DifficultyOf(Call& call, const QuestChapterRow& chapter);
void ChooseDifficulty(Call& call, const QuestChapterRow& chapter, QuestDifficultyKind difficulty);
QuestSelectorDayOfWeekKind WeekdayOf(Call& call);
bool IsItsDay(Call& call, const QuestChapterRow& chapter);

}  // namespace server
