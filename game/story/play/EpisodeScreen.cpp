/*
 * Runs the buttons over a playing episode: menu, settings, sound, skip, auto, log and hiding the
 * interface. Clicks are passed to the engine, which is reached through the window's play
 * controller, or open a popup. The button group appears a while after ShowButtonGroup and goes
 * when the episode ends or the player hides it. Opening settings, skip or log, or hiding the
 * interface, first or last turns auto play off.
 */
#include "game/story/play/EpisodeScreen.h"

#include "engine/animation/ClipPlayer.h"
#include "game/audio/SoundManager.h"
#include "game/core/define/Basics.h"
#include "game/core/define/Ui.h"
#include "game/episode/EpisodeEngine.h"
#include "game/episode/managers/LabelManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/story/play/EpisodeLogPopup.h"
#include "game/story/play/EpisodePlayController.h"
#include "game/story/play/EpisodePopupScreen.h"
#include "game/story/play/EpisodeSkipPopup.h"
#include "game/story/play/EpisodeWindow.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(EpisodeScreen);

using SwitchState = ToggleButton::ToggleButtonState;

EpisodeWindow& EpisodeScreen::Window() const { return *engine::As<EpisodeWindow>(RootWindow); }

// Valid only after the controller has created its engine; the click handlers call it at the click,
// not when they are set up.
Corvane::EpisodeEngine::EpisodeEngine& EpisodeScreen::Engine() const {
  return Window().EpisodePlayController().EpisodeEngine();
}

void EpisodeScreen::OnInitialization() {
  for (const engine::Ref<CorvaneBehaviour>& button :
       std::vector<engine::Ref<CorvaneBehaviour>>{_menuToggleButton, _configButton, _soundToggleButton, _skipButton,
                                                  _autoToggleButton, _logButton, _uiShowButton, _uiHideButton}) {
    button->Initialization();
  }
  SetSubScribe();
  _uiShowButton->Hide();
  _hideBlackObject->SetActive(false);
  // The end takes away the buttons and covers the picture while the controller posts the log and
  // leaves.
  Window().EpisodePlayController().OnEpisodeEndObservable().Subscribe(*this, [this] {
    HideButtonGroup();
    _hideBlackObject->SetActive(true);
  });
  RectTransform()->SetSize({Define::Ui::CorvaneWidth, Define::Ui::CorvaneHeight});  // as the picture, in any window
  Refresh();
  // The first story may begin before the settings have come.
  Common::Sound().OnApplyMuteAsObservable().Subscribe(*this, [this] { Refresh(); });
}

// Shows the buttons except _uiShowButton, which appears only while the interface is hidden.
void EpisodeScreen::OnShow() {
  for (const engine::Ref<CorvaneBehaviour>& button :
       std::vector<engine::Ref<CorvaneBehaviour>>{_menuToggleButton, _configButton, _soundToggleButton, _skipButton,
                                                  _autoToggleButton, _logButton, _uiHideButton}) {
    button->Show();
  }
  _buttonGroupObject->SetActive(false);  // a script that has begun meanwhile still gets its buttons
}

void EpisodeScreen::SetSubScribe() {
  // A toggle tells of its click before it switches.
  _menuToggleButton->OnClickAsObservable().Subscribe(*this, [this] {
    // As the state is still the old one, Default means that the menu is about to open.
    _animator->Play(_menuToggleButton->State() == SwitchState::Default ? "menu_button_open" : "menu_button_close");
  });
  // Default here means that auto play is being switched on, so true is passed.
  _autoToggleButton->OnClickAsObservable().Subscribe(
      *this, [this] { Engine().OnToggleAuto(_autoToggleButton->State() == SwitchState::Default); });
  _soundToggleButton->OnClickAsObservable().Subscribe(*this, [this] { ToggleMute(); });
  _uiShowButton->OnClickAsObservable().Subscribe(*this, [this] { ShowUi(); });
  OnGuardedClick(*_configButton, &EpisodeScreen::OpenConfigButton);
  OnGuardedClick(*_skipButton, &EpisodeScreen::OfferSkip);
  OnGuardedClick(*_logButton, &EpisodeScreen::OpenLog);
  OnGuardedClick(*_uiHideButton, &EpisodeScreen::HideUi);
}

// Drops the click while the engine is skipping, so no popup opens and nothing is hidden during a
// skip. The state is read at each click.
void EpisodeScreen::OnGuardedClick(const SimpleButton& button, void (EpisodeScreen::*handler)()) {
  button.OnClickAsObservable().Subscribe(*this, [this, handler] {
    if (!Engine().IsSkip) (this->*handler)();
  });
}

void EpisodeScreen::ShowButtonGroup() {
  constexpr float delay = 2;
  _buttonDisposable.Subscribe(engine::Timer(delay), *this, [this] {
    // The player may have hidden the interface during the delay. The active show button tells so,
    // and the group then stays away until ShowUi.
    if (!_uiShowButton->SceneObject()->IsActiveSelf()) _buttonGroupObject->SetActive(true);
  });
}

void EpisodeScreen::HideButtonGroup() {
  // A group still waiting for its delay would otherwise appear after it was hidden.
  _buttonDisposable.Clear();
  _buttonGroupObject->SetActive(false);
}

void EpisodeScreen::Refresh() {
  // Selected stands for muted. The state is taken from the sound manager, so changes made
  // elsewhere show after a call.
  _soundToggleButton->SetState(Common::Sound().IsMute() ? SwitchState::Selected : SwitchState::Default);
}

// Sets both the button and the engine, as setting only one would leave them telling different
// things.
void EpisodeScreen::StopAuto() {
  _autoToggleButton->SetState(SwitchState::Default);
  Window().EpisodePlayController().OnToggleAuto(false);
}

void EpisodeScreen::OpenConfigButton() {
  StopAuto();
  Engine().OpenMenuPopup();
}

void EpisodeScreen::ToggleMute() {
  // exchange returns the old value and sets the lock: the first click changes the mute, and
  // further clicks change nothing until SoundButtonTime has passed.
  if (!std::exchange(_waitSoundSetting, true)) {
    Common::Sound().SetIsMute(!Common::Sound().IsMute());
    engine::Timer(Define::SoundButtonTime).Subscribe(*this, [this] { _waitSoundSetting = false; });
  }
  // The toggle switches itself after this handler, even for a click that was ignored. A frame
  // later its picture is set back to the real mute state.
  engine::NextFrame().Subscribe(*this, [this] { Refresh(); });
}

void EpisodeScreen::OfferSkip() {
  StopAuto();
  // With no further point to skip to, the skip would end the episode, and this has a popup of its
  // own. Otherwise a question is asked and a yes goes to the next point, or ends the episode if
  // the last one has passed meanwhile.
  if (Engine().Label().IsSkipEpisodeEnd()) {
    Common::PopUp().Custom(Window().EpisodePopupScreen().EpisodeSkipPopup).Show();
    return;
  }
  Common::PopUp()
      .Select("エピソードをスキップしますか？", {*this,
                                                 [this] {
                                                   // The script has gone on behind the question, perhaps past its last
                                                   // point.
                                                   if (Engine().IsPlaying)
                                                     Engine().Label().IsSkipEpisodeEnd() ? Engine().OnSkip()
                                                                                         : Engine().GoSkipIndex();
                                                 }})
      .Show();
}

void EpisodeScreen::OpenLog() {
  StopAuto();
  Common::PopUp().Custom(Window().EpisodePopupScreen().EpisodeLogPopup).Show();
}

void EpisodeScreen::HideUi() {
  Engine().HideUi();
  // The group goes without HideButtonGroup, so a pending delay runs on; its check finds the show
  // button active and leaves the group hidden.
  _buttonGroupObject->SetActive(false);
  _uiShowButton->Show();
  StopAuto();
}

// Undoes HideUi, except that auto play stays off.
void EpisodeScreen::ShowUi() {
  Engine().ShowUi();
  // Shown at once, without the delay of ShowButtonGroup.
  _buttonGroupObject->SetActive(true);
  _uiHideButton->Refresh();
  _uiShowButton->Hide();
}
