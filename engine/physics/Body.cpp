#include "engine/physics/Body.h"

namespace engine {

REGISTER(Body);

}  // namespace engine
