/*
 * Registers the two image containers, which have no methods of their own.
 */
#include "game/episode/ui/UiImageContainer.h"

namespace Corvane::EpisodeEngine {

REGISTER(UiImageContainer);
REGISTER(UiBackgroundImageContainer);

}  // namespace Corvane::EpisodeEngine
