/*
 * Writes the templates that hold the puppets together: the material rack, three humanoids and one
 * puppet for each creature. WriteTemplates runs these steps in turn, and each builds a Layout in
 * memory and writes it once it is complete. A HumanoidWriter does all that the humanoids share in
 * its constructor, after which WriteHumanoids adds what differs, such as shadows and colours.
 * People and creatures both get their renderer and bones from AddBody. Most links between objects
 * are made by name, so a name given to AddObject has to match the one given to Point.
 */
#include "tools/characters/bundles/Templates.h"

#include "tools/characters/bundles/Bundles.h"
#include "tools/characters/bundles/Recipes.h"
#include "tools/characters/export/Export.h"
#include "tools/characters/head/Head.h"
#include "tools/characters/motion/HandPoses.h"

namespace characters {

namespace {

constexpr Springiness Cloth{.Stiffness = 0.050f, .Drag = 0.35f, .Mass = 0.10f};
const std::string SquarePath = "3dCore/Mesh/foot_shadow";

Folder PuppetFolder(const Content& content) { return Folder::OfResources(content, "3dCore/Prefab/Puppet/"); }

void WriteMaterialRack(const Content& content) {
  // One row for each slot. Rows that leave out the third value are not shaded and get no
  // "_BackLight".
  constexpr struct {
    const char *Slot, *Shader;
    bool IsShaded = false;
  } materials[] = {{slots::Default, "Costume", true},
                   {slots::FootShadow, "FootShadow"},
                   {slots::Brow, "Face/Brow"},
                   {slots::Costume, "Costume", true},
                   {slots::BareSkin, "Costume", true},
                   {slots::Head, "Skin", true},
                   {slots::EyeWhite, "Face/White"},
                   {slots::Lines, "Face"},
                   {slots::Iris, "Face/Iris"},
                   {slots::ComicEye, "ComicEye"},
                   {slots::Rouge, "Face/Ground"},
                   {slots::Hair, "Hair", true},
                   {slots::Unlit, "Unlit"},
                   {slots::Tears, "UnlitAlpha"}};
  const Folder folder = Folder::OfResources(content, "");
  Layout rack("MaterialRack");
  rack.Root.Set("Default", MaterialPath(slots::Default));
  for (auto& entry : materials) {
    Layout material("Material");
    material.Root.Set("Shader", std::string("Character/") + entry.Shader);
    if (entry.IsShaded) material.Root.Set("_BackLight", 1);  // they meet the player at night: at home and in battle
    // Write gives back the reference that the rack stores, so each material is written while its
    // row is added, before the rack itself.
    rack.Root.AddRecord("Items[]")
        .Set("Kind", entry.Slot)
        .Set("Reference", folder.Write(MaterialPath(entry.Slot), material));
  }
  folder.Write("3dCore/Prefab/Rack/MaterialRack", rack);
  // The square lies flat and reaches from -1 to 1, so that a scale equal to the radius gives the
  // right size. Both triangles turn the same way, 0-2-1 and 1-2-3, and therefore face the same
  // side; swapping two corners in one of them would turn that half over.
  folder.Write(SquarePath, engine::MeshData{.Vertices = {{-1, 0, -1}, {1, 0, -1}, {-1, 0, 1}, {1, 0, 1}},
                                            .Uv = {{0, 0}, {1, 0}, {0, 1}, {1, 1}},
                                            .Triangles = {0, 2, 1, 1, 2, 3}});
}

// A square of that radius below the shadow's object; gives its holder. Without a radius it waits for the game's mesh.
Element AddShadowHolder(Element shadow, const char* field, const std::string& name, float radius, float falloff) {
  // Radii are given in heads and converted here. A radius of 0.8 scales the square by 0.8 *
  // MetresOfHead along x and z, which makes it twice that wide; y stays at 1 because the square is
  // flat.
  const float metres = radius * MetresOfHead;
  Element square = shadow.AddObject(name, {}, "MeshRenderer").Set("enabled", "false");
  if (radius > 0) square.Set("scale", Vec3(metres, 1, metres)).Set("Mesh", SquarePath);
  square.AddValue("SharedMaterials", MaterialPath(slots::FootShadow));
  Element holder = shadow.AddRecord(field)
                       .Point("Reference", name)
                       .Set("FalloffDistance", falloff)
                       .Set("Height", 0.005f)
                       .Set("Color", "#7a6ca8");
  // Without textures this is only the base material of the slot.
  AddRecipe(holder, "Source", slots::FootShadow);
  return holder;
}

Element AddShadow(Element root, const char* kind) {
  return root.AddObject("foot_shadow", {}, kind).Set("id", "FootShadow");
}

// It lies below the hips and pales as they rise.
void AddRoundShadow(Element root, float radius) {
  AddShadowHolder(AddShadow(root, "FootSimpleCircleShadow"), "Shadow", "shadow_mesh", radius, 0.3f)
      .Point("Root", "hips");
}

// It follows her stance.
void AddStanceShadow(Element root) {
  // The radius of 0 leaves out scale and mesh, so the sizes set below and the link to "body_mesh"
  // take their place.
  Element holder = AddShadowHolder(AddShadow(root, "FootCircleShadow"), "Shadow", "shadow_mesh", 0, 0.8f);
  holder.Point("Root", "Joint_root")
      .Point("Hip", "hips")
      .Point("FootStampLeft", "foot_stamp_L")
      .Point("FootStampRight", "foot_stamp_R");
  holder.Point("SkinnedMesh", "body_mesh")
      .Set("FrontScale", 2)
      .Set("SideScale", 2.4f)
      .Set("MinSize", 0.36f)
      .Set("MaxSize", 0.6f);
}

// From `from` to `to`, counted from the bone; a ball when they are the same.
void AddTouchable(Element tools, Element bone, const char* kind, const std::string& name, Vec3 from, Vec3 to,
                  float radius) {
  // The object sits halfway between both ends, since a collider extends equally to both sides of
  // its centre.
  Element collider =
      bone.AddObject("touch_" + name, (from + to) / 2, from == to ? "SphereCollider" : "CapsuleCollider");
  collider.Set("Radius", radius * MetresOfHead).Set("enabled", "false");
  // A capsule's height includes its round ends, hence the two radii. The trunk of a humanoid runs
  // from 1.72 down to 1.12 with a radius of 0.27, which gives 0.60 + 0.54 = 1.14 heads. A capsule
  // stands along y by itself, so it is turned from there to the line between the ends; for the
  // upright trunk that is no turn at all.
  if (from != to)
    collider.Set("Height", (Distance(from, to) + 2 * radius) * MetresOfHead)
        .SetTurn(Quat::FromTo({0, 1, 0}, from - to));
  tools.AddRecord("Colliders[]").Set("Kind", kind).Point("Collider", "touch_" + name);
}

class HumanoidWriter {
public:
  // Members are set up in the order of their declaration, not of this list: Template comes before
  // Tools, which is a record in it, and `_skeleton` before `_bones`, which is built from it. Keep
  // that order when adding members. `_bones` keeps only the BoneObjects part of what AddBody
  // returns; the renderer is reached by its name, "body_mesh".
  explicit HumanoidWriter(const char* tag)
      : Template(tag), Tools(Template.Root.AddRecord("Tools")), _bones(AddBody(Template.Root, _skeleton)) {
    Template.Root.AddRecord("Parts").Point("Body", "body_mesh");
    AddBoneSet();
    AddHands();
    AddTouchables();
    AddObstacles();
    _bones.List(Template.Root, "SwingBone");
  }

  // Open to WriteHumanoids, which adds shadows and colours after the constructor is done.
  Layout Template;
  Element Tools;

private:
  void AddBoneSet();
  void AddHands();
  void AddTouchables();
  void AddObstacles();
  const std::string& NameOf(int bone) const { return _skeleton.Bones()[bone].Name; }

  const BodySkeleton& _skeleton = SkeletonOfBodies();
  BoneObjects _bones;
};

void HumanoidWriter::AddBoneSet() {
  Template.Root.AddObject("TargetTransferObject");
  _bones.ByBone[_skeleton.Head].AddObject("look_target_puppet", {0, 0.315f, 6});
  Element set =
      Template.Root.AddRecord("Bones").Point("JointRoot", "Joint_root").Point("EffectAttach", "effect_attach");
  set.Point("Hips", NameOf(_skeleton.Hips))
      .Point("Chest", NameOf(_skeleton.Chest))
      .Point("Head", NameOf(_skeleton.Head));
  // The bone is chosen by a pointer to a member of Limbs, so one call serves both sides. It counts
  // on Sides[0] being the left one, while the other methods ask for the sign of `Side`.
  auto addPair = [&](Element owner, const char* field, int BodySkeleton::Limbs::*bone) {
    owner.AddRecord(field)
        .Point("Left", NameOf(_skeleton.Sides[0].*bone))
        .Point("Right", NameOf(_skeleton.Sides[1].*bone));
  };
  addPair(set, "Weapon", &BodySkeleton::Limbs::Holder);
  addPair(set, "Shoulder", &BodySkeleton::Limbs::UpperArm);
  addPair(set, "Ankle", &BodySkeleton::Limbs::Foot);
  Element rig = Template.Root.AddRecord("Proportion");
  rig.AddRecord("Reference").Point("Root", "Joint_root");  // the rest is found by name
  addPair(rig, "FootStamp", &BodySkeleton::Limbs::Stamp);
}

void HumanoidWriter::AddHands() {
  Element both = Template.Root.AddRecord("Hand");
  for (const BodySkeleton::Limbs& limbs : _skeleton.Sides) {
    Element hand = both.AddRecord(limbs.Side > 0 ? "Left" : "Right").Set("ChangeCurve", "0 0 0 0; 1 1 0 0");
    for (int i = 0; i < 5; i++) {
      // A copy, so that its first letter can be made a capital for the field's name while
      // FingerNames stays as it is.
      std::string field = BodySkeleton::FingerNames[i];
      field[0] = static_cast<char>(std::toupper(field[0]));
      const std::vector<int>& joints = limbs.Fingers[i];
      hand.AddRecord(field)
          .Point("Joint1", NameOf(joints[0]))
          .Point("Joint2", NameOf(joints[1]))
          .Point("Joint3", NameOf(joints[2]));
    }
  }
}

// The whole trunk, skirt and all, is one plain body.
void HumanoidWriter::AddTouchables() {
  // The ends come in as places in the whole body, but AddTouchable counts from the bone, so the
  // bone's own place is taken off both. The object is named after the bone, not the kind:
  // "ArmLeft" stands for two bones, and their colliders still need different names.
  auto add = [&](const std::string& kind, int bone, Vec3 from, Vec3 to, float radius) {
    AddTouchable(Tools, _bones.ByBone[bone], kind.c_str(), NameOf(bone), from - _skeleton[bone], to - _skeleton[bone],
                 radius);
  };
  // Both ends are the same on purpose, which makes it a ball.
  add("Head", _skeleton.Head, HeadMiddle + Vec3(0, 0.04f, -0.03f), HeadMiddle + Vec3(0, 0.04f, -0.03f), 0.56f);
  add("Body", _skeleton.Hips, {0, 1.72f, 0}, {0, 1.12f, 0}, 0.27f);
  for (const BodySkeleton::Limbs& limbs : _skeleton.Sides) {
    const std::string side = limbs.Side > 0 ? "Left" : "Right";
    const Vec3 palm = _skeleton[limbs.Hand] + limbs.ArmDirection * 0.07f;
    // Upper arm and forearm each get a capsule of the same kind. The forearm stops 0.06 before the
    // wrist, but its round end of 0.075 reaches 0.015 beyond it. The ball of the palm has its
    // middle 0.07 past the wrist and a radius of 0.11, so it begins 0.04 before the wrist and
    // leaves no gap.
    add("Arm" + side, limbs.UpperArm, _skeleton[limbs.UpperArm] + limbs.ArmDirection * 0.06f, _skeleton[limbs.Forearm],
        0.10f);
    add("Arm" + side, limbs.Forearm, _skeleton[limbs.Forearm], _skeleton[limbs.Hand] - limbs.ArmDirection * 0.06f,
        0.075f);
    add("Hand" + side, limbs.Hand, palm, palm, 0.11f);
    add("Leg" + side, limbs.Shin, _skeleton[limbs.Shin] + Vec3(0, 0.12f, 0),
        _skeleton[limbs.Foot] + Vec3(0, -0.02f, 0.02f), 0.115f);
  }
}

// Hair stays out of them.
void HumanoidWriter::AddObstacles() {
  // Here `middle` is counted from the bone already, unlike in AddTouchables. Offsets, radius and
  // height are stored as whole thousandths of a metre. A length of 0 makes a sphere, and the axis
  // then keeps its default.
  auto add = [&](int bone, Vec3 middle, float radius, float length = 0, const char* axis = "YAxis") {
    auto thousandths = [](float metres) { return std::round(metres * 1000); };
    const Vec3 offset = InEngine(middle);
    Element obstacle = _bones.ByBone[bone].AddComponent("SwingStaticBone").Set("id", "SwingCollision[]");
    obstacle.Set("Kind", length > 0 ? "Capsule" : "Sphere").Set("Axis", axis);
    obstacle.Set("OffsetX", thousandths(offset.x))
        .Set("OffsetY", thousandths(offset.y))
        .Set("OffsetZ", thousandths(offset.z));
    obstacle.Set("RadiusInt", thousandths(radius * MetresOfHead)).Set("Height", thousandths(length * MetresOfHead));
  };
  add(_skeleton.Head, -HeadJoint, 0.40f);
  add(_skeleton.Chest, {0, 0.04f, 0}, 0.17f, 0.66f);
  add(_skeleton.Neck, {0, -0.10f, 0}, 0.11f, 0.72f, "XAxis");  // the shoulders
  add(_skeleton.Hips, {0, -0.22f, 0}, 0.42f);
}

void WriteHumanoids(const Content& content) {
  HumanoidWriter facial("FacialPuppet"), burst("BurstPuppet"), simple("SimplePuppet");
  AddStanceShadow(facial.Template.Root);
  for (HumanoidWriter* writer : {&burst, &simple}) AddRoundShadow(writer->Template.Root, 0.8f);
  for (HumanoidWriter* writer : {&facial, &burst}) AddColorSet(writer->Tools, "ColorParameter", {});
  // Takes the last entry of Elements, so "dark" has to stay at the end of that table.
  AddColorSet(simple.Tools, "ColorParameter",
              ColorSetOf(Elements[std::size(Elements) - 1]));  // imps belong to the dark
  AddRecoloring(burst.Tools.AddRecord("BurstParameter").Set("Outline", BurstOutline), "Costume", {.Brightness = 0.07f});
  PuppetFolder(content).Write("facial_puppet", facial.Template);
  PuppetFolder(content).Write("burst_puppet", burst.Template);
  PuppetFolder(content).Write("simple_puppet", simple.Template);
}

// Many feet have a shadow each.
void AddShadowOf(Element root, const Creature& creature) {
  if (creature.Feet.size() <= 2) return AddRoundShadow(root, creature.About.Shadow);
  Element shadow = AddShadow(root, "FootShadow");
  // The trunk's shadow is 2.4 times as wide as that of a foot: with a Shadow of 0.5 it gets a
  // radius of 1.2.
  AddShadowHolder(shadow, "Shadows[]", "hips_shadow", 2.4f * creature.About.Shadow, 0.5f).Point("FootStamp", "hips");
  // The bones marked as fixed are the ones that get a shadow of their own.
  for (const Skeleton::Bone& bone : creature.Bones()) {
    if (bone.IsFixed)
      AddShadowHolder(shadow, "Shadows[]", bone.Name + "_shadow", creature.About.Shadow, 2)
          .Point("FootStamp", bone.Name);
  }
}

void WriteCreature(const Content& content, const Creature& creature) {
  const Creature::Facts& about = creature.About;
  // True when the number is not an empty string; the pointer itself must not be null, as its first
  // character is read.
  const bool isUnique = *about.Number;  // the others are kinds of puppet by themselves
  Layout layout(isUnique ? "UniquePuppet" : (about.Kind + std::string("Puppet")).c_str());
  const BoneObjects bones = AddBody(layout.Root.Point("Body", "body_mesh"), creature);
  layout.Root.AddRecord("Bones").Point("JointRoot", "Joint_root").Point("EffectAttach", "effect_attach");
  Element tools = layout.Root.AddRecord("Tools"), rig = layout.Root.AddRecord("Proportion");
  if (isUnique) AddColorSet(tools.Set("Kind", about.Kind), "ColorParameter", {});
  for (auto [kind, bone, ball] : {std::tuple("Head", creature.Head, about.Head), {"Body", creature.Hips, about.Body}}) {
    // The same point serves as both ends below, so head and body become balls.
    const Vec3 middle = ball.Middle - creature[bone];
    AddTouchable(tools, bones.ByBone[bone], kind, creature.Bones()[bone].Name, middle, middle, ball.Radius);
  }
  rig.AddRecord("Hips").Set("Name", "Hips").Point("Reference", "hips");
  rig.AddRecord("Head").Set("Name", "Head").Point("Reference", "head");
  rig.AddRecord("Shapes[]").Set("Name", "Chest").Point("Reference", "chest");
  AddShadowOf(layout.Root, creature);
  PuppetFolder(content).Write(about.Name + std::string("_puppet"), layout);
}

}  // namespace

std::string MaterialPath(const char* slot) { return std::string("3dCore/Material/") + slot; }

BodyObjects AddBody(Element root, const Skeleton& skeleton) {
  // The root bone is named here before its object is added two lines further down.
  const Element renderer = root.AddObject("body_mesh", {}, "SkinnedRenderer").Point("RootBone", "Joint_root");
  root.AddObject("effect_attach");
  BodyObjects bones{AddBones(root.AddObject("Joint_root"), skeleton, Cloth), renderer};
  // Compares addresses, so only the one shared skeleton of people counts, not a copy of it.
  // Creatures leave here, because they have no Sides with fingers to bend.
  if (&skeleton != &SkeletonOfBodies()) return bones;
  for (const BodySkeleton::Limbs& limbs : SkeletonOfBodies().Sides) {
    for (int i = 0; i < 5; i++) {
      // Each joint of a finger gets the same bend, taken from the first hand pose.
      for (int joint : limbs.Fingers[i])
        bones.ByBone[joint].Set("rot", Vec3(0, 0, HandPoses().front().Fingers[i].Bend));
    }
  }
  return bones;
}

void WriteTemplates(const Content& content) {
  WriteMaterialRack(content);
  WriteHumanoids(content);
  for (const Creature* creature : Creatures()) WriteCreature(content, *creature);
}

}  // namespace characters
