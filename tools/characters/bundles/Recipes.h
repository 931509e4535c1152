#pragma once
#include "tools/characters/export/Folder.h"
#include "tools/characters/paint/Painting.h"
#include "tools/characters/things/Piece.h"

// What the templates in all bundles have in common.
namespace characters {

// Slots of the material rack.
namespace slots {
inline constexpr const char *Default = "Default", *FootShadow = "FootShadow", *Costume = "Tcp2Costume",
                            *BareSkin = "Tcp2CostumeSkin";
inline constexpr const char *Head = "Tcp2Face", *Lines = "Tcp2FaceNoline", *EyeWhite = "Tcp2FaceAlpha",
                            *Iris = "Tcp2FaceEye";
inline constexpr const char *Brow = "Eyebrow", *Rouge = "Tcp2FaceRouge", *ComicEye = "Tcp2FaceComicEye",
                            *Hair = "Tcp2Hair";
inline constexpr const char *Unlit = "Tcp2Unlit", *Tears = "Tcp2UnlitAlpha";
}  // namespace slots

// As an outline: a dark tone of what it runs around.
inline constexpr const char* OwnOutline = "#00000000";
inline constexpr const char* BurstOutline = "#ffb83cff";

// Paths; "" for none.
struct Textures {
  std::string Main, Mask, Glow;
};
Textures WriteColors(const Folder& folder, const Colors& colors, const std::string& name = "colors");

// A MaterialSource.
void AddRecipe(Element owner, const std::string& field, const char* slot, const Textures& textures = {});
// One look of a face or of hair.
Element AddSetting(Element owner, const char* field, const Textures& textures, const char* outline = OwnOutline);
Element AddPaletteNumbers(Element owner, const std::vector<int>& numbers);

// A CostumeColorParameter.
struct ColorSet {
  std::string Name;
  Recoloring Skin, Costume, Option;
};
void AddRecoloring(Element owner, const char* field, const Recoloring& recoloring);
void AddColorSet(Element owner, const std::string& field, const ColorSet& set);
ColorSet ColorSetOf(const ElementColors& element);

// Makes `set` an AttachmentSet, AccessorySet, PropSet or ExHeadPartsSet of the piece.
void FillSet(Element set, const Folder& folder, const Piece& piece);
// A record of that list which holds the piece and says in `placeField` where it hangs.
void AddHangar(Element owner, const std::string& list, const char* tag, const char* placeField, const Folder& folder,
               const Piece& piece);

}  // namespace characters
