/*
 * Turns recipes into materials and passes changes on to them. Build copies the rack's material for
 * the recipe's slot and lays the recipe's textures over it; the setters then write to that copy
 * and do nothing while there is none. The palette functions do the same for whole pieces and hand
 * their materials to renderers. A built material must have one owning recipe, since Clear destroys
 * it for every plain copy that shares it.
 */
#include "game/puppet/model/material/MaterialSource.h"

#include "game/puppet/assets/Dresser.h"

namespace Corvane::Core3d {

MaterialSource& MaterialSource::Build() {
  // Destroys the material of an earlier build but keeps the textures, which are needed below. If
  // the rack has nothing, the recipe is thus left unbuilt, not with its old material.
  Clear(false);
  Ref<MaterialRack> rack = Reference::Dresser().Material();
  Ref<engine::Material> base = rack ? rack->PickUp(BaseMaterial) : nullptr;
  if (!base) {
    engine::Log::Error("The material rack has nothing for " + engine::NameOf(BaseMaterial));
    return *this;
  }
  // A copy, so that colours set on this puppet do not reach others that use the same slot.
  Material = engine::Material::Copy(base);
  // An empty texture leaves the one of the rack's material in place, unlike ReflectAllTexture,
  // which writes empty ones too.
  if (Main.Texture) SetTexture(Property::MainTexture, Main.Texture);
  if (Mask.Texture) SetTexture(Property::RgbMask, Mask.Texture);
  if (Glow.Texture) SetTexture(Property::GlowTexture, Glow.Texture);
  return *this;
}

void MaterialSource::Clear(bool clearTexture) {
  if (clearTexture) ReplaceAllTexture({}, {}, {});
  engine::Destroy(std::exchange(Material, {}));
}

MaterialSource MaterialSource::Replicate() const {
  MaterialSource copy = *this;
  // Without this, Build on the copy would begin by destroying the original's material.
  copy.Material = {};
  return copy;
}

// The mask colours go to the material alone and are not kept in the recipe, so they are lost with
// the next Build.
MaterialSource& MaterialSource::ChangeRedMaskParameter(engine::Color color, float hue, float brightness) {
  SetColor(Property::MaskRedMultipleColor, color);
  return SetFloat(Property::MaskRedHue, hue).SetFloat(Property::MaskRedBrightness, brightness);
}

MaterialSource& MaterialSource::ChangeGreenMaskParameter(engine::Color color, float hue, float brightness) {
  SetColor(Property::MaskGreenMultipleColor, color);
  return SetFloat(Property::MaskGreenHue, hue).SetFloat(Property::MaskGreenBrightness, brightness);
}

MaterialSource& MaterialSource::ChangeBlueMaskParameter(engine::Color color, float hue, float brightness) {
  SetColor(Property::MaskBlueMultipleColor, color);
  return SetFloat(Property::MaskBlueHue, hue).SetFloat(Property::MaskBlueBrightness, brightness);
}

MaterialSource& MaterialSource::HairColor(engine::Color color, engine::Color highlight, engine::Color shadow,
                                          engine::Color rim) {
  SetColor(Property::Color, color).SetColor(Property::HairHighlight, highlight);
  return SetColor(Property::HairShadow, shadow).SetColor(Property::HairRimColor, rim);
}

MaterialSource& MaterialSource::ReplaceAllTexture(Ref<engine::Texture> main, Ref<engine::Texture> mask,
                                                  Ref<engine::Texture> glow) {
  Mask.Texture = std::move(mask);
  Glow.Texture = std::move(glow);
  return ReplaceMainTexture(std::move(main));
}

MaterialSource& MaterialSource::ReplaceMainTexture(Ref<engine::Texture> main) {
  Main.Texture = std::move(main);
  return *this;
}

MaterialSource& MaterialSource::ReflectAllTexture() {
  return ReflectMainTexture()
      .SetTexture(Property::RgbMask, Mask.Texture)
      .SetTexture(Property::GlowTexture, Glow.Texture);
}

MaterialSource& MaterialSource::SetFloat(const char* property, float value) {
  if (Material) Material->SetFloat(property, value);
  return *this;
}

MaterialSource& MaterialSource::SetColor(const char* property, engine::Color color) {
  if (Material) Material->SetColor(property, color);
  return *this;
}

MaterialSource& MaterialSource::SetTexture(const char* property, const Ref<engine::Texture>& texture) {
  if (Material) Material->SetTexture(property, texture);
  return *this;
}

SourceList SourcesOf(SourcePalette& palette) {
  SourceList sources;
  // The pointers lead into the vector itself, so they are invalid once the palette is cleared or
  // grows.
  for (MaterialSource& source : palette) sources.push_back(&source);
  return sources;
}

MaterialList BuiltMaterials(const SourceList& sources) {
  MaterialList materials;
  for (const MaterialSource* source : sources) {
    // Skipping closes the gap: of three recipes with the second unbuilt, two materials come back,
    // so places no longer match palette numbers. SlotMaterials gives three, the second one null.
    if (source->IsBuild()) materials.push_back(source->Material);
  }
  return materials;
}

MaterialList SlotMaterials(const SourcePalette& palette) {
  MaterialList materials;
  for (const MaterialSource& source : palette) materials.push_back(source.Material);
  return materials;
}

MaterialList SlotMaterials(const SourcePalette& palette, const std::vector<int>& paletteNumbers) {
  MaterialList materials;
  for (int number : paletteNumbers) {
    // `std::ssize` is signed, so the comparison with an int holds. In a palette of 3, the numbers
    // 0 to 2 exist; 3 and -1 are logged.
    bool exists = number >= 0 && number < std::ssize(palette);
    if (!exists) engine::Log::Error("The palette has no number " + std::to_string(number));
    // A null is added for a missing number so that the slots after it keep their places.
    materials.push_back(exists ? palette[number].Material : nullptr);
  }
  return materials;
}

bool IsBuilt(const SourcePalette& palette) {
  // `all_of` is true for an empty range, hence the separate test.
  return !palette.empty() && std::ranges::all_of(palette, &MaterialSource::IsBuild);
}

void BuildAll(SourcePalette& palette) {
  for (MaterialSource& source : palette) source.Build();
}

void ClearAll(SourcePalette& palette) {
  // Emptying the vector alone would drop the references without destroying the materials.
  for (MaterialSource& source : palette) source.Clear(true);
  palette.clear();
}

}  // namespace Corvane::Core3d
