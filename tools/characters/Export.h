#pragma once
#include <filesystem>
#include <pugixml.hpp>
#include <string>

#include "engine/animation/MotionFile.h"
#include "tools/characters/Sculpture.h"
#include "tools/characters/Skeleton.h"
#include "tools/content/Picture.h"

// From the workshop to the engine, which counts in metres and whose x runs the other way.
namespace characters {

inline constexpr float MetresOfHead = 0.5f;

Vec3 InEngine(Vec3 place);
Quat InEngine(Quat turn);

// Places count from the origin there. Each sculpture becomes a part with a material of its own.
engine::MeshData RigidMesh(const std::vector<const Sculpture*>& parts, Vec3 origin = {});
engine::MeshData SkinnedMesh(const std::vector<const Sculpture*>& parts, const Skeleton& skeleton, Vec3 origin = {});

// An element of a layout in the making.
class Element {
public:
  explicit Element(pugi::xml_node node) : _node(node) {}

  Element Add(const char* tag) { return Element(_node.append_child(tag)); }
  Element AddObject(const std::string& name, Vec3 place = {}, const char* tag = "Object");
  // On the same object.
  Element AddComponent(const char* tag) { return Add(tag).Set("here", "1"); }
  Element AddValue(const char* list, const std::string& text);
  Element Set(const char* name, const std::string& text);
  Element Set(const char* name, float number);
  Element Set(const char* name, Vec3 numbers);

private:
  pugi::xml_node _node;
};

class Layout {
public:
  explicit Layout(const char* tag) : Root(_document.append_child(tag)) {}
  std::string Text() const;

private:
  pugi::xml_document _document;

public:
  Element Root;
};

// Where the files of one figure go. Names are given without their extension; each call answers with the path that the
// engine loads the file by.
class Folder {
public:
  Folder(const std::filesystem::path& content, const std::string& name);

  std::string Path(const std::string& name) const { return _path + name; }
  std::string Write(const std::string& name, const Layout& layout) const;
  std::string Write(const std::string& name, engine::MeshData mesh) const;
  std::string Write(const std::string& name, const engine::MotionData& motion) const;
  std::string Write(const std::string& name, const content::Picture& picture) const;

private:
  std::filesystem::path File(const std::string& name, const char* extension) const;
  std::string WriteBytes(const std::string& name, const char* extension, const std::string& bytes) const;

  std::string _path;
  std::filesystem::path _folder;
};

}  // namespace characters
