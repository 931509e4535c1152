/*
 * Reads small tables made in memory and checks what the index answers by name, kind, tag and
 * dependency, and which rows or whole tables it refuses. Row fills in a usable size, hash and
 * address, so a test can spoil one column and leave the rest sound.
 */
#include "engine/assets/AssetIndex.h"

#include <gtest/gtest.h>

#include "engine/files/Log.h"
#include "engine/files/ParseError.h"
#include "engine/testing/ExpectedErrors.h"

namespace engine {
namespace {

using Names = std::vector<std::string>;

const std::string Head = "name,kind,tags,dependencies,size,hash,address\n";
const std::string Hash(64, 'a');

std::string Row(const std::string& name, const std::string& kind, const std::string& tags = "",
                const std::string& needs = "") {
  return name + "," + kind + "," + tags + "," + needs + ",10," + Hash + ",x\n";
}

TEST(AssetIndexTest, FindsNamesByTagsAndDependencies) {
  // skirt, cloth and thread need each other in a ring, and thread also names lost, which has no
  // row. The walk along the dependencies has to end all the same.
  AssetIndex index =
      AssetIndex::Read(Head + Row("skirt", "Bundle", "3d", "Cloth") + Row("cloth", "Bundle", "", "thread") +
                       Row("thread", "Bundle", "", "skirt lost") + Row("hat", "Bundle", "3d summer") +
                       Row("Song.acb", "Resource", "summer") + Row("hat", "Resource"));
  EXPECT_EQ(index.Names(AssetKind::Bundle), (Names{"skirt", "cloth", "thread", "hat"}));
  // One of the tags is enough: skirt has 3d but not summer.
  EXPECT_EQ(index.NamesByTags(AssetKind::Bundle, {"3d", "summer"}, false), (Names{"skirt", "hat"}));
  // cloth and thread lack the tag and come in through skirt, yet they stand in index order, before
  // hat.
  EXPECT_EQ(index.NamesByTags(AssetKind::Bundle, {"3d"}, true), (Names{"skirt", "cloth", "thread", "hat"}));
  EXPECT_EQ(index.NamesByTags(AssetKind::Resource, {"summer"}, false), (Names{"Song.acb"}));
  EXPECT_EQ(index.Find(AssetKind::Resource, "song.ACB")->Size, 10);
  EXPECT_FALSE(index.Find(AssetKind::Bundle, "song.acb"));
}

TEST(AssetIndexTest, LeavesOutBrokenRows) {
  ExpectError("asset index, row");
  Log::ClearLines();
  std::string rest = ",x\n";
  // Eight rows must fail, with one log line each: a name repeated in capitals, an empty name, an
  // unknown kind, three bad sizes, a path as hash and a row that ends early.
  AssetIndex index =
      AssetIndex::Read(Head + Row("good", "Bundle") + Row("GOOD", "Bundle") + Row("", "Bundle") + Row("a", "Melody") +
                       "b,Bundle,,,-1," + Hash + rest + "c,Bundle,,,1e3," + Hash + rest + "d,Bundle,,,99999999999999," +
                       Hash + rest + "e,Bundle,,,1,../../../etc/passwd" + rest + "f,Bundle\n");
  EXPECT_EQ(index.Names(AssetKind::Bundle), (Names{"good"}));
  EXPECT_EQ(Log::Lines().size(), 8u);
  EXPECT_THROW(AssetIndex::Read("<html>"), ParseError);
  EXPECT_THROW(AssetIndex::Read(""), ParseError);
}

}  // namespace
}  // namespace engine
