/*
 * Runs a coroutine for each draw that arrives: cover the screen, swap the menu for the stage,
 * build, play, cover again, swap back and show the results. The skip button and the natural end
 * both go through GachaDirectionController::Stop, whose signal wakes Perform. Music, menu screen,
 * main camera and viewer light are changed here in matching pairs, while the stage itself belongs
 * to the direction controller.
 */
#include "game/gacha/performance/GachaPerformanceScreen.h"

#include "engine/render/Light.h"
#include "engine/stream/Sources.h"
#include "game/core/define/Name.h"
#include "game/core/define/Transition.h"
#include "game/framework/Common.h"
#include "game/framework/transition/TransitionManager.h"
#include "game/gacha/GachaController.h"
#include "game/gacha/GachaData.h"
#include "game/gacha/GachaPopupScreen.h"
#include "game/gacha/GachaScreen.h"
#include "game/gacha/GachaWindow.h"
#include "game/gacha/performance/GachaDirectionController.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/stage/CameraManager.h"
#include "game/stage/LightManager.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(GachaPerformanceScreen);

namespace {

constexpr float CoverTime = 0.5f;  // seconds

// Both speak when it is done.
engine::Stream<> Cover() {
  return Common::Transition()
      .SetKeep(true)
      .Out(Define::Transition::CenterOut, CoverTime)
      .FinishTransitionAsObservable();
}

engine::Stream<> Uncover() {
  return Common::Transition().In(Define::Transition::CenterIn, CoverTime).FinishTransitionAsObservable();
}

GachaDirectionList GenerateDirectionList(const std::vector<GachaResultRecord>& results) {
  GachaDirectionList directions;
  for (auto& result : results) {
    // The size before the push becomes the Id, so three results get 0, 1 and 2. Liquids and
    // characters are found by this number.
    directions.push_back({static_cast<int>(directions.size()), result->Item->CardDetail->Rarity, result->CharacterId,
                          result->CostumeId, result->Item->Name});
  }
  return directions;
}

}  // namespace

void GachaPerformanceScreen::OnInitialization() {
  _gachaDirectionController = engine::As<GachaWindow>(RootWindow)->GachaDirectionController();
  _skipButton->Initialization();
  _skipButton->Hide();
  _skipButton->OnClickAsObservable().Subscribe(*this, [this] { _gachaDirectionController->Stop(); });
  RootWindow->GetData<GachaData>()->GachaExecuteResponse.Present().Subscribe(
      *this, [this](const auto& drawn) { engine::Start(*this, Perform(drawn)); });
}

engine::Routine GachaPerformanceScreen::Perform(engine::Rec<CorvaneServer::GachaExecuteGachaResponse> drawn) {
  co_await Cover();
  // The holds are locals of the routine, so the light comes back and the indicator goes even when
  // the window closes halfway through.
  Hold darkness = SetUpBeforePerformance();
  Hold indicator = Hold::Indicator();
  // Not awaited: the build starts while the picture is still opening, with _bgObject in front of
  // the unfinished stage.
  Uncover();
  co_await _gachaDirectionController->Build(GenerateDirectionList(drawn->ResultList));
  co_await engine::NextFrame();
  indicator.Release();
  // A build that leaves nothing to play goes straight on to the results, so the player still
  // learns what was drawn.
  if (_gachaDirectionController->CanPlay()) {
    _bgObject->SetActive(false);
    _skipButton->Show();
    _gachaDirectionController->Play();
    // The first signal is enough. Another press on the skip button during the cover finds Perform
    // past this wait, so a draw leads to one popup.
    co_await _gachaDirectionController->OnFinishedAsObservable();
  }

  // Menu, light and stage change places only behind the closed cover, where the switch cannot be
  // seen.
  co_await Cover();
  SetUpAfterPerformance();
  darkness.Release();
  _gachaDirectionController->CloseContainer();
  co_await Uncover();
  RootWindow->GetScreen<GachaPopupScreen>()->ShowResultPopup(drawn->ResultList, drawn->GachaOwnItemExtResponse);
  RootWindow->GetController<GachaController>()->EndDraw();
}

Hold GachaPerformanceScreen::SetUpBeforePerformance() {
  GachaWindow::PlayBgm(Define::Name::Bgm::GachaEffect);
  RootWindow->GetScreen<GachaScreen>()->Hide();
  Common::Camera().HideCamera(Define::Name::Camera::Main);
  _bgObject->SetActive(true);
  engine::Ref<engine::SceneObject> light = Common::Light().GetLight(Define::Name::Light::PuppetView)->SceneObject();
  light->SetActive(false);
  return Hold([light] {
    // The light may have been destroyed by the time the hold is released.
    if (light) light->SetActive(true);
  });
}

void GachaPerformanceScreen::SetUpAfterPerformance() {
  GachaWindow::PlayBgm(Define::Name::Bgm::GachaMenu);
  RootWindow->GetScreen<GachaScreen>()->Show();
  Common::Camera().ShowCamera(Define::Name::Camera::Main);
  _bgObject->SetActive(false);
  _skipButton->Hide();
}
