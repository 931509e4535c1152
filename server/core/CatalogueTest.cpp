/*
 * Each test gets its own copy of the built content, plants a small table or a changed cell in it,
 * and builds a Catalogue from that folder. A fault has to surface in the constructor as a
 * std::runtime_error, while good rows have to be readable through Get, Text and WithNumbers. The
 * loops over faults undo one change before making the next, so that a throw can come only from the
 * fault at hand.
 */
#include "server/core/Catalogue.h"

#include <gtest/gtest.h>

#include "engine/files/Files.h"
#include "engine/files/Paths.h"
#include "engine/files/TestFolder.h"
#include "server/core/Refusal.h"
#include "server/core/tables/Thing.h"
#include "server/core/tables/TypedText.h"

namespace server {
namespace {

// On a copy of the real content.
class CatalogueTest : public testing::Test {
protected:
  CatalogueTest() {
    std::filesystem::copy(engine::Paths::BuiltContent() + "/Server", _folder.Path,
                          std::filesystem::copy_options::recursive);
  }
  std::string PathOf(const std::string& table) const { return _folder.Path + "/World/" + table + ".csv"; }

  const engine::TestFolder _folder;
};

// Rows are counted from the header, which is row 1. In the first case item_102:1*5 on row 2
// passes, and the unknown item_102:9 is reported for row 3.
TEST_F(CatalogueTest, FaultStopsTheStartWithFileAndRow) {
  struct Case {
    std::string Table, Text, Fault;
  } cases[] = {
      {"zoo/start", "Thing\nitem_102:1*5\nitem_102:9\n", "row 3: */things has no item_102:9"},
      {"zoo/start", "Thing\nrune_101:15\n", "row 2: core/rarities has no 5"},
      {"zoo/start", "Thing\nitem_102:1*-5\n", "row 2: Thing cannot be \"item_102:1*-5\""},
      {"zoo/start", "Think\n", "row 1: there is no column Think"},
      {"zoo/things", "Id,Name\nitem_102:1,a\n", "row 2: the id item_102:1 is taken"},
      {"zoo/things", "Id,Name\nitem_900:1\n", "row 2: not as many cells as columns"},
      {"zoo/skills", "Id,Target,Effects\na,buff_all,Taunt\n", "row 2: */statuses has no 23"},
      {"zoo/skills", "Id,Trigger\na,9\n", "row 2: Trigger cannot be \"9\""},
      {"zoo/enemies", "Id,PuppetName,Commands\n90,simple,bump roar\n", "row 2: */skills has no roar"},
      {"zoo/enemies", "Id,PuppetName,Commands,Passive\n90,simple,bump,imp_2\n", "row 2: imp_2 is of another kind"},
  };
  for (const Case& c : cases) {
    std::string path = PathOf(c.Table);
    engine::WriteText(path, c.Text);
    try {
      Catalogue catalogue(_folder.Path);
      // This does not end the test, so the file is still removed and the remaining cases run.
      ADD_FAILURE() << "it starts with " << c.Text;
    } catch (const std::runtime_error& e) {
      EXPECT_EQ(e.what(), "World/" + c.Table + ".csv, " + c.Fault);
    }
    // A faulty file left here would also stop the start in a later case that writes another table.
    std::filesystem::remove(path);
  }
}

// Players would meet it: a raid's boss without rewards, a booster and a fragment without their effects.
TEST_F(CatalogueTest, ARowWithoutItsCounterpartStopsTheStart) {
  const std::pair<const char*, const char*> rows[] = {
      {"zoo/quest_stages", "Kind,ChapterId,Number,Place,Lineup\nTeamRaid,1,7,hill,1\n"},
      {"zoo/things", "Id,Name,Value\nbooster_item:3,a,1\n"},
      {"zoo/things", "Id,Name\nitem_112:11,a\n"}};
  for (auto& [table, text] : rows) {
    engine::WriteText(PathOf(table), text);
    EXPECT_THROW(Catalogue(_folder.Path), std::runtime_error) << text;
    std::filesystem::remove(PathOf(table));
  }
}

// The header puts Name before Id, as columns are matched by name and not by place. Limit has no
// column and keeps its default.
TEST_F(CatalogueTest, FeatureAddsRowsFromItsOwnFolder) {
  engine::WriteText(PathOf("zoo/things"), "Name,Id\nえさ,item_900:1\n");
  engine::WriteText(PathOf("zoo/texts"), "Id,Text\nzoo.fed,{1}に{0}を{2}\n");
  Catalogue catalogue(_folder.Path);
  EXPECT_EQ(catalogue.Get<ThingRow>("item_900:1").Limit, 9999);
  // Values are put in once: {0} becomes 3, {1} becomes the text "{0}", which is not replaced
  // again, and {2} has no value and stays.
  EXPECT_EQ(catalogue.Text("zoo.fed", {3, "{0}"}), "{0}に3を{2}");
  EXPECT_THROW(catalogue.Get<ThingRow>("item_900:2"), Refusal);
}

TEST_F(CatalogueTest, PagesNameNumbersAndMissionsCanBeEnded) {
  // Braces that name no number, and one that is never closed, stay as they are.
  EXPECT_EQ(Catalogue(_folder.Path).WithNumbers("{a}{server}{card.places_step}着{"), "{a}{server}10着{");
  EXPECT_EQ(Catalogue(_folder.Path).WithNumbers("{odds.UR}% {unlock.quests} {places.stored}"), "3% 1-6 100");
  const struct {
    const char *Table, *Text, *Wrong;
  } spoiled[] = {{"help/items", "{card.places_price}", "{card.place}"},
                 {"help/items", "{unlock.arena}", "{unlock.area}"},
                 {"mission/missions", "read,40", "read,400"},
                 {"mission/missions", "clear:1:3_3_6", "clear:1:9"}};
  for (auto [table, text, wrongText] : spoiled) {
    const std::string whole = *engine::ReadText(PathOf(table));
    std::string wrong = whole;
    // The text must occur in the shipped table: otherwise find gives npos, and replace throws
    // std::out_of_range.
    wrong.replace(wrong.find(text), strlen(text), wrongText);
    engine::WriteText(PathOf(table), wrong);
    EXPECT_THROW(Catalogue{_folder.Path}, std::runtime_error) << text;
    engine::WriteText(PathOf(table), whole);
  }
}

// The limit counts characters, not bytes: ほしぞら団 has five and fits, though it takes 15 bytes in
// UTF-8. The full stop makes six. The other refused texts are short enough and fail for what they
// contain.
TEST_F(CatalogueTest, TypedTextIsJudgedAsTheClientDoes) {
  Catalogue catalogue(_folder.Path);
  for (const char* text : {"", "ほしぞら団", "いじわる", "a\nb", "夜　空"})
    EXPECT_TRUE(IsFitText(catalogue, text, 5)) << text;
  for (const char* text : {"ほしぞら団。", "の運営です", "🌙", "a\tb"})
    EXPECT_FALSE(IsFitText(catalogue, text, 5)) << text;
}

}  // namespace
}  // namespace server
