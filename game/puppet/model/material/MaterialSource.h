#pragma once
#include "engine/math/Numbers.h"
#include "engine/render/Material.h"
#include "engine/render/Texture.h"
#include "game/puppet/assets/MaterialRack.h"
#include "game/puppet/model/fwd.h"

namespace Corvane::Core3d {

// The recipe of one material of a puppet, and the material once it is built. What a recipe that is not built, or its
// shader, cannot take is ignored. A plain copy shares the material; Replicate makes a recipe of its own.
struct MaterialSource {
  using Slot = MaterialRack::MaterialSlot;

  struct Property {
    static constexpr const char* MainTexture = "_MainTex";
    static constexpr const char* RgbMask = "_RgbMask";
    static constexpr const char* Color = "_Color";
    static constexpr const char* ZOffset1 = "_Offset1";
    static constexpr const char* ZOffset2 = "_Offset2";
    static constexpr const char* OutlineColor = "_OutlineColor";
    static constexpr const char* OutlineWidth = "_Outline";
    static constexpr const char* HairRimColor = "_RimColor";
    static constexpr const char* HairHighlight = "_HColor";
    static constexpr const char* HairShadow = "_SColor";
    static constexpr const char* MaskRedMultipleColor = "_RedMaskMultipleColor";
    static constexpr const char* MaskRedHue = "_RedMaskHue";
    static constexpr const char* MaskRedBrightness = "_RedMaskBrightness";
    static constexpr const char* MaskGreenMultipleColor = "_GreenMaskMultipleColor";
    static constexpr const char* MaskGreenHue = "_GreenMaskHue";
    static constexpr const char* MaskGreenBrightness = "_GreenMaskBrightness";
    static constexpr const char* MaskBlueMultipleColor = "_BlueMaskMultipleColor";
    static constexpr const char* MaskBlueHue = "_BlueMaskHue";
    static constexpr const char* MaskBlueBrightness = "_BlueMaskBrightness";
    static constexpr const char* AdditiveColor = "_AdditiveColor";
    static constexpr const char* AdditiveValue = "_AdditiveValue";
    static constexpr const char* GlowColor = "_GlowColor";
    static constexpr const char* GlowPower = "_GlowPower";
    static constexpr const char* GlowTexture = "_GlowTexture";
    static constexpr const char* GlowTextureColor = "_GlowTextureColor";
    static constexpr const char* GlowTextureStrength = "_GlowTextureStrength";
  };

  struct TextureHangar {
    std::string TextureName;
    Ref<engine::Texture> Texture;
    void Clear() { Texture = {}; }
    FIELDS(TextureName, Texture)
  };

  Slot BaseMaterial = Slot::Default;
  engine::Color Outline = engine::Color::Clear();  // transparent: a dark tone of the surface
  Ref<engine::Material> Material;
  TextureHangar Main;
  TextureHangar Mask;  // red skin, green costume, blue options
  TextureHangar Glow;

  bool IsBuild() const { return Material != nullptr; }
  // A new copy of the rack's material, with the textures.
  MaterialSource& Build();
  void Clear(bool clearTexture);
  MaterialSource Replicate() const;

  MaterialSource& OutlineWidth(float width) { return SetFloat(Property::OutlineWidth, width); }
  // Back to the stored colour.
  MaterialSource& OutlineColor() { return ChangeOutlineColor(Outline); }
  // Stores it too.
  MaterialSource& OutlineColor(engine::Color outlineColor) { return ChangeOutlineColor(Outline = outlineColor); }
  MaterialSource& ChangeOutlineColor(engine::Color color) { return SetColor(Property::OutlineColor, color); }

  MaterialSource& ChangeRedMaskParameter(engine::Color color, float hue, float brightness);
  MaterialSource& ChangeGreenMaskParameter(engine::Color color, float hue, float brightness);
  MaterialSource& ChangeBlueMaskParameter(engine::Color color, float hue, float brightness);
  MaterialSource& HairColor(engine::Color color, engine::Color highlight, engine::Color shadow, engine::Color rim);
  // 0 = as it is, 1 = white.
  MaterialSource& Additive(float value) { return SetFloat(Property::AdditiveValue, value); }

  // Replace changes the recipe alone; Reflect brings its textures to the material, empty ones too.
  MaterialSource& ReplaceAllTexture(Ref<engine::Texture> main, Ref<engine::Texture> mask, Ref<engine::Texture> glow);
  MaterialSource& ReplaceMainTexture(Ref<engine::Texture> main);
  MaterialSource& ReflectAllTexture();
  MaterialSource& ReflectMainTexture() { return SetTexture(Property::MainTexture, Main.Texture); }

  MaterialSource& SetFloat(const char* property, float value);
  MaterialSource& SetColor(const char* property, engine::Color color);
  MaterialSource& SetTexture(const char* property, const Ref<engine::Texture>& texture);

  FIELDS(BaseMaterial, Outline, Main, Mask, Glow)
};

// The recipes of one piece. Its renderers name them by their place, the palette number.
using SourcePalette = std::vector<MaterialSource>;
// Recipes of several palettes, to be used at once: the next build of the puppet replaces them.
using SourceList = std::vector<MaterialSource*>;
using MaterialList = std::vector<Ref<engine::Material>>;

SourceList SourcesOf(SourcePalette& palette);
// Without the recipes that are not built.
MaterialList BuiltMaterials(const SourceList& sources);
// One for each slot of a renderer: that of the same number, or of the slot's palette number. A number outside of the
// palette is logged and gives none.
MaterialList SlotMaterials(const SourcePalette& palette);
MaterialList SlotMaterials(const SourcePalette& palette, const std::vector<int>& paletteNumbers);
// Not empty, and every recipe built.
bool IsBuilt(const SourcePalette& palette);
void BuildAll(SourcePalette& palette);
// Destroys the materials and empties it.
void ClearAll(SourcePalette& palette);

inline SourceList& operator+=(SourceList& list, const SourceList& more) {
  list.insert(list.end(), more.begin(), more.end());
  return list;
}

}  // namespace Corvane::Core3d
