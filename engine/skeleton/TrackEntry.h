#pragma once
#include "engine/skeleton/SkeletonData.h"
#include "engine/stream/Subject.h"

namespace engine {

// An animation while it plays on a track of a skeleton. References to it equal null once the track plays another.
class TrackEntry : public Asset {
public:
  // `animation` is one of `data`.
  TrackEntry(const Ref<SkeletonData>& data, const Animation2D& animation, int track, bool loop);

  const Animation2D& Animation() const { return _animation; }
  const std::string& AnimationName() const { return _animation.Name; }
  int Track() const { return _track; }
  // Seconds.
  float AnimationEnd() const { return _animation.Length; }
  // Where a track that does not loop comes to rest.
  float EndTime() const { return AnimationEnd(); }
  // Has been played through at least once.
  bool IsComplete() const { return Time >= AnimationEnd(); }
  Stream<std::string> OnEvent() const { return _onEvent; }
  // At the end, or at that of each round.
  Stream<> OnComplete() const { return _onComplete; }

  bool Loop;
  float Alpha = 1;
  float TimeScale = 1;
  float Time = 0;  // since the start; setting it passes over the events between

private:
  friend class SkeletonGraphic2D;

  float PoseTime() const;
  // Moves on, and gives the events that were passed.
  std::vector<std::string> Advance(float seconds);
  // Once for each completion.
  bool TakeCompletion();

  Ref<SkeletonData> _data;
  const Animation2D& _animation;
  int _track;
  float _completedRounds = 0;
  float _fade = 1, _fadeSpeed = 0;  // while the track is being emptied
  Subject<std::string> _onEvent;
  Subject<> _onComplete;
};

}  // namespace engine
