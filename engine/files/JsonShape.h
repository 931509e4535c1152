#pragma once
#include <string>

#include "engine/files/JsonValue.h"
#include "engine/reflect/TypeInfo.h"

namespace engine {

// Json::Read passes over a member that is of another kind than its field. This names the first one, such as
// "Cards.Experience", for files in which it would be a loss; none when all fit.
std::string MisfitIn(const JsonValue& value, const TypeInfo& type);

}  // namespace engine
