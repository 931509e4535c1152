#pragma once
#include "game/battle/flow/data/BattleStatus.h"
#include "game/battle/flow/session/BattleApi.h"
#include "game/battle/flow/session/BattleControllerBase.h"

// The battle's one door to the server. Each stream speaks once, when the answer has been stored; that of a failed call
// ends the routine that waits for it. After a retirement or a draw nothing is sent any more, and all stay silent.
class BattleApiController : public BattleControllerBase {
public:
  template <class T>
  using Answer = engine::Stream<engine::Rec<T>>;

  void OnInitialization() override;
  void OnClose() override;

  bool IsAllow() const { return _isAllow; }
  const engine::Ref<ControllerBase>& PaymentController() const { return _paymentController; }

  Answer<CorvaneServer::BattleGetBattleDataResponse> GetBattleData();
  Answer<CorvaneServer::BattleExecuteSkillResponse> ExecuteSkill(
      const CorvaneServer::BattleExecuteSkillRequest& request);
  Answer<CorvaneServer::QuestBattleGetConfirmRetryResponse> GetConfirmRetry();
  // Replaces the log, the initial units and the state of the battle.
  Answer<CorvaneServer::QuestBattleRetryResponse> Retry();
  Answer<CorvaneServer::BattleRetireResponse> BattleRetire();
  Answer<CorvaneServer::BattleDrawResponse> BattleDraw();
  // Nobody waits for it.
  void UpdateClearTime(const BattleStatus::TimeInfo& timeInfo);

private:
  BattleStatus::BattleInfo& Info() const;
  void StoreLog(const BattleRecords::TurnLogs& log, const engine::Rec<CorvaneServer::BattleResultResponse>& result);
  void StoreRetry(const engine::Rec<CorvaneServer::QuestBattleRetryResponse>& retry);
  void ReportUnusable(const std::string& callName);

  engine::Ref<ControllerBase> _paymentControllerTemplate;
  engine::Ref<ControllerBase> _paymentController;
  BattleApi _api;
  bool _isAllow = false;
  FIELDS_ON(BattleControllerBase, _paymentControllerTemplate)
};
