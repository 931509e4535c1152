#pragma once
#include <algorithm>
#include <source_location>
#include <string_view>
#include <tuple>
#include <vector>

#include "server/core/fwd.h"

namespace server {

// A place where features hang their own functions, without the owner of the place knowing them:
//   using OnBondLevel = Hook<struct BondLevelTag, CharacterKind, int>;  // the owner's header; it calls Run
//   const OnBondLevel bondEpisodes(OpenBondEpisode);                    // any source file
template <class Tag, class... Arguments>
class Hook {
public:
  using Function = void (*)(Call&, Arguments...);

  // Lower turns run first; equal ones by the place where they stand, so that a seed always plays the same.
  explicit Hook(Function function, int turn = 0, std::source_location place = std::source_location::current()) {
    Entry entry{function, {turn, place.file_name(), place.line()}};
    Entries().insert(std::ranges::upper_bound(Entries(), entry.Order, {}, &Entry::Order), entry);
  }

  static void Run(Call& call, Arguments... arguments) {
    for (const Entry& entry : Entries()) entry.Run(call, arguments...);
  }

private:
  struct Entry {
    Function Run;
    std::tuple<int, std::string_view, unsigned> Order;
  };
  static std::vector<Entry>& Entries() {
    static std::vector<Entry> entries;
    return entries;
  }
};

}  // namespace server
