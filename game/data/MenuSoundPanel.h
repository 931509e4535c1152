#pragma once
#include <array>

#include "game/data/SettingManager.h"
#include "game/framework/component/SimplePanel.h"
#include "game/widgets/fwd.h"

// Switches and volumes of the sound. Changes are heard at once; OnClosePopup takes back what was not saved.
class MenuSoundPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void Refresh() override;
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
  int _sliderButtonThreshold = 200;      // milliseconds between two sample voices
  FIELDS_ON(SimplePanel, _masterButton, _masterText, _masterSlider, _bgmButton, _bgmText, _bgmSlider, _seButton,
            _seText, _seSlider, _voiceButton, _voiceText, _voiceSlider, _saveButton)
};
