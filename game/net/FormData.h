#pragma once
#include <string>

#include "engine/object/OrderedMap.h"
#include "game/net/fwd.h"

namespace Corvane::Framework {

// The fields of a form by name.
class FormData : public engine::OrderedMap<std::string, std::string> {
public:
  // "?a=1&b=2". Nothing is escaped.
  std::string ToString() const;
};

}  // namespace Corvane::Framework
