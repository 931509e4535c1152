/*
 * Writes the finished bundles: costumes, creatures, weapons, props and motions. Each function
 * sculpts the shapes, turns them into meshes, writes these and the pictures into the folder of a
 * bundle, and collects the references in a Layout, which is written last under the bundle's name.
 * Meshes and materials find each other through palette numbers and slots, so the order of shapes
 * in a mesh must match the order in which the recipes are added.
 */
#include "tools/characters/bundles/Bundles.h"

#include "tools/characters/bundles/Recipes.h"
#include "tools/characters/clothes/Attachments.h"
#include "tools/characters/clothes/HeadDress.h"
#include "tools/characters/clothes/Tailoring.h"
#include "tools/characters/export/Export.h"
#include "tools/characters/things/Weapons.h"

namespace characters {

namespace {

// A bundle of one piece with a palette of its own.
void WritePiece(const Content& content, const char* tag, const Piece& piece, const Colors& colors) {
  const Folder folder = Folder::OfBundle(content, piece.Name);
  Layout layout(tag);
  FillSet(layout.Root.Set("OutlineColor", OwnOutline), folder, piece);
  AddRecipe(layout.Root, "MaterialPalette[]", slots::Costume, WriteColors(folder, colors));
  folder.Write(piece.Name, layout);
}

// Without a burst look of its own it only glows.
void AddWeapon(Element rack, const Folder& folder, const std::string& name, const Colors& colors,
               const Sculpture& fight, const Sculpture* burst) {
  // The rack keeps all weapons in one folder, so the name goes in front of every file to keep them
  // apart.
  Element weapon = rack.AddTemplate("Items[]", name, "WeaponElement");
  weapon.AddComponent("MeshRenderer");
  weapon.AddRecord("Meshes").Point("Renderer", name);
  Element looks = weapon.AddRecord("Parameter");
  Textures textures = WriteColors(folder, colors, name + "_colors");
  std::string mesh = folder.Write(name + "_fight", MeshOf({&fight}));
  // The fight look is finished before mesh and textures change: what follows overwrites `mesh` if
  // there is a burst shape and adds the glow, both for the burst alone. Without such a shape the
  // burst shows the fight mesh again.
  AddRecipe(looks.AddRecord("Fight").Set("Mesh", mesh), "MaterialPalette[]", slots::Costume, textures);
  if (burst) mesh = folder.Write(name + "_burst", MeshOf({burst}));
  textures.Glow = folder.Write(name + "_glow", PaintGlow(colors));
  AddRecipe(looks.AddRecord("Burst").Set("Mesh", mesh), "MaterialPalette[]", slots::Costume, textures);
}

}  // namespace

// Spreads a costume over two bundles: the set with the meshes, and the hangar with the pictures.
void WriteCostume(const Content& content, const Costume& costume) {
  const std::string name = costume.Name();
  const Folder meshes = Folder::OfBundle(content, name + ".abm"), pictures = Folder::OfBundle(content, name + ".abt");
  // Bare skin has a slot of its own, which keeps its outline in a burst.
  Sculpture cloth = MakeDressedBody(costume);
  const Sculpture skin = cloth.Take(Tint::Skin);
  Layout set("CostumeMeshSet"), hangar("MaterialHangar");
  const std::string body = meshes.Write("body", MeshOf({&cloth, &skin}, {.Bones = &SkeletonOfBodies()}));
  // Number 0 is the cloth and 1 the skin, as they were passed to MeshOf. The loop over the slots
  // below adds them in the same order.
  AddPaletteNumbers(set.Root.AddRecord("Body").Set("Mesh", body), {0, 1});
  for (HeadDress kind : costume.HeadDresses) {
    AddHangar(set.Root, "Accessory", "AccessorySet", "Position", meshes, MakeHeadDress(kind, costume.Emblem));
  }
  for (Attachment kind : costume.Attachments) {
    AddHangar(set.Root, "AttachmentParts", "AttachmentSet", "Part", meshes, MakeAttachment(kind, costume.Emblem));
  }
  const Textures textures = WriteColors(pictures, costume.Colors);
  for (const char* slot : {slots::Costume, slots::BareSkin}) {
    // The set receives the bare slot and the hangar the same slot with its textures, so a slot
    // missing in one of them would have no partner in the other. Cloth and skin share the same
    // pictures.
    AddRecipe(set.Root, "MaterialPalette[]", slot);
    AddRecipe(hangar.Root, "MaterialSources[]", slot, textures);
  }
  meshes.Write(name, set);
  pictures.Write(name, hangar);
}

void WriteSkins(const Content& content, const Creature& creature) {
  const Sculpture shape = creature.Sculpt();
  const std::vector<content::Picture> faces = creature.Faces();
  // Shape and mesh are the same for all skins, so they are made once and written into each bundle.
  // The mapping depends on whether there are faces and has to agree with the pictures chosen
  // below: colours alone, or colours with a drawing beside them.
  const engine::MeshData mesh =
      MeshOf({&shape}, {.Bones = &creature, .Mapping = faces.empty() ? InColors : PlaceBesideDrawing});
  for (const Creature::Skin& skin : creature.Skins()) {
    const Folder folder = Folder::OfBundle(content, skin.Name + ".abo");
    Layout set("OneSkinMeshSet");
    AddPaletteNumbers(set.Root.AddRecord("Body").Set("Mesh", folder.Write("body", mesh)), {0});
    for (const Piece& piece : skin.Attachments)
      AddHangar(set.Root, "AttachmentParts", "AttachmentSet", "Part", folder, piece);
    // A change of the eyes replaces the whole picture, so each has the colours too.
    for (size_t i = 0; i < faces.size(); i++) {
      set.Root.AddValue("Textures",
                        folder.Write("eyes_" + std::to_string(i), WithDrawing(PaintColors(skin.Colors), faces[i])));
    }
    if (faces.empty()) {
      AddRecipe(set.Root, "MaterialPalette[]", slots::Costume, WriteColors(folder, skin.Colors));
    } else {
      // The mask needs the same arrangement as the pictures of the eyes, or its areas would fall
      // on the wrong places. The part beside it is filled with empty ink, so that the drawing
      // belongs to no area.
      content::Picture noAreas(DrawingSize, DrawingSize);
      Fill(noAreas, [](Vec2) { return Ink{}; });
      AddRecipe(set.Root, "MaterialPalette[]", slots::Default,
                {"eyes_0", folder.Write("areas", WithDrawing(PaintMask(), noAreas))});
    }
    folder.Write(skin.Name, set);
  }
}

void WriteWeaponRack(const Content& content) {
  const std::string name = "weaponrack";
  const Folder folder = Folder::OfBundle(content, name);
  Layout rack("WeaponRack");
  for (const Person& person : Cast()) {
    // The burst shape is made for imps too but not passed on; a null pointer leaves them with the
    // glow. It lives until the end of the round, which is long enough for the call that points to
    // it.
    const Sculpture burst = MakeWeapon(person, true);
    AddWeapon(rack.Root, folder, WeaponName(person), OwnCostume(person).Colors, MakeWeapon(person, false),
              person.IsImp() ? nullptr : &burst);
  }
  AddWeapon(rack.Root, folder, PhoneName, {.Ribbon = 0xFF9CC0, .Stone = 0xB8E8FF}, MakePhone(), nullptr);
  folder.Write(name, rack);
}

void WriteProp(const Content& content, const Prop& prop) { WritePiece(content, "PropSet", prop.Piece, prop.Colors); }

// Colours that are not named here keep the defaults of Colors.
void WriteExHeadParts(const Content& content) {
  WritePiece(content, "ExHeadPartsSet", MakeDrowsiness(),
             {.Second = 0xD0ECFF, .Trim = 0xFFE890, .Stone = 0xB898F0, .Metal = 0xE8DCFF});
}

// Every motion gets a bundle of its own, and the clip inside bears the same name. The repertoire
// must have its Bones set, since each motion is sampled on them.
void WriteMotions(const Content& content, const Repertoire& repertoire) {
  for (const Motion& motion : repertoire.Motions) {
    const std::string clip = repertoire.Clip(motion.Name);
    Folder::OfBundle(content, clip).Write(clip, Sampled(motion, *repertoire.Bones));
  }
}

}  // namespace characters
