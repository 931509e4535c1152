#pragma once
#include "tools/characters/cast/Person.h"
#include "tools/characters/motion/Motion.h"
#include "tools/characters/motion/MotionNames.h"

// The motions of people. Each fits every body.
namespace characters {

// Around her own ways to stand: at home and in the gacha, and in a battle.
std::vector<Motion> ShowMotions(const Person& person);
std::vector<Motion> FightMotions(const Person& person);

// The same for all: defeat and ailments; gestures and the fall in the gacha, around the calm stance.
std::vector<Motion> TroubleMotions();
std::vector<Motion> TalkMotions();
Posture CalmStance();

}  // namespace characters
