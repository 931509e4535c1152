// What tests and roads need of the quests.
#include "server/battle/Battle.h"
#include "server/core/Call.h"
#include "server/core/ControlOrder.h"
#include "server/core/Situation.h"
#include "server/core/player/Progress.h"
#include "server/quest/QuestRules.h"

namespace server {

namespace {

// {"Stage": {"Id": "2_1_1", "Kind": 2, "Seed": 3}} opens it, released or not and at no cost. It is really settled.
struct StageOrder {
  std::string Id;
  QuestKind Kind = QuestKind::Main;
  int Deck = 1;
  int Seed = 0;  // 0: the dice go on
  FIELDS(Id, Kind, Deck, Seed)
};

void OpenOrderedStage(Call& call, const StageOrder& order) {
  const QuestStageRow& stage = QuestStageOf(call.Catalogue, order.Kind, order.Id);
  Require(stage.IsBattle(), "the stage is no battle");
  if (order.Seed != 0) call.Dice() = Dice(order.Seed);
  QuestRules::Of(stage.Kind).Fight(call, stage, order.Deck);
}
const ControlOrder stageOrder("Stage", OpenOrderedStage);

void LeaveQuestInMidWave(Call& call) {
  const QuestRules& rules = QuestRules::Of(QuestKind::Main);
  const QuestStageRow& stage = QuestStageOf(call.Catalogue, QuestKind::Main, "1_2_2");
  rules.Admit(call, stage, {.DeckNumber = 1});
  rules.Fight(call, stage, 1);
  Battle(call, BattleKind::Quest).Execute({});
}

// But for the last of each challenge.
void ClearDungeons(Call& call) {
  for (const QuestStageRow& stage : call.Catalogue.All<QuestStageRow>()) {
    bool isCleared = stage.Kind == QuestKind::WeekDay || (stage.Kind == QuestKind::Challenge && stage.Number < 3);
    if (isCleared) MarkCleared(call, stage.Kind, stage.StageId());
  }
}

const SituationShare questInMidWave({.Of = "mid_quest", .Build = LeaveQuestInMidWave});
const SituationShare veteranDungeons({.Of = "veteran", .Build = ClearDungeons});

}  // namespace

}  // namespace server
