#pragma once
#include <array>

#include "game/data/SettingManager.h"
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// Switches and volumes of the sound. Changes are heard at once, and what was not saved is taken back when the panel is
// left: any other panel's save button stores all settings.
class MenuSoundPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnHide() override;
  void Refresh() override;
  // The popup may close with this panel in sight.
  void OnClosePopup();

private:
  // One line of the panel: the whole, music, effects or voices.
  struct Channel {
    ToggleButton& Button;
    engine::Label& Text;
    engine::Slider& Slider;  // 0…100
    bool CorvaneServer::SettingResponse::*IsOn;
    float CorvaneServer::SettingResponse::*Volume;
  };
  std::array<Channel, 4> Channels() const;
  void Listen(const Channel& channel);
  void Listen(const engine::Stream<float>& release, const Channel& channel, void (*playSample)());
  void Try();
  void Save();

  engine::Ref<ToggleButton> _masterButton;
  engine::Ref<engine::Label> _masterText;
  engine::Ref<engine::Slider> _masterSlider;
  engine::Ref<ToggleButton> _bgmButton;
  engine::Ref<engine::Label> _bgmText;
  engine::Ref<engine::Slider> _bgmSlider;
  engine::Ref<ToggleButton> _seButton;
  engine::Ref<engine::Label> _seText;
  engine::Ref<engine::Slider> _seSlider;
  engine::Ref<ToggleButton> _voiceButton;
  engine::Ref<engine::Label> _voiceText;
  engine::Ref<engine::Slider> _voiceSlider;
  engine::Ref<SimpleButton> _saveButton;
  SettingManager::GameSetting _current;  // as last saved
  bool _isTrying = false;                // the live settings are not saved
  int _sliderButtonThreshold = 200;      // milliseconds between two sample voices
  FIELDS_ON(SimplePanel, _masterButton, _masterText, _masterSlider, _bgmButton, _bgmText, _bgmSlider, _seButton,
            _seText, _seSlider, _voiceButton, _voiceText, _voiceSlider, _saveButton)
};
