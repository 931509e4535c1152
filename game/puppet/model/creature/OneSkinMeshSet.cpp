/*
 * Enters the root of a skin's bundle through REGISTER, nothing more.
 */
#include "game/puppet/model/creature/OneSkinMeshSet.h"

namespace Corvane::Core3d {

REGISTER(OneSkinMeshSet);

}  // namespace Corvane::Core3d
