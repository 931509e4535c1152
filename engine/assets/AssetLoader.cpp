#include "engine/assets/AssetLoader.h"

namespace engine {

REGISTER(AssetLoader);

}  // namespace engine
