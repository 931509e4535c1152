#pragma once
#include "engine/video/VideoPlayer.h"
#include "game/framework/component/CorvaneBehaviour.h"

// Prepares and plays the movie of a video player.
class CorvaneWebGlPlayback : public CorvaneBehaviour {
public:
  engine::Ref<engine::VideoPlayer> EngineVideoPlayer;

  void OnInitialization() override;

  // The address once its movie is ready. It takes the place of one that is still being prepared.
  engine::Stream<std::string> Load(const std::string& url);
  void Play();
  void Stop();
  // A movie that loops begins again.
  void OnVideoFinished();

  float Volume() const { return _volume; }
  void SetVolume(float volume);
  void SetMute(bool mute);

  engine::Stream<std::string> LoadedAsObservable() const { return _loadedSubject; }
  engine::Stream<std::string> FailedAsObservable() const { return _failedSubject; }
  engine::Stream<> FinishedAsObservable() const { return _finishedSubject; }

private:
  bool _loading = false;
  float _volume = 1;
  engine::Subject<std::string> _loadedSubject, _failedSubject;
  engine::Subject<> _finishedSubject;
  engine::SubscriptionSlot _end;
  FIELDS_ON(CorvaneBehaviour, EngineVideoPlayer)
};
