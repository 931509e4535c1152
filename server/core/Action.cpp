/*
 * Keeps the actions of all features in one map by path, which the static action tables fill at
 * start-up and Find searches for each request.
 */
#include "server/core/Action.h"

#include <map>
#include <stdexcept>

namespace server {

namespace {

// Made at its first use, since tables in other source files may be constructed before anything
// here.
std::map<std::string, Action, std::less<>>& KnownActions() {
  static std::map<std::string, Action, std::less<>> actions;
  return actions;
}

}  // namespace

ActionTable::ActionTable(std::initializer_list<Action> actions) {
  for (const Action& action : actions) {
    if (!KnownActions().emplace(action.Path, action).second) throw std::logic_error("two rules for " + action.Path);
  }
}

const Action* ActionTable::Find(std::string_view path) {
  auto& known = KnownActions();
  if (auto found = known.find(path); found != known.end()) return &found->second;
  size_t query = path.find('?');
  // Cuts off the parameter: "Tutorial/Step/3" is looked up as "Tutorial/Step". The action found
  // must also say that it takes one.
  auto found = known.find(path.substr(0, query != path.npos ? query : path.rfind('/')));
  return found != known.end() && found->second.Options.HasParameter ? &found->second : nullptr;
}

std::vector<const Action*> ActionTable::All() {
  std::vector<const Action*> all;
  for (const auto& [path, action] : KnownActions()) all.push_back(&action);
  return all;
}

}  // namespace server
