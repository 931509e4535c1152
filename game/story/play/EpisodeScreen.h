#pragma once
#include "game/episode/fwd.h"
#include "game/framework/window/ScreenBase.h"
#include "game/widgets/fwd.h"

class EpisodeWindow;

// The row of buttons over a playing episode, and the black cover after its end.
class EpisodeScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;

  // After two seconds.
  void ShowButtonGroup();
  void HideButtonGroup();
  // The sound switch follows the setting.
  void Refresh() override;
  void OpenConfigButton();

private:
  EpisodeWindow& Window() const;
  Corvane::EpisodeEngine::EpisodeEngine& Engine() const;
  void SetSubScribe();
  // Not while the engine skips.
  void OnGuardedClick(const SimpleButton& button, void (EpisodeScreen::*handler)());
  void StopAuto();
  void ToggleMute();
  void OfferSkip();
  void OpenLog();
  void HideUi();
  void ShowUi();

  engine::Ref<ToggleButton> _menuToggleButton, _soundToggleButton, _autoToggleButton;
  engine::Ref<SimpleButton> _configButton, _skipButton, _logButton, _uiHideButton, _uiShowButton;
  engine::Ref<engine::SceneObject> _buttonGroupObject, _hideBlackObject;
  engine::Ref<engine::ClipPlayer> _animator;
  bool _waitSoundSetting = false;
  engine::SubscriptionSlot _buttonDisposable;
  FIELDS_ON(ScreenBase, _menuToggleButton, _configButton, _soundToggleButton, _skipButton, _autoToggleButton,
            _logButton, _uiHideButton, _uiShowButton, _buttonGroupObject, _hideBlackObject, _animator)
};
