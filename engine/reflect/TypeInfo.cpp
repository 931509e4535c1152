/*
 * Builds and searches the run-time descriptions of records and enumerations. A RecordBuilder takes
 * classes and fields one after another, then Finish makes the name index that RecordInfo::Find
 * reads; methods and bases are searched one by one. Enumerations come from the text of their name
 * list, cut up by SplitNames and paired with values in MakeEnum.
 */
#include "engine/reflect/TypeInfo.h"

#include "engine/reflect/Fields.h"

namespace engine {

// Goes down through fields and elements and keeps the answer in the type. A vector<Ref<T>> gives
// true by its element; a Rec<T> gives false whatever its record holds, as shared records are not
// entered.
bool TypeInfo::HoldsReferences() const {
  if (KnownReferences >= 0) return KnownReferences;
  KnownReferences = false;  // for a type that holds itself
  bool holds = Kind == ValueKind::Ref;
  if (Kind == ValueKind::Record) {
    for (auto& field : Record().Fields) holds = holds || field.Type->HoldsReferences();
  } else if (Kind != ValueKind::Shared && Kind != ValueKind::Ref && Element) {
    holds = Element().HoldsReferences();
  }
  KnownReferences = holds;
  return holds;
}

const FieldInfo* RecordInfo::Find(std::string_view name) const {
  auto found = _byName.find(name);
  return found == _byName.end() ? nullptr : &Fields[found->second];
}

const MethodInfo* RecordInfo::FindMethod(std::string_view name) const {
  for (auto& method : Methods) {
    if (method.Name == name) return &method;
  }
  return nullptr;
}

const BaseInfo* RecordInfo::FindBase(std::string_view typeName) const {
  for (auto& base : Bases) {
    if (base.Name == typeName) return &base;
  }
  return nullptr;
}

// Goes in at the front, so the class entered last leads: A and then B gives B, A.
void RecordBuilder::EnterClass(std::string_view name, ptrdiff_t offset) {
  _info.Bases.insert(_info.Bases.begin(), {name, offset});
}

// The offset counts from _start, so the member must lie in the object that begins there.
void RecordBuilder::AddField(std::string name, const void* member, const TypeInfo& type) {
  auto offset = static_cast<uint32_t>(static_cast<const char*>(member) - _start);
  _info.Fields.push_back({std::move(name), offset, &type});
}

// Must follow the last AddField: the keys of the index are views of the names in Fields, which
// move when that vector grows.
void RecordBuilder::Finish() {
  if (_info.Bases.empty() || _info.Bases.front().Name != _info.Name)
    _info.Bases.insert(_info.Bases.begin(), {_info.Name, 0});
  // A later field hides a base's of the same name.
  for (uint32_t i = 0; i < _info.Fields.size(); i++) _info._byName[_info.Fields[i].Name] = i;
}

namespace detail {

// In "Depth, AS(Clear, _clear)" the second comma stands at depth 1 and does not cut, so the names
// are Depth and Clear.
std::vector<std::string> SplitNames(std::string_view list) {
  std::vector<std::string> names;
  int depth = 0;
  size_t from = 0;
  auto add = [&](size_t to) {
    std::string_view item = list.substr(from, to - from);
    // AS(Name, _member) and METHOD(Function) count by what stands behind the bracket.
    if (size_t open = item.find('('); open != item.npos)
      item = item.substr(open + 1, item.find_first_of(",)", open) - open - 1);
    size_t first = item.find_first_not_of(" \t\n"), last = item.find_last_not_of(" \t\n");
    // Blank items are dropped, so a trailing comma adds no name.
    if (first != item.npos) names.emplace_back(item.substr(first, last - first + 1));
    from = to + 1;
  };
  for (size_t i = 0; i < list.size(); i++) {
    if (list[i] == '(') depth++;
    if (list[i] == ')') depth--;
    if (list[i] == ',' && depth == 0) add(i);
  }
  add(list.size());
  return names;
}

// Pairs by position, so the list needs at least as many names as there are values.
EnumInfo MakeEnum(std::string_view names, const std::vector<int64_t>& values) {
  EnumInfo info;
  std::vector<std::string> split = SplitNames(names);
  for (size_t i = 0; i < values.size(); i++) info.Entries.push_back({values[i], split[i]});
  return info;
}

}  // namespace detail

// Where several entries share a value the first one names it.
const std::string& EnumInfo::NameOf(int64_t value) const {
  static const std::string none;
  for (auto& entry : Entries) {
    if (entry.Value == value) return entry.Name;
  }
  return none;
}

std::optional<int64_t> EnumInfo::Parse(std::string_view name) const {
  for (auto& entry : Entries) {
    if (entry.Name == name) return entry.Value;
  }
  return std::nullopt;
}

}  // namespace engine
