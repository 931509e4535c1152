/*
 * Drives the director from a subscription to every frame: a change of state is told first, then a
 * playing director is stepped by the frame's time multiplied by Speed.
 */
#include "game/battle/direction/SteppedTimelineController.h"

void SteppedTimelineController::OnInitialization() {
  _director->SetMode(engine::DirectorMode::Manual);
  _stepping.Subscribe(engine::EveryFrame(), *this, [this] { NotifyDirectorState(); });
}

void SteppedTimelineController::OnClose() {
  _stepping.Clear();
  _onStateChange.Dispose();
}

void SteppedTimelineController::NotifyDirectorState() {
  if (!_director) return;
  engine::DirectorState state = _director->State();
  // The old state is updated only when somebody listens, so a later subscriber still hears of a
  // change that nobody was told.
  if (state != _oldPlayState && _onStateChange.HasSubscribers()) _onStateChange.Next(_oldPlayState = state);
  if (state != engine::DirectorState::Playing) return;
  Step(engine::Time::Delta() * Speed);
  // An event may have stopped it meanwhile.
  if (_director->State() == engine::DirectorState::Playing && _director->Time() > PlayLength()) Stop();
}
