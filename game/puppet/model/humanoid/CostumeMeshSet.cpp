/*
 * Registers CostumeMeshSet, which needs no further code here.
 */
#include "game/puppet/model/humanoid/CostumeMeshSet.h"

namespace Corvane::Core3d {

REGISTER(CostumeMeshSet);

}  // namespace Corvane::Core3d
