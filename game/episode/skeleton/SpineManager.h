#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"

// Plays skeletons for screens outside of episodes; it keeps no state. One of the world is stopped by its time scale,
// one of the user interface by being frozen.
class SpineManager : public CorvaneSingletonBehaviour<SpineManager> {
public:
  using Skeleton = engine::SkeletonGraphic2D;
  using Entry = engine::Ref<engine::TrackEntry>;

  void OnCreate() override;

  // A copy that is stopped.
  template <class T>
  engine::Ref<T> Load(const engine::Ref<T>& source, const engine::Ref<engine::Transform>& parent) const {
    engine::Ref<T> copy = engine::Clone(source, parent);
    Pause(*copy);
    return copy;
  }
  // Moves it there first.
  void Play(const engine::Ref<engine::Transform>& parent, Skeleton& skeleton, const std::string& animation,
            int trackIndex = 0) const;
  void Play(engine::Vec3 position, Skeleton& skeleton, const std::string& animation, int trackIndex = 0) const;
  // `onComplete` hears of this and of every later completion on any track.
  Entry Play(Skeleton& skeleton, const std::string& animation, int trackIndex = 0,
             engine::Callback onComplete = {}) const;
  Entry Loop(Skeleton& skeleton, const std::string& animation, int trackIndex = 0) const;
  void Pause(Skeleton& skeleton) const;
  void Resume(Skeleton& skeleton) const;
  void Stop(Skeleton& skeleton) const;
  void ClearTrack(Skeleton& skeleton, int trackIndex) const;
  FIELDS_ON(SingletonBehaviour)

private:
  void Wake(Skeleton& skeleton) const;
};
