/*
 * Registers the accessory component, which behaves entirely as its base part does.
 */
#include "game/puppet/model/parts/AccessorySet.h"

namespace Corvane::Core3d {

REGISTER(AccessorySet);

}  // namespace Corvane::Core3d
