/*
 * Sends the workshop's calls and puts their answers into the window's data, where the popups that
 * watch it pick them up. An attempt runs in a fixed order: the call, the stored result, the
 * animation, the changed rune, then new terms and a new list. The animation is awaited, so the
 * list does not change under it.
 */
#include "game/rune/craft/RuneCraftController.h"

#include "game/net/records/Common.h"
#include "game/rune/RuneUtility.h"
#include "game/rune/craft/RuneCraftAnimationController.h"
#include "game/rune/craft/RuneCraftData.h"
#include "game/rune/craft/RuneCraftMainEnhancePopup.h"
#include "game/rune/craft/RuneCraftPopupScreen.h"
#include "game/rune/craft/RuneCraftWindow.h"

REGISTER(RuneCraftController);

// Looked up through the window at each use, so the controller must stand in a RuneCraftWindow.
RuneCraftData& RuneCraftController::Data() const { return *RuneCraftWindow::Of(*this).RuneCraftData(); }

ApiCall<CorvaneServer::RuneGetUserRuneListResponse> RuneCraftController::GetRuneList() {
  return _runeApi.GetUserRuneList().OnAnswer(*this, [this](const auto& answer) { Data().RuneList.Set(answer); });
}

ApiCall<CorvaneServer::RuneCraftGetUserItemListResponse> RuneCraftController::GetUserItemList() {
  return _runeCraftApi.GetUserItemList().OnAnswer(*this, [this](const auto& answer) { Data().ItemList.Set(answer); });
}

void RuneCraftController::GetEnhanceMainInfo(int userRuneId) {
  // Without prices the popup would stand there dead.
  auto close = [this] { RuneCraftWindow::Of(*this).RuneCraftPopupScreen()->RuneCraftMainEnhancePopup->Hide(); };
  _runeCraftApi.GetEnhanceMainInfo({userRuneId}).OnFailed(*this, close).Subscribe(*this, [this](const auto& answer) {
    Data().EnhanceMainInfo.Set(answer);
  });
}

engine::Routine RuneCraftController::EnhanceMain(
    int userRuneId, engine::Rec<CorvaneServer::RuneCraftEnhanceMainItemResponse> material) {
  CorvaneServer::RuneCraftEnhanceMainRequest request{.UserRuneId = userRuneId};
  // The amount is what one attempt consumes, not what the player owns.
  request.Item.Edit() = {material->Item->MoukoKind, material->Item->MoukoId, material->ConsumeAmount};
  auto result = co_await _runeCraftApi.EnhanceMain(request);
  Data().EnhanceMainResult.Set(result);
  co_await RootWindow->GetController<RuneCraftAnimationController>()->PlayEnhanceMainAnimation(result);
  RuneUtility::Change(Data(), userRuneId, [&](auto& rune) { rune = *result->Rune->RuneDetail; });
  // The attempt may have changed the stocks and the maximum flag. The answer reaches the popup
  // through EnhanceMainInfo; neither this call nor the next is awaited.
  GetEnhanceMainInfo(userRuneId);
  GetRuneList();
}
