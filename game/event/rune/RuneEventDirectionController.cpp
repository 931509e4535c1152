/*
 * Plays the generation show on the generate screen and then puts the screen back.
 * PlayGenerateSequence starts the birth routine, which steps through the animation states and ends
 * in ShowResult; a skip stops it and goes there directly. OnFinishAnimation then clears the spent
 * data and starts ComeBack. The routines are started on the screen, which is looked up anew where
 * it may have gone.
 */
#include "game/event/rune/RuneEventDirectionController.h"

#include "game/audio/SoundManager.h"
#include "game/event/rune/RuneEventController.h"
#include "game/event/rune/RuneEventData.h"
#include "game/event/rune/RuneEventGeneratePanel.h"
#include "game/event/rune/RuneEventGenerateResultPanel.h"
#include "game/event/rune/RuneEventGenerateScreen.h"
#include "game/event/rune/RuneEventMitsuawabiPanel.h"
#include "game/event/rune/RuneEventWindow.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/transition/TransitionFadePanelBase.h"
#include "game/framework/window/MainCanvas.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(RuneEventDirectionController);

void RuneEventDirectionController::OnInitialization() {
  using namespace Define::RuneEvent::GeneratorSound;
  for (const char* sheet :
       {Out, Pon, Put, SpringBack, Voice1, Voice2, Voice3, Voice4, Voice5, Voice6, Voice7, Voice8, Whistle, Result}) {
    Common::Sound().Load(sheet);
  }
}

void RuneEventDirectionController::PlayGenerateSequence() {
  engine::Ref<RuneEventGenerateScreen> screen = Window().GenerateScreen();
  // Leaving here keeps IsPlayingGenerateAnimation false, as no show would come to reset it.
  if (!screen || !Window().RuneEventData()->HasGenerateResultData()) return;
  Window().RuneEventData()->IsPlayingGenerateAnimation = true;
  // This and the fade are not waited for, so they run alongside the birth routine.
  engine::Start(*screen, screen->MitsuawabiPanel->MoveGeneratorAnimation());
  engine::Start(*screen, screen->BlackFadePanel->FirstAnimation());
  Common::MainCanvas().Edge()->Hide();
  screen->GeneratorFrontImage->Hide();
  _birth = engine::Start(*screen, PlayBirth(screen));
}

engine::Routine RuneEventDirectionController::PlayBirth(engine::Ref<RuneEventGenerateScreen> screen) {
  using enum Define::RuneEvent::DirectionState;
  co_await screen->GeneratePanel->MoveWithAnimation();
  screen->GeneratePanel->Hide();
  // Skipping is offered only once the panel has left.
  screen->MitsuawabiPanel->SetSkipButtonActive(true);
  for (auto state : {InOut, Birth01, Birth02, Birth03}) {
    // Birth02 is played only with the strong drug; without it the order is InOut, Birth01,
    // Birth03. The switch is read here, so it must not be reset before the show is over.
    if (state != Birth02 || Window().RuneEventData()->IsUseStrongDrug.Value())
      co_await engine::Seconds(PlayState(state));
  }
  ShowResult();
}

void RuneEventDirectionController::SkipToResult() {
  if (!_birth.IsRunning()) return;
  // Without the stop the routine would run on and show the result a second time.
  _birth.Stop();
  ShowResult();
}

void RuneEventDirectionController::ShowResult() {
  engine::Ref<RuneEventGenerateScreen> screen = Window().GenerateScreen();
  if (!screen) return;
  screen->MitsuawabiPanel->SetSkipButtonActive(false);
  PlayState(Define::RuneEvent::DirectionState::Fin);
  engine::Start(*screen, screen->ResultPanel->PlayResult());
}

float RuneEventDirectionController::PlayState(Define::RuneEvent::DirectionState state) {
  // The state is recorded even without a screen; the length is then 0, so a caller has nothing to
  // wait for.
  Window().RuneEventData()->DirectionState = state;
  engine::Ref<RuneEventGenerateScreen> screen = Window().GenerateScreen();
  return screen ? screen->MitsuawabiPanel->PlayAnimation(state) : 0;
}

void RuneEventDirectionController::OnFinishAnimation() {
  RuneEventData& data = *Window().RuneEventData();
  data.IsPlayingGenerateAnimation = false;
  // This also switches the strong drug off.
  data.ResetSelectedFragment();  // they are spent, also if the new amounts don't come
  Window().RuneEventController()->GetRuneEventGenerateInfo();
  data.ClearGenerateResult();
  if (auto screen = Window().GenerateScreen()) engine::Start(*screen, ComeBack(screen));
}

engine::Routine RuneEventDirectionController::ComeBack(engine::Ref<RuneEventGenerateScreen> screen) {
  // The reset waits until the front panel's first animation is over and is done before it hides
  // again, so the swap of panels falls between the two.
  co_await screen->FrontFadePanel->FirstAnimation();
  ResetState();
  screen->MitsuawabiPanel->ResetPosition();
  engine::Start(*screen, screen->BlackFadePanel->HideAnimation());
  screen->ResultPanel->Hide();
  screen->GeneratePanel->Show();
  screen->GeneratorFrontImage->Show();
  RuneEventGenerateScreen::ShowEdge();
  co_await screen->FrontFadePanel->HideAnimation();
}
