/*
 * Registers the four kinds of backlog row; their methods are inline.
 */
#include "game/episode/ui/UiLogItems.h"

namespace Corvane::EpisodeEngine {

REGISTER(UiMessageLogItem);
REGISTER(UiMessageVoiceLogItem);
REGISTER(UiMonologueLogItem);
REGISTER(UiDirectionLogItem);

}  // namespace Corvane::EpisodeEngine
