/*
 * Makes Ed25519 key pairs, signs texts and checks signatures through OpenSSL's EVP functions.
 * ReadKey and WriteKey turn Base64 into key objects and back; the caller passes the OpenSSL
 * function for the kind of key. Owning pointers free keys and digests on every way out, and
 * nothing is kept between calls.
 */
#include "engine/files/Signature.h"

#include <openssl/evp.h>
#include <openssl/x509.h>

#include <memory>
#include <stdexcept>

#include "engine/files/Base64.h"
#include "engine/files/ParseError.h"

namespace engine::Signature {

namespace {

using OwnedKey = std::unique_ptr<EVP_PKEY, decltype(&EVP_PKEY_free)>;
using OwnedDigest = std::unique_ptr<EVP_MD_CTX, decltype(&EVP_MD_CTX_free)>;

const unsigned char* BytesIn(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }

// Broken Base64 becomes "", which then fails like other unreadable bytes, so Sign and Verify need
// no catch.
std::string DecodedOrEmpty(std::string_view text) {
  try {
    return Base64Decode(text);
  } catch (const ParseError&) {
    return {};
  }
}

OwnedKey ReadKey(std::string_view text, decltype(&d2i_PUBKEY) read) {
  std::string der = DecodedOrEmpty(text);
  // The d2i functions move the pointer they get, so it is a local one beside `der`.
  const unsigned char* bytes = BytesIn(der);
  return {read(nullptr, &bytes, static_cast<long>(der.size())), EVP_PKEY_free};
}

std::string WriteKey(const OwnedKey& key, decltype(&i2d_PUBKEY) write) {
  // With null the function only tells the length; the second call writes and moves `bytes`.
  std::string der(static_cast<size_t>(write(key.get(), nullptr)), '\0');
  auto* bytes = reinterpret_cast<unsigned char*>(der.data());
  write(key.get(), &bytes);
  return Base64Encode(der);
}

}  // namespace

KeyPair NewKeyPair() {
  OwnedKey key(EVP_PKEY_Q_keygen(nullptr, nullptr, "ED25519"), EVP_PKEY_free);
  if (!key) throw std::runtime_error("cannot make a key pair");
  return {WriteKey(key, i2d_PrivateKey), WriteKey(key, i2d_PUBKEY)};
}

std::string Sign(std::string_view privateKey, std::string_view text) {
  OwnedKey key = ReadKey(privateKey, d2i_AutoPrivateKey);
  OwnedDigest digest(EVP_MD_CTX_new(), EVP_MD_CTX_free);
  // Ed25519 takes no separate digest, hence the null type.
  if (!key || EVP_DigestSignInit(digest.get(), nullptr, nullptr, nullptr, key.get()) != 1) return {};
  // Goes in as the room there is and comes out as the length written.
  auto size = static_cast<size_t>(EVP_PKEY_get_size(key.get()));
  std::string signature(size, '\0');
  auto* bytes = reinterpret_cast<unsigned char*>(signature.data());
  if (EVP_DigestSign(digest.get(), bytes, &size, BytesIn(text), text.size()) != 1) return {};
  return Base64Encode(signature.substr(0, size));
}

bool Verify(std::string_view publicKey, std::string_view text, std::string_view signature) {
  OwnedKey key = ReadKey(publicKey, d2i_PUBKEY);
  OwnedDigest digest(EVP_MD_CTX_new(), EVP_MD_CTX_free);
  std::string bytes = DecodedOrEmpty(signature);
  // A wrong signature gives 0 and other failures may be negative, so only 1 counts.
  return key && EVP_DigestVerifyInit(digest.get(), nullptr, nullptr, nullptr, key.get()) == 1 &&
         EVP_DigestVerify(digest.get(), BytesIn(bytes), bytes.size(), BytesIn(text), text.size()) == 1;
}

}  // namespace engine::Signature
