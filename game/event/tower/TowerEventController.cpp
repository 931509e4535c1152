/*
 * Sends the tower event's requests and stores the top, first reward and capture answers in the
 * root window's TowerEventData, where observers can follow them.
 */
#include "game/event/tower/TowerEventController.h"

#include "game/event/tower/TowerEventData.h"
#include "game/framework/window/WindowBase.h"

REGISTER(TowerEventController);
REGISTER(TowerEventData);

TowerEventData& TowerEventController::Data() const { return *RootWindow->GetData<TowerEventData>(); }

ApiCall<CorvaneServer::TowerTopResponse> TowerEventController::GetTowerEventTop() {
  return _api.GetTowerEventTop().OnAnswer(*this, [this](const auto& top) { Data().TopResponse.SetForced(top); });
}

// The answer to the change holds no new state, so the top is fetched again and replaces the stored
// one. The returned call stands for the change alone, not for that second request.
ApiCall<> TowerEventController::ChangeDifficulty(CorvaneServer::QuestDifficultyKind difficulty) {
  return _api.ChangeDifficultyKind({CorvaneServer::QuestKind::Tower, difficulty, Data().QuestId})
      .OnAnswer(*this, [this] { GetTowerEventTop(); });
}

ApiCall<CorvaneServer::TowerGetFirstRewardResponse> TowerEventController::GetFirstRewardList() {
  return _api.GetFirstRewardList().OnAnswer(
      *this, [this](const auto& floors) { Data().GetFirstRewardResponse.SetForced(floors); });
}

ApiCall<CorvaneServer::TowerGetCaptureInfoResponse> TowerEventController::GetCaptureInfo() {
  return _api.GetCaptureInfo().OnAnswer(*this,
                                        [this](const auto& floors) { Data().CaptureInfoResponse.SetForced(floors); });
}
