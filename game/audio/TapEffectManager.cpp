/*
 * Polls the touch once per frame and turns it into particles. A new touch restarts the burst, and
 * a moving finger carries the trail along. _isTrail lets the trail start and stop only on a
 * change.
 */
#include "game/audio/TapEffectManager.h"

#include "engine/render/Camera.h"
#include "engine/render/Particles.h"
#include "engine/stream/Sources.h"
#include "game/core/TapUtility.h"

REGISTER(TapEffectManager);

void TapEffectManager::OnInitialization() {
  engine::EveryFrame().Subscribe(*this, [this] { FollowTouch(); });
}

// Leaves _isTrail set, so a drag that goes on shows no trail until the finger has rested for a
// frame.
void TapEffectManager::OnPause(bool) { _trailEffect->Stop(); }

void TapEffectManager::FollowTouch() {
  using enum TapUtility::TouchInfo;
  switch (TapUtility::GetTouch()) {
    case None:
      return;
    case Begin:
      MoveToTouch(*_tapEffect);
      _tapEffect->Stop();  // so that it begins anew while the last burst still fades
      return _tapEffect->Play();
    case Moved:
      MoveToTouch(*_trailEffect);
      if (!std::exchange(_isTrail, true)) _trailEffect->Play();
      return;
    case Stationary:
    case Ended:
    case Canceled:
      if (std::exchange(_isTrail, false)) _trailEffect->Stop();
  }
}

void TapEffectManager::MoveToTouch(engine::Particles& effect) const {
  constexpr float distance = 10;
  engine::Vec3 point = TapUtility::GetTouchPosition() + _camera->Transform()->Forward() * distance;
  effect.Transform()->SetPosition(_camera->ScreenToWorld(point.XY(), point.z));
}
