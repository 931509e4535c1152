/*
 * Holds nothing but the registration of CorvaneScrollRect as a component.
 */
#include "game/widgets/CorvaneScrollRect.h"

REGISTER(CorvaneScrollRect);
