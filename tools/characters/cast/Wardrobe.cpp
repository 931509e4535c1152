/*
 * Holds every costume as a table of colours and shapes, and answers what a costume is called,
 * which card it belongs to and which one is a person's own. Five functions list the costumes, one
 * for each grade, and give only what is particular to each. Gathered joins the lists and fills in
 * what comes from the list itself or from the owner: grade, emblem, skin and trousers. Wardrobe
 * does this once, at its first call, and keeps the result, on which OwnCostume searches. Name and
 * CardId work only on costumes that have been through Gathered, since both need the grade.
 */
#include "tools/characters/cast/Costume.h"
#include "tools/characters/paint/Canvas.h"

namespace characters {

namespace {

using enum HeadDress;
using enum Attachment;

// Colours: dress, hem; second, trim; ribbon, shoe; stone; tights, coat, metal, glove.
// clang-format off

// For a walk in town.
std::vector<Costume> EverydayClothes() {
  // Colours are given by position, so a late one can only be set when all before it are. Most rows
  // here stop at the ninth, the coat, and take metal and gloves from the defaults in Colors; the
  // one for "kaori" goes on to a tenth and so has its own metal. Skin and trousers are never
  // listed, because Gathered overwrites them. The named fields must keep the order in which
  // Costume declares them, or the list does not compile. A field left out keeps its default:
  // "kokoa" names no width, so her skirt has a width of 1.
  return {
      {.Owner = "iroha",
       .Colors = {0x34508C, 0x4A6CB0, 0xFFFFFF, 0xF6C453, 0xFFB030, 0xE86A4A, 0xFFD060, 0xFFF6EC, 0x8CC8F0},
       .HeadDresses = {Clip}, .Attachments = {Backpack}, .Skirt = Skirt::Simple, .SkirtLength = 0.56f,
       .SkirtWidth = 0.88f,
       .Sleeve = Sleeve::Knitted, .Collar = Collar::Hood, .Front = Front::Badge, .Waist = Waist::Loose,
       .Shoe = Shoe::ShortBoot},
      {.Owner = "kaori",
       .Colors = {0xFFF8EC, 0xFFF0DC, 0xFFFFFF, 0xF49AB8, 0xE87CA0, 0xA87850, 0xFF8FB6, 0xFFF4F6, 0x9CD4B0, 0xF2DCA0},
       .HeadDresses = {StrawHat}, .Skirt = Skirt::Simple, .SkirtLength = 0.98f, .SkirtWidth = 1.02f,
       .Print = Print::Emblems,
       .Sleeve = Sleeve::Knitted, .Collar = Collar::Round, .Front = Front::Open, .Waist = Waist::Band,
       .Shoe = Shoe::Strap},
      {.Owner = "seira",
       .Colors = {0xB8486C, 0xC85C80, 0xFFE070, 0xFFE8B0, 0x4A3C8F, 0x3C3450, 0xFFE08A, 0x585070, 0xFFFFFF},
       .HeadDresses = {Earmuffs}, .Skirt = Skirt::Simple, .SkirtLength = 0.56f, .SkirtWidth = 0.92f,
       .Print = Print::Checks,
       .Sleeve = Sleeve::Short, .Collar = Collar::Necktie, .Front = Front::Plain, .Waist = Waist::Belt,
       .Shoe = Shoe::ShortBoot},
      {.Owner = "kokoa",
       .Colors = {0xE8788C, 0xF090A0, 0x8A5A3C, 0xFFF8EC, 0x7A4E34, 0x7A4E34, 0x9BE07A, 0xFFF8E2, 0xFFF4D8},
       .HeadDresses = {BakersHat}, .Skirt = Skirt::Simple, .SkirtLength = 0.64f, .Print = Print::Dots,
       .Sleeve = Sleeve::Puffed, .Collar = Collar::Round, .Front = Front::Bib, .Waist = Waist::Bow,
       .Shoe = Shoe::Strap},
      {.Owner = "akisa",
       .Colors = {0x9C8CD8, 0xC0B0EC, 0xFFF6DC, 0xFFE98A, 0x7A68C0, 0xFFF0D8, 0xFFE98A, 0xFFF3D6, 0xB4A4E8},
       .HeadDresses = {NightCap}, .Skirt = Skirt::Simple, .SkirtLength = 0.92f, .SkirtWidth = 0.9f,
       .Print = Print::Stars,
       .Sleeve = Sleeve::Knitted, .Collar = Collar::Turtleneck, .Front = Front::Badge, .Waist = Waist::Loose,
       .Shoe = Shoe::Strap},
      {.Owner = "ao",
       .Colors = {0x8C96AC, 0xA4AEC4, 0x38486C, 0xF4FAFF, 0xD05868, 0x6A4838, 0x66D6F0, 0x485070, 0x38486C},
       .HeadDresses = {Glasses}, .Attachments = {Satchel}, .Skirt = Skirt::Simple, .SkirtLength = 0.68f,
       .SkirtWidth = 0.9f, .Print = Print::Checks,
       .Sleeve = Sleeve::Knitted, .Collar = Collar::Necktie, .Front = Front::Open, .Waist = Waist::Loose,
       .Shoe = Shoe::Strap},
      {.Owner = "aka",
       .Colors = {0x3C4468, 0x4C5880, 0xFFFFFF, 0xFFFFFF, 0xE5566D, 0xF4F4F8, 0xFF6F8B, 0xF08A3C, 0xFFD040},
       .HeadDresses = {Clip}, .Skirt = Skirt::Shorts, .SkirtLength = 0.52f,
       .Sleeve = Sleeve::Short, .Collar = Collar::Hood, .Front = Front::Badge, .Waist = Waist::Loose,
       .Shoe = Shoe::ShortBoot, .HasStripedTights = true},
      {.Owner = "eriza",
       .Colors = {0xB83C54, 0xC85068, 0xFFFFFF, 0xFFFFFF, 0x6C2C44, 0x6C4438, 0x8FE0FF, 0xF4FAFF, 0xB83C54},
       .HeadDresses = {Earmuffs}, .Skirt = Skirt::Simple, .SkirtLength = 0.72f, .SkirtWidth = 0.98f,
       .Sleeve = Sleeve::Fitted, .Collar = Collar::Fur, .Front = Front::Uniform, .Waist = Waist::Belt,
       .Shoe = Shoe::TallBoot},
      {.Owner = "riri",
       .Colors = {0x5C9CE0, 0x78B4EC, 0xFF9CB8, 0xFFFFFF, 0xFF7CA4, 0xFFD23E, 0xA8F4EA, 0xFFFBEA, 0xFFFFFF},
       .HeadDresses = {Headband}, .Attachments = {Backpack}, .Skirt = Skirt::Simple, .SkirtLength = 0.54f,
       .SkirtWidth = 0.96f, .Print = Print::Dots,
       .Sleeve = Sleeve::Short, .Collar = Collar::Round, .Front = Front::Bib, .Waist = Waist::Band,
       .Shoe = Shoe::ShortBoot},
      {.Owner = "hanabi",
       .Colors = {0xF4E8C8, 0xF4E8C8, 0xFFFFFF, 0x2C9C84, 0xF05C3C, 0xD8482E, 0xFF6A3A, 0x564660, 0x2C9C84},
       .HeadDresses = {Mask}, .Skirt = Skirt::Shorts, .SkirtLength = 0.6f,
       .Sleeve = Sleeve::Wide, .Collar = Collar::Turtleneck, .Front = Front::Open, .Waist = Waist::Belt,
       .Shoe = Shoe::Strap},
      {.Owner = "marianne",
       .Colors = {0x2E6450, 0x3C7C64, 0xFFFFFF, 0xE8C878, 0xA8325E, 0x5A3C30, 0xFF7FA8, 0xFFF8EC, 0xFFF8EC},
       .HeadDresses = {Headband}, .Skirt = Skirt::Simple, .SkirtLength = 1.0f, .SkirtWidth = 0.95f,
       .Sleeve = Sleeve::Juliet, .Collar = Collar::Necktie, .Front = Front::Plain, .Waist = Waist::Belt,
       .Shoe = Shoe::Strap},
      {.Owner = "iko",
       .Colors = {0x34508C, 0x34508C, 0xFFF6E4, 0xFFF6E4, 0xE85848, 0x7A4E34, 0xB8E8FF, 0x6C94D0, 0x4878C0},
       .HeadDresses = {Cap}, .Attachments = {Satchel}, .Skirt = Skirt::Shorts, .SkirtLength = 0.56f,
       .Sleeve = Sleeve::Short, .Collar = Collar::Necktie, .Front = Front::Uniform, .Waist = Waist::Belt,
       .Shoe = Shoe::TallBoot},
  };
}

// In the light of the stars.
std::vector<Costume> MagicDresses() {
  // OwnCostume picks from this list, so these colours also reach wands and hair ribbons, and each
  // of the twelve needs a row here. Many rows end before the coat, which then takes the colour of
  // the dress: that of "iroha" gives seven colours, so her coat is 0xFFF1DC like her dress and her
  // tights are the default 0xFFF6EC. The row for "iko" repeats the default metal, 0xF6CE6B, only
  // to reach the gloves behind it. Rows without head dresses or attachments simply have empty
  // lists.
  return {
      {.Owner = "iroha", .Colors = {0xFFF1DC, 0xFFD79A, 0xF08A4B, 0xF6C453, 0x2E4C8C, 0x2E4C8C, 0xFF8A4A},
       .HeadDresses = {Clip}, .Skirt = Skirt::Scalloped, .SkirtLength = 0.6f,
       .Sleeve = Sleeve::Puffed, .Collar = Collar::Round, .Front = Front::Panel, .Waist = Waist::Bow,
       .Shoe = Shoe::ShortBoot},
      {.Owner = "kaori", .Colors = {0xFFC2D4, 0xFFE0D2, 0xFFFFFF, 0xFF9FBC, 0xE0568F, 0xFFE3EA, 0xFF8FB6, 0xFFF4F6},
       .HeadDresses = {Flowers}, .Skirt = Skirt::Scalloped, .SkirtLength = 0.62f, .SkirtWidth = 1.06f,
       .Sleeve = Sleeve::Puffed, .Collar = Collar::Round, .Front = Front::Panel, .Waist = Waist::Bow,
       .Shoe = Shoe::TallBoot},
      {.Owner = "seira", .Colors = {0x6A55B8, 0xA77BDD, 0xE9DFFF, 0xF6D98B, 0xF6C453, 0x4A3C8F, 0xFFE08A, 0xF1ECFF},
       .Skirt = Skirt::Scalloped, .SkirtLength = 0.6f,
       .Sleeve = Sleeve::Puffed, .Collar = Collar::Cape, .Front = Front::Panel, .Waist = Waist::Bow,
       .Shoe = Shoe::TallBoot},
      {.Owner = "kokoa", .Colors = {0x7DBB6B, 0xBFE08A, 0xFFF8E2, 0xFFFDF2, 0xE58A3A, 0x7A4E34, 0x9BE07A, 0xFFF8E2},
       .HeadDresses = {Hat}, .Skirt = Skirt::Aproned, .SkirtLength = 0.68f,
       .Sleeve = Sleeve::White, .Collar = Collar::Round, .Front = Front::Panel, .Waist = Waist::Bow,
       .Shoe = Shoe::ShortBoot},
      {.Owner = "akisa",
       .Colors = {0x2F7F8C, 0x58B5B0, 0xFFF3D6, 0xF6D470, 0x9670D0, 0x2E7084, 0xFFE98A, 0x8C68C8, 0x2E7084},
       .HeadDresses = {WitchHat}, .Skirt = Skirt::Wavy, .SkirtLength = 0.7f, .Print = Print::Stars,
       .Sleeve = Sleeve::Wide, .Collar = Collar::Mantle, .Front = Front::Panel, .Waist = Waist::Belt,
       .Shoe = Shoe::Curled},
      {.Owner = "ao", .Colors = {0x5FA8DC, 0x8FD8F0, 0xF4FAFF, 0xFFFFFF, 0x27508E, 0x27508E, 0x66D6F0, 0xEAF2FF},
       .HeadDresses = {Beads}, .Skirt = Skirt::Plain, .SkirtLength = 0.74f, .SkirtWidth = 0.93f,
       .Sleeve = Sleeve::Wide, .Collar = Collar::Sailor, .Front = Front::Panel, .Waist = Waist::Bow,
       .Shoe = Shoe::Strap},
      {.Owner = "aka", .Colors = {0xE5566D, 0xF58A7E, 0xFFF4EE, 0xFFF4EE, 0x4F9A62, 0x8E2F48, 0xFF6F8B, 0xFFF4EE},
       .Skirt = Skirt::Aproned, .SkirtLength = 0.54f, .SkirtWidth = 1.1f,
       .Sleeve = Sleeve::Puffed, .Collar = Collar::Round, .Front = Front::Panel, .Waist = Waist::Bow,
       .Shoe = Shoe::TallBoot},
      {.Owner = "eriza",
       .Colors = {0xFFFFFF, 0xDDF2FC, 0x9FD4F4, 0x7F9CEC, 0x4F62C4, 0x7F9CEC, 0x8FE0FF, 0xF4FAFF, 0x6F8FE4, 0xE8EEFC},
       .HeadDresses = {Tiara}, .Skirt = Skirt::Tiered, .SkirtLength = 0.8f, .SkirtWidth = 1.12f,
       .Sleeve = Sleeve::White, .Collar = Collar::Fur, .Front = Front::Panel, .Waist = Waist::Bow, .Shoe = Shoe::Strap},
      {.Owner = "riri", .Colors = {0xFFD23E, 0xFFEC90, 0x7FDCC8, 0xFFFBEA, 0x22A8AC, 0x22A8AC, 0xA8F4EA, 0xFFFBEA},
       .HeadDresses = {Clip}, .Skirt = Skirt::Petals, .SkirtLength = 0.58f, .SkirtWidth = 1.04f,
       .Sleeve = Sleeve::Puffed, .Collar = Collar::Round, .Front = Front::Panel, .Waist = Waist::Butterfly,
       .Shoe = Shoe::Strap},
      {.Owner = "hanabi",
       .Colors = {0x4058A8, 0x8A5CB4, 0xF6C453, 0xFFD470, 0xFFF4DC, 0xD8482E, 0xFF6A3A, 0xFFFAF0, 0xF05C3C},
       .HeadDresses = {BigBow}, .Skirt = Skirt::Pleated, .SkirtLength = 0.76f, .SkirtWidth = 0.92f,
       .Print = Print::Fireworks,
       .Sleeve = Sleeve::Hanging, .Collar = Collar::Crossed, .Front = Front::Plain, .Waist = Waist::Sash,
       .Shoe = Shoe::ShortBoot},
      {.Owner = "marianne",
       .Colors = {0xFFF8EC, 0xFFE8D0, 0xFFF8EC, 0xF6C453, 0x48589C, 0x48589C, 0xFF7FA8, 0xFFF8EC, 0xA8325E},
       .HeadDresses = {Beret}, .Skirt = Skirt::CoatTails, .SkirtLength = 0.56f, .SkirtWidth = 0.9f,
       .Sleeve = Sleeve::Fitted, .Collar = Collar::Epaulettes, .Front = Front::Uniform, .Waist = Waist::Belt,
       .Shoe = Shoe::TallBoot},
      {.Owner = "iko",
       .Colors = {0xFFFFFF, 0xC4E4FF, 0xFFF6E4, 0xFFF6E4, 0xFF7460, 0x8A5A3C, 0xB8E8FF, 0x6A88B8, 0xCC8A4E, 0xF6CE6B, 0x9A6A48},
       .HeadDresses = {Goggles}, .Skirt = Skirt::Balloon, .SkirtLength = 0.6f, .SkirtWidth = 1.04f,
       .Sleeve = Sleeve::Fitted, .Collar = Collar::Scarf, .Front = Front::Panel, .Waist = Waist::Belt,
       .Shoe = Shoe::ShortBoot},
  };
}

// For a dance under the moon, with her hair done anew.
std::vector<Costume> MoonlitDresses() {
  // Each row sets HasDressedHair, which is false by default and set in no other list; a new row
  // has to set it as well to change the hair. The length of a Train is that of its longest part:
  // for "iroha" it is 1.1, while LengthInFront gives 0.58, the ShortSkirtLength, for the front.
  // For all other skirts, such as the Gown of "kaori" with 1.08, both lengths are the same.
  return {
      {.Owner = "iroha", .Colors = {0x34449C, 0x8A6CE0, 0xFFF4D8, 0xF6D470, 0xFFD878, 0x34449C, 0xFFE98A},
       .HeadDresses = {Crescent}, .Attachments = {Streamers}, .Skirt = Skirt::Train, .SkirtLength = 1.1f,
       .Print = Print::Stars,
       .Sleeve = Sleeve::Frilled, .Collar = Collar::Round, .Front = Front::Panel, .Waist = Waist::Band,
       .Shoe = Shoe::Strap, .HasDressedHair = true},
      {.Owner = "kaori",
       .Colors = {0xFFF8FF, 0xE8D8FF, 0xFFFFFF, 0xF6D98B, 0xC890E8, 0x9A74D0, 0xE8A0F0, 0xFFF4F6, 0xA480DC},
       .HeadDresses = {Wreath}, .Skirt = Skirt::Gown, .SkirtLength = 1.08f, .SkirtWidth = 1.2f,
       .Sleeve = Sleeve::Juliet, .Collar = Collar::Round, .Front = Front::Panel, .Waist = Waist::Bow,
       .Shoe = Shoe::Strap, .HasDressedHair = true},
      {.Owner = "seira", .Colors = {0x3C3454, 0x5C4C84, 0xFFD84C, 0xFFF4C0, 0xFFC830, 0x3C3454, 0xFFE860, 0xFFF8E8},
       .HeadDresses = {Hat}, .Attachments = {Streamers}, .Skirt = Skirt::Tutu, .SkirtLength = 0.6f,
       .Sleeve = Sleeve::Frilled, .Collar = Collar::Epaulettes, .Front = Front::Uniform, .Waist = Waist::Belt,
       .Shoe = Shoe::TallBoot, .HasDressedHair = true},
      {.Owner = "kokoa",
       .Colors = {0xFFFFFF, 0xFFD8E4, 0xFFB0C8, 0xFFE070, 0xF0789C, 0xF0789C, 0xFFE070, 0xFFF0F4, 0xFFC8D8},
       .HeadDresses = {RabbitEars}, .Skirt = Skirt::Balloon, .SkirtLength = 0.66f, .SkirtWidth = 1.2f,
       .Print = Print::Dots,
       .Sleeve = Sleeve::White, .Collar = Collar::Fur, .Front = Front::Plain, .Waist = Waist::Band,
       .Shoe = Shoe::ShortBoot, .HasDressedHair = true},
      {.Owner = "akisa",
       .Colors = {0xF4F4FF, 0xB8C4F4, 0xD8DCFC, 0xF6D470, 0x5C68C0, 0x5C68C0, 0xFFEC9C, 0xFFF8F0, 0x8C98E0},
       .HeadDresses = {Crescent}, .Attachments = {Moon}, .Skirt = Skirt::Gown, .SkirtLength = 1.06f, .SkirtWidth = 1.1f,
       .Sleeve = Sleeve::Wide, .Collar = Collar::Round, .Front = Front::Panel, .Waist = Waist::Band,
       .Shoe = Shoe::Strap, .HasDressedHair = true},
      {.Owner = "ao", .Colors = {0xF4FCFF, 0x58D8D0, 0x2C7CA8, 0xE8D890, 0x7CE4E0, 0x2C7CA8, 0xA8F8F0, 0xEAF8FF},
       .HeadDresses = {Crescent}, .Attachments = {Shawl}, .Skirt = Skirt::Train, .SkirtLength = 1.12f,
       .SkirtWidth = 0.96f,
       .Sleeve = Sleeve::Hanging, .Collar = Collar::Crossed, .Front = Front::Plain, .Waist = Waist::Band,
       .Shoe = Shoe::Strap, .HasDressedHair = true},
      {.Owner = "aka", .Colors = {0x3A2C48, 0x583454, 0xE83C50, 0xFFC850, 0xFFC850, 0xE83C50, 0xFF5070, 0x584860},
       .HeadDresses = {Flowers}, .Skirt = Skirt::Tiered, .SkirtLength = 0.84f,
       .SkirtWidth = 1.2f,
       .Sleeve = Sleeve::Juliet, .Collar = Collar::Round, .Front = Front::Panel, .Waist = Waist::Belt,
       .Shoe = Shoe::Strap, .HasDressedHair = true},
      {.Owner = "eriza",
       .Colors = {0x2C3478, 0x4C5CB8, 0xC8D4FF, 0xF4F8FF, 0x9CB4FF, 0x2C3478, 0xD8E8FF, 0xF4FAFF, 0x2C3478, 0xE8EEFC},
       .HeadDresses = {Crescent}, .Attachments = {Streamers}, .Skirt = Skirt::Tutu, .SkirtLength = 0.6f,
       .SkirtWidth = 1.08f,
       .Sleeve = Sleeve::Frilled, .Collar = Collar::Cape, .Front = Front::Panel, .Waist = Waist::Band,
       .Shoe = Shoe::Strap, .HasDressedHair = true},
      {.Owner = "riri", .Colors = {0xB48CF0, 0xE8C8FF, 0xC8F4D0, 0xFFFFFF, 0x7C58D0, 0x7C58D0, 0xC8FCD8, 0xFFFBEA},
       .HeadDresses = {Wreath}, .Skirt = Skirt::Petals, .SkirtLength = 0.9f, .SkirtWidth = 1.2f,
       .Sleeve = Sleeve::Frilled, .Collar = Collar::Ruff, .Front = Front::Panel, .Waist = Waist::Butterfly,
       .Shoe = Shoe::Curled, .HasDressedHair = true},
      {.Owner = "hanabi",
       .Colors = {0xE04448, 0xF06858, 0xB890E8, 0xFFE8A0, 0xC8A0F0, 0xFFFFFF, 0xFFE070, 0xFFFAF0, 0xFFFFFF},
       .HeadDresses = {Tiara}, .Attachments = {Shawl}, .Skirt = Skirt::Pleated, .SkirtLength = 1.06f,
       .SkirtWidth = 1.02f,
       .Sleeve = Sleeve::Hanging, .Collar = Collar::Crossed, .Front = Front::Plain, .Waist = Waist::Sash,
       .Shoe = Shoe::Strap, .HasDressedHair = true},
      {.Owner = "marianne",
       .Colors = {0xC898E8, 0xF0C8F0, 0xF0E0FF, 0xF6C453, 0xE05C98, 0x30284C, 0xFF7FA8, 0xFFF8EC, 0x3C3060},
       .HeadDresses = {Hat}, .Skirt = Skirt::Gown, .SkirtLength = 1.06f, .SkirtWidth = 1.22f,
       .Sleeve = Sleeve::Juliet, .Collar = Collar::Fan, .Front = Front::Panel, .Waist = Waist::Band,
       .Shoe = Shoe::Strap, .HasDressedHair = true},
      {.Owner = "iko",
       .Colors = {0xE8ECFF, 0xB0B8F0, 0xE8ECFF, 0xD8E0F4, 0xFFD868, 0x2C3468, 0xFFE98A, 0xF4F4FF, 0x2C3468, 0xD8E0F4},
       .HeadDresses = {RabbitEars}, .Skirt = Skirt::CoatTails, .SkirtLength = 0.58f,
       .SkirtWidth = 0.96f,
       .Sleeve = Sleeve::Fitted, .Collar = Collar::Mantle, .Front = Front::Uniform, .Waist = Waist::Belt,
       .Shoe = Shoe::TallBoot, .HasDressedHair = true},
  };
}

// For the festival of the stars.
std::vector<Costume> FestiveDresses() {
  // Only some of the twelve have a row here, so code that looks for a festive dress has to expect
  // that there is none. Head dresses and attachments are lists and may be combined: "akisa"
  // carries both Moon and Lanterns. The row for "hanabi" wears a BrowBand together with a Mask,
  // and the BrowBand makes HidesBrows true, which no other costume does.
  return {
      {.Owner = "iroha",
       .Colors = {0xFFFFFF, 0xFFE8A8, 0xFFE08A, 0xF0B030, 0x58A8F0, 0xFFFFFF, 0x6CC8FF, 0xFFF6EC, 0xFFFFFF},
       .HeadDresses = {Halo}, .Attachments = {FeatherWings}, .Skirt = Skirt::Train, .SkirtLength = 1.14f,
       .SkirtWidth = 1.08f, .Print = Print::Stars,
       .Sleeve = Sleeve::Frilled, .Collar = Collar::Fan, .Front = Front::Panel, .Waist = Waist::Belt,
       .Shoe = Shoe::TallBoot},
      {.Owner = "kaori",
       .Colors = {0xF0507C, 0xFFB0A0, 0xFFF4D8, 0xF6CE6B, 0x78C888, 0x78C888, 0xFFD0E0, 0xFFF4F6, 0xFFFFFF},
       .HeadDresses = {Crown}, .Attachments = {FeatherWings}, .Skirt = Skirt::Petals, .SkirtLength = 1.04f,
       .SkirtWidth = 1.38f,
       .Sleeve = Sleeve::Frilled, .Collar = Collar::Fan, .Front = Front::Panel, .Waist = Waist::Band,
       .Shoe = Shoe::Strap},
      {.Owner = "akisa",
       .Colors = {0xF8D870, 0xFFF0B0, 0x7C50C8, 0xF6D470, 0x9C60E0, 0x2C2450, 0xFFE070, 0xFFF3D6, 0x2C2450},
       .HeadDresses = {Crown}, .Attachments = {Moon, Lanterns}, .Skirt = Skirt::Gown, .SkirtLength = 1.08f,
       .SkirtWidth = 1.22f,
       .Sleeve = Sleeve::Hanging, .Collar = Collar::Fan, .Front = Front::Panel, .Waist = Waist::Belt,
       .Shoe = Shoe::Curled},
      {.Owner = "eriza",
       .Colors = {0x8CE4F8, 0xE0FCFF, 0xFFFFFF, 0xA890F0, 0xB8A0F8, 0xFFFFFF, 0x9CECFF, 0xF4FAFF, 0xFFFFFF, 0xE8EEFC},
       .HeadDresses = {Crown}, .Attachments = {CrystalWings}, .Skirt = Skirt::Gown, .SkirtLength = 1.1f,
       .SkirtWidth = 1.3f,
       .Sleeve = Sleeve::Frilled, .Collar = Collar::Fan, .Front = Front::Panel, .Waist = Waist::Band,
       .Shoe = Shoe::Strap},
      {.Owner = "hanabi",
       .Colors = {0xFFF8E8, 0xFFC860, 0xF6C453, 0xE83C3C, 0xE83C3C, 0x3C3050, 0xFFE890, 0xFFFAF0, 0x30284C},
       .HeadDresses = {BrowBand, Mask}, .Attachments = {Lanterns, Streamers}, .Skirt = Skirt::Train,
       .SkirtLength = 1.1f, .SkirtWidth = 1.04f, .Print = Print::Fireworks,
       .Sleeve = Sleeve::Hanging, .Collar = Collar::Crossed, .Front = Front::Plain, .Waist = Waist::Sash,
       .Shoe = Shoe::ShortBoot},
      {.Owner = "iko",
       .Colors = {0x58B8F8, 0xC8F0FF, 0xFFE8A0, 0xF6C453, 0xFF7460, 0xFFFFFF, 0xFFE070, 0xFFFFFF, 0xFFFFFF},
       .HeadDresses = {Goggles}, .Attachments = {FeatherWings}, .Skirt = Skirt::CoatTails, .SkirtLength = 0.6f,
       .SkirtWidth = 1.04f,
       .Sleeve = Sleeve::Fitted, .Collar = Collar::Epaulettes, .Front = Front::Uniform, .Waist = Waist::Belt,
       .Shoe = Shoe::TallBoot},
  };
}

// Their element recolours them; see Elements.
std::vector<Costume> ImpClothes() {
  // The rows share 0x4FB8B0 and 0xB48CF0, the body and accent of the first entry in Elements. The
  // other elements are reached by turning the painted colours from that entry, so these rows and
  // that entry should change together, or the recoloured imps drift away from their element. The
  // owners' names begin with two letters that Name cuts off, and a new imp has to follow the same
  // pattern. All eleven colours up to the gloves are given, so none of them falls back to a
  // default.
  return {
      {.Owner = "en01",
       .Colors = {0x3C9894, 0x4FB8B0, 0x8CDCC4, 0xD8F4E4, 0xB48CF0, 0x7A5CB0, 0xC8A8FF, 0xA078DC, 0x3C9894, 0x6A5498, 0xF4F0FF},
       .HeadDresses = {Horns}, .Skirt = Skirt::Jagged, .SkirtLength = 0.6f,
       .Sleeve = Sleeve::Puffed, .Collar = Collar::Ruff, .Front = Front::Panel, .Waist = Waist::Imp,
       .Shoe = Shoe::Curled, .HasStripedTights = true},
      {.Owner = "en02",
       .Colors = {0x4FB8B0, 0x8CDCC4, 0xD8F4E4, 0xD8F4E4, 0xB48CF0, 0x7A5CB0, 0xD8C0FF, 0xA078DC, 0x3C9894, 0xF6CE6B, 0xF4F0FF},
       .HeadDresses = {WitchHat}, .Skirt = Skirt::Wavy, .SkirtLength = 0.86f, .Print = Print::Emblems,
       .Sleeve = Sleeve::Wide, .Collar = Collar::Ruff, .Front = Front::Plain, .Waist = Waist::Imp,
       .Shoe = Shoe::Curled},
      {.Owner = "en03",
       .Colors = {0x4FB8B0, 0x8CDCC4, 0xD8F4E4, 0xD8F4E4, 0xB48CF0, 0x7A5CB0, 0xC8A8FF, 0xA078DC, 0x348884, 0xF6CE6B, 0xF4F0FF},
       .HeadDresses = {Horns, Crown}, .Skirt = Skirt::CoatTails, .SkirtLength = 0.58f, .SkirtWidth = 1.04f,
       .Sleeve = Sleeve::Fitted, .Collar = Collar::Fur, .Front = Front::Uniform, .Waist = Waist::Imp,
       .Shoe = Shoe::TallBoot},
  };
}

// clang-format on

// The first colour of her clothes that is dark enough to be plainly cloth. Tights of such a colour are leggings.
uint32_t TrousersTo(const Colors& colors) {
  // The order is a preference: tights first, then dress, coat, ribbon and shoe. In everyday
  // clothes the tights of "seira", 0x585070, are dark enough and are taken at once. Those of
  // "iroha" are nearly white, so her dress, 0x34508C, is taken instead. For "kaori" tights, dress
  // and coat are all too light, the coat with about 0.75, and the ribbon, 0xE87CA0, is the first
  // to pass with about 0.63.
  for (uint32_t color : {colors.Tights, colors.Dress, colors.Coat, colors.Ribbon, colors.Shoe}) {
    const Vec3 shares = Rgb(color);
    // The usual weights for perceived brightness, which add up to 1, so that white gives 1 and
    // black 0. Green counts most and blue least: a strong blue passes as dark where a green of the
    // same strength may not.
    if (0.299f * shares.x + 0.587f * shares.y + 0.114f * shares.z < 0.67f) return color;
  }
  // Reached when all five are light, and not tested itself. The festive dress of "eriza" comes to
  // this: even her ribbon, 0xB8A0F8, has about 0.70, so she gets her trim, 0xA890F0.
  return colors.Trim;
}

std::vector<Costume> Gathered() {
  std::vector<Costume> all;
  // Counts along with the lists below, so their order has to be that of the values in Grade, from
  // Everyday with 1 to Imp with 5. A list added or moved without the matching change in Grade
  // would give wrong names and card ids to all that follow.
  int grade = static_cast<int>(Grade::Everyday);
  for (auto list : {EverydayClothes, MagicDresses, MoonlitDresses, FestiveDresses, ImpClothes}) {
    // Each list is made afresh by the call and lives until this loop ends, so its costumes can be
    // changed in place and then moved out.
    for (Costume& costume : list()) {
      // Throws for an owner who is not in the cast, so a misspelt name in a table shows at the
      // first use of the wardrobe.
      const Person& owner = PersonCalled(costume.Owner);
      costume.Grade = static_cast<Grade>(grade);
      costume.Emblem = owner.Emblem;
      costume.Colors.Skin = owner.Complexion.Skin;
      // Replaces the default, which would be the colour of the tights. It has to come before the
      // costume is moved into `all`, as do the other assignments, since nothing may be read from
      // or set in it afterwards.
      costume.Colors.Trousers = TrousersTo(costume.Colors);
      all.push_back(std::move(costume));
    }
    // After the whole list, not after each costume: all in one list share a grade.
    grade++;
  }
  return all;
}

}  // namespace

std::string Costume::Name() const {
  // Drops the first two letters of the owner, so "en01" gives "en_imp01". Imps must leave here,
  // because the table below has no prefix for their grade.
  if (Grade == Grade::Imp) return "en_imp" + Owner.substr(2);
  constexpr const char* prefixes[] = {"c_unw", "c_mag", "c_sr", "c_ur"};
  // Grades begin at 1 and the table at 0, hence the subtraction. The number is a zero and one
  // hexadecimal digit: the moonlit dress of the person with kind 12 is "c_sr0c", and the magic one
  // of kind 1 is "c_mag01".
  return prefixes[static_cast<int>(Grade) - 1] + PersonCalled(Owner).Number();
}

int Costume::CardId() const {
  if (Grade == Grade::Imp) return 0;
  // The hundreds tell the person and the rest the grade, so no two cards share an id: kind 3 with
  // a festive dress gives 304, and kind 12 with a magic one 1202. Changing the values of Grade
  // changes these ids too.
  return 100 * PersonCalled(Owner).Kind + static_cast<int>(Grade);
}

const std::vector<Costume>& Wardrobe() {
  // Made at the first call instead of at the program's start, so it does not depend on the order
  // in which other files set up their data. The vector is constant and lives until the program
  // ends, so references to its costumes stay valid. Gathered must not call Wardrobe itself, as it
  // runs while this is still being set up.
  static const std::vector<Costume> wardrobe = Gathered();
  return wardrobe;
}

const Costume& OwnCostume(const Person& person) {
  // The grade has to be asked for as well as the owner: everyday clothes come first in the
  // wardrobe and would otherwise be found for each of the twelve. Imps have only their own grade,
  // which is why both are accepted. The result is used without a test for the end, so whoever is
  // added to the cast needs a Magic or Imp costume under exactly the same name.
  return *std::ranges::find_if(Wardrobe(), [&](const Costume& costume) {
    return costume.Owner == person.Name && (costume.Grade == Grade::Magic || costume.Grade == Grade::Imp);
  });
}

}  // namespace characters
