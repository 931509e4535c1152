#pragma once
#include <string>

#include "server/core/fwd.h"

namespace server {

// What texts can name beside the rows of numbers.csv: {unlock.arena} is what Find gives for "arena", once a static
// NamedFigures{"unlock", Find} stands beside the rule.
struct NamedFigures {
  using Finder = std::string (*)(const Catalogue& catalogue, const std::string& name);  // refuses an unknown name

  NamedFigures(const std::string& group, Finder find);
  // Null if there is no such group.
  static Finder Of(const std::string& group);
};

}  // namespace server
