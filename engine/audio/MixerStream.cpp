/*
 * Plays a long clip through a source by decoding half-second pieces into buffers and queueing
 * them. Begin empties the queue, seeks and lays out two pieces; each Feed then takes back the
 * played buffers and adds at most one piece. Buffers outside the queue lie in _free, and Queue
 * does nothing when none is free or decoding has failed. Such a failure lasts as long as the
 * stream.
 */
#include "engine/audio/MixerStream.h"

#include <AL/al.h>

#include <algorithm>
#include <cmath>

#include "engine/audio/MixerDevice.h"
#include "engine/files/Json.h"
#include "engine/files/Log.h"

namespace engine::detail {

namespace {
constexpr size_t Pieces = 12;        // that can lie ready, so that music goes on while a scene loads
constexpr double PieceLength = 0.5;  // seconds

void FadeIn(std::vector<int16_t>& samples, const SoundStream& stream) {
  constexpr double time = 0.005;
  // At 44100 Hz in stereo this is 220 frames, so 440 values; a shorter piece fades in over its
  // whole length.
  size_t count = std::min(samples.size(), static_cast<size_t>(time * stream.Rate) * stream.Channels);
  for (size_t i = 0; i < count; i++) samples[i] = static_cast<int16_t>(samples[i] * static_cast<float>(i) / count);
}

}  // namespace

MixerStream::MixerStream(std::shared_ptr<const SoundClip> clip, std::shared_ptr<MixerDevice> device, unsigned source)
    : _clip(std::move(clip)),
      _device(std::move(device)),
      _source(source),
      _reader(_clip->Stream->Bytes, _clip->Stream->Channels),
      _buffers(Pieces) {
  alGenBuffers(Pieces, _buffers.data());
}

MixerStream::~MixerStream() {
  if (_device->IsOpen()) alDeleteBuffers(Pieces, _buffers.data());
}

void MixerStream::Begin(double time, bool isLoop) {
  // Buffer 0 detaches the whole queue at once, which OpenAL allows only while the source neither
  // plays nor pauses. After that each buffer is free again.
  alSourcei(_source, AL_BUFFER, 0);
  _free = _buffers;
  _isCut = true;
  try {
    Go(time);
  } catch (const ParseError&) {
    _isBroken = true;
  }
  Queue(isLoop);
  Queue(isLoop);
}

void MixerStream::Feed(bool isLoop) {
  ALint played = 0;
  alGetSourcei(_source, AL_BUFFERS_PROCESSED, &played);
  for (; played > 0; played--) alSourceUnqueueBuffers(_source, 1, &_free.emplace_back());
  Queue(isLoop);  // one a frame, so that decoding holds none up
}

bool MixerStream::IsStarved() const {
  ALint state = 0, queued = 0;
  alGetSourcei(_source, AL_SOURCE_STATE, &state);
  alGetSourcei(_source, AL_BUFFERS_QUEUED, &queued);
  // Feed comes first and takes back what was played. A stopped source that still has a queue
  // therefore got its piece too late, while at the true end nothing was added and the queue is
  // empty.
  return state == AL_STOPPED && queued > 0;
}

void MixerStream::Queue(bool isLoop) {
  if (_free.empty() || _isBroken) return;
  const SoundStream& stream = *_clip->Stream;
  std::vector<int16_t> samples(static_cast<size_t>(PieceLength * stream.Rate) * stream.Channels);
  try {
    samples.resize(Decode(samples, isLoop));
  } catch (const ParseError& error) {
    Log::Error(std::string("music breaks off: ") + error.what());
    _isBroken = true;
    return;
  }
  if (samples.empty()) return;
  if (std::exchange(_isCut, false)) FadeIn(samples, stream);
  alBufferData(_free.back(), stream.Channels == 2 ? AL_FORMAT_STEREO16 : AL_FORMAT_MONO16, samples.data(),
               static_cast<ALsizei>(samples.size() * sizeof(int16_t)), stream.Rate);
  alSourceQueueBuffers(_source, 1, &_free.back());
  _free.pop_back();
}

size_t MixerStream::Decode(std::span<int16_t> samples, bool isLoop) {
  const SoundStream& stream = *_clip->Stream;
  const int64_t end = std::llround((isLoop && _clip->LoopEnd > 0 ? _clip->LoopEnd : _clip->Length) * stream.Rate);
  size_t count = 0;
  while (count < samples.size()) {
    // A loop goes on from its start within the same piece, so no gap is heard. Without a loop the
    // last piece comes out shorter, and after it an empty one, which Queue skips.
    if (_place >= end) {
      if (!isLoop) break;
      Go(_clip->LoopStart);
    }
    size_t wanted = std::min<size_t>(samples.size() - count, (end - _place) * stream.Channels);
    size_t read = _reader.Read(samples.subspan(count, wanted));
    // Without this, a stream shorter than its clip claims would keep the loop running forever.
    if (read == 0) throw ParseError("its samples end too early");
    count += read;
    _place += static_cast<int64_t>(read) / stream.Channels;
  }
  return count;
}

void MixerStream::Go(double time) {
  _place = std::llround(time * _clip->Stream->Rate);
  // A clip may begin in the middle of its stream, so its own place is moved by Start.
  _reader.Seek(_clip->Stream->Start + _place);
}

}  // namespace engine::detail
