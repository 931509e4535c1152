#include "engine/camera/NoiseProfile.h"

namespace engine {

REGISTER(NoiseProfile);

}  // namespace engine
