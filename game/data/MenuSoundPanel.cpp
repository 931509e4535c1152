/*
 * Binds four sound channels, each a switch, a label and a slider, to fields of the live settings.
 * A click or a slider release first calls Try, then changes the live settings and applies them to
 * the sound, so the player hears the result before saving. _current holds the values to return to:
 * Save renews it, while OnClosePopup copies it back if _isTrying is still set.
 */
#include "game/data/MenuSoundPanel.h"

#include "engine/math/Numbers.h"
#include "engine/text/Label.h"
#include "engine/ui/Slider.h"
#include "game/audio/SoundManager.h"
#include "game/core/GenericUtility.h"
#include "game/core/define/Sound.h"
#include "game/framework/Common.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(MenuSoundPanel);

using CorvaneServer::SettingResponse;
using SaveState = SimpleButton::SimpleButtonState;
using ToggleState = ToggleButton::ToggleButtonState;

namespace {

// For the master and music sliders, whose release applies the volume without a sample.
void PlayNothing() {}
void PlaySampleEffect() { Common::Sound().PlaySe(Define::Se::Sample); }
void PlaySampleVoice() { Common::Sound().PlayVoice(GenericUtility::RandomAt(Define::Voice::Samples)); }

}  // namespace

// Pairs widgets with member pointers so that one loop can serve all channels. The order matters,
// as OnInitialization picks them by index: 0 master, 1 music, 2 effects, 3 voices.
std::array<MenuSoundPanel::Channel, 4> MenuSoundPanel::Channels() const {
  return {
      Channel{*_masterButton, *_masterText, *_masterSlider, &SettingResponse::SoundOn, &SettingResponse::SoundVolume},
      Channel{*_bgmButton, *_bgmText, *_bgmSlider, &SettingResponse::BgmOn, &SettingResponse::BgmVolume},
      Channel{*_seButton, *_seText, *_seSlider, &SettingResponse::SeOn, &SettingResponse::SeVolume},
      Channel{*_voiceButton, *_voiceText, *_voiceSlider, &SettingResponse::VoiceOn, &SettingResponse::VoiceVolume}};
}

void MenuSoundPanel::OnInitialization() {
  _saveButton->Initialization();
  _saveButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Save(); });
  auto channels = Channels();
  for (const Channel& channel : channels) Listen(channel);
  Listen(_masterSlider->OnRelease(), channels[0], PlayNothing);
  Listen(_bgmSlider->OnRelease(), channels[1], PlayNothing);
  Listen(_seSlider->OnRelease(), channels[2], PlaySampleEffect);
  // With 200 milliseconds, a release 150 after an accepted one is dropped whole: it neither plays
  // a voice nor changes the live volume.
  Listen(_voiceSlider->OnRelease().ThrottleFirst(_sliderButtonThreshold), channels[3], PlaySampleVoice);
}

void MenuSoundPanel::Listen(const Channel& channel) {
  channel.Button.Initialization();
  channel.Button.OnEnabledClickAsObservable().Subscribe(*this, [this, channel] {
    Try();
    // The button is about to change.
    Common::Setting().SettingData.*channel.IsOn = channel.Button.State() != ToggleState::Selected;
    Common::Sound().ApplyMute();
  });
  channel.Slider.OnValue().Subscribe(*this, [channel](float value) { channel.Text.SetText(engine::ToText(value)); });
}

void MenuSoundPanel::Listen(const engine::Stream<float>& release, const Channel& channel, void (*playSample)()) {
  release.Subscribe(*this, [=, this](float value) {
    Try();
    // The slider counts to 100 and the setting to 1, so 35 is stored as 0.35; Refresh multiplies
    // by 100 again.
    Common::Setting().SettingData.*channel.Volume = value / 100;
    Common::Sound().ApplyVolume();
    playSample();
  });
}

void MenuSoundPanel::Try() {
  _isTrying = true;
  _saveButton->SetState(SaveState::Default);
}

void MenuSoundPanel::Save() {
  SettingManager::GameSetting chosen = Common::Setting().SettingData;
  for (const Channel& channel : Channels()) {
    // Here the click is over and the state is final, so it is not negated as in Listen.
    chosen.*channel.IsOn = channel.Button.State() == ToggleState::Selected;
    chosen.*channel.Volume = channel.Slider.Value() / 100;  // its last release may have been too quick to count
  }
  Common::Setting().SaveBy(_saveButton, chosen, {*this, [this] {
                                                   // From here on the saved values are the ones to
                                                   // return to, and leaving the panel no longer undoes
                                                   // them.
                                                   _isTrying = false;
                                                   _current = Common::Setting().SettingData;
                                                 }});
}

void MenuSoundPanel::Refresh() {
  _current = Common::Setting().SettingData;
  for (const Channel& channel : Channels()) {
    channel.Button.SetState(_current.*channel.IsOn ? ToggleState::Selected : ToggleState::Default);
    channel.Slider.SetValue(_current.*channel.Volume * 100);
  }
  _saveButton->SetState(SaveState::Disabled);
}

void MenuSoundPanel::OnHide() {
  // Must come before Refresh, which would otherwise read the tried values into _current and leave
  // nothing to go back to.
  OnClosePopup();
  Refresh();
}

void MenuSoundPanel::OnClosePopup() {
  // Clears the flag while testing it, so when the popup closes and the panel hides afterwards, the
  // second call does nothing.
  if (!std::exchange(_isTrying, false)) return;
  SettingManager::GameSetting& setting = Common::Setting().SettingData;
  for (const Channel& channel : Channels()) {
    setting.*channel.Volume = _current.*channel.Volume;
    setting.*channel.IsOn = _current.*channel.IsOn;
  }
  Common::Sound().ApplyVolume();
}
