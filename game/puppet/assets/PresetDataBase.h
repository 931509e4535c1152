#pragma once
#include <algorithm>
#include <string>
#include <vector>

#include "engine/files/Resources.h"
#include "engine/reflect/Fields.h"
#include "game/puppet/assets/RackTypes.h"

namespace Corvane::Core3d {

// The asset of a preset bundle. Each kind has one field, Data, which its rack takes.
class PresetDataBase : public engine::DataAsset {};

// Entries are shared with whoever picks them; "none" is an absent record.
template <class T>
using PresetList = std::vector<engine::Rec<T>>;

// Of the first entry of that name, -1 without one.
template <class T>
int IndexOfName(const PresetList<T>& list, const std::string& name) {
  auto found = std::ranges::find_if(list, [&](const engine::Rec<T>& entry) { return entry->Name == name; });
  return found == list.end() ? -1 : static_cast<int>(found - list.begin());
}

// None outside of the list.
template <class T>
engine::Rec<T> EntryAt(const PresetList<T>& list, int index) {
  return index >= 0 && index < static_cast<int>(list.size()) ? list[index] : engine::Rec<T>();
}

template <class T>
engine::Rec<T> PickEntry(const PresetList<T>& list, const std::string& name) {
  return EntryAt(list, IndexOfName(list, name));
}

// The nearest that there is; none of an empty list.
template <class T>
engine::Rec<T> PickEntry(const PresetList<T>& list, int index) {
  return EntryAt(list, std::max(0, std::min(index, static_cast<int>(list.size()) - 1)));
}

template <class T>
std::vector<std::string> NamesOf(const PresetList<T>& list, std::string T::*name = &T::Name) {
  std::vector<std::string> names;
  for (const engine::Rec<T>& entry : list) names.push_back(*entry.*name);
  return names;
}

}  // namespace Corvane::Core3d
