#pragma once
#include <string>

#include "engine/object/OrderedMap.h"
#include "game/net/fwd.h"

namespace Corvane::Framework {

// Names and values of a form.
class FormData : public engine::OrderedMap<std::string, std::string> {
public:
  using OrderedMap::OrderedMap;
  // "?a=1&b=2", nothing escaped; "" when empty.
  std::string ToString() const;
};

}  // namespace Corvane::Framework
