/*
 * Tests the helpers that turn bytes into other bytes or text: AES, Base64, Deflate, SHA-256 and
 * URL encoding. Known results pin the exact output, round trips cover the sizes around block and
 * line borders, and broken input has to end in an exception.
 */
#include "engine/files/Cipher.h"

#include <gtest/gtest.h>

#include "engine/files/Base64.h"
#include "engine/files/Deflate.h"
#include "engine/files/Hex.h"
#include "engine/files/ParseError.h"
#include "engine/files/Sha256.h"
#include "engine/files/Url.h"
#include "engine/math/Random.h"

using namespace engine;

TEST(Cipher, AgreesWithThePublishedExample) {
  std::string key = FromHex("2b7e151628aed2a6abf7158809cf4f3c"), iv = FromHex("000102030405060708090a0b0c0d0e0f");
  std::string plain = FromHex("6bc1bee22e409f96e93d7e117393172aae2d8a571e03ac9c9eb76fac45af8e51");
  std::string secret = FromHex("7647fe5aa2fd43f0ff462bdff1bba5f7d949732c27bb33bbb58a01e925fcf1f3");
  EXPECT_EQ(AesEncrypt(key, iv, plain, AesPadding::Zero), secret);
  // These 32 bytes are two full blocks already, so Pkcs7 appends a third one of padding. Only the
  // blocks before it can equal the example.
  EXPECT_EQ(AesEncrypt(key, iv, plain).substr(0, 32), secret);
  EXPECT_EQ(AesDecrypt(key, iv, secret, AesPadding::Zero), plain);
}

TEST(Cipher, PadsToWholeBlocks) {
  std::string key(16, 'k'), iv(16, 'i');
  for (size_t size : {0, 1, 15, 16, 17, 1000}) {
    std::string text(size, 'x');
    std::string secret = AesEncrypt(key, iv, text);
    // Pkcs7 adds at least one byte: 15 bytes give 16, but 16 give 32.
    EXPECT_EQ(secret.size(), size / 16 * 16 + 16);
    EXPECT_EQ(AesDecrypt(key, iv, secret), text);
    std::string zeros = AesDecrypt(key, iv, AesEncrypt(key, iv, text, AesPadding::Zero), AesPadding::Zero);
    // The outer remainder keeps whole blocks free of zeros: size 16 gives (16 - 0) % 16 = 0, size
    // 17 gives 15.
    EXPECT_EQ(zeros, text + std::string((16 - size % 16) % 16, '\0'));
  }
  EXPECT_THROW(AesDecrypt(key, iv, "short"), ParseError);
  // The length fits here, but the last decrypted block does not end in valid padding.
  EXPECT_THROW(AesDecrypt(key, iv, std::string(32, 'x')), ParseError);
  EXPECT_THROW(AesEncrypt("short", iv, "text"), std::invalid_argument);
}

TEST(Base64, BreaksLinesAndSkipsBreaks) {
  for (auto [bytes, text] : {std::pair("", ""), {"a", "YQ=="}, {"ab", "YWI="}, {"abc", "YWJj"}, {"\xFB\xFF", "+/8="}}) {
    EXPECT_EQ(Base64Encode(bytes), text);
    EXPECT_EQ(Base64Decode(text), bytes);
  }
  std::string line(57, 'a');
  // 57 bytes make 57 / 3 * 4 = 76 characters, one full line with no break behind it.
  EXPECT_EQ(Base64Encode(line, 76).size(), 76u);
  std::string lines = Base64Encode(line + line + "b", 76);
  // Characters 74 and 75 end the first line, then come CR LF and the start of the second.
  EXPECT_EQ(lines.substr(74, 6), "Fh\r\nYW");
  EXPECT_EQ(lines.substr(lines.size() - 6), "\r\nYg==");
  EXPECT_EQ(Base64Decode(lines), line + line + "b");
  for (const char* wrong : {"YQ", "YQ=", "YQ===", "=YQ=", "Y=Q=", "YQ==YQ==", "YWJ-", "YWJj----", "YWJj=", "漢字=="}) {
    EXPECT_THROW(Base64Decode(wrong), ParseError) << wrong;
  }
}

TEST(Deflate, GivesBackWhatItPacked) {
  Random::SetSeed(3);
  std::string noise = Random::SecureBytes(100000);
  // The long run of one letter packs so tightly that Inflate's first buffer is too small and has
  // to grow.
  for (const std::string& text : {std::string(), std::string("{}"), std::string(5000000, 'a'), noise}) {
    EXPECT_EQ(Inflate(Deflate(text)), text);
  }
  // Stored without packing, by the format's description: last block, length 2, its complement.
  EXPECT_EQ(Inflate(std::string("\x01\x02\x00\xFD\xFFhi", 7)), "hi");
}

TEST(Deflate, RefusesWrongAndEndlessData) {
  std::string packed = Deflate(std::string(1000000, 'a'));
  // A text of exactly the limit is accepted; one byte less of room is refused.
  EXPECT_EQ(Inflate(packed, 1000000).size(), 1000000u);
  EXPECT_THROW(Inflate(packed, 999999), ParseError);
  EXPECT_THROW(Inflate(packed.substr(0, packed.size() / 2)), ParseError);
  EXPECT_THROW(Inflate(""), ParseError);
  EXPECT_THROW(Inflate("no packed data"), ParseError);
}

TEST(Sha256, AgreesWithThePublishedExample) {
  EXPECT_EQ(Sha256("abc"), "ba7816bf8f01cfea414140de5dae2223b00361a396177a9cb410ff61f20015ad");
}

TEST(Url, EncodesOneValue) {
  EXPECT_EQ(UrlEncode("a-b_c.d~e f&g=h/漢"), "a-b_c.d~e%20f%26g%3Dh%2F%E6%BC%A2");
  // A plus sign reads as a space, just like %20, and hex digits may be of either case.
  EXPECT_EQ(UrlDecode("a%20b+c%E6%BC%a2"), "a b c漢");
  for (const char* wrong : {"%", "%2", "%zz", "%-1", "a%2"}) EXPECT_THROW(UrlDecode(wrong), ParseError) << wrong;
}
