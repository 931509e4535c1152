#pragma once
#include <string>

// What the build says of itself.
namespace engine::AppInfo {

const std::string& Version();
// That of a development build contains "dev".
const std::string& Identifier();

}  // namespace engine::AppInfo
