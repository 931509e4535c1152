#include "engine/files/Sha256.h"

#include <openssl/sha.h>

namespace engine {

std::string Sha256(std::string_view bytes) {
  constexpr char Digits[] = "0123456789abcdef";
  unsigned char hash[SHA256_DIGEST_LENGTH];
  SHA256(reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size(), hash);
  std::string text;
  for (unsigned char byte : hash) text += {Digits[byte >> 4], Digits[byte & 15]};
  return text;
}

}  // namespace engine
