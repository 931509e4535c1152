/*
 * Registers the component that lists a stage's templates, so that layouts can name it.
 */
#include "game/stage/scenery/PresetStageData.h"

namespace Corvane::BackgroundCore3d {

REGISTER(PresetStageData);

}  // namespace Corvane::BackgroundCore3d
