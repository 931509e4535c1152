#pragma once
#include "game/framework/component/ControllerBase.h"
#include "game/net/records/fwd.h"

class OutGame3dController;

// The event's character: who she is and what she answers comes with the top; now and then she speaks by herself.
class BoxGachaEventCharacterController : public ControllerBase {
public:
  void OnInitialization() override;
  void OnHide() override { StopTimer(); }

  // One who stands already stays, and takes new lines only from a top with her costume.
  void SetupCharacter(const CorvaneServer::BoxGachaEventTopResponse& data);
  void StartWaitMotionTimer();
  void StopTimer() { _timerDisposable.Clear(); }
  void UnloadPuppet();

private:
  void PlayWaitMotion();

  engine::Ref<OutGame3dController> _scene;
  engine::SubscriptionSlot _timerDisposable;
  std::string _costume3dId;  // of the one who stands or is coming
  std::vector<engine::Rec<CorvaneServer::CommonCharacterActionResponse>> _waitActions;

  FIELDS_ON(ControllerBase)
};
