/*
 * Registers the component that carries a texture bundle's recipes.
 */
#include "game/puppet/model/material/MaterialHangar.h"

namespace Corvane::Core3d {

REGISTER(MaterialHangar);

}  // namespace Corvane::Core3d
