/*
 * Turns a text into an enciphered body and back, with one key held for the object's life. Encrypt
 * deflates, writes Base64 in lines, enciphers and puts the iv in front; Decrypt undoes these steps
 * in reverse, so a change in one needs its counterpart in the other.
 */
#include "game/net/ApiCrypto.h"

#include <algorithm>

#include "engine/files/Base64.h"
#include "engine/files/Cipher.h"
#include "engine/files/Deflate.h"
#include "engine/files/Hex.h"
#include "engine/files/ParseError.h"
#include "engine/math/Random.h"

namespace Corvane::Framework {

namespace {

constexpr size_t IvSize = 16;
constexpr int LineLength = 76;

std::string DecodeBody(std::string_view data) {
  // Base64 has no blank of its own, so a blank can only stand for a "+"; the text is copied only
  // when one is found.
  if (data.find(' ') == data.npos) return engine::Base64Decode(data);
  std::string text(data);
  std::replace(text.begin(), text.end(), ' ', '+');
  return engine::Base64Decode(text);
}

}  // namespace

ApiCrypto::ApiCrypto(std::string_view secretKeyHex) : _key(HexToBytes(secretKeyHex)) {}

std::string ApiCrypto::Encrypt(std::string_view plainText) const {
  std::string packed = engine::Base64Encode(engine::Deflate(plainText), LineLength);
  std::string iv = engine::Random::SecureBytes(IvSize);
  return engine::Base64Encode(iv + engine::AesEncrypt(_key, iv, packed));
}

std::string ApiCrypto::Decrypt(std::string_view data) const {
  std::string bytes = DecodeBody(data);
  // For a shorter body the substr(IvSize) below would throw std::out_of_range instead of the
  // ParseError that callers expect.
  if (bytes.size() < IvSize) throw engine::ParseError("a body without its iv");
  std::string_view iv = std::string_view(bytes).substr(0, IvSize);
  std::string packed = engine::AesDecrypt(_key, iv, std::string_view(bytes).substr(IvSize));
  return engine::Inflate(engine::Base64Decode(packed));
}

std::string ApiCrypto::HexToBytes(std::string_view str) { return engine::FromHex(str); }
std::string ApiCrypto::BytesToHex(std::string_view bs) { return engine::ToHex(bs, engine::UpperHexDigits); }

}  // namespace Corvane::Framework
