/*
 * Turns sculptures, layouts, motions and pictures into files that the engine loads. Sculptures are
 * joined into one mesh and mirrored in x on the way, then written by way of `Folder`, which
 * answers with the path without its extension. Layouts grow through `Element` handles into the
 * document that their `Layout` owns, and become text just before they are written.
 */
#include "tools/characters/Export.h"

#include <sstream>

#include "tools/characters/CoarseLevels.h"
#include "tools/characters/Painting.h"
#include "tools/content/WriteFile.h"

namespace fs = std::filesystem;

namespace characters {

namespace {

// Adding zero turns the -0 that comes from negating 0 into 0; otherwise layouts would show "-0".
Vec3 Mirrored(Vec3 v) { return {-v.x + 0.0f, v.y, v.z}; }

std::string TextOf(std::initializer_list<float> numbers) {
  std::ostringstream text;
  for (float number : numbers) text << (text.tellp() > 0 ? " " : "") << number;
  return text.str();
}

engine::MeshData Joined(const std::vector<const Sculpture*>& parts, Vec3 origin) {
  engine::MeshData mesh;
  for (const Sculpture* part : parts) {
    // Corners are numbered within their own sculpture, so they are shifted by the vertices already
    // there.
    auto first = static_cast<int>(mesh.Vertices.size());
    for (const Point& point : part->Points()) {
      mesh.Vertices.push_back(InEngine(point.Place - origin));
      mesh.Normals.push_back(Mirrored(point.Normal));
      mesh.Uv.push_back(point.Tint == Tint::Hair ? Vec2(0.5f, point.Tip) : PlaceInColors(point.Tint, point.Tip));
      mesh.Looks.push_back(point.Look);
      mesh.Influences.push_back(point.Bones);
    }
    // Seen from outside they run the other way round there.
    for (size_t i = 0; i < part->Triangles().size(); i += 3) {
      for (int corner : {0, 2, 1}) mesh.Triangles.push_back(first + part->Triangles()[i + corner]);
    }
    // The end of this part's corners: 4 triangles and then 2 give 12 and 18, and an empty
    // sculpture repeats the previous end.
    mesh.Parts.push_back(static_cast<int>(mesh.Triangles.size()));
  }
  return mesh;
}

}  // namespace

Vec3 InEngine(Vec3 place) { return Mirrored(place) * MetresOfHead; }
// Mirroring in x keeps a turn about x and reverses those about y and z.
Quat InEngine(Quat turn) { return {turn.x, -turn.y, -turn.z, turn.w}; }

engine::MeshData RigidMesh(const std::vector<const Sculpture*>& parts, Vec3 origin) {
  engine::MeshData mesh = Joined(parts, origin);
  mesh.Influences.clear();
  return mesh;
}

engine::MeshData SkinnedMesh(const std::vector<const Sculpture*>& parts, const Skeleton& skeleton, Vec3 origin) {
  engine::MeshData mesh = Joined(parts, origin);
  // Vertices are stored less the origin, so adding this offset leaves them counted from the bone.
  for (const Skeleton::Bone& bone : skeleton.Bones())
    mesh.Bones.push_back({bone.Name, At(InEngine(origin - bone.Place))});
  return mesh;
}

// Answers with the new object, not with this element; a place of zero writes no "pos".
Element Element::AddObject(const std::string& name, Vec3 place, const char* tag) {
  Element object = Add(tag).Set("name", name);
  return place == Vec3() ? object : object.Set("pos", InEngine(place));
}

// Answers with this element, so that several values can be chained onto one owner.
Element Element::AddValue(const char* list, const std::string& text) {
  Add("Value").Set("id", std::string(list) + "[]")._node.text().set(text.c_str());
  return *this;
}

Element Element::Set(const char* name, const std::string& text) {
  _node.append_attribute(name).set_value(text.c_str());
  return *this;
}

Element Element::Set(const char* name, float number) { return Set(name, TextOf({number})); }
Element Element::Set(const char* name, Vec3 numbers) { return Set(name, TextOf({numbers.x, numbers.y, numbers.z})); }

std::string Layout::Text() const {
  std::ostringstream text;
  _document.save(text, " ", pugi::format_default | pugi::format_no_declaration);
  return text.str();
}

Folder::Folder(const fs::path& content, const std::string& name)
    : _path("character/" + name + "/"), _folder(content / "Resources" / _path) {}

// A name can hold a folder of its own, as "expression/sad" does, so the parents are made first.
fs::path Folder::File(const std::string& name, const char* extension) const {
  fs::path file = _folder / (name + extension);
  fs::create_directories(file.parent_path());
  return file;
}

std::string Folder::WriteBytes(const std::string& name, const char* extension, const std::string& bytes) const {
  content::WriteFile(File(name, extension), bytes);
  return Path(name);
}

std::string Folder::Write(const std::string& name, const Layout& layout) const {
  return WriteBytes(name, ".xml", layout.Text());
}

// The coarse levels go into a copy, so the caller's mesh stays as it was.
std::string Folder::Write(const std::string& name, engine::MeshData mesh) const {
  AddCoarseLevels(mesh);
  return WriteBytes(name, ".mesh", engine::WriteMesh(mesh));
}

std::string Folder::Write(const std::string& name, const engine::MotionData& motion) const {
  return WriteBytes(name, ".motion", engine::WriteMotion(motion));
}

std::string Folder::Write(const std::string& name, const content::Picture& picture) const {
  content::WritePng(File(name, ".png"), picture);
  return Path(name);
}

}  // namespace characters
