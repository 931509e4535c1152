/*
 * Registers the component, whose methods all stand in its class.
 */
#include "game/framework/component/StateMachineSet.h"

REGISTER(StateMachineSet);
