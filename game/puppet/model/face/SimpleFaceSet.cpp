/*
 * Registers the painted face with one look; PaintedFaceSet does the rest.
 */
#include "game/puppet/model/face/SimpleFaceSet.h"

namespace Corvane::Core3d {

REGISTER(SimpleFaceSet);

}  // namespace Corvane::Core3d
