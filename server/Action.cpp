/*
 * Keeps the rules of the features in one map by path. Static tables fill it as they are
 * constructed, and Find looks a path up when a call comes in. FindMember tells a rule's result
 * which member of the response it belongs in, going by type alone.
 */
#include "server/Action.h"

#include <algorithm>
#include <map>
#include <stdexcept>

#include "game/net/records/Response.h"

namespace server {

namespace {

std::map<std::string, Action>& Known() {
  // Made at first use, because tables in different source files are constructed in no fixed order.
  static std::map<std::string, Action> actions;
  return actions;
}

}  // namespace

void* Action::FindMember(Response& answer, const engine::TypeInfo& type) {
  const auto& members = engine::DescribeRecord<Response>().Fields;
  // The first member of the type wins, so two members of one type could not be told apart.
  auto member = std::find_if(members.begin(), members.end(), [&](auto& field) { return field.Type == &type; });
  if (member == members.end()) throw std::logic_error("no answer has a " + std::string(type.Name));
  return member->In(&answer);
}

ActionTable::ActionTable(std::initializer_list<Action> actions) {
  for (const Action& action : actions) {
    if (!Known().emplace(action.Path, action).second) throw std::logic_error("two rules for " + action.Path);
  }
}

const Action* ActionTable::Find(const std::string& path) {
  auto found = Known().find(path);
  return found == Known().end() ? nullptr : &found->second;
}

}  // namespace server
