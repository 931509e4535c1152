#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "engine/files/Hex.h"
#include "tools/characters/motion/Posture.h"
#include "tools/characters/shaping/Emblems.h"

namespace characters {

enum class HairStyle {
  Bob,
  Long,
  TwinTails,
  SideTail,
  Braids,
  Wavy,
  ShoulderBraid,
  Ringlets,
  Buns,
  Ponytail,
  LowTails,
  Tousled,
  Shaggy
};
enum class Fringe { Soft, Straight, Swept, Parted, Curtain, Curled, Wild };
enum class Eyes { Round, Drooping, Sharp, Level, Sly };
enum class Cheeks { Plain, Freckled, Marked };
enum class Greeting { Wave, Twirl, Curtsy };
enum class Weapon { Wand, Fork, Lamp };

// 0xRRGGBB.
struct Complexion {
  uint32_t Hair, HairTip;
  uint32_t Eye, EyeLow;
  uint32_t Skin = 0xFFE9DC;
};

// All that stays when she changes her clothes.
struct Person {
  std::string Name;  // of her character set
  int Kind = 0;      // 1 to 12; 0 for an imp
  characters::Complexion Complexion;
  HairStyle Hair, DressedHair;
  characters::Fringe Fringe;
  characters::Emblem Emblem;
  characters::Weapon Weapon = Weapon::Wand;
  float Height = 1;
  characters::Eyes Eyes = Eyes::Round;
  Vec2 EyeSize{1.10f, 1.12f};
  float EyeSlant = 0;
  characters::Cheeks Cheeks = Cheeks::Plain;
  std::string Expression = "default";  // at rest
  Posture Stance;                      // with her wand
  Arm AtEase[2];                       // without it
  Arm Showing[2];                      // when she shows a new dress
  std::string FreeHand = "Default";    // the pose of her left hand in a fight
  characters::Greeting Greeting = Greeting::Wave;

  bool IsImp() const { return Kind == 0; }
  // "01" to "0c".
  std::string Number() const { return {'0', engine::HexDigits[Kind]}; }
};

// The twelve in the order of their kinds, then the imps.
const std::vector<Person>& Cast();
// Throws when there is none.
const Person& PersonCalled(std::string_view name);

}  // namespace characters
