#include <gtest/gtest.h>

#include <set>
#include <sstream>

#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "server/core/Store.h"

// Worlds that players have were written under the names in stored_names.txt.
namespace server {
namespace {

using Names = std::set<std::string>;

// "CardBox.Cards.Level" for each member, also those of records inside of records. An answer that is kept for later has
// the names of the protocol, which nobody changes.
void AddMembers(const std::string& path, const engine::TypeInfo& type, Names& names) {
  if (type.Kind == engine::ValueKind::Shared) return;
  if (type.Element) AddMembers(path, type.Element(), names);
  if (!type.Record) return;
  for (const engine::FieldInfo& field : type.Record().Fields) {
    names.insert(path + "." + field.Name);
    AddMembers(path + "." + field.Name, *field.Type, names);
  }
}

Names StoredNow() {
  Names names;
  auto types = Store::Types();
  for (const char* ofTests : {"CountedEnds", "HookLog", "Lamp"}) types.erase(ofTests);
  for (const auto& [name, type] : types) {
    names.insert(name);
    AddMembers(name, *type, names);
  }
  return names;
}

// A line names a record and its members: "CardBox.Cards: Id Level".
Names StoredByPlayers() {
  Names names;
  std::istringstream lines(engine::ReadText(engine::Paths::Project() + "/server/core/stored_names.txt").value());
  for (std::string line; std::getline(lines, line);) {
    size_t colon = line.find(':');
    std::string record = line.substr(0, colon), member;
    names.insert(record);
    for (std::istringstream members(line.substr(colon + 1)); members >> member;) names.insert(record + "." + member);
  }
  return names;
}

std::string AsLines(const Names& names) {
  std::map<std::string, std::string> members;
  for (const std::string& name : names) {
    size_t dot = name.rfind('.');
    if (dot == name.npos)
      members[name];
    else
      members[name.substr(0, dot)] += " " + name.substr(dot + 1);
  }
  std::string text;
  for (const auto& [record, list] : members) text += record + ":" + list + "\n";
  return text;
}

Names Without(Names names, const Names& others) {
  for (const std::string& name : others) names.erase(name);
  return names;
}

TEST(StoredNames, ARenamedRecordOrMemberLosesNobodysThings) {
  const Names before = StoredByPlayers(), now = StoredNow();
  EXPECT_EQ(AsLines(Without(before, now)), "")
      << "Players lose these. Store.h shows how a new name keeps the stored one";
  EXPECT_EQ(AsLines(Without(now, before)), "") << "These are new: add them to stored_names.txt";
}

}  // namespace
}  // namespace server
