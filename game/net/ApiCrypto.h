#pragma once
#include <string>
#include <string_view>

#include "game/core/define/ConfiguredText.h"
#include "game/net/fwd.h"

namespace Corvane::Framework {

// The cipher of request and answer bodies: deflated, as Base64 in lines, AES with a fresh iv, as Base64 again.
class ApiCrypto {
public:
  // 32 hexadecimal digits that client and game server share.
  static constexpr Define::ConfiguredText SecretKeyHex{"ApiCrypto.SecretKeyHex"};

  explicit ApiCrypto(std::string_view secretKeyHex = std::string(SecretKeyHex));

  // Both throw for a key of another length, Decrypt also an engine::ParseError for what Encrypt did not make.
  std::string Encrypt(std::string_view plainText) const;
  // Takes blanks for the "+" that they were before a form carried them.
  std::string Decrypt(std::string_view data) const;

  // A last odd digit is ignored; throws engine::ParseError for what is no digit.
  static std::string HexToBytes(std::string_view str);
  static std::string BytesToHex(std::string_view bs);

private:
  std::string _key;
};

}  // namespace Corvane::Framework
