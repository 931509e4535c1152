#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/home/fwd.h"
#include "game/home/world/camera/HomeFlyThroughTimelineStore.h"

// Flies the camera while the characters talk. The kind is drawn once for each talk, and a touch ends the flight.
class HomeFlyThroughCameraController : public ControllerBase {
public:
  void OnInitialization() override;

  void Setup(const engine::Ref<engine::CameraBrain>& brain, const engine::Ref<HomeFlyThroughTimelineStore>& store);
  // For the coming talk; nothing during a flight.
  void SetRandomFlyThroughKind();
  // None at rest.
  FlyThroughKind CurrentFlyThroughKind() const { return _currentFlyThroughKind; }

private:
  bool IsPlaying() const;
  bool CanPlayNewSequence() const;
  bool ShouldPlayMultipleBFlyThrough() const;
  void PlayCameraWork(int position);
  void Play(FlyThroughKind kind, int position);
  void OnStoppedFlyThroughTimeline();
  void Cancel();

  engine::Ref<engine::Director> _director;
  engine::Ref<HomeFlyThroughTimelineStore> _store;
  float _stopCameraWorkAfterSingleTalking = 1;  // seconds after the talk
  engine::Ref<engine::CameraBrain> _brain;
  FlyThroughKind _currentFlyThroughKind{};
  FlyThroughKind _randomFlyThroughKind{};  // drawn for the present talk; None once it is used up
  engine::Ref<HomeData> _homeData;
  FIELDS_ON(ControllerBase, _director, _stopCameraWorkAfterSingleTalking)
};
