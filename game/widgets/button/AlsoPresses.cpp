/*
 * Holds nothing but the registration of AlsoPresses as a component.
 */
#include "game/widgets/button/AlsoPresses.h"

REGISTER(AlsoPresses);
