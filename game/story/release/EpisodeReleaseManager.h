#pragma once
#include <deque>
#include <memory>

#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/story/release/EpisodeReleaseContents.h"

// Collects the notices of released episodes until a screen has a moment for them. That screen plays them one by one:
//   while (releases.HaveKizunaContents()) {
//     releases.Play();
//     co_await releases.IsFinishedAsObservable();
//   }
class EpisodeReleaseManager : public CorvaneSingletonBehaviour<EpisodeReleaseManager> {
public:
  void OnCreate() override;

  bool HaveContents() const { return !_episodeReleaseContents.empty(); }
  // Of these only the first notice counts.
  bool HaveCharacterContents() const { return IsFirst(CorvaneServer::EpisodeReleaseKind::Character); }
  bool HaveKizunaContents() const { return IsFirst(CorvaneServer::EpisodeReleaseKind::Kizuna); }
  bool HaveDressContents() const { return IsFirst(CorvaneServer::EpisodeReleaseKind::Card); }
  // Null without one.
  std::shared_ptr<IEpisodeReleaseContent> GetFirstContent() const;

  void AddContents(const std::vector<engine::Rec<CorvaneServer::CommonEpisodeReleaseResponse>>& responses);
  void AddContent(const engine::Rec<CorvaneServer::CommonEpisodeReleaseResponse>& response);

  // Shows the first notice and takes it from the queue; nothing while another one is shown.
  void Play();
  bool IsFinished() const { return _isFinishedSubject.Value(); }
  void SetIsFinished(bool isFinished) { _isFinishedSubject.Next(isFinished); }
  // Once, when the last notice that was played has ended.
  engine::Stream<bool> IsFinishedAsObservable() const;

private:
  bool IsFirst(CorvaneServer::EpisodeReleaseKind kind) const;
  void Finish();

  std::deque<std::shared_ptr<IEpisodeReleaseContent>> _episodeReleaseContents;  // the oldest first
  engine::BehaviourSubject<bool> _isFinishedSubject{false};
  engine::Ref<WindowBase> _window;  // while a notice is shown
  int64_t _endFrame = -1;           // of the last one
  engine::Subscriptions _playing;
  FIELDS_ON(SingletonBehaviour)
};
