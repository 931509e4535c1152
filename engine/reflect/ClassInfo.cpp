/*
 * Keeps the registered classes by tag and looks them up by name. The REGISTER macros fill the
 * table from static initializers, so a lookup made during that phase may miss classes.
 */
#include "engine/reflect/ClassInfo.h"

#include "engine/files/Log.h"
#include "engine/object/SceneObject.h"

namespace engine {

namespace {

// Made at first use, because initializers in different source files have no fixed order, and never
// destroyed, so it can still be used while the program ends.
std::map<std::string, const ClassInfo*, std::less<>>& Registry() {
  static auto* classes = new std::map<std::string, const ClassInfo*, std::less<>>();
  return *classes;
}

}  // namespace

namespace detail {

bool RegisterClass(const ClassInfo& info, std::string_view tag) {
  // The first bearer of a tag keeps it.
  auto [entry, isNew] = Registry().try_emplace(std::string(tag.empty() ? info.Name : tag), &info);
  if (!isNew) {
    Log::Error("the layout tag " + entry->first + " of " + std::string(info.FullName) + " is taken by " +
               std::string(entry->second->FullName));
  }
  return isNew;
}

std::string WithoutNamespace(std::string_view typeName) {
  // Looks for colons only before the template arguments: a::Box<b::C> becomes Box<b::C>.
  size_t colons = typeName.substr(0, typeName.find('<')).rfind("::");
  return std::string(colons == typeName.npos ? typeName : typeName.substr(colons + 2));
}

}  // namespace detail

const ClassInfo* FindClass(std::string_view name) {
  auto found = Registry().find(name);
  return found == Registry().end() ? nullptr : found->second;
}

std::vector<const ClassInfo*> RegisteredClasses() {
  std::vector<const ClassInfo*> classes;
  for (auto& [tag, info] : Registry()) classes.push_back(info);
  return classes;
}

bool CallByName(SceneObject& object, std::string_view name, const std::string& text) {
  for (auto& component : object.Components()) {
    const ClassInfo& type = component->Class();
    if (const MethodInfo* method = type.Record().FindMethod(name)) {
      method->Call(type.Start(component.get()), *method, text);
      return true;
    }
  }
  return false;
}

}  // namespace engine
