#pragma once
#include <memory>
#include <vector>

typedef struct ALCdevice_struct ALCdevice;
typedef struct ALCcontext_struct ALCcontext;

namespace engine::detail {

struct SoundClip;

// The sound device. Buffers and voices hold it, even beyond its end.
class MixerDevice {
public:
  static constexpr int Rate = 44100;

  static std::shared_ptr<MixerDevice> Open(bool isLoopback);
  ~MixerDevice();
  MixerDevice(const MixerDevice&) = delete;

  void Close();
  bool IsOpen() const { return _context; }

  // 0 = all are taken.
  unsigned TakeSource();
  // It falls silent over a moment, since a sudden end clicks. The sound that it plays is kept as long: nobody could
  // free its buffers before.
  void ReleaseSource(unsigned source, std::shared_ptr<void> sound);
  // Renders the time for a loopback device, and frees what has fallen silent.
  void Update(double seconds);
  std::vector<float> Rendered;

private:
  MixerDevice() = default;
  void Render(double seconds);

  ALCdevice* _device = nullptr;
  ALCcontext* _context = nullptr;
  bool _isLoopback = false;
  double _unrendered = 0;  // less than a sample
  struct Released {
    unsigned Source;
    std::shared_ptr<void> Sound;
  };
  std::vector<Released> _fading, _silent;
};

// The samples of a clip as the device keeps them.
class MixerBuffer {
public:
  // Made at first use. None for a clip without samples.
  static std::shared_ptr<MixerBuffer> Of(const SoundClip& clip, const std::shared_ptr<MixerDevice>& device);
  MixerBuffer(const SoundClip& clip, std::shared_ptr<MixerDevice> device);
  ~MixerBuffer();
  MixerBuffer(const MixerBuffer&) = delete;

  unsigned Name = 0;

private:
  std::shared_ptr<MixerDevice> _device;
};

}  // namespace engine::detail
