#pragma once
#include "game/puppet/model/material/ModeSettings.h"

namespace Corvane::Core3d {

// The four colours of hair. Only recipes of the slot Tcp2Hair take them.
struct HairColors {
  engine::Color Color, Highlight, Shadow, Rim;

  void SetHairColor(SourcePalette& sources) const;
  FIELDS(Color, Highlight, Shadow, Rim)
};

// One look of hair.
struct HairSettingHolder : SettingHolder, HairColors {
  // Gives every recipe its pictures; those that are built show the whole look.
  void Dress(SourcePalette& palette) const;
  FIELDS_ON(SettingHolder, Color, Highlight, Shadow, Rim)
};
using FacialHairSettingHolder = HairSettingHolder;
using BurstHairSettingHolder = HairSettingHolder;

// The recipes of hair with several looks, one for each slot of its mesh.
template <class Modes>
struct ModeHairStyleHolder : Modes {
  SourcePalette Palette;

  MaterialList HairMake() {
    BuildAll(Palette);
    this->Setting().Dress(Palette);
    return SlotMaterials(Palette);
  }
  void ChangeMode(typename Modes::Mode mode) {
    Modes::ChangeMode(mode);
    this->Setting().Dress(Palette);
  }
  FIELDS_ON(Modes, Palette)
};

// Those of hair with one look, whose pictures stand in the recipes.
struct SimpleHairStyleHolder : HairColors {
  engine::Color Outline = engine::Color::Clear();
  SourcePalette Palette;

  MaterialList HairMake();
  FIELDS_ON(HairColors, Outline, Palette)
};

struct HairStyleHolder {
  // Copies of hair recipes, for colouring them apart from any puppet.
  struct HairStyleHolderBase : HairColors {
    SourcePalette Sources;

    void Replicate(const SourcePalette& materials);
    void Build() { BuildAll(Sources); }
    void SetColor(engine::Color color) { HairColors{color, Highlight, Shadow, Rim}.SetHairColor(Sources); }
    MaterialList GetMaterials() const { return SlotMaterials(Sources); }
    void Clear() { ClearAll(Sources); }
    FIELDS_ON(HairColors, Sources)
  };
};

}  // namespace Corvane::Core3d
