/*
 * Registers the asset type, whose rows and methods need no more code.
 */
#include "game/audio/JukeBox.h"

namespace Corvane::Framework {
REGISTER(JukeBox);
}
