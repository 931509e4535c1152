/*
 * Declares the player that a sound group hands out for a single sound. Callers steer it through
 * the interface, with calls that can mostly be chained, while the members beyond the interface
 * give access to the source and end a sound at once. A fader changes one of its three volumes over
 * time, and each change is sent on to the source.
 */
#pragma once
#include "engine/audio/Playback.h"
#include "engine/audio/SoundSource.h"
#include "game/audio/ISoundPlayer.h"
#include "game/audio/SoundFader.h"
#include "game/framework/component/CorvaneBehaviour.h"

namespace Corvane::Framework {

class SoundPlayer : public CorvaneBehaviour, public ISoundPlayer {
public:
  static engine::Ref<SoundPlayer> Create(const std::string& name, const engine::Ref<engine::Transform>& parent);

  void OnClose() override;

  SoundPlayer& Play() override;
  SoundPlayer& Stop() override;
  SoundPlayer& Pause(bool isPause) override;
  SoundPlayer& Suspend() override { return Pause(true); }
  SoundPlayer& Resume() override { return Pause(false); }
  SoundPlayer& Fade(float fadeTime, float targetVolume, engine::Callback callback = {}) override;
  SoundPlayer& FadeIn(float fadeTime, engine::Callback callback = {}) override;
  SoundPlayer& FadeOut(float fadeTime, engine::Callback callback = {}) override;
  void UpdateFadeTime(float fadeTime) override;
  SoundPlayer& SetKeep(bool isKeep = true) override;

  float Volume() const override { return _volume; }
  SoundPlayer& SetVolume(float volume) override;
  float MasterVolume() const override { return _masterVolume; }
  void SetMasterVolume(float volume) override;
  float Pitch() const override { return Source().Pitch(); }
  SoundPlayer& SetPitch(float pitch) override;

  bool IsPlaying() const override;
  bool IsPaused() const override { return Source().IsPaused(); }
  bool IsKeeping() const override { return _isKeeping; }
  bool IsFading() const override { return _fader.IsFading(); }

  // Also false for a cue that is not found, whose count is -1.
  bool CanBlockSequence() const override { return GetBlockCount() > 0; }
  // 0 is returned before the first start and after a stop too.
  int GetCurrentBlock() const override { return _playback ? _playback->Block() : 0; }
  int GetBlockCount() const override;
  SoundPlayer& SetNextBlock(int blockIndex) override;
  std::string GetCueSheetName() const override { return Source().Sheet(); }
  std::string GetCueName() const override { return Source().Cue(); }
  SoundPlayer& SetSelectorLabel(const std::string& selector, const std::string& label) override;
  void SetAisacControlValue(const std::string& controlName, float value) override;
  SoundPlayer& SetCategory(const std::string& categoryName) override;
  std::string GetCategoryName() const override { return _categoryName; }

  engine::SoundSource& Source() const;
  // Both names must match exactly.
  bool Holds(const std::string& cueSheet, const std::string& cueName) const;
  // Silent at once, without a cue from now on. A fade calls back.
  void Release();
  float RemainingFadeTime() const { return _fader.RemainingTime(); }

private:
  // Whether a sheet and a cue are set, not whether they sound: a cue that ended by itself still
  // counts until Release or OnClose.
  bool IsAlive() const;
  void SetFaderVolume(float volume);
  void SendVolume();

  // Looked up on first use, also from const methods.
  mutable engine::Ref<engine::SoundSource> _source;
  // Constructed before the volumes below have their values, so it must not call back from its
  // constructor.
  SoundFader _fader{*this, [this](float volume) { SetFaderVolume(volume); }};
  // Empty until Play, and again after Release or a Stop that did not have to wait for a fade.
  engine::Ref<engine::Playback> _playback;
  float _volume = 1;
  // Set back to 1 by each Play, unlike the two volumes around it.
  float _faderVolume = 1;
  float _masterVolume = 1;
  std::string _categoryName;
  // Merely stored here for others to ask; Release clears it.
  bool _isKeeping = false;
  FIELDS_ON(CorvaneBehaviour)
};

}  // namespace Corvane::Framework
