#include "game/net/InstallationSettings.h"

#include <filesystem>
#include <sstream>
#include <stdexcept>

#include "engine/files/Files.h"
#include "engine/files/KeptFile.h"
#include "engine/files/Signature.h"
#include "engine/math/Random.h"
#include "engine/services/Store.h"
#include "game/net/ApiCrypto.h"

namespace InstallationSettings {

namespace {

constexpr size_t KeySize = 16;
constexpr const char* Introduction =
    "# What belongs to this installation alone: keys, addresses and tokens, a line \"key = value\" for each.\n"
    "# The names are those that the constants in game/core/define ask for.\n"
    "\n"
    "# Enciphers what the client and its game server say to each other: 32 hexadecimal digits.\n";

constexpr const char* StoreIntroduction =
    "\n# The store on this device signs its receipts with the first; the server checks them with the second.\n";

std::string KeyLine(const std::string& name, const std::string& key) { return name + " = " + key + "\n"; }

std::string NewStoreKeys() {
  engine::Signature::KeyPair keys = engine::Signature::NewKeyPair();
  return StoreIntroduction + KeyLine(engine::Store::PrivateKeySetting, keys.Private) +
         KeyLine(engine::Store::PublicKeySetting, keys.Public);
}

std::string NewFile() {
  std::string key = ApiCrypto::BytesToHex(engine::Random::SecureBytes(KeySize));
  return Introduction + KeyLine(ApiCrypto::SecretKeyHex.Key, key) + NewStoreKeys();
}

// For a file from before there was a store.
void AddMissingStoreKeys(const std::string& path, const std::string& text) {
  if (text.find(engine::Store::PublicKeySetting) != text.npos) return;
  if (!engine::WritePrivate(path, text + NewStoreKeys())) throw std::runtime_error("cannot write " + path);
}

std::string SettingsFile(const std::string& dataPath) { return dataPath + "/settings.txt"; }

// The lines of a settings file that hold the keys, or all the others.
std::string LinesOf(const std::string& text, bool holdKey) {
  std::istringstream lines(text);
  std::string chosen;
  for (std::string line; std::getline(lines, line);) {
    std::string name;
    std::istringstream(line.substr(0, line.find('='))) >> name;
    bool isKey = name == ApiCrypto::SecretKeyHex.Key || name == engine::Store::PrivateKeySetting ||
                 name == engine::Store::PublicKeySetting;
    if (isKey == holdKey) chosen += line + "\n";
  }
  return chosen;
}

}  // namespace

std::string Prepare(const std::string& dataPath) {
  std::string path = SettingsFile(dataPath), fresh = path + ".first";
  if (std::optional<std::string> text = engine::ReadKept(path)) {
    const std::string key = ApiCrypto::SecretKeyHex.Key;
    if (text->find(key) == text->npos) throw engine::KeptFileError(path, "stays as it is: it has no " + key);
    AddMissingStoreKeys(path, *text);
    return path;
  }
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
  std::string own = LinesOf(engine::ReadKept(path).value_or(Introduction), false);
  std::string key = LinesOf(engine::ReadKept(SettingsFile(hostPath)).value_or(""), true);
  if (!engine::WritePrivate(path, own + key)) throw std::runtime_error("cannot write " + path);
  return *address;
}

}  // namespace InstallationSettings
