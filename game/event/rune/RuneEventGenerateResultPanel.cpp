/*
 * Plays the reveal of the newly generated rune. PlayResult first puts the panel back to its
 * starting state, then runs the flash, the thumbnail, the slide and the two text panels in turn,
 * and ends once the prompt is up. It does not wait for the tap: the next button tells the
 * direction controller to go on. GenerateRuneResponse must be filled before PlayResult is called.
 */
#include "game/event/rune/RuneEventGenerateResultPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/audio/SoundManager.h"
#include "game/core/EaseOver.h"
#include "game/core/TapUtility.h"
#include "game/event/rune/RuneEventData.h"
#include "game/event/rune/RuneEventDirectionController.h"
#include "game/event/rune/RuneEventWindow.h"
#include "game/framework/Common.h"
#include "game/framework/transition/TransitionFadePanelBase.h"
#include "game/rune/info/RuneInfoPanel.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/GraphicAlphaFader.h"

REGISTER(RuneEventGenerateResultPanel);

void RuneEventGenerateResultPanel::OnInitialization() {
  // The start of the slide, read before PlayResult moves the panel for the first time.
  _defaultRunePanelPosition = _resultRunePanel->RectTransform()->AnchoredPosition();
  SetParentAndRootAndInitializationUis(
      *this, {_resultRunePanel, _whiteFlash, _parameterPanel, _runeEffectPanel, _clickText, _clickToNextButton});
  _clickToNextText->SetText(std::string(">> ") + TapUtility::ClickEnglishText + " to Next");
  _clickToNextButton->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    _clickText->StopFade(0);
    // The button goes before the controller is told, so that one prompt leads on once.
    _clickToNextButton->Hide();
    Window().RuneEventDirectionController()->OnFinishAnimation();
  });
}

engine::Routine RuneEventGenerateResultPanel::PlayResult() {
  constexpr engine::Vec2 shift{-80, 0};
  engine::Ref<engine::RectTransform> runeRect = _resultRunePanel->RectTransform();
  Show();
  _resultRunePanel->SetRuneData(Window().RuneEventData()->GenerateRuneResponse.Value()->Rune->RuneDetail).Hide();
  // An earlier result left the panel 80 to the left; without this the rune would start from there.
  runeRect->SetAnchoredPosition(_defaultRunePanelPosition);
  _clickToNextButton->Hide();
  _clickText->StopFade(0);
  _parameterPanel->ForceHide();
  _runeEffectPanel->ForceHide();

  co_await _whiteFlash->FirstAnimation();
  _resultRunePanel->Show();
  // Not awaited: the flash fades away while the sound plays and the thumbnail grows.
  engine::Start(*this, _whiteFlash->HideAnimation());
  Common::Sound().PlaySe(Define::RuneEvent::GeneratorSound::Result);
  // The thumbnail grows from 0.4 to full size; a share of 0.5 gives a scale of 0.7.
  co_await EaseOver(*this, 0.06f / Speed, EasingUtility::EaseInOutQuad,
                    [this](float share) { SetThumbnailScale(std::lerp(ThumbnailStartScale, 1.0f, share)); });
  co_await engine::NextFrame();
  // The slide runs beside the parameter panel's animation. The lambda copies its captured locals,
  // since nothing here waits for the slide to end.
  engine::Start(*this, EaseOver(*this, 0.2f, EasingUtility::EaseInOutQuad, [=, this](float share) {
    runeRect->SetAnchoredPosition(_defaultRunePanelPosition + shift * share);
  }));
  co_await _parameterPanel->FirstAnimation();
  co_await _runeEffectPanel->FirstAnimation();
  _clickToNextButton->Show();
  ShowPrompt();
}

void RuneEventGenerateResultPanel::SetThumbnailScale(float scale) {
  _runeThumbnailTransform->SetLocalScale({scale, scale, 1});
}

void RuneEventGenerateResultPanel::ShowPrompt() {
  // The text fades in once without bouncing; the callback at the end of that fade starts the
  // bounce.
  _clickText->SetBounceLoop(false).PlayFade(true, 0, 1,
                                            {*this, [this] { _clickText->SetFadeBounce(true, 1, 0.6f, 1); }});
}
