#pragma once
#include "tools/characters/cast/Colors.h"
#include "tools/characters/cast/Person.h"

namespace characters {

enum class Skirt {
  Scalloped,
  Plain,
  Aproned,
  Wavy,
  Tiered,
  Petals,
  Pleated,
  CoatTails,
  Balloon,
  Jagged,
  Simple,
  Shorts,
  Gown,
  Train,
  Tutu
};
enum class Print { None, Emblems, Stars, Fireworks, Dots, Checks };  // on the skirt
enum class Sleeve { Puffed, Wide, White, Fitted, Hanging, Short, Knitted, Frilled, Juliet };
enum class Collar {
  Round,
  Sailor,
  Cape,
  Mantle,
  Fur,
  Crossed,
  Epaulettes,
  Scarf,
  Ruff,
  Hood,
  Necktie,
  Turtleneck,
  Fan
};
enum class Front { Panel, Uniform, Plain, Open, Bib, Badge };
enum class Waist { Bow, Sash, Belt, Butterfly, Imp, Band, Loose };  // with what is sewn on behind
enum class Shoe { TallBoot, ShortBoot, Strap, Curled };
enum class HeadDress {
  Clip,
  Beads,
  Hat,
  Flowers,
  WitchHat,
  Tiara,
  BigBow,
  Beret,
  Goggles,
  Horns,
  StrawHat,
  Cap,
  NightCap,
  BakersHat,
  Headband,
  Earmuffs,
  Glasses,
  Crescent,
  RabbitEars,
  Wreath,
  Crown,
  Halo,
  Mask,
  BrowBand
};
enum class Attachment { Satchel, Backpack, Shawl, Streamers, Moon, FeatherWings, CrystalWings, Lanterns };

// Below a train.
inline constexpr float ShortSkirtLength = 0.58f;

// The rarity of its card. Everyday clothes are also worn without one.
enum class Grade { Everyday = 1, Magic, Moonlit, Festive, Imp };

// Anyone can wear it.
struct Costume {
  std::string Owner;  // whose skin and emblem it is made with
  characters::Colors Colors;
  std::vector<HeadDress> HeadDresses;
  std::vector<Attachment> Attachments;
  characters::Skirt Skirt = Skirt::Scalloped;
  float SkirtLength = 0.60f, SkirtWidth = 1;
  characters::Print Print = Print::None;
  characters::Sleeve Sleeve = Sleeve::Puffed;
  characters::Collar Collar = Collar::Round;
  characters::Front Front = Front::Panel;
  characters::Waist Waist = Waist::Bow;
  characters::Shoe Shoe = Shoe::TallBoot;
  bool HasStripedTights = false;
  bool HasDressedHair = false;

  // From its list, and from its owner.
  characters::Grade Grade{};
  characters::Emblem Emblem{};

  // "c_unw01", "c_mag01", "c_sr01", "c_ur01"; "en_imp01".
  std::string Name() const;
  // Of the card that wears it, or would: not every costume has one. 0 for imps.
  int CardId() const;
  float LengthInFront() const { return Skirt == Skirt::Train ? ShortSkirtLength : SkirtLength; }
  bool HidesBrows() const { return std::ranges::count(HeadDresses, HeadDress::BrowBand) > 0; }
};

const std::vector<Costume>& Wardrobe();
// Its colours are also those of her wand and of the ribbons in her hair.
const Costume& OwnCostume(const Person& person);

}  // namespace characters
