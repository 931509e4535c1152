#pragma once
#include <memory>
#include <optional>
#include <string>
#include <string_view>

#include "game/core/fwd.h"

// The texts that the server delivers in tables.
namespace Corvane::Framework::TextManager {

// The first table of a name counts.
void AddTextMaster(const std::string& masterName, std::shared_ptr<CorvaneMasterTable<ClientTextMaster>> table);
// "" without such a table, none without such a key. "<BR>" has become a line break.
std::optional<std::string> Get(const std::string& masterName, std::string_view textKey);
void Release(const std::string& masterName);

}  // namespace Corvane::Framework::TextManager
