/*
 * Registers the scroll view that ignores drags, so that layouts can name it.
 */
#include "game/widgets/list/CorvaneScrollRect.h"

REGISTER(CorvaneScrollRect);
