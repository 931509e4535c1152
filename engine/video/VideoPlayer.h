#pragma once
#include <cstdint>
#include <memory>
#include <string>

#include "engine/object/Component.h"
#include "engine/stream/Subject.h"

namespace engine {

class Texture;
class WebRequest;

namespace detail {
class MovieDecoder;
class Voice;
struct LoadedMovie;
struct MovieHeader;
struct Picture;
struct SoundClip;
namespace Graphics {
struct CatchUp;
}
}  // namespace detail

// Plays a movie by the unscaled clock; goes on while its object is inactive. Without graphics it keeps the time of the
// movie and has no pictures.
class VideoPlayer : public Component {
public:
  // A path, below the streaming folder when relative, or an http address. A new one stops the old movie.
  const std::string& Url() const { return _url; }
  void SetUrl(std::string url);
  // Seconds.
  double Time() const { return _time; }
  void SetTime(double seconds);
  int64_t Frame() const;
  int64_t FrameCount() const;
  // Frames a second; 0 before the first movie.
  float FrameRate() const;
  float Speed() const { return _speed; }
  void SetSpeed(float speed);
  bool CanSetSpeed() const { return true; }
  bool Loop() const { return _loop; }
  void SetLoop(bool loop) { _loop = loop; }
  float Volume() const { return _volume; }
  void SetVolume(float volume);
  bool Mute() const { return _mute; }
  void SetMute(bool mute);
  bool IsPrepared() const { return _isPrepared; }
  bool IsPlaying() const { return _isPlaying; }
  // The present picture; none before the first. Another movie of the same size goes on in the same texture.
  const Ref<engine::Texture>& Texture() const { return _texture; }

  Stream<> Prepared() const { return _prepared; }
  // At every end of the movie, looping or not.
  Stream<> LoopPoint() const { return _loopPoint; }
  // Why the movie cannot be played.
  Stream<std::string> Failed() const { return _failed; }

  // Answers in a later frame with Prepared or Failed.
  void Prepare();
  // Starts by itself as soon as the movie is ready; after its end from the beginning.
  void Play();
  void Pause();
  void Stop();

  void OnCreate() override;
  void OnRemove() override;

private:
  void Advance();
  // `open` runs on a worker.
  void Open(std::function<detail::LoadedMovie()> open);
  void ReadWeb();
  void Finish(const detail::LoadedMovie& movie);
  void Fail(const std::string& reason);
  double Length() const;
  // Asks for the picture of this time, unless the last one is still on its way.
  void FetchPicture();
  void ShowPicture(const detail::Picture& picture);
  void ApplySound();
  static const detail::Graphics::CatchUp catchingUp;

  std::string _url;
  float _speed = 1;
  float _volume = 1;
  bool _loop = false;
  bool _mute = false;
  double _time = 0;
  bool _isPreparing = false;
  bool _isPrepared = false;
  bool _isPlaying = false;
  bool _playsWhenReady = false;
  std::shared_ptr<detail::MovieHeader> _movie;  // the last that was ready
  SubscriptionSlot _preparation;
  Ref<WebRequest> _download;
  std::shared_ptr<detail::MovieDecoder> _decoder;
  SubscriptionSlot _picture;
  bool _isFetching = false;
  bool _isBehind = false;  // has left out pictures that nobody looked at
  int64_t _fetchedFrame = -1;
  Ref<engine::Texture> _texture;
  std::shared_ptr<const detail::SoundClip> _sound;
  std::shared_ptr<detail::Voice> _voice;
  Subject<> _prepared, _loopPoint;
  Subject<std::string> _failed;
  FIELDS(AS(Url, _url), AS(Speed, _speed), AS(Volume, _volume), AS(Loop, _loop), AS(Mute, _mute))
};

}  // namespace engine
