/*
 * Hashes bytes with OpenSSL and gives the 32 bytes of the SHA-256 digest as 64 hexadecimal digits.
 */
#include "engine/files/Sha256.h"

#include <openssl/sha.h>

#include "engine/files/Hex.h"

namespace engine {

std::string Sha256(std::string_view bytes) {
  unsigned char hash[SHA256_DIGEST_LENGTH];
  SHA256(reinterpret_cast<const unsigned char*>(bytes.data()), bytes.size(), hash);
  return ToHex({reinterpret_cast<const char*>(hash), sizeof hash});
}

}  // namespace engine
