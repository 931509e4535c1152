#include "tools/characters/CharacterFiles.h"

#include <fstream>
#include <sstream>
#include <stdexcept>

#include "tools/characters/Body.h"
#include "tools/characters/Costume.h"
#include "tools/characters/Face.h"
#include "tools/characters/Head.h"
#include "tools/characters/Ornaments.h"
#include "tools/characters/Painting.h"
#include "tools/characters/Posing.h"

namespace fs = std::filesystem;

namespace characters {

namespace {

// The engine's x runs the other way, and it counts in metres.
Vec3 Mirrored(Vec3 v) { return Vec3(-v.x + 0.0f, v.y, v.z) * 0.5f; }
Quat Mirrored(Quat q) { return {q.x, -q.y, -q.z, q.w}; }

std::string Attribute(const char* name, Vec3 value) {
  std::ostringstream text;
  text << ' ' << name << "=\"" << value.x << ' ' << value.y << ' ' << value.z << '"';
  return text.str();
}

std::string Placement(const Joint& joint) {
  return Attribute("pos", Mirrored(joint.Place)) + Attribute("rot", Mirrored(joint.Turn).Euler());
}

class Writer {
public:
  Writer(const fs::path& folder, const Character& character)
      : _character(character), _path("character/" + character.Name + "/"), _folder(folder / "Resources" / _path) {
    fs::create_directories(_folder);
  }

  void Write();

private:
  void WriteText(const std::string& name, const std::string& text) const;
  // Places count from the origin there. Several sculptures become parts with materials of their own.
  engine::MeshData MeshOf(const std::vector<const Sculpture*>& parts, Vec3 origin) const;
  void AddBones(engine::MeshData& mesh, const Skeleton& skeleton, Vec3 origin) const;
  std::string Renderer(const std::string& tag, const std::string& name, const std::string& mesh,
                       const std::string& root, const std::vector<std::string>& materials, const std::string& more = "",
                       const std::vector<float>& shapes = {}) const;

  void WriteMaterials() const;
  void WriteFace() const;
  void WriteHair();
  void WriteBody();
  // With all that hangs on it.
  std::string BoneTree(int bone) const;
  std::string HairTree(int bone) const;
  void AddBreath(const std::string& path, const std::string& field, float rest, float height, float delay);
  void WriteIdle() const;

  const Character& _character;
  std::string _path;
  fs::path _folder;
  BodySkeleton _skeleton;
  std::vector<Joint> _body;
  HairModel _hair;
  std::vector<Joint> _hairJoints;
  std::string _breath;  // tracks of the clip
};

void Writer::WriteText(const std::string& name, const std::string& text) const {
  std::ofstream file(_folder / name, std::ios::binary);
  file << text;
  if (!file.flush()) throw std::runtime_error("cannot write " + (_folder / name).string());
}

engine::MeshData Writer::MeshOf(const std::vector<const Sculpture*>& parts, Vec3 origin) const {
  engine::MeshData mesh;
  for (const Sculpture* part : parts) {
    auto first = static_cast<int>(mesh.Vertices.size());
    for (const Point& point : part->Points()) {
      mesh.Vertices.push_back(Mirrored(point.Place - origin));
      mesh.Normals.push_back(Mirrored(point.Normal) * 2);
      mesh.Uv.push_back(point.Tint == Tint::Hair ? Vec2(0.5f, point.Tip) : PlaceInColors(point.Tint, point.Tip));
      mesh.Looks.push_back(point.Look);
      mesh.Influences.push_back(point.Bones);
    }
    // Seen from outside they run the other way round there.
    for (size_t i = 0; i < part->Triangles().size(); i += 3) {
      for (int corner : {0, 2, 1}) mesh.Triangles.push_back(first + part->Triangles()[i + corner]);
    }
    mesh.Parts.push_back(static_cast<int>(mesh.Triangles.size()));
  }
  return mesh;
}

void Writer::AddBones(engine::MeshData& mesh, const Skeleton& skeleton, Vec3 origin) const {
  for (const Skeleton::Bone& bone : skeleton.Bones()) {
    mesh.Bones.push_back({bone.Name, At(Mirrored(origin - bone.Place))});
  }
}

std::string Writer::Renderer(const std::string& tag, const std::string& name, const std::string& mesh,
                             const std::string& root, const std::vector<std::string>& materials,
                             const std::string& more, const std::vector<float>& shapes) const {
  std::string text = "<" + tag + " name=\"" + name + "\" Mesh=\"" + _path + mesh + "\"";
  if (!root.empty()) text += " RootBone=\"#" + root + "\"";
  text += more + ">";
  for (auto& material : materials) text += "<Value id=\"SharedMaterials[]\">" + _path + material + "</Value>";
  for (float weight : shapes) text += "<Value id=\"Shapes[]\">" + std::to_string(static_cast<int>(weight)) + "</Value>";
  return text + "</" + tag + ">\n";
}

void Writer::WriteMaterials() const {
  content::WritePng(_folder / "colors.png", PaintColors(_character.Colors));
  content::WritePng(_folder / "areas.png", PaintMask());
  content::WritePng(_folder / "drawn.png", PaintFace(_character.Colors));
  auto write = [&](const std::string& name, const std::string& shader, const std::string& values) {
    WriteText(name + ".xml", "<Material Shader=\"Character/" + shader + "\"" + values + "/>\n");
  };
  // They meet the player at night: at home and in battle.
  const std::string night = " _BackLight=\"1\"";
  std::string colors = night + " _MainTex=\"" + _path + "colors\" _RgbMask=\"" + _path + "areas\"";
  write("costume", "Costume", colors);
  write("skin", "Skin", colors);
  std::string hair = night + " _Color=\"" + ColorText(_character.Colors.Hair) + "\" _HColor=\"" +
                     ColorText(_character.Colors.HairTip) + "\" _SColor=\"" + ShadeOfHair(_character.Colors) +
                     "\" _RimColor=\"#fff8f2\"";
  write("hair_color", "Hair", hair);
  write("fringe_color", "Fringe", hair);
  std::string drawn = " _MainTex=\"" + _path + "drawn\"";
  write("face_lines", "Face", drawn);
  write("face_ground", "Face/Ground", drawn);
  write("face_white", "Face/White", drawn);
  write("face_iris", "Face/Iris", drawn);
  write("face_brow", "Face/Brow", drawn);
}

void Writer::WriteFace() const {
  const Vec3 origin = _skeleton[_skeleton.Head] - HeadMiddle;  // the template stands in the head's joint
  Sculpture skin, skull;
  MakeHead(skin, skull);
  for (float side : {-1.0f, 1.0f})
    skin.Ball({side * 0.440f, -0.12f, 0}, {0.034f, 0.070f, 0.045f}, 5, 6, Tint::Skin, On(0));
  for (Point& point : skull.Points()) {
    point.Tint = Tint::Hair;
    point.Look.Shine = {0, -1};
  }
  engine::MeshData head = MeshOf({&skin, &skull}, origin);
  head.Influences.clear();
  WriteText("head.mesh", engine::WriteMesh(head));
  std::string text = "<Object name=\"face\" key=\"face\">\n" +
                     Renderer("MeshRenderer", "head_mesh", "head", "", {"skin", "hair_color"});
  std::string eyes[2];
  for (FaceMesh& drawn : MakeFace(_character)) {
    bool isInEye = Length(drawn.Pivot) > 0;
    Vec3 from = isInEye ? Vec3() : origin;
    for (Vec3& vertex : drawn.Mesh.Vertices) vertex = Mirrored(vertex - from);
    for (engine::BlendShape& shape : drawn.Mesh.Shapes) {
      for (auto& move : shape.Moves) move.Way = Mirrored(move.Way);
    }
    drawn.Mesh.Bones = {{drawn.Name, {}}};
    WriteText(drawn.Name + ".mesh", engine::WriteMesh(drawn.Mesh));
    std::vector<std::string> materials;
    for (auto& material : drawn.Materials) materials.push_back("face_" + (material == "face" ? "lines" : material));
    std::string renderer = Renderer("SkinnedRenderer", drawn.Name, drawn.Name, "face", materials, "", drawn.Shapes);
    (isInEye ? eyes[drawn.Pivot.x < 0] : text) += renderer;
    if (!isInEye || !drawn.Name.starts_with("hig")) continue;
    std::string& eye = eyes[drawn.Pivot.x < 0];
    text += std::string("<Object name=\"look_eye_") + (drawn.Pivot.x > 0 ? "L" : "R") + "_grp\"" +
            Attribute("pos", Mirrored(drawn.Pivot - origin)) + ">\n" + eye + "</Object>\n";
  }
  WriteText("face.xml", text + "</Object>\n");
}

std::string Writer::HairTree(int bone) const {
  std::string text;
  const auto& bones = _hair.Bones.Bones();
  for (size_t i = 0; i < bones.size(); i++) {
    if (bones[i].Parent != bone) continue;
    Joint joint = Relative(_hairJoints[i], _hairJoints[bone]);
    text += "<Object name=\"" + bones[i].Name + "\"" + Placement(joint) + ">" + HairTree(static_cast<int>(i)) +
            "</Object>\n";
  }
  return text;
}

void Writer::WriteHair() {
  const Vec3 origin = _skeleton[_skeleton.Head] - HeadMiddle;
  _hair = MakeHair(_character, origin);
  Sculpture dress;
  MakeHeadDress(dress, _character, _hair);
  auto write = [&](const std::string& name, const Sculpture& sculpture) {
    engine::MeshData mesh = MeshOf({&sculpture}, origin);
    AddBones(mesh, _hair.Bones, origin);
    WriteText(name + ".mesh", engine::WriteMesh(mesh));
  };
  write("fringe", _hair.Fringe);
  write("hair_rest", _hair.Rest);
  write("head_dress", dress);
  _hairJoints = PoseHair(_hair, _body[_skeleton.Head], _body[_skeleton.Chest], _character.Posture.Wind);
  WriteText("hair.xml", "<Object name=\"hair\" key=\"hair\">\n" +
                            Renderer("SkinnedRenderer", "fringe_mesh", "fringe", "hair", {"fringe_color"}) +
                            Renderer("SkinnedRenderer", "hair_mesh", "hair_rest", "hair", {"hair_color"}) +
                            Renderer("SkinnedRenderer", "head_dress", "head_dress", "hair", {"costume"}) + HairTree(0) +
                            "</Object>\n");
}

std::string Writer::BoneTree(int bone) const {
  const auto& bones = _skeleton.Bones();
  const BodySkeleton::Limbs& armed = _skeleton.Sides[_character.Posture.WandHand];
  Joint joint = bones[bone].Parent < 0 ? _body[bone] : Relative(_body[bone], _body[bones[bone].Parent]);
  std::string text = "<Object name=\"" + bones[bone].Name + "\"" + Placement(joint) + ">\n";
  if (bone == _skeleton.Head) {
    text += "<Object name=\"look_target_puppet\" pos=\"0 0.15 0.2\"/>\n<Use template=\"" + _path + "face\"/>\n" +
            "<Use template=\"" + _path + "hair\"/>\n";
  }
  if (bone == armed.Holder) {
    Joint wand = Relative(PoseWand(_skeleton, _body, _character.Posture), _body[bone]);
    text += Renderer("MeshRenderer", "wand", "wand", "", {"costume"}, Placement(wand));
  }
  for (size_t i = 0; i < bones.size(); i++) {
    if (bones[i].Parent == bone) text += BoneTree(static_cast<int>(i));
  }
  return text + "</Object>\n";
}

void Writer::WriteBody() {
  Sculpture body, wand;
  MakeBody(body, _skeleton, _character);
  MakeCostume(body, _skeleton, _character);
  engine::MeshData mesh = MeshOf({&body}, {});
  AddBones(mesh, _skeleton, {});
  WriteText("body.mesh", engine::WriteMesh(mesh));
  MakeWand(wand, _character.Emblem);
  mesh = MeshOf({&wand}, {});
  mesh.Influences.clear();
  WriteText("wand.mesh", engine::WriteMesh(mesh));
  float height = _character.Height;
  WriteText("figure.xml", "<Object name=\"" + _character.Name + "\"" + Attribute("scale", {height, height, height}) +
                              ">\n<ClipPlayer here=\"1\" DefaultClip=\"" + _path + "idle\" PlayOnStart=\"true\"/>\n" +
                              Renderer("SkinnedRenderer", "body_mesh", "body", "root", {"costume"}) +
                              "<Object name=\"TargetTransferObject\"/>\n<Object name=\"Joint_root\" key=\"root\">\n" +
                              BoneTree(_skeleton.Hips) + "</Object>\n</Object>\n");
}

// Up and down once in the length of the clip.
constexpr float BreathLength = 3.6f;

void Writer::AddBreath(const std::string& path, const std::string& field, float rest, float height, float delay) {
  std::ostringstream keys;
  constexpr int count = 8;
  for (int i = 0; i <= count; i++) {
    float angle = 2 * Pi * (static_cast<float>(i) / count - delay),
          slope = height * std::cos(angle) * 2 * Pi / BreathLength;
    keys << (i > 0 ? "; " : "") << BreathLength * i / count << ' ' << rest + height * std::sin(angle) << ' ' << slope
         << ' ' << slope;
  }
  _breath += "  <Track path=\"" + path + "\" field=\"" + field + "\" keys=\"" + keys.str() + "\"/>\n";
}

void Writer::WriteIdle() const {
  std::ostringstream text;
  text << "<Clip Length=\"" << BreathLength << "\" Wrap=\"Loop\">\n" << _breath << "</Clip>\n";
  WriteText("idle.xml", text.str());
}

void Writer::Write() {
  _body = PoseBody(_skeleton, _character.Posture);
  WriteMaterials();
  WriteFace();
  WriteHair();
  WriteBody();

  const std::string chest = "Joint_root/hips/spine/chest", head = chest + "/neck/head";
  auto local = [&](int bone) { return Relative(_body[bone], _body[_skeleton.Bones()[bone].Parent]); };
  AddBreath(chest, "LocalPosition.y", local(_skeleton.Chest).Place.y / 2, 0.003f, 0);
  AddBreath(head, "LocalEuler.x", Mirrored(local(_skeleton.Head).Turn).Euler().x, 0.8f, 0.2f);
  for (const std::vector<int>& chain : _hair.Swinging) {
    std::string path = head + "/hair";
    for (size_t i = 0; i < chain.size(); i++) {
      const Skeleton::Bone& bone = _hair.Bones.Bones()[chain[i]];
      path += "/" + bone.Name;
      Quat turn = Relative(_hairJoints[chain[i]], _hairJoints[bone.Parent]).Turn;
      AddBreath(path, "LocalEuler.z", Mirrored(turn).Euler().z, 0.6f, 0.15f + 0.12f * i);
    }
  }
  for (int i = 0; i < 8; i++) {
    int bone = _skeleton.Skirt[i][0];
    AddBreath("Joint_root/hips/" + _skeleton.Bones()[bone].Name, "LocalEuler.z", Mirrored(local(bone).Turn).Euler().z,
              0.5f, 0.3f);
  }
  _breath += "  <Track path=\"" + head +
             "/face/eye_mesh\" field=\"Shapes[0]\" keys=\"0 0; 2.4 0; 2.48 100; 2.54 100; 2.64 0\"/>\n";
  WriteIdle();
}

}  // namespace

void MakeCharacters(const fs::path& folder) {
  fs::remove_all(folder);
  for (const Character& character : Cast()) Writer(folder, character).Write();
}

}  // namespace characters
