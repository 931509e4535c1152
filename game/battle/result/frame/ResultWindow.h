#pragma once
#include "game/battle/result/frame/StageData.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Battle.h"

class QuestSelectController;
class ResultController;
class ResultScreenBase;

// What a battle has brought, over its last picture. The battle gives it the stage and then a code:
// "result/" + battle kind + "/" + the result as a quest or the arena counts it.
class ResultWindow : public WindowBase {
public:
  void OnInitialization() override;
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;
  // Asks whether to go home.
  void Return() override;
  bool HasEnded() override { return true; }

  ResultWindow& SetStageData(CorvaneServer::QuestKind questKind, const std::string& chapterId,
                             const std::string& stageId, const std::string& questId, const std::string& stageName,
                             bool isBoss);

  engine::Ref<::ResultController> ResultController();
  engine::Ref<::QuestSelectController> QuestSelectController();
  engine::Ref<ResultScreenBase> QuestResultScreen();
  engine::Ref<ResultScreenBase> SabbathResultScreen();

private:
  engine::Routine Start(bool isQuest, int resultKind);
  FIELDS_ON(WindowBase)
};
