#pragma once
#include <filesystem>
#include <string>

#include "engine/animation/MotionFile.h"
#include "engine/render/MeshFile.h"
#include "tools/characters/export/Layout.h"
#include "tools/content/Picture.h"

namespace characters {

// Where files go. Names are given without their extension; each call answers with the path that the engine loads the
// file by.
class Folder {
public:
  static Folder OfBundle(const std::filesystem::path& content, const std::string& bundle);
  // `path` ends in "/".
  static Folder OfResources(const std::filesystem::path& content, const std::string& path);
  static Folder OfTables(const std::filesystem::path& content);

  std::string Write(const std::string& name, const Layout& layout) const;
  std::string Write(const std::string& name, const engine::MeshData& mesh) const;
  std::string Write(const std::string& name, const engine::MotionData& motion) const;
  std::string Write(const std::string& name, const content::Picture& picture) const;
  std::string WriteBytes(const std::string& name, const char* extension, const std::string& bytes) const;

private:
  Folder(std::filesystem::path folder, std::string path) : _folder(std::move(folder)), _path(std::move(path)) {}
  std::filesystem::path File(const std::string& name, const char* extension) const;

  std::filesystem::path _folder;
  std::string _path;
};

}  // namespace characters
