/*
 * Builds one whole figure in a single layout. The body comes first, because its bones are the
 * parents of all the rest: face, hair and head dress hang below the head, the wand below a holder.
 * A player with two clips is added to the root. Where the game's sets name recipes and settings,
 * here finished materials are put straight on the renderers. The helpers write meshes, pictures,
 * materials and clips into one folder and put the returned names in the layout, which is written
 * last.
 */
#include "tools/characters/bundles/Mannequin.h"

#include "tools/characters/bundles/FaceBundles.h"
#include "tools/characters/bundles/HairBundles.h"
#include "tools/characters/bundles/Recipes.h"
#include "tools/characters/bundles/Templates.h"
#include "tools/characters/clothes/HeadDress.h"
#include "tools/characters/clothes/Tailoring.h"
#include "tools/characters/export/Export.h"
#include "tools/characters/head/Head.h"
#include "tools/characters/motion/Repertoire.h"
#include "tools/characters/paint/FacePainting.h"
#include "tools/characters/things/Weapons.h"

namespace characters {

namespace {

using MaterialValues = std::vector<std::pair<const char*, std::string>>;

// The file is named after the shader alone, so within one folder a shader can have one set of
// values. The repeated calls, such as those for the four irises and highlights, pass the same
// values and so write the same material again.
std::string WriteMaterial(const Folder& folder, const std::string& shader, const MaterialValues& values) {
  Layout material("Material");
  material.Root.Set("Shader", "Character/" + shader);
  for (auto& [property, value] : values) material.Root.Set(property, value);
  return folder.Write("material/" + shader, material);
}

// The order counts: the first material is for the first part of the mesh, and so on. Returns the
// renderer, so that calls can be chained.
Element Dressed(Element renderer, const std::vector<std::string>& materials) {
  for (const std::string& material : materials) renderer.AddValue("SharedMaterials", material);
  return renderer;
}

// All parts of the face read the same picture and differ in their shader.
void AddPlainFace(Element head, const Folder& folder, const Person& person) {
  const Face face = MakeFace(person);
  const std::string picture = folder.Write("face", PaintFace(person, Look::Normal));
  auto drawn = [&](const char* shader) { return WriteMaterial(folder, shader, {{"_MainTex", picture}}); };
  auto add = [&](const FaceMesh& mesh, const std::vector<std::string>& materials) {
    Dressed(AddDrawn(head, folder, mesh, HeadJoint), materials);
  };
  Dressed(head.AddObject("head_mesh", {}, "MeshRenderer").Set("Mesh", WriteHeadMesh(folder)),
          {WriteMaterial(folder, "Skin", {{"_MainTex", picture}, {"_BackLight", "1"}})});
  // The last two digits are the opacity: 0x80 of 0xff, about one half.
  add(face.Rouge, {WriteMaterial(folder, "Face/Ground", {{"_MainTex", picture}, {"_Color", "#ffffff80"}})});
  // The eyes have two parts, first the white and then the lines, in the same order as the palette
  // numbers of a full face.
  add(face.Eyes, {drawn("Face/White"), drawn("Face")});
  // Nothing turns these eyes, so the irises are measured from the head's joint like the rest and
  // need neither controller nor lever.
  for (const FaceMesh& mesh : {face.Irises[0], face.Irises[1], face.Lights[0], face.Lights[1]})
    add(mesh, {drawn("Face/Iris")});
  add(face.Mouth, {drawn("Face")});
  add(face.Brows, {drawn("Face/Brow")});
}

void AddPlainHair(Element head, const Folder& folder, const Person& person, const std::string& cloth) {
  const HairModel hair = MakeHair(person.Hair, person.Fringe);
  const Vec3 roots = Rgb(person.Complexion.Hair);
  // These are the colours that SetHairColors gives for a charge of 0: unmixed roots, tips as
  // highlight, and the shade of the roots.
  const std::string material = WriteMaterial(folder, "Hair",
                                             {{"_Color", ColorText(roots)},
                                              {"_HColor", ColorText(Rgb(person.Complexion.HairTip))},
                                              {"_SColor", ColorText(ShadeOf(roots))},
                                              {"_BackLight", "1"}});
  // Fringe and rest share the hair's material; the ribbons, the third part, get the cloth of the
  // costume.
  AddHairBones(
      Dressed(head.AddObject("hair_mesh", {}, "SkinnedRenderer").Set("Mesh", folder.Write("hair", HairMesh(hair))),
              {material, material, cloth}),
      hair);
}

void AddPlainPerson(Element root, const Folder& folder, const Person& person) {
  const Costume& costume = OwnCostume(person);
  const BodySkeleton& skeleton = SkeletonOfBodies();
  const Textures colors = WriteColors(folder, costume.Colors);
  const std::string cloth =
      WriteMaterial(folder, "Costume", {{"_MainTex", colors.Main}, {"_RgbMask", colors.Mask}, {"_BackLight", "1"}});
  // `origin` must be the point of the model in which the parent stands, or the piece would be
  // shifted. The name serves both the object and its mesh file.
  auto addRigid = [&](Element parent, const std::string& name, const Sculpture& shape, Vec3 origin) {
    Dressed(parent.AddObject(name, {}, "MeshRenderer").Set("Mesh", folder.Write(name, MeshOf({&shape}, {origin}))),
            {cloth});
  };
  const Sculpture body = MakeDressedBody(costume);
  const BodyObjects bones = AddBody(root, skeleton);
  // The body is the one piece here bound to the whole skeleton, so it is made with the bones
  // instead of an origin.
  Dressed(bones.Renderer, {cloth}).Set("Mesh", folder.Write("body", MeshOf({&body}, {.Bones = &skeleton})));
  const Element head = bones.ByBone[skeleton.Head];
  AddPlainFace(head, folder, person);
  AddPlainHair(head, folder, person, cloth);
  for (HeadDress kind : costume.HeadDresses)
    addRigid(head, "head_dress", MakeHeadDress(kind, costume.Emblem).Shape, HeadJoint);
  // The wand is passed without an origin, so it keeps its own coordinates below the holder.
  addRigid(bones.ByBone[skeleton.Sides[1].Holder], "wand", MakeWeapon(person, false), {});
}

// It plays the first.
void AddPlayer(Element root, const Folder& folder, const Repertoire& repertoire) {
  Element player = root.AddComponent("ClipPlayer").Set("PlayOnStart", "true");
  // The tag names both the file and the role of the clip, and the default clip below is chosen by
  // it and not by its place in the list.
  for (auto [tag, motion] : {std::pair<std::string, std::string>("idle", motions::WeaponIdle), {"walk", "walk_l"}}) {
    const std::string clip = folder.Write("motion/" + tag, Sampled(repertoire.Find(motion), *repertoire.Bones));
    player.AddRecord("Clips[]").Set("Clip", clip);
    if (tag == "idle") player.Set("DefaultClip", clip);
  }
}

}  // namespace

void WriteMannequin(const std::filesystem::path& content) {
  const Folder folder = Folder::OfResources(content, "mannequin/");
  // Body and clips must come from the same person, since the clips are sampled on the bones of her
  // repertoire.
  const Person& model = PersonCalled("ao");
  Layout layout("Object");
  AddPlainPerson(layout.Root, folder, model);
  AddPlayer(layout.Root, folder, RepertoireOf(model));
  folder.Write("figure", layout);
}

}  // namespace characters
