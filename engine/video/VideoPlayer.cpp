/*
 * Plays a movie against the unscaled clock. Prepare loads the header, decoder and sound on a
 * worker, after a download for web addresses, and Finish or Fail takes the outcome. From then on
 * Advance moves `_time` each frame and FetchPicture has a worker decode the picture for it, which
 * ShowPicture puts into the texture. When frames are not all drawn, pictures are left out and
 * `catchingUp` reads the one that is needed. Stop drops whatever is under way, so a new address
 * starts afresh.
 */
#include "engine/video/VideoPlayer.h"

#include <cmath>
#include <fstream>

#include "engine/app/App.h"
#include "engine/app/Time.h"
#include "engine/audio/Voice.h"
#include "engine/files/Files.h"
#include "engine/files/Log.h"
#include "engine/files/Paths.h"
#include "engine/net/WebRequest.h"
#include "engine/object/SceneObject.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/render/Graphics.h"
#include "engine/render/Texture.h"
#include "engine/stream/Sources.h"
#include "engine/video/MovieDecoder.h"
#include "engine/video/MovieHeader.h"

namespace engine {

REGISTER(VideoPlayer);

// Filled on a worker and handed to Finish as a whole, so the player's own fields are not touched
// from there.
struct detail::LoadedMovie {
  MovieHeader Header;
  std::shared_ptr<MovieDecoder> Decoder;  // none when nobody sees or hears the movie
  std::shared_ptr<const SoundClip> Sound;
};

namespace {

constexpr size_t LargestDownload = 512 << 20;

bool IsWebAddress(const std::string& url) { return url.starts_with("http://") || url.starts_with("https://"); }

std::string Locate(std::string url) {
  if (url.starts_with("file://")) url.erase(0, 7);
  return url.starts_with('/') ? url : SafePath(Paths::Streaming(), url).value_or("");
}

// Created where the job is put together and captured by value, so the worker does not have to ask
// for the settings itself.
struct Senses {
  bool Sees = App::Options().Graphics != GraphicsMode::None;
  bool Hears = detail::Output().NeedsSamples();
};

void AddDecoder(detail::LoadedMovie& movie, std::string file, bool isPath, const Senses& senses) {
  if (!senses.Sees && !senses.Hears) return;
  movie.Decoder = std::make_shared<detail::MovieDecoder>(std::move(file), isPath);
  // The sound is read here, before the player has the decoder, so it cannot overlap with reading
  // pictures.
  if (senses.Hears) movie.Sound = movie.Decoder->ReadSound();
}

detail::LoadedMovie OpenFile(const std::string& path, const Senses& senses) {
  std::ifstream file(path, std::ios::binary);
  detail::LoadedMovie movie{detail::ReadMovieHeader([&](uint64_t place, size_t count) {
                              std::string bytes(count, 0);
                              // A read that ran into the end leaves the stream failed, and the
                              // next seek would do nothing without this.
                              file.clear();
                              file.seekg(place);
                              file.read(bytes.data(), count);
                              // Cuts the string to what was really read; the header reader takes a
                              // short answer as the end of the file.
                              bytes.resize(file.gcount());
                              return bytes;
                            }),
                            {},
                            {}};
  AddDecoder(movie, path, true, senses);
  return movie;
}

detail::LoadedMovie OpenBytes(const std::string& bytes, const Senses& senses) {
  detail::LoadedMovie movie{detail::ReadMovieHeader([&](uint64_t place, size_t count) {
                              // substr throws when the place lies behind the end, and box sizes in
                              // a damaged file can lead there.
                              return place < bytes.size() ? bytes.substr(place, count) : std::string();
                            }),
                            {},
                            {}};
  AddDecoder(movie, bytes, false, senses);
  return movie;
}

}  // namespace

void VideoPlayer::OnCreate() {
  EveryFrame().Subscribe(*this, [this] { Advance(); });
}

void VideoPlayer::SetUrl(std::string url) {
  if (url != _url) Stop();
  _url = std::move(url);
}

// Stop keeps `_movie`, so length, frame count and rate go on describing the last movie until
// another is ready.
double VideoPlayer::Length() const { return _movie ? _movie->Length : 0; }
int64_t VideoPlayer::FrameCount() const { return _movie ? _movie->FrameCount : 0; }
float VideoPlayer::FrameRate() const { return _movie ? _movie->FrameRate : 0; }
int64_t VideoPlayer::Frame() const {
  // At 30 frames a second 1.5 seconds is frame 45. The end of a movie of 60 frames would be frame
  // 60 and is held at 59; without frames the answer is 0, not -1.
  return std::min(static_cast<int64_t>(_time * FrameRate()), std::max<int64_t>(FrameCount() - 1, 0));
}
void VideoPlayer::SetTime(double seconds) {
  _time = std::min(std::max(seconds, 0.0), Length());
  if (_voice) _voice->SetTime(_time);
}

void VideoPlayer::Prepare() {
  // Even when ready the answer waits for the next frame, so a caller can subscribe after the call.
  if (_isPrepared) return _preparation.Subscribe(NextFrame(), *this, [this] { _prepared.Next(); });
  // A second call during loading changes nothing; the running load answers both.
  if (std::exchange(_isPreparing, true)) return;
  if (IsWebAddress(_url)) {
    ReadWeb();
  } else {
    Open([path = Locate(_url), senses = Senses()] { return OpenFile(path, senses); });
  }
}

void VideoPlayer::Open(std::function<detail::LoadedMovie()> open) {
  _preparation.Subscribe(
      RunOnWorker(std::move(open)), *this, [this](const detail::LoadedMovie& movie) { Finish(movie); },
      [this](std::exception_ptr error) { Fail(ErrorText(error)); });
}

void VideoPlayer::ReadWeb() {
  _download = WebRequest::New("GET", _url);
  _download->SetSizeLimit(LargestDownload);
  _download->Send();
  _preparation.Subscribe(EveryFrame().Where([this] { return _download->IsDone(); }).First(), *this, [this] {
    // Empties the member before going on; `answer` keeps the request alive while its error and
    // bytes are read.
    Ref<WebRequest> answer = std::exchange(_download, {});
    if (!answer->Error().empty()) return Fail(answer->Error());
    Open([bytes = answer->Bytes(), senses = Senses()] { return OpenBytes(bytes, senses); });
  });
}

void VideoPlayer::Finish(const detail::LoadedMovie& movie) {
  _movie = std::make_shared<detail::MovieHeader>(movie.Header);
  _decoder = movie.Decoder;
  _sound = movie.Sound;
  _isPreparing = false;
  _isPrepared = true;
  // Playing starts before Prepared is told, so a handler finds the player running and can already
  // move its time.
  if (std::exchange(_playsWhenReady, false)) Play();
  _prepared.Next();
}

void VideoPlayer::Fail(const std::string& reason) {
  // Both flags are reset before Failed is told, because a handler may call Play again, and Prepare
  // would return at once while `_isPreparing` is set.
  _isPreparing = false;
  _playsWhenReady = false;
  Log::Error("cannot play the movie " + _url + ": " + reason);
  _failed.Next(reason);
}

void VideoPlayer::Play() {
  if (!_isPrepared) {
    _playsWhenReady = true;
    return Prepare();
  }
  if (_time >= Length()) _time = 0;
  _isPlaying = true;
  // The voice starts paused, and ApplySound then sets volume, pitch and pause together, so nothing
  // is heard with the wrong settings.
  if (!_voice && _sound) _voice = detail::Output().Start(_sound, {.IsPaused = true}, _time);
  ApplySound();
}

void VideoPlayer::Pause() {
  _playsWhenReady = false;
  _isPlaying = false;
  ApplySound();
}

void VideoPlayer::Stop() {
  Pause();
  // Without this a load that was given up could still reach Finish or Fail and speak for the old
  // address.
  _preparation.Clear();
  _download = {};
  _isPreparing = false;
  _isPrepared = false;
  _time = 0;
  _picture.Clear();
  // The cleared subscription can no longer reset this flag, and FetchPicture would wait forever. A
  // read still running holds its own reference to the decoder.
  _isFetching = false;
  _fetchedFrame = -1;
  _decoder.reset();
  _sound.reset();
  _voice.reset();
}

void VideoPlayer::OnRemove() { Stop(); }

void VideoPlayer::SetVolume(float volume) {
  _volume = volume;
  ApplySound();
}
void VideoPlayer::SetMute(bool mute) {
  _mute = mute;
  ApplySound();
}
void VideoPlayer::SetSpeed(float speed) {
  _speed = speed;
  ApplySound();
}

void VideoPlayer::ApplySound() {
  if (_voice) _voice->Apply({.Volume = _mute ? 0 : _volume, .Pitch = _speed, .IsPaused = !_isPlaying});
}

void VideoPlayer::Advance() {
  if (!_isPlaying) return;
  _time += engine::Time::UnscaledDelta() * _speed;
  if (_time < Length()) return FetchPicture();
  // With a length of 2 seconds, 2.5 goes on at 0.5, so looping loses no time.
  _time = _loop ? std::fmod(_time, Length()) : Length();
  _isPlaying = _loop;
  // The old voice is at its end; when looping, Play starts a new one at the wrapped time.
  _voice.reset();
  if (_loop) Play();
  _loopPoint.Next();
}

void VideoPlayer::FetchPicture() {
  bool isSeen = App::Options().Graphics != GraphicsMode::None;
  // One read at a time, as the decoder serves one thread at a time, and none while the frame
  // number stays the same.
  if (!isSeen || !_decoder || _isFetching || Frame() == _fetchedFrame) return;
  // The first picture is fetched in any case, so that a texture exists; only later ones are left
  // out.
  _isBehind = _fetchedFrame >= 0 && !detail::Graphics::DrawsEachFrame();
  if (_isBehind) return;
  _isFetching = true;
  _fetchedFrame = Frame();
  _picture.Subscribe(RunOnWorker([decoder = _decoder, time = _time] { return decoder->Read(time); }), *this,
                     [this](const std::optional<detail::Picture>& picture) {
                       _isFetching = false;
                       if (picture) ShowPicture(*picture);
                     });
}

// Reads for the players that FetchPicture marked as behind, in place instead of on a worker, so
// the texture is up to date on return.
const detail::Graphics::CatchUp VideoPlayer::catchingUp([] {
  for (engine::SceneObject* root : detail::AllRoots()) {
    for (auto& player : root->GetBelow<VideoPlayer>(true)) {
      // The mark is taken last: a player skipped because a worker still uses its decoder keeps it
      // for the next time.
      if (!player->_decoder || player->_isFetching || !std::exchange(player->_isBehind, false)) continue;
      player->_fetchedFrame = player->Frame();
      if (auto picture = player->_decoder->Read(player->_time)) player->ShowPicture(*picture);
    }
  }
});

void VideoPlayer::ShowPicture(const detail::Picture& picture) {
  // At the same size the texture is written over and its holders see the new picture; another size
  // needs a new texture, which they must ask for again.
  if (_texture && _texture->Width() == picture.Width && _texture->Height() == picture.Height) {
    _texture->Write(0, 0, picture.Width, picture.Height, picture.Data.data());
  } else {
    _texture = engine::Texture::New(picture.Width, picture.Height, picture.Data);
  }
}

}  // namespace engine
