#pragma once
#include "game/net/records/Events.h"
#include "server/event/EventRules.h"

namespace server {

// The stages of はなびの福引. Its quests drop the cores that a fight against a boss costs; a boss keeps its wounds
// until it is beaten, and then gives the tickets for the boxes.
class BoxRules : public EventRules {
public:
  static constexpr const char *QuestChapterId = "1", *BossChapterId = "2";

  BoxRules() : EventRules(QuestKind::BoxGacha) {}

  // For the actions of its window; also refuses the id of another event.
  void RequireEvent(Call& call, const std::string& questId) const;
  std::vector<Rec<BoxGachaEventStageResponse>> DescribeChapter(Call& call, const std::string& chapterId) const;
  // What opens the next stage of that chapter; empty when all are open.
  std::string NextCondition(Call& call, const std::string& chapterId) const;
  bool IsBossEnabled(Call& call) const;

  // Not before its day, and not when today's plays are used up.
  bool IsReleased(Call& call, const QuestStageRow& stage) const override;
  Rec<QuestSelectorStageResponse> DescribeStage(Call& call, const QuestStageRow& stage) const override;
  std::vector<Rec<CardSpecialEffectCardResponse>> SpecialEffectCards(Call& call) const override;
  void Admit(Call& call, const QuestStageRow& stage, const QuestSelectorInitializeStageRequest& request) const override;
  BattlePlan Plan(Call& call, const QuestStageRow& stage, Party allies) const override;
  BattleResultResponse Settle(Call& call, const QuestStageRow& stage, const BattlePlan& plan,
                              const BattleOutcome& outcome) const override;

private:
  std::vector<const QuestStageRow*> StagesOf(Call& call, const std::string& chapterId) const;
};

extern const BoxRules boxRules;

}  // namespace server
