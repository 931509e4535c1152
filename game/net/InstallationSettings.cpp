#include "game/net/InstallationSettings.h"

#include <filesystem>
#include <stdexcept>

#include "engine/files/Files.h"
#include "engine/math/Random.h"
#include "game/net/ApiCrypto.h"

namespace InstallationSettings {

namespace {

constexpr size_t KeySize = 16;
constexpr const char* Introduction =
    "# What belongs to this installation alone: keys, addresses and tokens, a line \"key = value\" for each.\n"
    "# The names are those that the constants in game/core/define ask for.\n"
    "\n"
    "# Enciphers what the client and its game server say to each other: 32 hexadecimal digits.\n";

std::string NewFile() {
  std::string key = ApiCrypto::BytesToHex(engine::Random::SecureBytes(KeySize));
  return std::string(Introduction) + ApiCrypto::SecretKeyHex.Key + " = " + key + "\n";
}

}  // namespace

std::string Prepare(const std::string& dataPath) {
  std::string path = dataPath + "/settings.txt", fresh = path + ".first";
  if (engine::FileExists(path)) return path;
  if (!engine::WritePrivate(fresh, NewFile())) throw std::runtime_error("cannot write " + path);
  // Client and server may both be first; a link never replaces the other's file.
  std::error_code isTaken, ignored;
  std::filesystem::create_hard_link(fresh, path, isTaken);
  std::filesystem::remove(fresh, ignored);
  if (!engine::FileExists(path)) throw std::runtime_error("cannot write " + path);
  return path;
}

}  // namespace InstallationSettings
