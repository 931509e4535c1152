#pragma once
#include "engine/render/Camera.h"
#include "engine/render/WorldSprite.h"
#include "game/audio/CorvaneWebGlPlayback.h"
#include "game/framework/component/ControllerBase.h"

// One movie with the camera that sees it. Its picture is a hundredth of its width in pixels wide.
class VideoController : public ControllerBase {
public:
  // Whole seconds of the playing movie.
  float TotalVideoDuration = 0;
  float CurrentVideoDuration = 0;

  void OnInitialization() override;
  void NotifyChangeSpeed(float speed) override;

  // Ends the movie that plays. Gives LoadedAsObservable, so who plays at its first value does not wait for the load.
  engine::Stream<std::string> Load(const std::string& url);
  // Speaks half a second after the start, once the movie is there, fails when the movie can't be played, ends with one
  // that does not loop.
  engine::Stream<> Play();
  void Pause() { _sourceVideo->Pause(); }
  void Resume() { _sourceVideo->Play(); }
  void Stop();
  // At once the address of the last movie that became ready, "" before the first; then each new one. Fails with a load;
  // the next Load begins another stream.
  engine::Stream<std::string> LoadedAsObservable() const { return _loadedSubject.AsStream(); }
  // At the end of a movie that does not loop.
  engine::Stream<> PlayedAsObservable() const { return _webGlPlayback->FinishedAsObservable(); }

  float Volume() const { return _webGlPlayback->Volume(); }
  void SetVolume(float volume) { _webGlPlayback->SetVolume(volume); }
  void SetMute(bool mute) { _webGlPlayback->SetMute(mute); }
  bool Loop() const { return _sourceVideo->Loop(); }
  void SetLoop(bool loop) { _sourceVideo->SetLoop(loop); }

  // So that a picture of that width fills the view.
  void CalculateCameraDistance(float width, float zoomRate);
  void ResetCameraPosition();

private:
  void EndPlay();
  void UpdatePlayTime();
  void UpdatePicture();

  engine::Ref<engine::VideoPlayer> _sourceVideo;
  engine::Ref<CorvaneWebGlPlayback> _webGlPlayback;
  engine::Ref<engine::Camera> _movieCamera;
  engine::Ref<engine::WorldSprite> _picture;
  engine::Vec3 _defaultCameraPosition;
  engine::BehaviourSubject<std::string> _loadedSubject;
  bool _hasLoadFailed = false;
  engine::Subject<> _playStartedSubject;
  engine::Subscriptions _play;
  FIELDS_ON(ControllerBase, _sourceVideo, _webGlPlayback, _movieCamera, _picture)
};
