#include "game/audio/EffectManager.h"

#include "engine/stream/Sources.h"
#include "game/core/LogUtility.h"

namespace Corvane::Framework {

REGISTER(EffectManager);

engine::Stream<> EffectManager::Preload(const std::string&, int, bool, bool) { return engine::NextFrame(); }

engine::Ref<engine::Particles> EffectManager::Play(const std::string& effectName, bool) {
  LogUtility::Log("stand-in: there are no effects yet, " + effectName + " would be seen");
  return {};
}

}  // namespace Corvane::Framework
