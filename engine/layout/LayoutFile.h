#pragma once
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/files/Resources.h"

namespace pugi {
class xml_node;
}

// Layout files: XML, loaded once into a prototype tree, then cloned.
namespace engine::detail {

// Where an element lies in a tree, in words that hold for every copy of it.
struct Place {
  std::vector<int> Children;  // from the root, child by child
  int Component = -1;         // on its object; -1 = the object itself

  Object* In(SceneObject& root) const;
};

// What a file has become.
struct LayoutFile {
  std::string Path;
  SceneObject* Root = nullptr;  // of a scene: an object that holds the roots
  Place Main;                   // the component of the root tag
  std::map<std::string, Place, std::less<>> Keys;
  // Keys of the templates used inside, by the key of the element that uses them.
  std::map<std::string, std::pair<Place, const LayoutFile*>, std::less<>> Used;
  Ref<DataAsset> Data;  // for files whose root tag is a data asset
  const ClassInfo* DataType = nullptr;
};

// None when the file is missing or can't be read at all. Everything else that is wrong in it is logged with file and
// line and left out. Loaded files stay as long as the app runs.
const LayoutFile* LoadLayout(const std::string& path);
const LayoutFile* LoadSceneLayout(const std::string& name);
// The prototypes and data assets of a run end with it.
void ForgetLayouts();
// The tag of the root, without loading the file.
std::string RootTag(const std::string& file);

// For files that other readers take apart: the fields, records and values that an element gives to its asset, and a
// line about what is wrong at a place of the text. Filling is false when it has given such a line.
bool FillAsset(const std::string& path, const std::string& text, const pugi::xml_node& element, DataAsset& asset);
void ReportProblem(const std::string& path, const std::string& text, ptrdiff_t at, const std::string& problem);

// For tests: a layout from its text.
const LayoutFile* ParseLayout(const std::string& path, const std::string& xml, bool isScene = false);

}  // namespace engine::detail

namespace engine {

// Loads every layout, data asset and scene and returns the lines of what is wrong in them.
std::vector<std::string> CheckLayouts();

}  // namespace engine
