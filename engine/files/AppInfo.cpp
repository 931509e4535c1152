/*
 * Gives the version and identifier that the build defines as macros, as lasting strings.
 */
#include "engine/files/AppInfo.h"

namespace engine::AppInfo {

const std::string& Version() {
  static const std::string version = APP_VERSION;
  return version;
}
const std::string& Identifier() {
  static const std::string identifier = APP_IDENTIFIER;
  return identifier;
}

}  // namespace engine::AppInfo
