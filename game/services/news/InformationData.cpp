/*
 * Registers InformationData, which is otherwise complete in its header.
 */
#include "game/services/news/InformationData.h"

REGISTER(InformationData);
