/*
 * Turns the events of an engine video player into streams for a loaded, a failed and a finished
 * movie. Load opens a request, and the next Prepared or Failed closes it. Play watches the loop
 * point through `_end`, and Stop gives up both the watch and the open request.
 */
#include "game/audio/CorvaneWebGlPlayback.h"

#include "game/core/LogUtility.h"

REGISTER(CorvaneWebGlPlayback);

void CorvaneWebGlPlayback::OnInitialization() {
  EngineVideoPlayer->Prepared().Subscribe(*this, [this] {
    if (std::exchange(_loading, false)) _loadedSubject.Next(EngineVideoPlayer->Url());
  });
  EngineVideoPlayer->Failed().Subscribe(*this, [this](const std::string& reason) {
    _loading = false;
    _failedSubject.Next(reason);
  });
}

engine::Stream<std::string> CorvaneWebGlPlayback::Load(const std::string& url) {
  if (_loading) LogUtility::LogWarning("すでに動画ロード実行中です");
  _loading = true;
  EngineVideoPlayer->SetUrl(url);
  EngineVideoPlayer->Prepare();
  return LoadedAsObservable();
}

void CorvaneWebGlPlayback::Play() {
  _end.Subscribe(EngineVideoPlayer->LoopPoint(), *this, [this] { OnVideoFinished(); });
  EngineVideoPlayer->Play();
}

void CorvaneWebGlPlayback::Stop() {
  EngineVideoPlayer->Stop();
  // A Prepared that still comes after this finds no open request and is not reported.
  _loading = false;
  _end.Clear();
}

void CorvaneWebGlPlayback::OnVideoFinished() {
  // The player itself leads a loop back to its beginning.
  if (EngineVideoPlayer->IsPrepared() && !EngineVideoPlayer->Loop()) _finishedSubject.Next();
}

void CorvaneWebGlPlayback::SetVolume(float volume) {
  _volume = volume;
  EngineVideoPlayer->SetVolume(volume);
}

void CorvaneWebGlPlayback::SetMute(bool mute) { EngineVideoPlayer->SetMute(mute); }
