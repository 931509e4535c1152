/*
 * Opens an OpenAL device, or a loopback one that renders into memory, lends out its sources and
 * loads the samples of clips into buffers. Open makes the context current, which the al calls need
 * until Close. A released source passes from _fading to _silent, so that the second Update after
 * its release deletes it and lets go of its sound. Buffers share the device and skip their own
 * deletion once it is closed.
 */
#include "engine/audio/MixerDevice.h"

#include <AL/al.h>
#include <AL/alc.h>
#include <AL/alext.h>
#include <dlfcn.h>

#include <algorithm>
#include <cmath>
#include <cstdlib>

#include "engine/audio/Voice.h"
#include "engine/files/Log.h"

namespace engine::detail {

namespace {

template <class F>
F Function(const char* name) {
  return reinterpret_cast<F>(alcGetProcAddress(nullptr, name));
}

void SaysNothing(const char*, int, const char*, int, const char*, ...) {}

// A machine without sound is no error, yet both libraries complain on the terminal.
void SilenceComplaints() {
  // The last argument leaves a level alone that the environment already sets.
  setenv("ALSOFT_LOGLEVEL", "0", 0);
  using Handler = void (*)(const char* file, int line, const char* function, int error, const char* format, ...);
  void* alsa = dlopen("libasound.so.2", RTLD_LAZY);  // OpenAL loads it the same way, if it is there
  auto setHandler = alsa ? reinterpret_cast<int (*)(Handler)>(dlsym(alsa, "snd_lib_error_set_handler")) : nullptr;
  if (setHandler) setHandler(SaysNothing);
}

}  // namespace

std::shared_ptr<MixerDevice> MixerDevice::Open(bool isLoopback) {
  if (!isLoopback) SilenceComplaints();
  std::shared_ptr<MixerDevice> result(new MixerDevice());
  result->_isLoopback = isLoopback;
  result->_device =
      isLoopback ? Function<LPALCLOOPBACKOPENDEVICESOFT>("alcLoopbackOpenDeviceSOFT")(nullptr) : alcOpenDevice(nullptr);
  if (!result->_device) {
    Log::Info("there is no sound device: every sound is silent");
    return {};
  }
  // Both ask for the limiter, which a device of floats lacks by itself: a blow that hits four at once would clip.
  const ALCint loopback[] = {ALC_FORMAT_CHANNELS_SOFT,
                             ALC_STEREO_SOFT,
                             ALC_FORMAT_TYPE_SOFT,
                             ALC_FLOAT_SOFT,
                             ALC_FREQUENCY,
                             Rate,
                             ALC_HRTF_SOFT,
                             ALC_FALSE,
                             ALC_OUTPUT_LIMITER_SOFT,
                             ALC_TRUE,
                             0};
  // Short steps, so that a button is heard when it is pressed.
  const ALCint direct[] = {ALC_FREQUENCY, Rate, ALC_REFRESH, 60, ALC_HRTF_SOFT, ALC_FALSE, ALC_OUTPUT_LIMITER_SOFT,
                           ALC_TRUE,      0};
  result->_context = alcCreateContext(result->_device, isLoopback ? loopback : direct);
  if (!result->_context || !alcMakeContextCurrent(result->_context)) {
    Log::Warning("the sound device cannot be used: every sound is silent");
    // This drops the only pointer to the result, whose destructor closes the device and a context
    // that was made.
    return {};
  }
  return result;
}

MixerDevice::~MixerDevice() { Close(); }

void MixerDevice::Close() {
  // The sounds hold this device.
  _fading.clear();
  _silent.clear();
  // The context must not be current when it is destroyed, and it goes before its device. The
  // pointers become null, so a second Close, as from the destructor, finds nothing to do.
  if (_context) {
    alcMakeContextCurrent(nullptr);
    alcDestroyContext(std::exchange(_context, nullptr));
  }
  if (_device) alcCloseDevice(std::exchange(_device, nullptr));
}

unsigned MixerDevice::TakeSource() {
  ALuint source = 0;
  // Clears an older error, so that the check below sees only what alGenSources reports.
  alGetError();
  alGenSources(1, &source);
  return alGetError() == AL_NO_ERROR ? source : 0;
}

void MixerDevice::ReleaseSource(unsigned source, std::shared_ptr<void> sound) {
  if (!IsOpen()) return;
  alSourcef(source, AL_GAIN, 0);
  _fading.push_back({source, std::move(sound)});
}

void MixerDevice::Update(double seconds) {
  if (_isLoopback) Render(seconds);
  // The sources go before the next line drops their sounds, since OpenAL refuses to delete a
  // buffer that a source still uses.
  for (const Released& released : _silent) alDeleteSources(1, &released.Source);
  _silent = std::exchange(_fading, {});
}

void MixerDevice::Render(double seconds) {
  static const auto renderSamples = Function<LPALCRENDERSAMPLESSOFT>("alcRenderSamplesSOFT");
  constexpr size_t longest = 60 * Rate;  // nobody listens to more
  // Carries the part of a frame that is left over: 0.0001 seconds are 4.41 frames, of which 4 are
  // rendered now and 0.41 wait. Time beyond the longest step is dropped, not caught up.
  _unrendered += seconds * Rate;
  auto count = static_cast<size_t>(std::min<double>(std::floor(_unrendered), longest));
  _unrendered -= std::floor(_unrendered);
  // Keeps the memory bounded when nobody takes the output: the limit counts single floats, so in
  // stereo it is 60 seconds.
  if (Rendered.size() > 2 * longest) Rendered.clear();
  size_t from = Rendered.size();
  Rendered.resize(from + 2 * count);
  renderSamples(_device, Rendered.data() + from, static_cast<ALCsizei>(count));
}

std::shared_ptr<MixerBuffer> MixerBuffer::Of(const SoundClip& clip, const std::shared_ptr<MixerDevice>& device) {
  auto buffer = std::static_pointer_cast<MixerBuffer>(clip.Buffer);
  // The clip remembers its buffer, but one that was made for another device is of no use here and
  // is replaced.
  if (buffer && buffer->_device == device) return buffer;
  if (!clip.Samples || clip.Samples->Values.empty()) return {};
  buffer = std::make_shared<MixerBuffer>(clip, device);
  clip.Buffer = buffer;
  return buffer;
}

MixerBuffer::MixerBuffer(const SoundClip& clip, std::shared_ptr<MixerDevice> device) : _device(std::move(device)) {
  const SoundSamples& samples = *clip.Samples;
  alGenBuffers(1, &Name);
  alBufferData(Name, samples.Channels == 2 ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, samples.Values.data(),
               static_cast<ALsizei>(samples.Values.size() * sizeof(int16_t)), samples.Rate);
  // Loop points count frames, not values: 88200 stereo values are 44100 frames. They are clamped
  // to the clip, and an empty range sets none, so that the whole buffer loops.
  auto count = static_cast<ALint>(samples.Values.size() / samples.Channels);
  auto placeOf = [&](double time) { return std::clamp<ALint>(std::lround(time * samples.Rate), 0, count); };
  const ALint loop[] = {placeOf(clip.LoopStart), placeOf(clip.LoopEnd)};
  if (loop[0] < loop[1]) alBufferiv(Name, AL_LOOP_POINTS_SOFT, loop);
}

MixerBuffer::~MixerBuffer() {
  if (_device->IsOpen()) alDeleteBuffers(1, &Name);
}

}  // namespace engine::detail
