/*
 * Keeps one pool of trails and one of bare transforms for the middle points of curves, and ties a
 * rented trail to a timeline. A trail is set up when it is rented, handed to the director by
 * ApplyTrail, and comes back through FinishTrail once its lifetime is over.
 */
#include "game/battle/direction/trail/PlayableTrailController.h"

#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/trail/PlayableTrailTrack.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/core/define/Timeline.h"

REGISTER(PlayableTrailController);

void PlayableTrailController::InitializationPool() {
  constexpr int preloadCount = 1, perFrame = 2;
  TrailPool = std::make_unique<ComponentPool<PlayableTrailComponent>>(Transform(), _trailTemplate);
  // Done for each rent and not just at creation, so a trail used before starts afresh too.
  TrailPool->BeforeRent.Subscribe(*this, [this](const engine::Ref<PlayableTrailComponent>& trail) {
    trail->Initialization();
    trail->SetSortingOrder(_trailSortingOrder);
  });
  TrailPool->BeforeReturn.Subscribe(*this, [](const engine::Ref<PlayableTrailComponent>& trail) { trail->Hide(); });
  TrailPool->PreloadAsync(preloadCount, perFrame).Subscribe(*this, [] {});
  ViaPool = std::make_unique<ComponentPool<engine::Transform>>(Transform(), CreateViaTransform());
  ViaPool->PreloadAsync(preloadCount, perFrame).Subscribe(*this, [] {});
}

void PlayableTrailController::OnClose() { TrailPool->Dispose(); }

engine::Ref<engine::Transform> PlayableTrailController::CreateViaTransform() {
  return engine::SceneObject::New("ViaTransform", Transform())->Transform();
}

PlayableTrailController& PlayableTrailController::FinishTrail(
    const engine::Ref<PlayableTrailComponent>& trailComponent) {
  // Going back to the pool hides a trail, so it stays out until it has faded. The lambda copies
  // the reference, since the caller's own may be gone by then.
  BattleUtility::DelayAction(
      trailComponent->LifeTime(), [=, this] { TrailPool->Return(trailComponent); }, *this,
      /*isGameSpeed=*/true);
  return *this;
}

PlayableTrailController& PlayableTrailController::FinishVia(const engine::Ref<engine::Transform>& viaTransform) {
  ViaPool->Return(viaTransform);
  return *this;
}

void PlayableTrailController::ApplyTrail(engine::Director& director,
                                         const engine::Ref<PlayableTrailComponent>& trailComponent,
                                         ::TrailSet::TrailKind trailKind) {
  const char* trackName = Define::Timeline::BindName::PlayableTrailTrack;
  director.Bind(trackName, trailComponent->Transform());
  // The kind is part of the name, so trails of different kinds can be referenced in one director
  // side by side: Main gives "trail_Main".
  std::string reference = "trail_" + std::string(engine::NameOf(trailKind));
  director.SetReference(reference, trailComponent);
  DirectionUtility::ForEachClip<PlayableTrailClip>(DirectionUtility::FindTrack(director, trackName),
                                                   [&](PlayableTrailClip& clip, const engine::TimelineClip&) {
                                                     // Clips of other kinds keep the reference they have,
                                                     // which lets a call for another kind follow without
                                                     // undoing this one.
                                                     if (clip.TrailKind == trailKind)
                                                       clip.TrailComponent.SetName(reference);
                                                   });
}
