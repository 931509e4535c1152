#pragma once
#include <string>

namespace TutorialBattle {

// Makes a lesson of the battle that has just been entered: menu and footer keep only what is needed, a guide speaks at
// each of the first two choices, and at the first only the second skill can be used. All of it ends with the scene.
void Guide(const std::string& firstGuide, const std::string& secondGuide);

}  // namespace TutorialBattle
