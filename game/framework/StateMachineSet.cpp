/*
 * Registers StateMachineSet, whose declaration is in its header.
 */
#include "game/framework/StateMachineSet.h"

REGISTER(StateMachineSet);
