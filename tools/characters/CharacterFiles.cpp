#include "tools/characters/CharacterFiles.h"

#include "tools/characters/Body.h"
#include "tools/characters/BodyMotions.h"
#include "tools/characters/Costume.h"
#include "tools/characters/Creature.h"
#include "tools/characters/Expressions.h"
#include "tools/characters/Head.h"
#include "tools/characters/Ornaments.h"
#include "tools/characters/Painting.h"
#include "tools/characters/Templates.h"

namespace fs = std::filesystem;

namespace characters {

namespace {

constexpr Springiness Cloth{.Stiffness = 0.040f, .Drag = 0.22f, .Mass = 0.10f};
constexpr Springiness Locks{.Stiffness = 0.042f, .Drag = 0.20f, .Mass = 0.30f};
constexpr Springiness Tail{.Stiffness = 0.024f, .Drag = 0.22f, .Mass = 0};

// Where glasses sit, and tears, which puppets hang there.
Vec3 BetweenEyes() { return {0, -0.13f, FaceDepth(0, -0.13f)}; }

// Where accessories are worn, from the middle of the head.
std::vector<std::pair<const char*, Vec3>> HairAnchors() {
  constexpr float above = 0.09f;
  return {{"BackC", OnHair(180, 0, above)}, {"BackUc", OnHair(180, 38, above)}, {"FrontC", OnHair(0, 38, above)},
          {"GrassC", BetweenEyes()},        {"SideL", OnHair(88, 4, above)},    {"SideR", OnHair(-88, 4, above)},
          {"TopC", OnHair(0, 90, above)},   {"TopL", OnHair(62, 46, above)},    {"TopLb", OnHair(126, 46, above)},
          {"TopR", OnHair(-62, 46, above)}, {"TopRb", OnHair(-126, 46, above)}, {"HeadC", {}}};
}

// Hair stays out of it.
void AddObstacle(Element bone, Vec3 middle, float radius, float length = 0, const char* axis = "YAxis") {
  auto thousandths = [](float metres) { return std::round(metres * 1000) + 0.0f; };
  Vec3 offset = InEngine(middle);
  bone.AddComponent("SwingStaticBone")
      .Set("Kind", length > 0 ? "Capsule" : "Sphere")
      .Set("OffsetX", thousandths(offset.x))
      .Set("OffsetY", thousandths(offset.y))
      .Set("OffsetZ", thousandths(offset.z))
      .Set("RadiusInt", thousandths(radius * MetresOfHead))
      .Set("Height", thousandths(length * MetresOfHead))
      .Set("Axis", axis);
}

// Body, face, hair and wand are templates of their own, so that a puppet can exchange each.
class Writer {
public:
  Writer(const fs::path& content, const Character& character)
      : _character(character),
        _folder(content, character.Name),
        _shared(SharedFolder(content)),
        _neck(_skeleton[_skeleton.Head] - HeadMiddle) {}

  // `pace` 0…1: see WriteExpressions.
  void Write(float pace);

private:
  void WriteMaterials();
  std::string WriteBody() const;
  std::string WriteHead() const;
  // `place` is that of its object, from the joint of the head.
  Element AddDrawn(Element parent, FaceMesh drawn, Vec3 place = {}) const;
  std::string WriteFace(const std::vector<FaceMesh>& drawn) const;
  std::string WriteHair() const;
  std::string WriteWand() const;

  const Character& _character;
  Folder _folder, _shared;
  BodySkeleton _skeleton;
  Vec3 _neck;  // the head's joint, in which face and hair stand, from the middle of the head
  std::map<std::string, std::string> _materials;
};

void Writer::WriteMaterials() {
  const Colors& colors = _character.Colors;
  auto write = [&](const std::string& name, const char* shader, const std::map<std::string, std::string>& values) {
    _materials[name] = WriteMaterial(_folder, name, shader, values);
  };
  auto painted = WriteColors(_folder, colors);
  write("costume", "Costume", painted);
  write("skin", "Skin", painted);
  std::map<std::string, std::string> hair{{"_Color", ColorText(colors.Hair)},
                                          {"_HColor", ColorText(colors.HairTip)},
                                          {"_SColor", ShadeOfHair(colors)},
                                          {"_RimColor", "#fff8f2"},
                                          {"_BackLight", "1"}};
  write("hair", "Hair", hair);
  write("fringe", "Fringe", hair);
  std::map<std::string, std::string> drawn{{"_MainTex", _folder.Write("drawn", PaintFace(colors))}};
  write("face", "Face", drawn);
  write("ground", "Face/Ground", drawn);
  write("white", "Face/White", drawn);
  write("iris", "Face/Iris", drawn);
  write("brow", "Face/Brow", drawn);
  write("comic", "ComicEye", {{"_MainTex", _shared.Path("comic_eyes_1")}});
  write("tears", "UnlitAlpha", {{"_MainTex", _shared.Path("tears")}});
}

std::string Writer::WriteBody() const {
  Sculpture body;
  MakeBody(body, _skeleton, _character);
  MakeCostume(body, _skeleton, _character);
  Layout layout("Object");
  std::string mesh = _folder.Write("body", SkinnedMesh({&body}, _skeleton));
  auto bones = AddBody(layout, _skeleton, mesh, _materials.at("costume"), Cloth, 0.78f);
  bones.at(_skeleton.Head).AddObject("look_target_puppet", {0, 0.3f, 0.4f});
  AddObstacle(bones.at(_skeleton.Head), -_neck, 0.40f);
  AddObstacle(bones.at(_skeleton.Chest), {0, 0.04f, 0}, 0.17f, 0.66f);
  AddObstacle(bones.at(_skeleton.Neck), {0, -0.10f, 0}, 0.11f, 0.72f, "XAxis");  // the shoulders
  AddObstacle(bones.at(_skeleton.Hips), {0, -0.22f, 0}, 0.42f);
  return _folder.Write("body", layout);
}

std::string Writer::WriteHead() const {
  Sculpture skin, skull;
  MakeHead(skin, skull);
  for (float side : {-1.0f, 1.0f}) {
    skin.Ball({side * 0.440f, -0.12f, 0}, {0.034f, 0.070f, 0.045f}, 5, 6, Tint::Skin, On(0));
  }
  for (Point& point : skull.Points()) {
    point.Tint = Tint::Hair;
    point.Look.Shine = {0, -1};
  }
  return _folder.Write("head", RigidMesh({&skin, &skull}, _neck));
}

Element Writer::AddDrawn(Element parent, FaceMesh drawn, Vec3 place) const {
  Vec3 origin = drawn.Pivot == Vec3() ? _neck + place : Vec3();
  for (Vec3& vertex : drawn.Mesh.Vertices) vertex = InEngine(vertex - origin);
  for (engine::BlendShape& shape : drawn.Mesh.Shapes) {
    for (auto& move : shape.Moves) move.Way = InEngine(move.Way);
  }
  drawn.Mesh.Bones = {{drawn.Name, {}}};
  for (std::string& material : drawn.Materials) material = _materials.at(material);
  Element renderer = parent.AddObject(drawn.Name, place, "SkinnedRenderer").Set("RootBone", "#face");
  Dress(renderer, _folder.Write(drawn.Name, drawn.Mesh), drawn.Materials);
  for (float weight : drawn.Shapes) renderer.AddValue("Shapes", std::to_string(static_cast<int>(weight)));
  return renderer;
}

std::string Writer::WriteFace(const std::vector<FaceMesh>& drawn) const {
  Layout layout("Object");
  Element face = layout.Root.Set("key", "face");
  Dress(face.AddObject("head_mesh", {}, "MeshRenderer"), WriteHead(), {_materials.at("skin"), _materials.at("hair")});
  std::map<std::string, Element> holders{{"", face}};
  for (const FaceMesh& mesh : drawn) {
    std::string holder = HolderOf(mesh);
    if (!holders.contains(holder)) holders.emplace(holder, face.AddObject(holder, mesh.Pivot - _neck));
    AddDrawn(holders.at(holder), mesh);
  }
  AddDrawn(face, MakeComicEyes()).Set("active", "false");
  AddDrawn(face, MakeTears(), BetweenEyes() - _neck).Set("active", "false");
  return _folder.Write("face", layout);
}

std::string Writer::WriteHair() const {
  HairModel hair = MakeHair(_character, _neck);
  Sculpture dress;
  MakeHeadDress(dress, _character, hair);
  Layout layout("SkinnedRenderer");
  Dress(layout.Root, _folder.Write("hair", SkinnedMesh({&hair.Fringe, &hair.Rest, &dress}, hair.Bones, _neck)),
        {_materials.at("fringe"), _materials.at("hair"), _materials.at("costume")});
  AddBones(layout.Root, hair.Bones, 1, Locks);
  for (auto& [name, place] : HairAnchors()) layout.Root.AddObject(name, place - _neck);
  return _folder.Write("hair", layout);
}

std::string Writer::WriteWand() const {
  Sculpture wand;
  MakeWand(wand, _character.Emblem);
  Layout layout("MeshRenderer");
  Dress(layout.Root, _folder.Write("wand", RigidMesh({&wand})), {_materials.at("costume")});
  layout.Root.AddObject("wand_tip", {0, 0.69f, 0});
  return _folder.Write("wand", layout);
}

void Writer::Write(float pace) {
  WriteMaterials();
  std::vector<FaceMesh> face = MakeFace(_character);
  Layout layout("Use");
  layout.Root.Set("template", WriteBody()).Set("name", _character.Name).Set("scale", Vec3(1, 1, 1) * _character.Height);
  Element figure = AddMotions(layout, _folder, _skeleton, BodyMotions(_character, _skeleton));
  figure.Set("_face", WriteFace(face)).Set("_hair", WriteHair()).Set("_weapon", WriteWand());
  for (const std::string& clip : WriteExpressions(_folder, face, pace)) figure.AddValue("_expressions", clip);
  _folder.Write("figure", layout);
}

// All in one skin.
void WriteCreature(const fs::path& content) {
  const Creature creature;
  Folder folder(content, Creature::Name);
  Sculpture skin = creature.Sculpt();
  Layout body("Object"), figure("Use");
  AddBody(body, creature, folder.Write("body", SkinnedMesh({&skin}, creature)),
          WriteMaterial(folder, "costume", "Costume", WriteColors(folder, Creature::Colors())), Tail, 1.0f);
  figure.Root.Set("template", folder.Write("body", body)).Set("name", Creature::Name);
  AddMotions(figure, folder, creature, CreatureMotions(creature));
  folder.Write("figure", figure);
}

}  // namespace

void MakeCharacters(const fs::path& folder) {
  fs::remove_all(folder);
  WriteShared(folder);
  float pace = 0;
  for (const Character& character : Cast()) {
    Writer(folder, character).Write(pace);
    pace = std::fmod(pace + 0.618f, 1.0f);  // never the same twice
  }
  WriteCreature(folder);
}

}  // namespace characters
