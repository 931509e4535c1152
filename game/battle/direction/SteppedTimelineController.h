#pragma once
#include "engine/timeline/Director.h"
#include "game/framework/component/ControllerBase.h"

// Moves a director by hand, as fast as the battle runs, and stops it when its time is over.
class SteppedTimelineController : public ControllerBase {
public:
  engine::Stream<engine::DirectorState> OnStateChange() const { return _onStateChange; }

  void OnInitialization() override;
  void OnClose() override;
  void NotifyChangeSpeed(float speed) override { Speed = speed; }
  // Each frame.
  virtual void NotifyDirectorState();
  virtual void Stop() { _director->Stop(); }

protected:
  // Asked at each step, since it changes from play to play.
  virtual double PlayLength() const { return _director->Duration(); }
  virtual void Step(double seconds) { _director->Step(seconds); }

  engine::Ref<engine::Director> _director;
  engine::Subject<engine::DirectorState> _onStateChange;

private:
  engine::DirectorState _oldPlayState = engine::DirectorState::Paused;
  engine::SubscriptionSlot _stepping;
  FIELDS_ON(ControllerBase, _director)
};
