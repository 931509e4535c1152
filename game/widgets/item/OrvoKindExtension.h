#pragma once
#include "game/net/records/Kinds.h"

namespace OrvoKindExtension {

// The icon of a skill: 0 arts and all that has none of its own, 1 magic, 2 support.
int GetSkillKindIndex(CorvaneServer::OrvoSkillKind kind);

}  // namespace OrvoKindExtension
