#pragma once
#include "engine/stream/Stream.h"
#include "game/audio/fwd.h"

namespace Corvane::Framework {

// One of the few players of a group. It is alive while it holds a cue; what is asked of a dead one is ignored, save
// that FadeOut then calls back at once.
class ISoundPlayer {
public:
  virtual ~ISoundPlayer() = default;

  virtual ISoundPlayer& Play() = 0;
  // During a fade it stops when that has ended; the callback of the fade is dropped.
  virtual ISoundPlayer& Stop() = 0;
  virtual ISoundPlayer& Pause(bool isPause) = 0;
  virtual ISoundPlayer& Suspend() = 0;
  virtual ISoundPlayer& Resume() = 0;
  virtual ISoundPlayer& Fade(float fadeTime, float targetVolume, engine::Callback callback = {}) = 0;
  // From silence, whatever the present volume.
  virtual ISoundPlayer& FadeIn(float fadeTime, engine::Callback callback = {}) = 0;
  virtual ISoundPlayer& FadeOut(float fadeTime, engine::Callback callback = {}) = 0;
  // The fade that runs takes that long from now on.
  virtual void UpdateFadeTime(float fadeTime) = 0;
  // A kept player is not taken for another sound when its own is over.
  virtual ISoundPlayer& SetKeep(bool isKeep = true) = 0;

  // What is heard is the product of this volume, that of the group and that of the fade. It counts for later sounds of
  // the same player too.
  virtual float Volume() const = 0;
  virtual ISoundPlayer& SetVolume(float volume) = 0;
  virtual float MasterVolume() const = 0;
  virtual void SetMasterVolume(float volume) = 0;
  // 0 to 1
  virtual float Pitch() const = 0;
  virtual ISoundPlayer& SetPitch(float pitch) = 0;

  virtual bool IsPlaying() const = 0;
  virtual bool IsPaused() const = 0;
  virtual bool IsKeeping() const = 0;
  virtual bool IsFading() const = 0;

  virtual bool CanBlockSequence() const = 0;
  virtual int GetCurrentBlock() const = 0;
  // −1 when the sheet has no such cue.
  virtual int GetBlockCount() const = 0;
  virtual ISoundPlayer& SetNextBlock(int blockIndex) = 0;
  virtual std::string GetCueSheetName() const = 0;
  virtual std::string GetCueName() const = 0;
  virtual ISoundPlayer& SetSelectorLabel(const std::string& selector, const std::string& label) = 0;
  virtual void SetAisacControlValue(const std::string& controlName, float value) = 0;
  virtual ISoundPlayer& SetCategory(const std::string& categoryName) = 0;
  virtual std::string GetCategoryName() const = 0;
};

}  // namespace Corvane::Framework
