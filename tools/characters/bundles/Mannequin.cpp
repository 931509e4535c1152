#include "tools/characters/bundles/Mannequin.h"

#include "tools/characters/bundles/FaceBundles.h"
#include "tools/characters/bundles/HairBundles.h"
#include "tools/characters/bundles/Recipes.h"
#include "tools/characters/bundles/Templates.h"
#include "tools/characters/clothes/HeadDress.h"
#include "tools/characters/clothes/Tailoring.h"
#include "tools/characters/creatures/Creature.h"
#include "tools/characters/export/Export.h"
#include "tools/characters/head/Expressions.h"
#include "tools/characters/head/Head.h"
#include "tools/characters/motion/Repertoire.h"
#include "tools/characters/paint/FacePainting.h"
#include "tools/characters/things/Weapons.h"

namespace characters {

namespace {

using MaterialValues = std::vector<std::pair<const char*, std::string>>;

std::string WriteMaterial(const Folder& folder, const std::string& shader, const MaterialValues& values) {
  Layout material("Material");
  material.Root.Set("Shader", "Character/" + shader);
  for (auto& [property, value] : values) material.Root.Set(property, value);
  return folder.Write("material/" + shader, material);
}

Element Dressed(Element renderer, const std::vector<std::string>& materials) {
  for (const std::string& material : materials) renderer.AddValue("SharedMaterials", material);
  return renderer;
}

void AddPlainFace(Element head, const Folder& folder, const Person& person) {
  const Face face = MakeFace(person);
  const std::string picture = folder.Write("face", PaintFace(person, Look::Normal));
  auto drawn = [&](const char* shader) { return WriteMaterial(folder, shader, {{"_MainTex", picture}}); };
  auto add = [&](const FaceMesh& mesh, const std::vector<std::string>& materials) {
    Dressed(AddDrawn(head, folder, mesh, HeadJoint), materials);
  };
  Dressed(head.AddObject("head_mesh", {}, "MeshRenderer").Set("Mesh", WriteHeadMesh(folder)),
          {WriteMaterial(folder, "Skin", {{"_MainTex", picture}, {"_BackLight", "1"}})});
  add(face.Rouge, {WriteMaterial(folder, "Face/Ground", {{"_MainTex", picture}, {"_Color", "#ffffff80"}})});
  add(face.Eyes, {drawn("Face/White"), drawn("Face")});
  for (const FaceMesh& mesh : {face.Irises[0], face.Irises[1], face.Lights[0], face.Lights[1]})
    add(mesh, {drawn("Face/Iris")});
  add(face.Mouth, {drawn("Face")});
  add(face.Brows, {drawn("Face/Brow")});
}

void AddPlainHair(Element head, const Folder& folder, const Person& person, const std::string& cloth) {
  const HairModel hair = MakeHair(person.Hair, person.Fringe);
  const Vec3 roots = Rgb(person.Complexion.Hair);
  const std::string material = WriteMaterial(folder, "Hair",
                                             {{"_Color", ColorText(roots)},
                                              {"_HColor", ColorText(Rgb(person.Complexion.HairTip))},
                                              {"_SColor", ColorText(ShadeOf(roots))},
                                              {"_BackLight", "1"}});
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
  auto addRigid = [&](Element parent, const std::string& name, const Sculpture& shape, Vec3 origin) {
    Dressed(parent.AddObject(name, {}, "MeshRenderer").Set("Mesh", folder.Write(name, MeshOf({&shape}, {origin}))),
            {cloth});
  };
  const Sculpture body = MakeDressedBody(costume);
  const BodyObjects bones = AddBody(root, skeleton);
  Dressed(bones.Renderer, {cloth}).Set("Mesh", folder.Write("body", MeshOf({&body}, {.Bones = &skeleton})));
  const Element head = bones.ByBone[skeleton.Head];
  AddPlainFace(head, folder, person);
  AddPlainHair(head, folder, person, cloth);
  for (HeadDress kind : costume.HeadDresses)
    addRigid(head, "head_dress", MakeHeadDress(kind, costume.Emblem).Shape, HeadJoint);
  addRigid(bones.ByBone[skeleton.Sides[1].Holder], "wand", MakeWeapon(person, false), {});
}

void AddPlayer(Element root, const Folder& folder, const Repertoire& repertoire,
               const std::vector<std::pair<std::string, std::string>>& clips) {
  Element player = root.AddComponent("ClipPlayer").Set("PlayOnStart", "true");
  for (auto& [tag, motion] : clips) {
    const std::string clip = folder.Write("motion/" + tag, Sampled(repertoire.Find(motion), *repertoire.Bones));
    player.AddRecord("Clips[]").Set("Clip", clip);
    if (tag == clips.front().first) player.Set("DefaultClip", clip);
  }
}

// Until the gallery shows puppets.
void WriteGalleryFigures(const std::filesystem::path& content) {
  for (const Person& person : Cast()) {
    if (person.IsImp() && person.Name != "en01") continue;
    const Folder folder = Folder::OfResources(content, "character/" + person.Name + "/");
    Layout layout("GalleryFigure");
    AddPlainPerson(layout.Root.Set("name", person.Name), folder, person);
    layout.Root.AddObject("foot_shadow");
    const bool isImp = person.IsImp();
    AddPlayer(layout.Root, folder, RepertoireOf(person),
              {{"idle", isImp ? "battle-idle_l" : "weapon-idle_l"},
               {"appeal", isImp ? "wave_o" : "greeting_o"},
               {"walk", "walk_l"},
               {"attack", "arts_o"},
               {"cast", "magic_o"},
               {"hit", "damage_o"},
               {"fall", "death_o"},
               {"down", "breakdown_l"},
               {"victory", "victory_o"}});
    const Face face = MakeFace(person);
    for (const Expression& expression : Expressions()) {
      Layout clip("Clip");
      clip.Root.Set("Length", 1).Set("Wrap", "Loop");
      for (const FaceMesh* mesh : face.Meshes()) {
        for (size_t i = 0; i < mesh->Mesh.Shapes.size(); i++) {
          clip.Root.Add("Track")
              .Set("path", mesh->Name)
              .Set("field", "Shapes[" + std::to_string(i) + "]")
              .Set("keys", "0 " + std::to_string(WeightOf(expression.Weights, mesh->Mesh.Shapes[i].Name)));
        }
      }
      layout.Root.AddValue(
          "_expressions",
          folder.Write("expression/" + (expression.Name == "default" ? "rest" : expression.Name), clip));
    }
    folder.Write("figure", layout);
  }
  const Folder folder = Folder::OfResources(content, "character/drake/");
  Layout layout("GalleryFigure");
  const Sculpture skin = TheDrake().Sculpt();
  const Textures colors = WriteColors(folder, TheDrake().Skins()[0].Colors);
  Dressed(AddBody(layout.Root.Set("name", "drake"), TheDrake()).Renderer,
          {WriteMaterial(folder, "Costume", {{"_MainTex", colors.Main}, {"_RgbMask", colors.Mask}})})
      .Set("Mesh", folder.Write("body", MeshOf({&skin}, {.Bones = &TheDrake()})));
  layout.Root.AddObject("foot_shadow");
  AddPlayer(layout.Root, folder, RepertoireOf(TheDrake()),
            {{"idle", "battle-idle_l"},
             {"appeal", "greeting_o"},
             {"walk", "breakdown_l"},
             {"attack", "arts_o"},
             {"cast", "magic_o"},
             {"hit", "damage_o"},
             {"fall", "death_o"},
             {"down", "sleep_l"},
             {"victory", "support_o"}});
  folder.Write("figure", layout);
}

}  // namespace

void WriteMannequin(const std::filesystem::path& content) {
  const Folder folder = Folder::OfResources(content, "mannequin/");
  const Person& model = PersonCalled("ao");
  Layout layout("Object");
  AddPlainPerson(layout.Root, folder, model);
  AddPlayer(layout.Root, folder, RepertoireOf(model), {{"idle", motions::WeaponIdle}, {"walk", "walk_l"}});
  folder.Write("figure", layout);
  WriteGalleryFigures(content);
}

}  // namespace characters
