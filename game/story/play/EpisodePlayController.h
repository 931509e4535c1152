#pragma once
#include "game/episode/fwd.h"
#include "game/framework/component/ControllerBase.h"

// Loads a script and what it needs, plays it, reports it to the server and leads back to where it was started.
class EpisodePlayController : public ControllerBase {
public:
  void PlayEpisode(const std::string& episodeName);
  void OnClose() override;

  bool HasStarted() const { return _hasStarted; }
  Corvane::EpisodeEngine::EpisodeEngine& EpisodeEngine() const { return *_episodeEngine; }
  void OnToggleAuto(bool isAuto);
  void OnSkip();

  engine::Stream<> OnEpisodePlayObservable() const { return _onEpisodePlay; }
  // The script has ended; the log is not posted yet.
  engine::Stream<> OnEpisodeEndObservable() const { return _onEpisodeEnd; }

private:
  engine::Routine Play(std::string script);
  engine::Routine LoadResources();
  engine::Routine Finish();
  engine::Routine GiveUp();

  engine::Ref<Corvane::EpisodeEngine::EpisodeEngine> _episodeEngineTemplate, _episodeEngine;
  engine::SubscriptionSlot _loadDisposable;
  bool _hasStarted = false;
  engine::Subject<> _onEpisodePlay, _onEpisodeEnd;
  FIELDS_ON(ControllerBase, _episodeEngineTemplate)
};
