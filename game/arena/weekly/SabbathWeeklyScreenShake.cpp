/*
 * Puts the object at a random place in every frame, up to 20 from the middle on either axis.
 */
#include "game/arena/weekly/SabbathWeeklyScreenShake.h"

#include "engine/math/Random.h"

REGISTER(SabbathWeeklyScreenShake);

void SabbathWeeklyScreenShake::OnShake() {
  _shaking.Subscribe(engine::EveryFrame(), *this, [this] {
    constexpr float reach = 20;
    Transform()->SetLocalPosition({engine::Random::Float(-reach, reach), engine::Random::Float(-reach, reach), 0});
  });
}

void SabbathWeeklyScreenShake::OffShake() {
  _shaking.Clear();
  // Otherwise it would stay at its last random place.
  Transform()->SetLocalPosition({0, 0, 0});
}
