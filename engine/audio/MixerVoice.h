#pragma once
#include "engine/audio/SilentVoice.h"

namespace engine::detail {

class MixerDevice;
class MixerStream;

class MixerVoice : public Voice {
public:
  MixerVoice(std::shared_ptr<MixerDevice> device, std::shared_ptr<const SoundClip> clip, const VoiceSettings& settings,
             double time, double delay);
  ~MixerVoice() override;

  void Apply(const VoiceSettings& settings) override;
  double Time() const override { return _clock.Time(); }
  void SetTime(double time) override;
  bool HasEnded() const override;
  int Block() const override { return _clock.Block(); }
  void SetNextBlock(int index) override { _clock.SetNextBlock(index); }

  // Once a frame.
  void Follow();

private:
  // The samples of the clip itself, or of one of its layers.
  struct Part {
    const SoundLayer* Layer;
    std::shared_ptr<void> Sound;  // what the source plays
  };

  void AddPart(const SoundClip& clip, const SoundLayer* layer);
  void AddStream();
  bool IsLoop() const { return _clip->LoopEnd > 0 || _settings.Loop; }
  float ShareOf(const SoundLayer& layer) const;
  void Begin();
  void PlayFrom(double time);
  void FollowBlocks();
  bool IsHeard() const;

  std::shared_ptr<MixerDevice> _device;
  std::shared_ptr<const SoundClip> _clip;
  SilentVoice _clock;
  VoiceSettings _settings;
  std::vector<Part> _parts;
  std::vector<unsigned> _sources;        // one for each part; none = there is nothing to hear
  std::shared_ptr<MixerStream> _stream;  // feeds the only source, if the clip is one
  bool _hasBegun = false;
  std::optional<SilentVoice::BlockJump> _jump;  // not heard yet
};

}  // namespace engine::detail
