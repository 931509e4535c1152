#pragma once
#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <vector>

#include "engine/object/OrderedMap.h"

// What stands between the sounds of the game and a mixer.
namespace engine::detail {

// 16 bits each, the channels of one moment side by side.
struct SoundSamples {
  int Rate = 0;      // a second
  int Channels = 1;  // 1 or 2
  std::vector<int16_t> Values;
};

// A long sound, which stays compressed: an Ogg Vorbis stream that is decoded while it plays.
struct SoundStream {
  int Rate = 0;
  int Channels = 1;
  int64_t Start = 0;  // the first moment of the clip
  std::string Bytes;
};

struct SoundClip;

// See CueLayer.
struct SoundLayer {
  std::string Selector, Label, Control;
  std::shared_ptr<const SoundClip> Clip;
};

// What a voice plays. Shared, so that a sound goes on when its sheet is removed.
struct SoundClip {
  double Length = 0;  // seconds, like all times here
  double LoopStart = 0;
  double LoopEnd = 0;  // 0 = no loop of its own
  std::vector<double> Blocks;
  std::vector<double> Entries;                  // none = it begins at 0
  std::shared_ptr<const SoundSamples> Samples;  // none without a mixer
  mutable std::shared_ptr<void> Buffer;         // what the mixer has made of them
  std::shared_ptr<const SoundStream> Stream;    // in place of samples
  std::vector<SoundLayer> Layers;
};

struct VoiceSettings {
  float Volume = 1;
  float Pitch = 1;
  bool Loop = false;  // repeats a clip that has no loop of its own
  bool IsPaused = false;
  std::string Category;
  OrderedMap<std::string, float> Controls;
  OrderedMap<std::string, std::string> Selectors;
};

// One running sound; falls silent with its end.
class Voice {
public:
  virtual ~Voice() = default;
  virtual void Apply(const VoiceSettings& settings) = 0;
  virtual double Time() const = 0;
  virtual void SetTime(double time) = 0;
  virtual bool HasEnded() const = 0;
  virtual int Block() const = 0;
  virtual void SetNextBlock(int index) = 0;
};

class SoundOutput {
public:
  virtual ~SoundOutput() = default;
  virtual bool IsReady() const = 0;
  // False when the times of a clip are enough.
  virtual bool NeedsSamples() const = 0;
  virtual std::shared_ptr<Voice> Start(std::shared_ptr<const SoundClip> clip, const VoiceSettings& settings,
                                       double time = 0, double delay = 0) = 0;
  // Once a frame, with the real time that has passed since the last one.
  virtual void Update(double) {}
};
// The output that App::Start has chosen.
SoundOutput& Output();

}  // namespace engine::detail
