/*
 * Runs the show of an enhancement in the popup of its own window, then has that popup take over
 * the result, in this order so that the outcome stays hidden until the animation ends.
 */
#include "game/rune/craft/RuneCraftAnimationController.h"

#include "game/net/records/Runes.h"
#include "game/rune/craft/RuneCraftMainEnhancePopup.h"
#include "game/rune/craft/RuneCraftPopupScreen.h"
#include "game/rune/craft/RuneCraftWindow.h"

REGISTER(RuneCraftAnimationController);

engine::Routine RuneCraftAnimationController::PlayEnhanceMainAnimation(
    engine::Rec<CorvaneServer::RuneCraftEnhanceMainResponse> resultData) {
  auto popUp = RuneCraftWindow::Of(*this).RuneCraftPopupScreen()->RuneCraftMainEnhancePopup;
  co_await popUp->PlayEnhancementAnimation(resultData);
  popUp->RefreshUi(resultData);
}
