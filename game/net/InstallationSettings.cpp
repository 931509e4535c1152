/*
 * Keeps the settings file of one installation. Prepare makes it with new keys or checks the one
 * that is there; Join replaces its keys with those of another installation, so that both can talk
 * to the same server. Lines are recognised by the first word before "=". Prepare throws for a
 * damaged file rather than making new keys, since random keys that are lost cannot be made again.
 */
#include "game/net/InstallationSettings.h"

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

// In bytes; the file holds two digits for each, 32 in all.
constexpr size_t KeySize = 16;
constexpr const char* Introduction =
    "# What belongs to this installation alone: keys, addresses and tokens, a line \"key = value\" for each.\n"
    "# The names are those that the constants in game/core/define ask for.\n"
    "\n"
    "# Enciphers what the client and its game server say to each other: 32 hexadecimal digits.\n";

constexpr const char* StoreIntroduction =
    "\n# The store on this device signs its receipts with the first; the server checks them with the second.\n";

std::string KeyLine(const std::string& name, const std::string& key) { return name + " = " + key + "\n"; }

// Prepare also appends this to an existing file, whose text must end with a line end so that the
// keys start on lines of their own.
std::string NewStoreKeys() {
  engine::Signature::KeyPair keys = engine::Signature::NewKeyPair();
  return StoreIntroduction + KeyLine(engine::Store::PrivateKeySetting, keys.Private) +
         KeyLine(engine::Store::PublicKeySetting, keys.Public);
}

std::string NewFile() {
  std::string key = ApiCrypto::BytesToHex(engine::Random::SecureBytes(KeySize));
  return Introduction + KeyLine(ApiCrypto::SecretKeyHex.Key, key) + NewStoreKeys();
}

std::string SettingsFile(const std::string& dataPath) { return dataPath + "/settings.txt"; }

std::string FirstWord(const std::string& text) {
  std::string word;
  // Reading a word skips blanks before it and stops at the next, so spaces around "=" and a
  // carriage return at the line's end do not matter. A blank line gives "".
  std::istringstream(text) >> word;
  return word;
}

// Without "=" the whole line is searched, since substr accepts npos as a length. A comment gives
// "#".
std::string NameIn(const std::string& line) { return FirstWord(line.substr(0, line.find('='))); }

// The lines of a settings file that hold the keys, or all the others.
std::string LinesOf(const std::string& text, bool holdKey) {
  std::istringstream lines(text);
  std::string chosen;
  for (std::string line; std::getline(lines, line);) {
    const std::string name = NameIn(line);
    bool isKey = name == ApiCrypto::SecretKeyHex.Key || name == engine::Store::PrivateKeySetting ||
                 name == engine::Store::PublicKeySetting;
    // Each line gets a line end, even a last one that had none, so the chosen parts can be joined
    // without running together.
    if (isKey == holdKey) chosen += line + "\n";
  }
  return chosen;
}

std::string ValueOf(const std::string& name, const std::string& text) {
  std::istringstream lines(text);
  std::string value;
  for (std::string line; std::getline(lines, line);) {
    // No break here: of several lines with the same name the last one counts. A name that is not
    // found leaves "".
    if (NameIn(line) == name) value = FirstWord(line.substr(line.find('=') + 1));
  }
  return value;
}

bool HasCipherKey(const std::string& text) {
  const std::string key = ValueOf(ApiCrypto::SecretKeyHex.Key, text);
  // The length is checked too, because HexToBytes ignores an odd last digit: 31 digits would pass
  // as 15 bytes and fail only at the first body.
  return key.size() == 2 * KeySize && key.find_first_not_of("0123456789ABCDEFabcdef") == key.npos;
}

bool HasStoreKeys(const std::string& text) {
  // Signing a fixed text and verifying it shows that the two keys belong together, which a look at
  // each alone could not.
  const std::string signature = engine::Signature::Sign(ValueOf(engine::Store::PrivateKeySetting, text), "key");
  return engine::Signature::Verify(ValueOf(engine::Store::PublicKeySetting, text), "key", signature);
}

// One that was cut off ends within a line.
bool IsFromBeforeStore(const std::string& text) {
  // Both names must be missing. A file with only one of them has lost the other and counts as
  // damaged, so it gets no second pair.
  return text.ends_with('\n') && text.find(engine::Store::PrivateKeySetting) == text.npos &&
         text.find(engine::Store::PublicKeySetting) == text.npos;
}

}  // namespace

std::string Prepare(const std::string& dataPath) {
  std::string path = SettingsFile(dataPath);
  if (std::optional<std::string> text = engine::ReadKept(path)) {
    const bool lacksStore = IsFromBeforeStore(*text);
    // The cipher key is demanded of every file, the store keys only of one that mentions them.
    if (!HasCipherKey(*text) || (!lacksStore && !HasStoreKeys(*text))) {
      throw engine::KeptFileError(path, "is damaged and stays as it is: a key is missing or incomplete");
    }
    // The old text stays in front unchanged, and with it the cipher key that the server shares.
    if (lacksStore && !engine::WritePrivate(path, *text + NewStoreKeys())) {
      throw std::runtime_error("cannot write " + path);
    }
    return path;
  }
  if (!engine::MakeKept(path, NewFile())) throw std::runtime_error("cannot write " + path);
  return path;
}

std::string AddressFile(const std::string& dataPath) { return dataPath + "/server_address.txt"; }

std::string Join(const std::string& dataPath, const std::string& hostPath) {
  // Read first, so that nothing is written when no game runs there.
  std::optional<std::string> address = engine::ReadText(AddressFile(hostPath));
  if (!address) throw std::runtime_error("no game runs in " + hostPath);
  std::string path = SettingsFile(dataPath);
  // Other settings stay, but the own keys have to go: ValueOf would find two lines of one name
  // otherwise. Joining again therefore replaces the keys and does not pile them up.
  std::string own = LinesOf(engine::ReadKept(path).value_or(Introduction), false);
  std::string key = LinesOf(engine::ReadKept(SettingsFile(hostPath)).value_or(""), true);
  if (!engine::WritePrivate(path, own + key)) throw std::runtime_error("cannot write " + path);
  return *address;
}

}  // namespace InstallationSettings
