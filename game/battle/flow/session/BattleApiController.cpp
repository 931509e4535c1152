/*
 * Guards the battle's requests with one flag and writes the answers into the shared BattleInfo,
 * from which the rest of the battle reads. Each request checks the flag, sends through BattleApi
 * and stores the answer on arrival. Retiring or drawing clears the flag, and so does closing.
 * Failed calls come back by name through ReportUnusable to ErrorNotifier.
 */
#include "game/battle/flow/session/BattleApiController.h"

#include "game/battle/flow/data/BattleQuery.h"
#include "game/net/records/Quests.h"

REGISTER(BattleApiController);

namespace {

// A fresh subject that nobody else holds, so it never speaks. Callers can subscribe as usual and
// need no separate check for a refused request.
template <class T>
BattleApiController::Answer<T> NoAnswer() {
  return engine::Subject<engine::Rec<T>>();
}

}  // namespace

void BattleApiController::OnInitialization() {
  // The payment controller is optional; without a template the reference stays empty, and OnClose
  // checks for that.
  if (_paymentControllerTemplate) _paymentController = AddCorvaneBehaviour(_paymentControllerTemplate, Transform());
  // Set before the flag opens, because BattleApi copies the callback into each call it watches.
  _api.OnUnusable = {*this, [this](const std::string& callName) { ReportUnusable(callName); }};
  _isAllow = true;
}

void BattleApiController::OnClose() {
  _isAllow = false;
  if (_paymentController) _paymentController->Close();
}

BattleStatus::BattleInfo& BattleApiController::Info() const { return Query()->BattleData(); }

void BattleApiController::ReportUnusable(const std::string& callName) {
  // These names must match the literals that BattleApi hands to Watched; a renamed call would lose
  // its log entry but still reach ErrorNotifier.
  if (callName == "GetBattleData") LogUtility::LogError("GetBattleData is null.");
  if (callName == "Retry") LogUtility::LogError("RetryData is null.");
  ErrorNotifier.Next("API " + callName + " Error.");
}

// Replaces both together, so a result from an earlier answer does not linger beside a new log.
void BattleApiController::StoreLog(const BattleRecords::TurnLogs& log,
                                   const engine::Rec<CorvaneServer::BattleResultResponse>& result) {
  Info().BattleLog = log;
  Info().ResultData = result;
}

BattleApiController::Answer<CorvaneServer::BattleGetBattleDataResponse> BattleApiController::GetBattleData() {
  if (!_isAllow) return NoAnswer<CorvaneServer::BattleGetBattleDataResponse>();
  auto store = [this](const auto& data) {
    Info().GetBattleData = data;
    StoreLog(data->BattleLog, data->Result);
  };
  return _api.GetBattleData(Query()->BattleKind()).OnAnswer(*this, store).AsStream();
}

BattleApiController::Answer<CorvaneServer::BattleExecuteSkillResponse> BattleApiController::ExecuteSkill(
    const CorvaneServer::BattleExecuteSkillRequest& request) {
  if (!_isAllow) return NoAnswer<CorvaneServer::BattleExecuteSkillResponse>();
  auto store = [this](const auto& executed) {
    Info().ExecuteData = executed;
    StoreLog(executed->BattleLog, executed->Result);
  };
  return _api.ExecuteSkill(Query()->BattleKind(), request).OnAnswer(*this, store).AsStream();
}

// Passes the answer on without writing it to BattleInfo, unlike the other requests that return a
// stream.
BattleApiController::Answer<CorvaneServer::QuestBattleGetConfirmRetryResponse> BattleApiController::GetConfirmRetry() {
  if (!_isAllow) return NoAnswer<CorvaneServer::QuestBattleGetConfirmRetryResponse>();
  return _api.GetConfirmRetry().AsStream();
}

BattleApiController::Answer<CorvaneServer::QuestBattleRetryResponse> BattleApiController::Retry() {
  if (!_isAllow) return NoAnswer<CorvaneServer::QuestBattleRetryResponse>();
  return _api.Retry().OnAnswer(*this, [this](const auto& retry) { StoreRetry(retry); }).AsStream();
}

// Edits the battle data in place, so GetBattleData must have been answered before; fields other
// than the units and the state are kept.
void BattleApiController::StoreRetry(const engine::Rec<CorvaneServer::QuestBattleRetryResponse>& retry) {
  StoreLog(retry->BattleLog, retry->Result);
  Info().GetBattleData.Edit().Units = retry->Units;
  Info().GetBattleData.Edit().BattleStateKind = retry->BattleStateKind;
  // Absent as long as no skill has been executed. Otherwise its state has to change too, or the
  // two records would disagree about the battle.
  if (Info().ExecuteData.Has()) Info().ExecuteData.Edit().BattleStateKind = retry->BattleStateKind;
}

BattleApiController::Answer<CorvaneServer::BattleRetireResponse> BattleApiController::BattleRetire() {
  // Tests and clears the flag in one step, before sending. A second tap, or a draw after a
  // retirement, finds it false and gets a silent stream; only OnInitialization sets it again.
  if (!std::exchange(_isAllow, false)) return NoAnswer<CorvaneServer::BattleRetireResponse>();
  // Only the result is replaced; the log of the last turns stays as it was.
  auto store = [this](const auto& retired) { Info().ResultData = retired->Result; };
  return _api.Retire(Query()->BattleKind()).OnAnswer(*this, store).AsStream();
}

BattleApiController::Answer<CorvaneServer::BattleDrawResponse> BattleApiController::BattleDraw() {
  if (!std::exchange(_isAllow, false)) return NoAnswer<CorvaneServer::BattleDrawResponse>();
  return _api.Draw().OnAnswer(*this, [this](const auto& drawn) { Info().ResultData = drawn->Result; }).AsStream();
}

void BattleApiController::UpdateClearTime(const BattleStatus::TimeInfo& timeInfo) {
  if (!_isAllow) return;
  // The cast drops fractions of a second, so 83.9 is sent as 83.
  _api.UpdateClearTime({timeInfo.QuestKind, timeInfo.StageId, static_cast<int>(timeInfo.ClearTime.TotalSeconds())});
}
