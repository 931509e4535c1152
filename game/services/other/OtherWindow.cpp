/*
 * Runs the window around the menu: it starts the music, then decides by the transition code
 * whether to show the menu or to pass on to the profile. For the menu it shows the first screen
 * and has the controller ask for the list, and it counts as ready once that screen is ready. The
 * accessors at the end give the rest of the code typed ways to its data, controllers and screens.
 */
#include "game/services/other/OtherWindow.h"

#include "game/audio/SoundManager.h"
#include "game/audio/SoundMaster.h"
#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowManager.h"
#include "game/services/other/OtherController.h"
#include "game/services/other/OtherData.h"
#include "game/services/other/OtherFirstScreen.h"
#include "game/services/other/OtherPopupScreen.h"
#include "game/services/other/invite/InviteCampaignController.h"

REGISTER(OtherWindow);

void OtherWindow::OnInitialization() {
  // Without sound data the music stays as it is.
  if (auto music = Common::Master().Sound()) Common::Sound().PlayBgm(music->GetResourceName(Define::Name::Bgm::Global));
}

void OtherWindow::SetTransitionCode(const std::optional<TransitionCode>& code) {
  // "other" has no parameters and opens the menu; "other/x" has the parameter x and goes on to the
  // profile, without this window being marked as ready here.
  if (!code || code->Params.empty()) return SetFirstScreen();
  Common::Window().Transit(TransitionCode(Define::TransitionCode::Root::MyProfile));
}

void OtherWindow::SetFirstScreen() {
  SetReturn();
  // Subscribed before Show and the request, so that readiness cannot come before someone listens.
  // First lets a single signal through.
  OtherFirstScreen()->IsReadyAsObservable().First().Subscribe(*this, [this] { SetIsReady(true); });
  OtherFirstScreen()->Show();
  OtherController()->GetFirstScreenList();
}

void OtherWindow::Return() { Common::Window().Transit(TransitionCode(Define::TransitionCode::Root::Home)); }

engine::Ref<::OtherData> OtherWindow::OtherData() { return GetData<::OtherData>(); }
engine::Ref<::OtherController> OtherWindow::OtherController() { return GetController<::OtherController>(); }
engine::Ref<::InviteCampaignController> OtherWindow::InviteCampaignController() {
  return GetController<::InviteCampaignController>();
}
engine::Ref<::OtherFirstScreen> OtherWindow::OtherFirstScreen() { return GetScreen<::OtherFirstScreen>(); }
engine::Ref<::OtherPopupScreen> OtherWindow::OtherPopupScreen() { return GetScreen<::OtherPopupScreen>(); }
