/*
 * Adds the records that several templates share below an Element handed in by the caller, and
 * writes the textures, meshes and clips they refer to through a Folder. Textures carries the paths
 * from WriteColors on to AddRecipe or AddSetting. AddHangar makes a list entry with a template
 * inside it, which FillSet then fills with the mesh, the bones and the clips of a piece.
 */
#include "tools/characters/bundles/Recipes.h"

#include <map>

#include "tools/characters/export/Export.h"

namespace characters {

namespace {

constexpr Springiness Dangling{.Stiffness = 0.034f, .Drag = 0.2f, .Mass = 0};

// Only an attachment knows more than one.
void AddMotionGroup(Element set, const std::map<std::string, std::string>& clips) {
  // A motion whose name is no key here makes `at` throw, so a new kind of motion needs its field
  // added first.
  static const std::map<std::string, const char*> fields{
      {"idle_l", "Idle"}, {"win_o", "Win"}, {"win-loop_l", "WinLoop"}, {"option1_l", "Option1"}};
  Element group = set.AddRecord("AttachmentMotionGroup");
  for (auto& [motion, clip] : clips) group.Set(fields.at(motion), clip);
}

}  // namespace

Textures WriteColors(const Folder& folder, const Colors& colors, const std::string& name) {
  return {folder.Write(name, PaintColors(colors)), folder.Write("areas", PaintMask())};
}

void AddRecipe(Element owner, const std::string& field, const char* slot, const Textures& textures) {
  Element recipe = owner.AddRecord(field).Set("BaseMaterial", slot);
  // An empty path leaves its record out, so the default Textures give a recipe with nothing but
  // its base material.
  for (auto [hangar, texture] : {std::pair("Main", textures.Main), {"Mask", textures.Mask}, {"Glow", textures.Glow}}) {
    if (!texture.empty()) recipe.AddRecord(hangar).Set("TextureName", texture).Set("Texture", texture);
  }
}

Element AddSetting(Element owner, const char* field, const Textures& textures, const char* outline) {
  return owner.AddRecord(field)
      .Set("MainTexture", textures.Main)
      .Set("MaskTexture", textures.Mask)
      .Set("GlowTexture", textures.Glow)
      .Set("Outline", outline);
}

Element AddPaletteNumbers(Element owner, const std::vector<int>& numbers) {
  for (int number : numbers) owner.AddValue("PaletteNumbers", std::to_string(number));
  return owner;
}

void AddRecoloring(Element owner, const char* field, const Recoloring& recoloring) {
  // A recolouring that changes nothing leaves no record.
  if (recoloring.Color == Vec3(1, 1, 1) && recoloring.Hue == 0 && recoloring.Brightness == 0) return;
  owner.AddRecord(field).Set("C", ColorText(recoloring.Color)).Set("H", recoloring.Hue).Set("B", recoloring.Brightness);
}

void AddColorSet(Element owner, const std::string& field, const ColorSet& set) {
  Element record = owner.AddRecord(field).Set("N", set.Name).Set("O", OwnOutline);
  AddRecoloring(record, "R", set.Skin);
  AddRecoloring(record, "G", set.Costume);
  AddRecoloring(record, "B", set.Option);
}

// Both turns are counted from the first element, near whose colours all enemies are painted. Skin
// keeps its defaults.
ColorSet ColorSetOf(const ElementColors& element) {
  return {element.Name,
          {},
          Recolor(Rgb(Elements[0].Body), Rgb(element.Body)),
          Recolor(Rgb(Elements[0].Accent), Rgb(element.Accent))};
}

void FillSet(Element set, const Folder& folder, const Piece& piece) {
  const bool isRigid = piece.Kind() == "Suspend";
  // A "Suspend" piece is meshed without its bones, which is why it gets the plain renderer and no
  // swinging bones below.
  const engine::MeshData mesh = MeshOf({&piece.Shape}, {piece.Origin, isRigid ? nullptr : &piece.Bones});
  set.Set("Kind", piece.Kind());
  set.AddComponent(isRigid ? "MeshRenderer" : "SkinnedRenderer")
      .Set("id", "MeshObject")
      .Set("Mesh", folder.Write(piece.Name + "_mesh", mesh));
  if (!isRigid) AddBones(set, piece.Bones, Dangling, piece.Origin).List(set, "SwingBones");
  std::map<std::string, std::string> clips;
  for (const Motion& motion : piece.Motions) {
    clips[motion.Name] = folder.Write(piece.Name + "@" + motion.Name, Sampled(motion, piece.Bones, ""));
  }
  // Taken from the piece's own order of motions: the map is sorted by name, so its first entry may
  // be another one.
  if (!clips.empty()) set.Set("Clip", clips.at(piece.Motions.front().Name));
  if (clips.size() > 1) AddMotionGroup(set, clips);
}

void AddHangar(Element owner, const std::string& list, const char* tag, const char* placeField, const Folder& folder,
               const Piece& piece) {
  Element hangar = AddPaletteNumbers(owner.AddRecord(list + "[]").Set(placeField, piece.Place), {0});
  FillSet(hangar.AddTemplate("Set", piece.Name, tag), folder, piece);
}

}  // namespace characters
