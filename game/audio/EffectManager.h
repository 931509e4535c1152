#pragma once
#include "engine/math/Vectors.h"
#include "game/audio/fwd.h"
#include "game/framework/CorvaneSingletonBehaviour.h"

namespace Corvane::Framework {

// Shows particle effects from pools that callers fill first. Stands in until there are effects: preloading ends in the
// next frame, and nothing is shown.
class EffectManager : public CorvaneSingletonBehaviour<EffectManager> {
public:
  // One value when the copies are there.
  engine::Stream<> Preload(const std::string& effectName, int effectCount, bool isForceLocal, bool usePool);
  // These count for the next effect played.
  EffectManager& SetParent(const engine::Ref<engine::Transform>&) { return *this; }
  EffectManager& SetLocalPosition(engine::Vec3) { return *this; }
  EffectManager& SetLocalScale(engine::Vec3) { return *this; }
  // None for one that was never preloaded.
  engine::Ref<engine::Particles> Play(const std::string& effectName, bool playOnAwake = false);
  FIELDS_ON(SingletonBehaviour)
};

}  // namespace Corvane::Framework
