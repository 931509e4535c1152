/*
 * Runs the window of the card hub, which is ready when its one screen is and leads back to the
 * home window.
 */
#include "game/card/list/CardFirstWindow.h"

#include "game/audio/SoundManager.h"
#include "game/audio/SoundMaster.h"
#include "game/card/list/CardFirstScreen.h"
#include "game/core/define/Card.h"
#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowManager.h"

REGISTER(CardFirstWindow);

void CardFirstWindow::OnInitialization() {
  GetScreen<CardFirstScreen>()->IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); });
  // Without the sound master the music stays as it is, and the window opens all the same.
  if (auto music = Common::Master().Sound()) Common::Sound().PlayBgm(music->GetResourceName(Define::Name::Bgm::Global));
  SetReturn();
}

void CardFirstWindow::OnShow() { GetScreen<CardFirstScreen>()->Show(); }

// No transition kind is chosen here, unlike the moves in CardNavigation.
void CardFirstWindow::Return() { Common::Window().Transit(TransitionCode(Define::TransitionCode::Root::Home)); }
