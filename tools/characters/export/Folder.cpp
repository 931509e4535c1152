/*
 * Pairs a directory to write in with the prefix under which the engine finds its files. Each Write
 * turns its content into bytes or a picture, lets File build the path, and answers with prefix and
 * name. Bundles and tables have an empty prefix, so there the bare name comes back.
 */
#include "tools/characters/export/Folder.h"

#include "tools/content/WriteFile.h"

namespace fs = std::filesystem;

namespace characters {

Folder Folder::OfBundle(const fs::path& content, const std::string& bundle) {
  return {content / "Assets/Bundles" / bundle, ""};
}

Folder Folder::OfResources(const fs::path& content, const std::string& path) {
  return {content / "Resources" / path, path};
}

Folder Folder::OfTables(const fs::path& content) { return {content / "Server/Tables", ""}; }

// A name may hold slashes: its directories are made here, before anything is written.
fs::path Folder::File(const std::string& name, const char* extension) const {
  fs::path file = _folder / (name + extension);
  fs::create_directories(file.parent_path());
  return file;
}

// Joined as plain text: "a/" and "b" give "a/b".
std::string Folder::WriteBytes(const std::string& name, const char* extension, const std::string& bytes) const {
  content::WriteFile(File(name, extension), bytes);
  return _path + name;
}

std::string Folder::Write(const std::string& name, const Layout& layout) const {
  return WriteBytes(name, ".xml", layout.Text());
}

std::string Folder::Write(const std::string& name, const engine::MeshData& mesh) const {
  return WriteBytes(name, ".mesh", engine::WriteMesh(mesh));
}

std::string Folder::Write(const std::string& name, const engine::MotionData& motion) const {
  return WriteBytes(name, ".motion", engine::WriteMotion(motion));
}

std::string Folder::Write(const std::string& name, const content::Picture& picture) const {
  content::WritePng(File(name, ".png"), picture);
  return _path + name;
}

}  // namespace characters
