#include "game/net/InstallationSettings.h"

#include <filesystem>
#include <sstream>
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

std::string KeyLine(const std::string& key) { return std::string(ApiCrypto::SecretKeyHex.Key) + " = " + key + "\n"; }

std::string NewFile() { return Introduction + KeyLine(ApiCrypto::BytesToHex(engine::Random::SecureBytes(KeySize))); }

std::string SettingsFile(const std::string& dataPath) { return dataPath + "/settings.txt"; }

// The lines of a settings file that hold the key, or all the others.
std::string LinesOf(const std::string& text, bool holdKey) {
  std::istringstream lines(text);
  std::string chosen;
  for (std::string line; std::getline(lines, line);) {
    std::string name;
    std::istringstream(line.substr(0, line.find('='))) >> name;
    if ((name == ApiCrypto::SecretKeyHex.Key) == holdKey) chosen += line + "\n";
  }
  return chosen;
}

}  // namespace

std::string Prepare(const std::string& dataPath) {
  std::string path = SettingsFile(dataPath), fresh = path + ".first";
  if (engine::FileExists(path)) return path;
  if (!engine::WritePrivate(fresh, NewFile())) throw std::runtime_error("cannot write " + path);
  // Client and server may both be first; a link never replaces the other's file.
  std::error_code isTaken, ignored;
  std::filesystem::create_hard_link(fresh, path, isTaken);
  std::filesystem::remove(fresh, ignored);
  if (!engine::FileExists(path)) throw std::runtime_error("cannot write " + path);
  return path;
}

std::string AddressFile(const std::string& dataPath) { return dataPath + "/server_address.txt"; }

std::string Join(const std::string& dataPath, const std::string& hostPath) {
  std::optional<std::string> address = engine::ReadText(AddressFile(hostPath));
  if (!address) throw std::runtime_error("no game runs in " + hostPath);
  std::string path = SettingsFile(dataPath);
  std::string own = LinesOf(engine::ReadText(path).value_or(Introduction), false);
  std::string key = LinesOf(engine::ReadText(SettingsFile(hostPath)).value_or(""), true);
  if (!engine::WritePrivate(path, own + key)) throw std::runtime_error("cannot write " + path);
  return *address;
}

}  // namespace InstallationSettings
