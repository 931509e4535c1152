/*
 * Registers the settings of the downloads as an engine type.
 */
#include "engine/assets/AssetKitSettings.h"

namespace engine {

REGISTER(AssetKitSettings);

}  // namespace engine
