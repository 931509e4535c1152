#pragma once
#include <cstdint>
#include <string>
#include <vector>

#include "tools/characters/Shaping.h"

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
enum class Emblem { Star, Drop, Heart, Bell, Leaf, Flower, Moon, Snowflake, Butterfly, Flame, Note, Cloud, Bat };
enum class Skirt { Scalloped, Plain, Aproned, Starry, Tiered, Petals, Pleated, CoatTails, Balloon, Jagged };
enum class Sleeve { Puffed, Wide, White, Fitted, Hanging };
enum class Collar { Round, Sailor, Cape, Mantle, Fur, Crossed, Epaulettes, Scarf, Ruff };
enum class Waist { Bow, Sash, Belt, Butterfly, Imp };  // with what is worn on the back
enum class Shoe { TallBoot, ShortBoot, Strap, Curled };
enum class HeadDress { None, Clip, Beads, Hat, Flowers, WitchHat, Tiara, BigBow, Beret, Goggles, Horns };
enum class Eyes { Round, Drooping, Sharp, Level, Sly };
enum class Cheeks { Plain, Freckled, Marked };

enum class Greeting { Wave, Twirl, Curtsy };

// 0xRRGGBB.
struct Colors {
  uint32_t Hair, HairTip;
  uint32_t Eye, EyeLow;
  uint32_t Dress, Hem;
  uint32_t Second, Trim;
  uint32_t Ribbon, Shoe;
  uint32_t Stone;
  uint32_t Tights = 0xFFF6EC;
  uint32_t Skin = 0xFFE9DC;
  uint32_t Coat = Dress;  // bodice, sleeves and hats
  uint32_t Metal = 0xF6CE6B;
  uint32_t Glove = 0xFFFFFF;
  Vec2 Pupil{0.34f, 0.38f};  // its share of the iris
};

// Reached by hands and feet; angles in degrees. Index 0 is the left side.
struct Posture {
  Vec3 Shift, Hips, Spine, Chest, Neck, Head;
  Vec3 Hand[2] = {{0.50f, 1.20f, 0.08f}, {-0.50f, 1.20f, 0.08f}};
  Vec3 Elbow[2] = {{0.6f, 0.1f, -0.8f}, {-0.6f, 0.1f, -0.8f}};  // where they point
  Vec3 Wrist[2];
  float Fingers[2] = {18, 18};  // bend of each joint
  float Shrug[2] = {0, 0};
  Vec3 Foot[2] = {{0.13f, 0.13f, 0}, {-0.13f, 0.13f, 0}};
  float FootOut[2] = {14, -14}, FootDown[2] = {0, 0};
  Vec3 Wind;        // blows the skirt, degrees
  Vec3 Wand;        // how it leans; the right hand holds it
  float Grip = 0;   // along the rod
  float Roll = 0;   // of the wand about its rod
  float Spin = 0;   // of the whole figure
  float Flare = 0;  // lifts the skirt all around
};

struct Character {
  std::string Name;  // of its folder
  characters::Colors Colors;
  HairStyle Hair;
  characters::Fringe Fringe;
  characters::Emblem Emblem;
  characters::HeadDress HeadDress = HeadDress::None;
  characters::Skirt Skirt = Skirt::Scalloped;
  characters::Sleeve Sleeve = Sleeve::Puffed;
  characters::Collar Collar = Collar::Round;
  characters::Waist Waist = Waist::Bow;
  characters::Shoe Shoe = Shoe::TallBoot;
  bool HasStripedTights = false;
  float SkirtLength = 0.60f;
  float SkirtWidth = 1;
  float Height = 1;
  characters::Eyes Eyes = Eyes::Round;
  Vec2 EyeSize{1.10f, 1.12f};
  float EyeSlant = 0;
  characters::Cheeks Cheeks = Cheeks::Plain;
  bool IsSmiling = false;  // at rest
  bool IsEnemy = false;    // smirks and shows a fang
  characters::Posture Posture;
  characters::Greeting Greeting = Greeting::Wave;
};

// The twelve in the order of their kinds, then the enemies.
const std::vector<Character>& Cast();

}  // namespace characters
