/*
 * Encrypts and decrypts byte strings with AES-128 in CBC mode through OpenSSL's EVP calls. Both
 * directions end in RunCipher, which checks the sizes, sends the whole message through a fresh
 * context and cuts the result to the bytes written. For Zero padding AesEncrypt fills the last
 * block itself and has OpenSSL's padding switched off.
 */
#include "engine/files/Cipher.h"

#include <openssl/evp.h>

#include <climits>
#include <memory>

#include "engine/files/ParseError.h"

namespace engine {

namespace {

constexpr size_t BlockSize = 16;

const unsigned char* Unsigned(std::string_view text) { return reinterpret_cast<const unsigned char*>(text.data()); }

std::string RunCipher(bool encrypts, std::string_view key, std::string_view iv, std::string_view bytes,
                      bool hasPadding) {
  if (key.size() != BlockSize || iv.size() != BlockSize) throw std::invalid_argument("a key and an iv have 16 bytes");
  // OpenSSL takes the length as an int; the block held back leaves room for padding in size +
  // rest.
  if (bytes.size() > INT_MAX - BlockSize) throw std::invalid_argument("too much data for one call");
  std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)> context(EVP_CIPHER_CTX_new(), &EVP_CIPHER_CTX_free);
  // Padding adds at most one block: 16 bytes become 32, 17 become 32 as well.
  std::string result(bytes.size() + BlockSize, '\0');
  auto* out = reinterpret_cast<unsigned char*>(result.data());
  int size = 0, rest = 0;
  bool isGood = EVP_CipherInit_ex(context.get(), EVP_aes_128_cbc(), nullptr, Unsigned(key), Unsigned(iv), encrypts) &&
                EVP_CIPHER_CTX_set_padding(context.get(), hasPadding) &&
                EVP_CipherUpdate(context.get(), out, &size, Unsigned(bytes), static_cast<int>(bytes.size())) &&
                EVP_CipherFinal_ex(context.get(), out + size, &rest);
  if (!isGood) throw ParseError("data of a wrong length or padding");
  result.resize(size + rest);
  return result;
}

}  // namespace

std::string AesEncrypt(std::string_view key, std::string_view iv, std::string_view bytes, AesPadding padding) {
  if (padding == AesPadding::Pkcs7) return RunCipher(true, key, iv, bytes, true);
  std::string filled(bytes);
  // Rounds up to whole blocks: 17 bytes give 32 / 16 * 16 = 32, while 0 and 16 stay as they are.
  filled.resize((bytes.size() + BlockSize - 1) / BlockSize * BlockSize);
  return RunCipher(true, key, iv, filled, false);
}

std::string AesDecrypt(std::string_view key, std::string_view iv, std::string_view bytes, AesPadding padding) {
  return RunCipher(false, key, iv, bytes, padding == AesPadding::Pkcs7);
}

}  // namespace engine
