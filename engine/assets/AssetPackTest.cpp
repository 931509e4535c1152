/*
 * Checks that files come back from a pack unchanged and that ReadPack throws ParseError on bad
 * names and lengths. WritePack does not check names, so it can build the bad packs too.
 */
#include "engine/assets/AssetPack.h"

#include <gtest/gtest.h>

#include "engine/files/ParseError.h"

namespace engine {
namespace {

TEST(AssetPackTest, GivesBackItsFiles) {
  std::string zeros(3, '\0'), pack = WritePack({{"face.png", zeros}, {"parts/夜.txt", "night"}, {"empty", ""}});
  auto files = ReadPack(pack);
  ASSERT_EQ(files.size(), 3u);
  EXPECT_EQ(files[0].Content, zeros);
  EXPECT_EQ(files[1].Name, "parts/夜.txt");
  EXPECT_EQ(files[1].Content, "night");
  EXPECT_EQ(files[2].Content, "");
}

TEST(AssetPackTest, RefusesWhatWouldLeaveItsFolder) {
  for (std::string name : std::initializer_list<std::string>{"", "/etc/x", "../x", "a/../../x", "a\\x", "a//x", "a/",
                                                             "./a", std::string("a\0b", 3)}) {
    EXPECT_THROW(ReadPack(WritePack({{name, "x"}})), ParseError) << name;
  }
  EXPECT_THROW(ReadPack(WritePack({{"a", "x"}, {"a", "y"}})), ParseError);
  // "a-" sorts between "a" and "a/b", so comparing only neighbours among the sorted names would
  // miss this clash.
  EXPECT_THROW(ReadPack(WritePack({{"a/b", "x"}, {"a-", "y"}, {"a", "z"}})), ParseError);
}

TEST(AssetPackTest, RefusesWrongLengths) {
  std::string pack = WritePack({{"a", "text"}});
  EXPECT_THROW(ReadPack(pack + " "), ParseError);
  // Cuts the pack at each possible place, be it within a number, the name or the content.
  for (size_t length = 0; length < pack.size(); length++) {
    EXPECT_THROW(ReadPack(std::string_view(pack).substr(0, length)), ParseError) << length;
  }
  // The first two numbers take bytes 0 to 7, so the count begins at 8. The 13 bytes after it have
  // room for one file at most.
  pack.replace(8, 4, "\xff\xff\xff\xff");  // the count
  EXPECT_THROW(ReadPack(pack), ParseError);
}

}  // namespace
}  // namespace engine
