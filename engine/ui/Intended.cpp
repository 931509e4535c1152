#include "engine/ui/Intended.h"

namespace engine {

REGISTER(Intended);

}  // namespace engine
