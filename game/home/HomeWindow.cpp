/*
 * Holds home back until its parts are ready, then starts the music, shows the menu and declares
 * itself ready. A routine started at initialisation does the waiting, while the back key stays
 * off. The getters hand out the data, controllers and screens, through which these parts also
 * reach each other. The light is tied to the main camera on showing and deleted on closing.
 */
#include "game/home/HomeWindow.h"

#include "engine/app/App.h"
#include "engine/render/Camera.h"
#include "engine/render/Light.h"
#include "game/audio/SoundManager.h"
#include "game/audio/SoundMaster.h"
#include "game/core/define/Name.h"
#include "game/data/DataManager.h"
#include "game/data/MasterManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/home/HomeApiController.h"
#include "game/home/HomeController.h"
#include "game/home/HomeData.h"
#include "game/home/HomePopupScreen.h"
#include "game/home/HomeScreen.h"
#include "game/home/SkitController.h"
#include "game/home/menu/HomeCharacterSelectPanel.h"
#include "game/home/menu/HomeChatPanel.h"
#include "game/home/selection/CharacterSelectionController.h"
#include "game/home/world/HomeBackgroundController.h"
#include "game/services/login/LoginBonusData.h"
#include "game/stage/CameraManager.h"
#include "game/stage/LightManager.h"

REGISTER(HomeWindow);

void HomeWindow::OnInitialization() {
  engine::Start(*this, WaitForReady());
  EnableBackKey = false;  // until the end of the sequence
  SetReturn();
}

engine::Routine HomeWindow::WaitForReady() {
  // The streams are gathered and the skits requested before the first wait, so the parts get ready
  // side by side. They are awaited in turn, so a stream must still answer a wait that begins after
  // its part became ready. If the last part is ready after 3 seconds, the menu appears at about
  // 3.5.
  engine::Stream<bool> answered = HomeApiController()->IsReadyAsObservable();
  auto skits = SkitController()->GetBirthdaySkit();
  std::vector<engine::Stream<bool>> others{
      answered, HomeBackgroundController()->IsReadyAsObservable(), HomeController()->IsReadyAsObservable(),
      CharacterSelectionController()->IsReadyAsObservable(), DataManager::StartingAppAsObservable()};
  co_await skits;
  for (const engine::Stream<bool>& ready : others) co_await ready;
  co_await engine::Seconds(StartDelay);
  // Without the sound master home opens all the same, only without starting its music.
  if (engine::Ref<SoundMaster> music = Common::Master().Sound()) {
    Common::Sound().PlayBgm(music->GetResourceName(Define::Name::Bgm::Home));
  }
  // The screen is shown first, so whoever waits for the window to be ready finds the menu already
  // there.
  HomeScreen()->Show();
  SetIsReady(true);
}

// The light becomes a child of the camera and turns with it. The parent has to be set first,
// because the position and angles that follow are relative to it.
void HomeWindow::SetHomeLight() {
  engine::Ref<engine::Transform> light = Common::Light().GetLight(Define::Name::Light::Home)->Transform();
  light->SetParent(Common::Camera().GetCamera(Define::Name::Camera::Main)->Transform(), false);
  light->SetLocalPosition({0, 0, 0});
  light->SetLocalEuler(_homeLighPos);
}

void HomeWindow::OnClose() { Common::Light().DeleteLight(Define::Name::Light::Home); }

// One press does one thing: the drawer goes before the chat, and the question comes only when
// neither is open. Quitting is left to the callback, so dismissing the popup changes nothing.
void HomeWindow::Return() {
  ::HomeScreen& screen = *HomeScreen();
  if (screen.CharacterSelectPanel()->IsOpen()) return screen.CharacterSelectPanel()->Hide();
  if (screen.ChatPanel()->IsOpen()) return screen.ChatPanel()->Hide();
  auto quit = [] {
    engine::App::SetRunUnfocused(false);
    engine::App::Quit();
  };
  Common::PopUp().Select("アプリケーションを終了します。\nよろしいですか？", {*this, quit}).Show();
}

// Inside the window the method hides the class of the same name, hence the leading colons here and
// in the getters below.
engine::Ref<::HomeData> HomeWindow::HomeData() { return GetData<::HomeData>(); }
engine::Ref<::LoginBonusData> HomeWindow::LoginBonusData() { return GetData<::LoginBonusData>(); }
engine::Ref<::HomeApiController> HomeWindow::HomeApiController() { return GetController<::HomeApiController>(); }
engine::Ref<::SkitController> HomeWindow::SkitController() { return GetController<::SkitController>(); }
engine::Ref<::HomeController> HomeWindow::HomeController() { return GetController<::HomeController>(); }
engine::Ref<::HomeBackgroundController> HomeWindow::HomeBackgroundController() {
  return GetController<::HomeBackgroundController>();
}
engine::Ref<::CharacterSelectionController> HomeWindow::CharacterSelectionController() {
  return GetController<::CharacterSelectionController>();
}
engine::Ref<::HomeScreen> HomeWindow::HomeScreen() { return GetScreen<::HomeScreen>(); }
engine::Ref<::HomePopupScreen> HomeWindow::HomePopupScreen() { return GetScreen<::HomePopupScreen>(); }
