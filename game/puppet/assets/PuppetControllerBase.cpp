/*
 * Registers the base controller, whose puppet methods do nothing by default.
 */
#include "game/puppet/assets/PuppetControllerBase.h"

REGISTER(PuppetControllerBase);
