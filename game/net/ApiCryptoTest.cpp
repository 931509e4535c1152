/*
 * Checks the body format from several sides: a body made by openssl, the round trip, the inner
 * layers taken apart one by one, and input that has to be refused.
 */
#include "game/net/ApiCrypto.h"

#include <gtest/gtest.h>

#include "engine/files/Base64.h"
#include "engine/files/Cipher.h"
#include "engine/files/ParseError.h"

namespace Corvane::Framework {
namespace {

constexpr const char* Key = "000102030405060708090a0b0c0d0e0f";

TEST(ApiCryptoTest, ReadsWhatAnotherProgramEnciphered) {
  // "abc{}" in a stored block of deflated data (01 0500 faff 61 62 63 7b 7d), as Base64, enciphered by openssl with the
  // iv f0f1…ff, which stands before.
  EXPECT_EQ(ApiCrypto(Key).Decrypt("8PHy8/T19vf4+fr7/P3+//FcUUr3b2tLsLJO7QVWh2+6Wp7LzJhZq2+D1daH3H2P"), "abc{}");
}

TEST(ApiCryptoTest, ComesBackWithAFreshIvAndInLines) {
  ApiCrypto crypto(Key);
  std::string text;
  for (int i = 0; i < 500; i++) text += "夜空" + std::to_string(i * 7919);
  std::string body = crypto.Encrypt(text), other = crypto.Encrypt(text);
  EXPECT_NE(body, other);
  EXPECT_EQ(crypto.Decrypt(body), text);
  EXPECT_EQ(crypto.Decrypt(other), text);
  std::replace(other.begin(), other.end(), '+', ' ');  // as a form would carry it
  EXPECT_EQ(crypto.Decrypt(other), text);

  std::string bytes = engine::Base64Decode(body);
  std::string packed = engine::AesDecrypt(ApiCrypto::HexToBytes(Key), bytes.substr(0, 16), bytes.substr(16));
  EXPECT_EQ(packed.find("\r\n"), 76u);
  // The second line begins at 78, after 76 characters and the two of the line end, so its own end
  // stands at 78 + 76 = 154.
  EXPECT_EQ(packed.find("\r\n", 78), 154u);
}

TEST(ApiCryptoTest, RefusesWhatIsNoBody) {
  ApiCrypto crypto(Key);
  std::string cut = crypto.Encrypt("{}");
  // 40 characters of Base64 are 30 bytes: the iv and 14 more, which make no whole AES block of 16.
  cut.resize(40);
  for (const std::string& body : {std::string(), std::string("broken"), std::string("AAAA"), cut}) {
    EXPECT_THROW(crypto.Decrypt(body), engine::ParseError) << body;
  }
  // Two bytes of key pass the constructor and fail only when used; text that is no hexadecimal
  // fails in the constructor already.
  EXPECT_THROW(ApiCrypto("0011").Encrypt("{}"), std::invalid_argument);
  EXPECT_THROW(ApiCrypto("no key"), engine::ParseError);
}

TEST(ApiCryptoTest, WritesBytesAsDigits) {
  // The fifth digit has no partner and is dropped.
  EXPECT_EQ(ApiCrypto::HexToBytes("0aFf7"), "\x0A\xFF");
  EXPECT_EQ(ApiCrypto::BytesToHex("\x0A\xFF"), "0AFF");
}

}  // namespace
}  // namespace Corvane::Framework
