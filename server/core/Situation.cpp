/*
 * Collects situations and the shares added to them in two registries, which the constructors fill
 * and Build reads. Build follows a situation's bases back to the one that has none, then plays the
 * steps from there forward on the same Call.
 */
#include "server/core/Situation.h"

#include <algorithm>
#include <map>
#include <stdexcept>

#include "server/core/Refusal.h"

namespace server {

namespace {

std::map<std::string, Situation::Definition>& KnownSituations() {
  static std::map<std::string, Situation::Definition> situations;
  return situations;
}

// By turn and source file, so that the order does not depend on the linker.
std::multimap<std::pair<int, std::string>, SituationShare::Definition>& KnownShares() {
  static std::multimap<std::pair<int, std::string>, SituationShare::Definition> shares;
  return shares;
}

}  // namespace

Situation::Situation(Definition definition) {
  std::string name = definition.Name;
  // The name is copied before the definition is moved away. A second situation of that name
  // throws, as emplace would quietly keep the first.
  if (!KnownSituations().emplace(name, std::move(definition)).second) throw std::logic_error("two situations " + name);
}

std::vector<std::string> Situation::Names() {
  std::vector<std::string> names;
  for (auto& [name, definition] : KnownSituations()) names.push_back(name);
  return names;
}

const Situation::Definition& Situation::Get(const std::string& name) {
  auto found = KnownSituations().find(name);
  if (found != KnownSituations().end()) return found->second;
  std::string known;
  for (const std::string& other : Names()) known += " " + other;
  throw Refusal::Invalid("there is no situation " + name + ", only" + known);
}

void Situation::Build(Call& call, const std::string& name) {
  for (auto& [order, share] : KnownShares()) Get(share.Of);  // a misspelt one would silently never run
  std::vector<std::string> line{name};
  while (!Get(line.front()).Base.empty()) line.insert(line.begin(), Get(line.front()).Base);
  for (const std::string& step : line) {
    if (Get(step).Build) Get(step).Build(call);
    for (auto& [order, share] : KnownShares()) {
      // Except is held against the whole line, not just this step: many_teams on captain on
      // regular goes without a share of regular that excepts captain.
      if (share.Of == step && std::ranges::find_first_of(line, share.Except) == line.end()) share.Build(call);
    }
  }
}

SituationShare::SituationShare(Definition definition, const char* file) {
  // The file joins the key as a string, so equal turns sort by its text and not by its address.
  KnownShares().emplace(std::pair(definition.Turn, file), definition);
}

}  // namespace server
