/*
 * Leads the player from the opening of home to the idle menu. OnInitialization collects the
 * window's parts, creates the world and starts a routine that waits for the world, the background
 * and the server's data. PlayHomeSequence then awaits the message, the login bonus, the banner
 * appeal and the weekly reward in turn, and PlayFinishedHomeSequence hands control to the player.
 * The bonus and banner steps signal their end through flags in the shared data objects, which this
 * code polls.
 */
#include "game/home/HomeController.h"

#include "game/boot/AnalyticsUtility.h"
#include "game/core/define/Analytics.h"
#include "game/core/define/Name.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/guide/GuideManager.h"
#include "game/framework/toast/ToastManager.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/SceneTransitionManager.h"
#include "game/framework/window/WindowManager.h"
#include "game/home/HomeApiController.h"
#include "game/home/HomeData.h"
#include "game/home/HomeScreen.h"
#include "game/home/HomeWindow.h"
#include "game/home/InputBlock.h"
#include "game/home/world/HomeBackgroundController.h"
#include "game/home/world/HomeWorldController.h"
#include "game/home/world/board/HomeBannerController.h"
#include "game/net/records/Home.h"
#include "game/services/login/LoginBonusController.h"
#include "game/services/login/LoginBonusData.h"
#include "game/stage/LightManager.h"

REGISTER(HomeController);

void HomeController::OnInitialization() {
  _homeWindow = engine::As<HomeWindow>(RootWindow);
  // Without a HomeWindow no world is created, which is why OnClose checks for it.
  if (!_homeWindow) return;
  _homeScreen = _homeWindow->HomeScreen();
  _homeData = _homeWindow->HomeData();
  _loginBonusData = _homeWindow->LoginBonusData();
  _backgroundController = _homeWindow->HomeBackgroundController();
  // At the root of the scene: below the canvas its cameras would move with the size of the window.
  _world = AddCorvaneBehaviour(_homeWorldControllerPrefab);
  _world->IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); });

  engine::Ref<ToastManager> toasts = Common::Toast();
  toasts->Playable = false;
  // Keeps toasts back during the arrival. They are released at the end of the sequence, or in
  // OnClose if home is left earlier; the manager may be gone by then, hence the check.
  _toastsWait = Hold([toasts] {
    if (toasts) toasts->Playable = true;
  });
  _homeData->Scene.Subscribe(*this, [this](const auto& scene) {
    // The value can be empty, and then there is nothing to load.
    if (scene.Has()) LoadScene(*scene);
  });
  engine::Start(*this, StartWhenReady());
}

void HomeController::OnClose() {
  _toastsWait.Release();
  if (_world) _world->Close();
}

void HomeController::LoadScene(const CorvaneServer::HomeSceneResponse& scene) {
  _backgroundController->Load(scene.Stage3dAssetName);
  _backgroundController->ChangeCharacterLight(Common::Light().GetLight(Define::Name::Light::Home));
  _world->LoadCameraSetting(scene.Camera);
}

engine::Routine HomeController::StartWhenReady() {
  co_await IsReadyAsObservable();
  co_await _backgroundController->IsReadyAsObservable();
  // The sequence decides by the data that this controller stores, so it must not begin earlier.
  co_await _homeWindow->HomeApiController()->IsReadyAsObservable();
  _world->Show();
  co_await engine::Seconds(HomeWindow::StartDelay);
  co_await PlayHomeSequence();
}

engine::Routine HomeController::PlayHomeSequence() {
  // These answers are taken once, before anything plays, so that the branches below agree with
  // each other even if the data change meanwhile.
  const bool hasGuide = _homeData->HasPlayGuide();
  const bool hasMessage = hasGuide || _homeData->HasBirthdaySkit();
  const bool usesBoard = _loginBonusData->HasLoginBonusData || _homeData->HasBannerApeal();
  const bool hasShow = usesBoard || _homeScreen->HasSabbathWeekly();

  // With a blend time of 0 the camera simply starts in its place. A bonus without a message starts
  // at the board; a birthday skit with a bonus starts at the characters and turns later.
  _world->ActiveBannerCameraController(usesBoard && !hasMessage, 0);
  if (hasMessage || hasShow) _homeScreen->HideUis();
  if (hasGuide) _homeScreen->ShowEdge();  // it speaks of the header
  // If the board comes first, the puppets stay away until the camera has turned back.
  if (hasMessage || !usesBoard) _world->ShowPuppets();
  _world->HomeBannerController()->SetActiveBannerUi(false);
  _world->HomeBannerController()->SetActiveFadeMask(1);

  if (hasMessage) co_await PlayMessage(hasGuide);
  // The header was shown only for the guide. If nothing else follows, it can stay.
  if (hasGuide && hasShow) Common::MainCanvas().Edge()->Hide();
  if (hasMessage && usesBoard) {
    _world->HidePuppets();
    co_await TurnCamera(true);
  }
  // Both steps are called even when nothing is due, because they also set the finished flags.
  co_await PlayLoginBonus();
  co_await PlayBannerAppeal();
  if (usesBoard) {
    co_await TurnCamera(false);
    _world->ShowPuppets();
  }
  if (_homeScreen->HasSabbathWeekly()) co_await _homeScreen->PlaySabbathWeekly();
  PlayFinishedHomeSequence();
}

// The change that opens home starts the guide, and only for the exact code: when that is over, it plays or never will.
engine::Routine HomeController::PlayMessage(bool isGuide) {
  // Before the change is over PlayingGuide could still be false, and the guide would be taken for
  // finished.
  co_await engine::While([] { return Common::Window().IsChanging() || Common::SceneTransition().IsChanging(); });
  if (isGuide) {
    co_await engine::While([] { return Common::Ui().PlayingGuide.Value(); });
  } else {
    co_await Common::Ui().Guide().PlaySkit(_homeData->BirthdaySkits);
  }
}

engine::Routine HomeController::TurnCamera(bool isToBoard) {
  // Lives until the routine ends, so input is blocked for exactly as long as the camera blends.
  Hold block = BlockInput();
  _world->ActiveBannerCameraController(isToBoard, _world->CameraWorkBlendTime());
  co_await engine::Seconds(_world->CameraWorkBlendTime());
}

engine::Routine HomeController::PlayLoginBonus() {
  // Uncovers the board, which PlayHomeSequence masked with 1, whether or not there is a bonus.
  _world->HomeBannerController()->SetActiveFadeMask(0);
  if (!_loginBonusData->HasLoginBonusData) co_return _loginBonusData->IsFinishedLoginBonus.Set(true);
  _world->LoginBonusController()->Play();
  co_await engine::Until([this] { return _loginBonusData->IsFinishedLoginBonus.Value(); });
}

engine::Routine HomeController::PlayBannerAppeal() {
  if (!_homeData->HasBannerApeal()) co_return _homeData->IsFinishedBannerApeal.Set(true);
  co_await engine::Until([this] { return _homeData->IsFinishedBannerApeal.Value(); });
  // Until now the board held only the appealing banners.
  _homeData->Banners.Set(_homeData->AllBanners);
}

void HomeController::PlayFinishedHomeSequence() {
  _homeScreen->ShowUis();
  // The banner controls appear from two banners on; a single one leaves nothing to choose.
  if (_homeData->AllBanners.size() > 1) _world->HomeBannerController()->SetActiveBannerUi(true);
  _world->GetInitializationSpeakAction();
  _toastsWait.Release();
  _homeWindow->EnableBackKey = true;
  _homeScreen->ShowEdge();
  AnalyticsUtility::Track(Define::AnalyticsTrackEvent::Trigger::HomeTop);
}
