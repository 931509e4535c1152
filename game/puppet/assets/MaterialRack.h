/*
 * Finds a material for a slot by searching a short list from the front, with one fallback for
 * slots that the list lacks.
 */
#pragma once
#include "engine/render/Material.h"
#include "game/puppet/assets/RackBase.h"

namespace Corvane::Core3d {

// The materials of which puppets make their own copies.
class MaterialRack : public StaticRackBase {
public:
  // The numbers are written out, in steps of ten within a family and with a new thousand for
  // costume, face, hair and unlit. A slot can thus be put between two others, say 1015, without
  // shifting the values behind it.
  enum class MaterialSlot {
    Default = 0,
    FootShadow = 100,
    Eyebrow = 200,
    Tcp2Costume = 1000,
    Tcp2CostumeAlpha = 1010,
    Tcp2CostumeSkin = 1020,
    Tcp2CostumeCrystal = 1030,
    Tcp2CostumeMetal = 1040,
    Tcp2CostumeMetalAlpha = 1050,
    Tcp2CostumeGlass = 1060,
    Tcp2CostumeHairW = 1070,
    Tcp2CostumeHairR = 1080,
    Tcp2CostumeHairG = 1090,
    Tcp2CostumeHairB = 1100,
    Tcp2CostumeHairY = 1110,
    Tcp2CostumeMetalAlphaCutout = 1120,
    Tcp2CostumeMetal2 = 1130,
    Tcp2Face = 2000,
    Tcp2FaceAlpha = 2010,
    Tcp2FaceNoline = 2020,
    Tcp2FaceEye = 2030,
    Tcp2FaceComicEye = 2040,
    Tcp2FaceRouge = 2050,
    Tcp2Hair = 3000,
    Tcp2Unlit = 4000,
    Tcp2UnlitAlpha = 4010
  };
  struct MaterialHolder {
    MaterialSlot Kind = MaterialSlot::Default;
    engine::Ref<engine::Material> Reference;
    FIELDS(Kind, Reference)
  };

  // For a slot that is not listed.
  engine::Ref<engine::Material> Default;
  std::vector<MaterialHolder> Items;

  // Shared, not a copy.
  engine::Ref<engine::Material> PickUp(MaterialSlot key) const {
    // The first entry of a slot wins, so a second one further down has no effect. An entry that is
    // listed with an empty Reference gives that empty reference, not the fallback.
    auto found = std::ranges::find(Items, key, &MaterialHolder::Kind);
    return found == Items.end() ? Default : found->Reference;
  }
  FIELDS_ON(StaticRackBase, Default, Items)
};

// Names the same slots in the same order as the enum, so a new slot belongs in both.
ENUM_NAMES(MaterialRack::MaterialSlot, Default, FootShadow, Eyebrow, Tcp2Costume, Tcp2CostumeAlpha, Tcp2CostumeSkin,
           Tcp2CostumeCrystal, Tcp2CostumeMetal, Tcp2CostumeMetalAlpha, Tcp2CostumeGlass, Tcp2CostumeHairW,
           Tcp2CostumeHairR, Tcp2CostumeHairG, Tcp2CostumeHairB, Tcp2CostumeHairY, Tcp2CostumeMetalAlphaCutout,
           Tcp2CostumeMetal2, Tcp2Face, Tcp2FaceAlpha, Tcp2FaceNoline, Tcp2FaceEye, Tcp2FaceComicEye, Tcp2FaceRouge,
           Tcp2Hair, Tcp2Unlit, Tcp2UnlitAlpha)

}  // namespace Corvane::Core3d
