#pragma once
#include <string>

namespace engine {

// Why the asset kit could not do something; false after a success.
struct AssetError {
  static constexpr const char* StorageFull = "delvo.io.storage_full";
  static constexpr const char* Unwritable = "delvo.io.unwritable";
  static constexpr const char* Broken = "delvo.io.broken";
  static constexpr const char* Network = "delvo.network.failed";
  static constexpr const char* Unknown = "delvo.database.unknown";

  std::string Code;
  std::string Message;

  explicit operator bool() const { return !Code.empty(); }
  // "" after a success.
  std::string Text() const { return Code.empty() ? "" : Code + ": " + Message; }
};

}  // namespace engine
