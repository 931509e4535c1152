/*
 * Writes a person's hair as one bundle for each kind of puppet: a simple set for an imp, a facial
 * and a burst set for the others. Mesh, bones and anchors are the same in each; the kinds differ
 * in the type of the layout and in the colour settings that AddStyle gives them. The mesh and the
 * bones have functions of their own because the mannequin wears the same hair.
 */
#include "tools/characters/bundles/HairBundles.h"

#include "tools/characters/bundles/Bundles.h"
#include "tools/characters/bundles/Recipes.h"
#include "tools/characters/export/Export.h"
#include "tools/characters/head/Head.h"

namespace characters {

namespace {

constexpr Springiness Locks{.Stiffness = 0.042f, .Drag = 0.20f, .Mass = 0.30f};

// Her magic shows in the tips, and `charge` 0…1 says how much.
void SetHairColors(Element holder, const Person& person, float charge) {
  // The light of her magic is the stone of her own costume, mixed with 45 percent white.
  const Vec3 light = Mix(Rgb(OwnCostume(person).Colors.Stone), Vec3(1, 1, 1), 0.45f);
  // The square keeps the roots almost unchanged at a low charge: 0.3 mixes in 0.4 * 0.09 = 0.036
  // of the tips' colour, 1 mixes in 0.4. The highlight follows the charge directly.
  const Vec3 roots = Mix(Rgb(person.Complexion.Hair), Rgb(person.Complexion.HairTip), 0.4f * charge * charge);
  holder.Set("Color", ColorText(roots)).Set("Highlight", ColorText(Mix(Rgb(person.Complexion.HairTip), light, charge)));
  holder.Set("Shadow", ColorText(ShadeOf(roots))).Set("Rim", "#fff8f2");
}

void AddStyle(Element set, const Folder& folder, const Person& person, PuppetKind kind) {
  Element style = set.AddRecord("HairStyle");
  const Textures textures = WriteColors(folder, OwnCostume(person).Colors);
  // One recipe for each part of HairMesh, in its order: fringe, rest, ribbons. The ribbons are
  // cloth and so take the costume's slot.
  for (const char* slot : {slots::Hair, slots::Hair, slots::Costume}) AddRecipe(style, "Palette[]", slot, textures);
  // A simple set has no settings to switch between, so its colours and outline go on the style
  // itself.
  if (kind == PuppetKind::Simple) return SetHairColors(style.Set("Outline", OwnOutline), person, 0);
  SetHairColors(AddSetting(style, "Fight", textures), person, 0.3f);
  // Both remaining kinds can fight, but the normal look belongs to the facial set, and the burst
  // and ex looks to the burst set.
  if (kind == PuppetKind::Facial) return SetHairColors(AddSetting(style, "Normal", textures), person, 0);
  SetHairColors(AddSetting(style, "Burst", textures, BurstOutline), person, 1);
  SetHairColors(AddSetting(style, "ExMode", textures), person, 0);
}

}  // namespace

engine::MeshData HairMesh(const HairModel& hair) {
  return MeshOf({&hair.Fringe, &hair.Rest, &hair.Ties}, {HeadJoint, &hair.Bones});
}

BoneObjects AddHairBones(Element root, const HairModel& hair) { return AddBones(root, hair.Bones, Locks, HeadJoint); }

// An imp gets the same name for either dress, so the hair preset lists one bundle under both
// styles.
std::string HairName(const Person& person, bool isDressed, PuppetKind kind) {
  return (kind == PuppetKind::Facial ? "hair_" : "battle_hair_") + person.Name +
         (isDressed && !person.IsImp() ? "_dressed" : "");
}

void WriteHair(const Content& content, const Person& person, bool isDressed) {
  using enum PuppetKind;
  // Made once, before the loop, because the kinds share the shape; each bundle still gets its own
  // copy of the mesh.
  const HairModel hair = MakeHair(isDressed ? person.DressedHair : person.Hair, person.Fringe);
  const engine::MeshData mesh = HairMesh(hair);
  for (PuppetKind kind : person.IsImp() ? std::vector{Simple} : std::vector{Facial, Burst}) {
    const std::string name = HairName(person, isDressed, kind);
    const Folder folder = Folder::OfBundle(content, name + ".abh");
    Layout layout(kind == Facial ? "FacialHairSet" : kind == Burst ? "BurstHairSet" : "SimpleHairSet");
    layout.Root.AddComponent("SkinnedRenderer").Set("Mesh", folder.Write("hair", mesh));
    AddHairBones(layout.Root, hair).List(layout.Root, "SwingBones");
    Element positions = layout.Root.AddRecord("AccessoryPosition");
    for (auto& [anchor, place] : Anchors()) {
      // The object and the field that points to it both bear the anchor's name. Its place is
      // measured from the head's joint, in which the root stands.
      layout.Root.AddObject(anchor, place - HeadJoint);
      positions.Point(anchor, anchor);
    }
    AddStyle(layout.Root, folder, person, kind);
    folder.Write(name, layout);
  }
}

}  // namespace characters
