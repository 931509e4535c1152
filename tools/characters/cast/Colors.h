#pragma once
#include <cstdint>

namespace characters {

// Of all that is sculpted, by tint; 0xRRGGBB.
struct Colors {
  uint32_t Dress, Hem;
  uint32_t Second, Trim;
  uint32_t Ribbon, Shoe;
  uint32_t Stone;
  uint32_t Tights = 0xFFF6EC;
  uint32_t Coat = Dress;  // bodice, sleeves and hats
  uint32_t Metal = 0xF6CE6B;
  uint32_t Glove = 0xFFFFFF;
  uint32_t Skin = 0xFFE9DC;
  uint32_t Trousers = Tights;  // from the waist to the knees, below a skirt
};

// What an element makes of an enemy. All enemies are painted near the first one, and the others turn them from there.
struct ElementColors {
  const char* Name;
  uint32_t Body, Accent;
};

inline constexpr ElementColors Elements[] = {{"neutral", 0x4FB8B0, 0xB48CF0}, {"fire", 0xF0644C, 0xFFB23E},
                                             {"thunder", 0xF2C832, 0x58B868}, {"water", 0x4C96EC, 0x9CE8F4},
                                             {"light", 0xFAE6C8, 0xFF9CC0},   {"dark", 0x7454B4, 0xE064C0}};

}  // namespace characters
