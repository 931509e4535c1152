/*
 * Colours hair recipes and hands out their materials. In both the dressing and the simple path the
 * hair colours go on last, after textures or outline.
 */
#include "game/puppet/model/hair/HairStyleHolder.h"

namespace Corvane::Core3d {

void HairColors::SetHairColor(SourcePalette& sources) const {
  for (MaterialSource& source : sources) {
    if (source.BaseMaterial == MaterialSource::Slot::Tcp2Hair) source.HairColor(Color, Highlight, Shadow, Rim);
  }
}

void HairSettingHolder::Dress(SourcePalette& palette) const {
  for (MaterialSource& source : palette) {
    source.ReplaceAllTexture(MainTexture, MaskTexture, GlowTexture).ReflectAllTexture().OutlineColor(Outline);
  }
  SetHairColor(palette);
}

MaterialList SimpleHairStyleHolder::HairMake() {
  for (MaterialSource& source : Palette) source.Build().OutlineColor(Outline);
  SetHairColor(Palette);
  return SlotMaterials(Palette);
}

void HairStyleHolder::HairStyleHolderBase::Replicate(const SourcePalette& materials) {
  // Appends copies, so recipes already in Sources stay, and colouring the copies leaves the given
  // palette alone.
  for (const MaterialSource& source : materials) Sources.push_back(source.Replicate());
}

}  // namespace Corvane::Core3d
