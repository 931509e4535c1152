#include "game/net/AesIVUtility.h"

#include "engine/files/Base64.h"
#include "engine/files/Cipher.h"
#include "game/core/define/ConfiguredText.h"

namespace Corvane::Framework::AesIVUtility {

namespace {

constexpr Define::ConfiguredText AesKey{"AesIVUtility.AesKey"};
constexpr Define::ConfiguredText AesIv{"AesIVUtility.AesIv"};

}  // namespace

std::string Encrypt(std::string_view text) {
  return engine::Base64Encode(
      engine::AesEncrypt(std::string(AesKey), std::string(AesIv), text, engine::AesPadding::Zero));
}

std::string Decrypt(std::string_view text) {
  std::string plain =
      engine::AesDecrypt(std::string(AesKey), std::string(AesIv), engine::Base64Decode(text), engine::AesPadding::Zero);
  plain.resize(plain.find_last_not_of('\0') + 1);
  return plain;
}

}  // namespace Corvane::Framework::AesIVUtility
