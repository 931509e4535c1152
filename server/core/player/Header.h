#pragma once
#include <string>
#include <vector>

#include "server/core/Hook.h"

namespace server {

// No rule writes the header: it is built from the store after each action. A feature adds the part that it alone knows,
// such as TeamRaid, and only reads while it does. IsUpdate is set for it.
using OnHeader = Hook<struct HeaderTag, CommonHeaderResponse&>;
CommonHeaderResponse HeaderOf(Call& call);

// What the client of one session knows of the header.
class SentHeader {
public:
  // The parts that differ, which count as sent from now on; absent when there are none.
  Rec<CommonHeaderResponse> TakeChanges(CommonHeaderResponse header);

private:
  std::vector<std::string> _parts;  // as JSON
};

}  // namespace server
