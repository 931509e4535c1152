#include "engine/video/VideoPlayer.h"

#include <cmath>
#include <fstream>

#include "engine/app/Time.h"
#include "engine/files/Files.h"
#include "engine/files/Log.h"
#include "engine/files/ParseError.h"
#include "engine/files/Paths.h"
#include "engine/net/WebRequest.h"
#include "engine/reflect/ClassInfo.h"
#include "engine/stream/Sources.h"
#include "engine/video/MovieHeader.h"

namespace engine {

REGISTER(VideoPlayer);

namespace {

constexpr size_t LargestDownload = 512 << 20;

bool IsWebAddress(const std::string& url) { return url.starts_with("http://") || url.starts_with("https://"); }

std::string Locate(std::string url) {
  if (url.starts_with("file://")) url.erase(0, 7);
  return url.starts_with('/') ? url : SafePath(Paths::Streaming(), url).value_or("");
}

detail::MovieHeader ReadHeader(const std::string& path) {
  std::ifstream file(path, std::ios::binary);
  return detail::ReadMovieHeader([&](uint64_t place, size_t count) {
    std::string bytes(count, 0);
    file.clear();
    file.seekg(place);
    file.read(bytes.data(), count);
    bytes.resize(file.gcount());
    return bytes;
  });
}

}  // namespace

void VideoPlayer::OnCreate() {
  EveryFrame().Subscribe(*this, [this] { Advance(); });
}

void VideoPlayer::SetUrl(std::string url) {
  if (url != _url) Stop();
  _url = std::move(url);
}

double VideoPlayer::Length() const { return _movie ? _movie->Length : 0; }
int64_t VideoPlayer::FrameCount() const { return _movie ? _movie->FrameCount : 0; }
float VideoPlayer::FrameRate() const { return _movie ? _movie->FrameRate : 0; }
int64_t VideoPlayer::Frame() const {
  return std::min(static_cast<int64_t>(_time * FrameRate()), std::max<int64_t>(FrameCount() - 1, 0));
}
void VideoPlayer::SetTime(double seconds) { _time = std::min(std::max(seconds, 0.0), Length()); }
void VideoPlayer::SetFrame(int64_t frame) { SetTime(FrameRate() > 0 ? frame / FrameRate() : 0); }

void VideoPlayer::Prepare() {
  if (_isPrepared) return _preparation.Subscribe(NextFrame(), *this, [this] { _prepared.Next(); });
  if (std::exchange(_isPreparing, true)) return;
  if (IsWebAddress(_url)) {
    ReadWeb();
  } else {
    ReadFile();
  }
}

void VideoPlayer::ReadFile() {
  _preparation.Subscribe(
      RunOnWorker([path = Locate(_url)] { return ReadHeader(path); }), *this,
      [this](const detail::MovieHeader& header) { Finish(header); },
      [this](std::exception_ptr error) { Fail(ErrorText(error)); });
}

void VideoPlayer::ReadWeb() {
  _download = WebRequest::New("GET", _url);
  _download->SetSizeLimit(LargestDownload);
  _download->Send();
  _preparation.Subscribe(EveryFrame().Where([this] { return _download->IsDone(); }).First(), *this, [this] {
    Ref<WebRequest> answer = std::exchange(_download, {});
    if (!answer->Error().empty()) return Fail(answer->Error());
    try {
      const std::string& movie = answer->Bytes();
      Finish(detail::ReadMovieHeader([&](uint64_t place, size_t count) {
        return place < movie.size() ? movie.substr(place, count) : std::string();
      }));
    } catch (const ParseError& error) {
      Fail(error.what());
    }
  });
}

void VideoPlayer::Finish(const detail::MovieHeader& header) {
  _movie = std::make_shared<detail::MovieHeader>(header);
  _isPreparing = false;
  _isPrepared = true;
  _isPlaying = std::exchange(_playsWhenReady, false);
  _prepared.Next();
}

void VideoPlayer::Fail(const std::string& reason) {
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
}

void VideoPlayer::Pause() {
  _playsWhenReady = false;
  _isPlaying = false;
}

void VideoPlayer::Stop() {
  Pause();
  _preparation.Clear();
  _download = {};
  _isPreparing = false;
  _isPrepared = false;
  _time = 0;
}

void VideoPlayer::Advance() {
  if (!_isPlaying) return;
  _time += engine::Time::UnscaledDelta() * _speed;
  if (_time < Length()) return;
  _time = _loop ? std::fmod(_time, Length()) : Length();
  _isPlaying = _loop;
  _loopPoint.Next();
}

}  // namespace engine
