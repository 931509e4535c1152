#pragma once
#include <memory>
#include <vector>

#include "engine/audio/Voice.h"
#include "engine/audio/Vorbis.h"

namespace engine::detail {

class MixerDevice;

// Decodes a long clip for a source, a few seconds ahead of what is heard. It must outlive the source.
class MixerStream {
public:
  MixerStream(std::shared_ptr<const SoundClip> clip, std::shared_ptr<MixerDevice> device, unsigned source);
  ~MixerStream();
  MixerStream(const MixerStream&) = delete;

  // Lays out what comes from that time on, for a source that stands still.
  void Begin(double time, bool isLoop);
  // Once a frame.
  void Feed(bool isLoop);
  // The source has stopped although there is more: a frame took longer than what lay ready.
  bool IsStarved() const;

private:
  void Queue(bool isLoop);
  size_t Decode(std::span<int16_t> samples, bool isLoop);
  void Go(double time);

  std::shared_ptr<const SoundClip> _clip;
  std::shared_ptr<MixerDevice> _device;
  unsigned _source;
  VorbisReader _reader;
  int64_t _place = 0;  // the next moment of the clip
  std::vector<unsigned> _buffers, _free;
  bool _isBroken = false;
  bool _isCut = false;  // has just begun, where a sudden start would click
};

}  // namespace engine::detail
