/*
 * Turns a password into a salted PBKDF2 digest and compares a typed password with a stored one.
 * Both go through the same function, which takes the salt and the rounds from the record, so
 * stored hashes still match after the default number of rounds is changed.
 */
#include "server/linkage/PasswordHash.h"

#include <openssl/crypto.h>
#include <openssl/evp.h>

#include <stdexcept>

#include "engine/math/Random.h"
#include "game/net/ApiCrypto.h"

namespace server {

namespace {

using Corvane::Framework::ApiCrypto;

constexpr int SaltBytes = 16, DigestBytes = 32;

// The salt goes in as its hexadecimal text, 32 characters for 16 bytes. Decoding it first would
// make every stored digest fail.
std::string DigestOf(std::string_view password, const PasswordHash& hash) {
  std::string digest(DigestBytes, '\0');
  bool isDone =
      PKCS5_PBKDF2_HMAC(password.data(), static_cast<int>(password.size()),
                        reinterpret_cast<const unsigned char*>(hash.Salt.data()), static_cast<int>(hash.Salt.size()),
                        hash.Rounds, EVP_sha512(), DigestBytes, reinterpret_cast<unsigned char*>(digest.data()));
  if (!isDone) throw std::runtime_error("a password cannot be hashed");
  return ApiCrypto::BytesToHex(digest);
}

}  // namespace

PasswordHash PasswordHash::Of(std::string_view password) {
  PasswordHash hash{.Salt = ApiCrypto::BytesToHex(engine::Random::SecureBytes(SaltBytes))};
  hash.Digest = DigestOf(password, hash);
  return hash;
}

bool PasswordHash::Matches(std::string_view password) const {
  std::string tried = DigestOf(password, *this);
  // An empty record fails on the size, but only after the full hashing. The comparison takes the
  // same time wherever the digests differ.
  return tried.size() == Digest.size() && CRYPTO_memcmp(tried.data(), Digest.data(), tried.size()) == 0;
}

}  // namespace server
