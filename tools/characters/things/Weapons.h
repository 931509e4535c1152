#pragma once
#include "tools/characters/cast/Person.h"

// The hand holds them at the origin.
namespace characters {

// In a burst a wand grows a ring and wings.
Sculpture MakeWeapon(const Person& person, bool isBurst);
Sculpture MakePhone();

}  // namespace characters
