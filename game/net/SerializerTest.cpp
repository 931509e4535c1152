/*
 * Checks what the serializers write and accept. The encrypted one puts the session id before the
 * JSON and compares it when it reads; both write the same form, and the cipher for small texts
 * gives back what it was given. The fixture sets a fixed key and keeps the session id that the
 * serializer asks for.
 */
#include <gtest/gtest.h>

#include "engine/app/App.h"
#include "engine/files/Config.h"
#include "engine/files/ParseError.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/net/AesIVUtility.h"
#include "game/net/ApiCrypto.h"
#include "game/net/CryptedApiSerializer.h"
#include "game/net/JsonSerializer.h"

namespace Corvane::Framework {
namespace {

struct Unit {
  int Number = 0;
  FIELDS(Number)
};
struct Request {
  std::string Name;
  bool IsOpen = false;
  std::vector<int> IdList;
  std::vector<std::string> TagList;
  engine::Rec<Unit> Leader;
  FIELDS(Name, IsOpen, IdList, TagList, Leader)
};

class SerializerTest : public testing::Test {
protected:
  // The key is set after the start, since the shutdown of the test before has forgotten it.
  void SetUp() override {
    engine::App::Start({});
    engine::Config::Set(ApiCrypto::SecretKeyHex.Key, "009e604a6e419cd6a010ed980eea3d8a");
  }
  void TearDown() override { engine::App::Shutdown(); }  // forgets the settings

  // The serializer reads this through its callback, so a test can change the session between two
  // calls.
  std::string _sessionId;
  CryptedApiSerializer _serializer{[this] { return _sessionId; }};
};

// Nothing separates the id from the JSON: "abc" is followed directly by the brace.
TEST_F(SerializerTest, BodyCarriesTheSessionBeforeTheJson) {
  EXPECT_EQ(ApiCrypto().Decrypt(_serializer.ToJson(Unit{5})), R"({"Number":5})");
  _sessionId = "abc";
  EXPECT_EQ(ApiCrypto().Decrypt(_serializer.ToJson(Unit{5})), R"(abc{"Number":5})");
}

TEST_F(SerializerTest, AnswerOfAnotherSessionIsEmpty) {
  engine::ExpectError("another session");
  _sessionId = "abc";
  EXPECT_EQ(_serializer.Deserialize<Unit>(ApiCrypto().Encrypt(R"(abc{"Number":5})")).Number, 5);
  // One differing letter is enough: the content is replaced by an empty object, and no exception
  // is thrown.
  EXPECT_EQ(_serializer.Decrypt(ApiCrypto().Encrypt(R"(abd{"Number":5})")), "{}");
  // An object without fields leaves the record as it was, so 7 stays.
  Unit kept{7};
  _serializer.Deserialize(ApiCrypto().Encrypt("abc{}"), kept);
  EXPECT_EQ(kept.Number, 7);

  // This text is shorter than the session id, which is an error and not an empty answer.
  EXPECT_THROW(_serializer.Decrypt(ApiCrypto().Encrypt("ab")), engine::ParseError);
  _sessionId = "";
  EXPECT_THROW(_serializer.Decrypt(ApiCrypto().Encrypt("{}")), engine::ParseError);
}

// Lists get an index per entry, while the nested record is written as JSON in a single field. A
// form without fields has no question mark either.
TEST_F(SerializerTest, FormHasAFieldForEachListEntry) {
  Request request{.Name = "星", .IsOpen = true, .IdList = {3, 4}, .TagList = {"a"}};
  std::string expected = R"(?Name=星&IsOpen=true&IdList[0]=3&IdList[1]=4&TagList[0]=a&Leader={"Number":0})";
  EXPECT_EQ(JsonSerializer().ToForm(request).ToString(), expected);
  EXPECT_EQ(_serializer.ToForm(request).ToString(), expected);
  EXPECT_EQ(FormData().ToString(), "");
}

TEST_F(SerializerTest, SmallTextCipherComesBack) {
  engine::Config::Set("AesIVUtility.AesKey", "0123456789abcdef");
  engine::Config::Set("AesIVUtility.AesIv", "fedcba9876543210");
  // The lengths go around the 16 bytes of an AES block: nothing, less than one block, exactly one,
  // and two and a half.
  for (const std::string& text : {std::string(), std::string("星空"), std::string(16, 'x'), std::string(40, 'y')}) {
    EXPECT_EQ(AesIVUtility::Decrypt(AesIVUtility::Encrypt(text)), text);
  }
}

}  // namespace
}  // namespace Corvane::Framework
