/*
 * Turns the current quality into a stream of its effect settings.
 */
#include "game/stage/EffectQuality.h"

#include "game/data/DataManager.h"
#include "game/framework/Common.h"

engine::Stream<GameQualityTable::EffectQualitySetting> EffectQuality() {
  using Quality = std::shared_ptr<const DataManager::GameQualitySetting>;
  // Null has to be filtered out first, because Select() dereferences the pointer.
  return Common::Data()
      .CurrentQuality.Where([](const Quality& quality) { return quality != nullptr; })
      .Select([](const Quality& quality) { return quality->EffectQualitySetting; });
}
