/*
 * Starts, pauses and hides skeletons of both kinds through one set of calls. The Play overloads
 * hand on to each other, from parent to position to track, and each start goes through Wake, so a
 * paused or hidden skeleton needs no Resume first. IsOfWorld decides whether the time scale or the
 * frozen flag is the switch.
 */
#include "game/episode/skeleton/SpineManager.h"

#include "engine/skeleton/Skeleton2D.h"

REGISTER(SpineManager);

static bool IsOfWorld(engine::SkeletonGraphic2D& skeleton) { return dynamic_cast<engine::Skeleton2D*>(&skeleton); }

void SpineManager::OnCreate() {
  CorvaneSingletonBehaviour::OnCreate();
  SetIsReady(true);
}

void SpineManager::Play(const engine::Ref<engine::Transform>& parent, Skeleton& skeleton, const std::string& animation,
                        int trackIndex) const {
  skeleton.Transform()->SetParent(parent);
  // The parent's own position is passed on, so the skeleton sits exactly on it.
  Play(parent->Position(), skeleton, animation, trackIndex);
}

void SpineManager::Play(engine::Vec3 position, Skeleton& skeleton, const std::string& animation, int trackIndex) const {
  skeleton.Transform()->SetPosition(position);
  Play(skeleton, animation, trackIndex);
}

SpineManager::Entry SpineManager::Play(Skeleton& skeleton, const std::string& animation, int trackIndex,
                                       engine::Callback onComplete) const {
  Wake(skeleton);
  // Each call with a callback adds a subscription; earlier ones are not removed here.
  if (onComplete) skeleton.Completed().Subscribe(skeleton, std::move(onComplete));
  return skeleton.Set(trackIndex, animation, false);
}

SpineManager::Entry SpineManager::Loop(Skeleton& skeleton, const std::string& animation, int trackIndex) const {
  Wake(skeleton);
  return skeleton.Set(trackIndex, animation, true);
}

void SpineManager::Wake(Skeleton& skeleton) const {
  constexpr float slowest = 0.01f;
  skeleton.SceneObject()->SetActive(true);
  // A time scale of 0.5 survives a new start, and one near 0 counts as paused and becomes 1.
  // Resume called directly sets 1 in any case.
  if (!IsOfWorld(skeleton) || std::abs(skeleton.TimeScale) < slowest) Resume(skeleton);
}

void SpineManager::Pause(Skeleton& skeleton) const {
  if (IsOfWorld(skeleton)) {
    skeleton.TimeScale = 0;
  } else {
    skeleton.Frozen = true;
  }
}

void SpineManager::Resume(Skeleton& skeleton) const {
  if (IsOfWorld(skeleton)) {
    skeleton.TimeScale = 1;
  } else {
    skeleton.Frozen = false;
  }
}

// Only hides the object; the next Play or Loop shows it again.
void SpineManager::Stop(Skeleton& skeleton) const { skeleton.SceneObject()->SetActive(false); }

void SpineManager::ClearTrack(Skeleton& skeleton, int trackIndex) const { skeleton.Clear(trackIndex); }
