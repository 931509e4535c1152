#include "engine/layout/LayoutFile.h"

#include <algorithm>
#include <filesystem>
#include <pugixml.hpp>
#include <set>

#include "engine/files/AssetPlace.h"
#include "engine/files/Files.h"
#include "engine/files/Log.h"
#include "engine/layout/LayoutBuilder.h"
#include "engine/object/World.h"

namespace engine::detail {

namespace {

// Roots of files that are no layouts: clips, materials, timelines, the notes beside a picture.
const std::set<std::string_view> assetTags{"Clip", "Look", "Material", "Sprite", "Timeline"};

std::vector<std::string>& Problems() {
  static std::vector<std::string> lines;
  return lines;
}

std::string RootTagOf(std::string_view text) {
  size_t at = 0;
  while ((at = text.find('<', at)) != text.npos && at + 1 < text.size() &&
         (text[at + 1] == '!' || text[at + 1] == '?')) {
    at = text.compare(at, 4, "<!--") == 0 ? std::min(text.find("-->", at), text.size()) : at + 1;
  }
  if (at == text.npos) return "";
  return std::string(text.substr(at + 1, text.find_first_of(" \t\r\n/>", at) - at - 1));
}

using LoadedFiles = std::map<std::string, std::unique_ptr<LayoutFile>>;
std::map<std::string, LoadedFiles>& LoadedByFolder() {
  static auto* folders = new std::map<std::string, LoadedFiles>();
  return *folders;
}

// From the folder that is being read.
LoadedFiles& Loaded() { return LoadedByFolder()[AssetPlace::Current().Folder()]; }

const LayoutFile* Load(const std::string& path, bool isScene) {
  std::string key = (isScene ? "Scenes/" : "Resources/") + path;
  if (auto known = Loaded().find(key); known != Loaded().end()) return known->second.get();
  std::string file = ContentFile(key + ".xml");
  if (file.empty()) return nullptr;
  std::string text = ReadBytes(file).value_or("");
  if (assetTags.contains(RootTagOf(text))) return nullptr;
  Loaded()[key] = nullptr;  // a template that uses itself finds nothing
  const LayoutFile* layout = ParseLayout(path, text, isScene);
  if (!layout) Loaded().erase(key);
  return layout;
}

}  // namespace

bool FillAsset(const std::string& path, const std::string& text, const pugi::xml_node& element, DataAsset& asset) {
  const ClassInfo* type = FindClass(element.name());
  size_t problems = Problems().size();
  if (type) BuildAsset(path, text, element, asset, *type);
  return Problems().size() == problems;
}

void ReportProblem(const std::string& path, const std::string& text, ptrdiff_t at, const std::string& problem) {
  auto line = 1 + std::count(text.begin(), text.begin() + std::clamp<ptrdiff_t>(at, 0, text.size()), '\n');
  Problems().push_back(path + ":" + std::to_string(line) + ": " + problem);
  Log::Error(Problems().back(), "layout");
}

const LayoutFile* ParseLayout(const std::string& path, const std::string& xml, bool isScene) {
  auto file = std::make_unique<LayoutFile>();
  file->Path = path;
  pugi::xml_document document;
  pugi::xml_parse_result result =
      document.load_buffer(xml.data(), xml.size(), pugi::parse_default | pugi::parse_fragment);
  if (!result) {
    ReportProblem(path, xml, result.offset, result.description());
    return nullptr;
  }
  BuildLayout(*file, xml, document, isScene);
  auto& kept = Loaded()[(isScene ? "Scenes/" : "Resources/") + path];
  kept = std::move(file);
  return kept.get();
}

void ForgetLayouts() {
  LoadedByFolder().clear();
  World::Get().DeleteTemplates();
}

const LayoutFile* LoadLayout(const std::string& path) {
  return SearchFolders([&] { return Load(path, false); });
}
const LayoutFile* LoadSceneLayout(const std::string& name) { return Load(name, true); }

std::string RootTag(const std::string& file) { return RootTagOf(ReadBytes(file).value_or("")); }

}  // namespace engine::detail

namespace engine {

std::vector<std::string> CheckLayouts() {
  using namespace detail;
  Problems().clear();
  for (auto& path : ContentPaths("Resources", ".xml")) LoadLayout(path);
  LoadAllAssets(TypeName<Timeline>());
  for (auto& name : ContentPaths("Scenes", ".xml")) LoadSceneLayout(name);
  return Problems();
}

}  // namespace engine
