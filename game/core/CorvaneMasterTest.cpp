/*
 * Tests the way from CSV text to rows through both containers: how columns find fields, what
 * unreadable text turns into, which keys a table accepts and when a text is parsed again. Each
 * test starts the engine, wraps a literal text in a named asset and loads it. The name matters as
 * much as the text, because the loader keeps parsed tables by name. The last test goes on to
 * TextManager, which looks texts up by table and key.
 */
#include <gtest/gtest.h>

#include "engine/app/App.h"
#include "engine/files/DateTime.h"
#include "engine/files/Log.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/core/ClientTextMaster.h"
#include "game/core/CorvaneMasterList.h"
#include "game/core/CorvaneMasterTable.h"
#include "game/core/TextManager.h"

namespace {

// The defaults differ from what empty text converts to, so a test can tell an overwritten field
// from an untouched one.
struct ItemMaster {
  std::string _name = "none";
  int CardId = -1;
  int _skill2Id = -1;
  float Rate = -1;
  bool IsNew = true;
  engine::DateTime Since;
  std::vector<int> Parts{1};
  engine::Color Tint;
  FIELDS(_name, CardId, _skill2Id, Rate, IsNew, Since, Parts, Tint)
};

engine::Ref<engine::TextAsset> Asset(const std::string& name, const std::string& text) {
  engine::Ref<engine::TextAsset> asset = new engine::TextAsset(text);
  asset->SetName(name);
  return asset;
}

// Several tests load different texts as "items", so each has to begin without the parsed tables of
// another.
class CorvaneMasterTest : public testing::Test {
protected:
  void SetUp() override { engine::App::Start({.ManualClock = true}); }
  void TearDown() override { engine::App::Shutdown(); }
};

TEST_F(CorvaneMasterTest, ColumnsFindTheirFields) {
  CorvaneMasterList<ItemMaster> list;
  // Drops earlier lines, as the count at the end must cover this load alone.
  engine::Log::ClearLines();
  // The first row has a quoted field with a comma, doubled quotes and a line break. The blank line
  // gives no row, and a leading "#" does not make a comment.
  list.Load(Asset("items",
                  "Name,card_id,SKILL2_id,rate,is_new,since,comment\n"
                  "\"a, \"\"b\"\"\nc\", 12 ,7,\"1,234.5\", TRUE ,2024-02-29 10:00,x\n"
                  "\n"
                  "# no comment,1.5,9999999999,?,1,soon\n"
                  ",,\n"));
  auto& rows = list.GetList();
  ASSERT_EQ(rows.size(), 3u);
  EXPECT_EQ(rows[0]->_name, "a, \"b\"\nc");
  EXPECT_EQ(rows[0]->CardId, 12);
  EXPECT_EQ(rows[0]->_skill2Id, 7);
  EXPECT_EQ(rows[0]->Rate, 1234.5f);
  EXPECT_TRUE(rows[0]->IsNew);
  EXPECT_EQ(rows[0]->Since, engine::DateTime(2024, 2, 29, 10));
  // What does not parse.
  EXPECT_EQ(rows[1]->_name, "# no comment");
  // "1.5" is not cut to 1: what is no whole number gives 0.
  EXPECT_EQ(rows[1]->CardId, 0);
  // 9999999999 does not fit into an int and gives 0 as well.
  EXPECT_EQ(rows[1]->_skill2Id, 0);
  EXPECT_EQ(rows[1]->Rate, 0);
  EXPECT_FALSE(rows[1]->IsNew);
  EXPECT_EQ(rows[1]->Since, engine::DateTime::Min);
  // Missing columns leave the defaults, empty fields do not.
  EXPECT_EQ(rows[2]->_name, "");
  EXPECT_EQ(rows[2]->CardId, 0);
  // The row ",," has three fields and ends before the column rate, so the default stays.
  EXPECT_EQ(rows[2]->Rate, -1);
  EXPECT_TRUE(list.Find([](const ItemMaster& item) { return item.CardId == 12; }).Has());
  EXPECT_FALSE(list.Find([](const ItemMaster& item) { return item.CardId == 13; }).Has());
  // One line for the column without a field.
  ASSERT_EQ(engine::Log::Lines().size(), 1u);
  EXPECT_NE(engine::Log::Lines()[0].find("header=comment pascal=Comment"), std::string::npos);
}

TEST_F(CorvaneMasterTest, AFieldThatNoColumnCanHoldBecomesEmpty) {
  CorvaneMasterList<ItemMaster> list;
  // Both columns have a field but no conversion, so "2" and "red" are dropped and the values
  // emptied. Parts began with one entry.
  list.Load(Asset("items", "parts,tint\n2,red\n"));
  EXPECT_TRUE(list.GetList().at(0)->Parts.empty());
  EXPECT_EQ(list.GetList().at(0)->Tint, engine::Color(0, 0, 0, 0));
}

TEST_F(CorvaneMasterTest, TableKeys) {
  struct Case {
    const char* Text;
    // The keys that the table holds after Load, even when it threw.
    std::vector<int> Ids;
    bool IsComplete;
  };
  // "Id" is not taken for the key column, whose name is compared exactly; the first column then
  // offers "a", which is no number. The row with "too long" fails in the reader before its key is
  // looked at, so only 1 remains.
  const Case cases[] = {
      {"name,id\na, 5\nb,-3", {5, -3}, true},
      {"card_id,name\n7,a\n8,b", {7, 8}, true},  // the first column without "id"
      {"name,Id\na,5", {}, false},
      {"id,name\n1,a\n1,b\n2,c", {1}, false},
      {"id,name\n1,a\nx,b\n2,c", {1}, false},
      {"id,name\n1,a\n2,b,too long\n3,c", {1}, false},
      {"", {}, false},
  };
  for (const Case& c : cases) {
    SCOPED_TRACE(c.Text);
    CorvaneMasterTable<ItemMaster> table;
    // The text serves as the name too, which keeps the cases from getting each other's parsed
    // table.
    auto load = [&] { table.Load(Asset(c.Text, c.Text)); };
    if (c.IsComplete) {
      EXPECT_NO_THROW(load());
    } else {
      // std::logic_error is the common base of std::invalid_argument for keys or a lacking table
      // and std::out_of_range for a long row.
      EXPECT_THROW(load(), std::logic_error);
    }
    std::vector<int> ids;
    for (auto& [id, row] : table.GetTable()) ids.push_back(id);
    EXPECT_EQ(ids, c.Ids);
  }
}

TEST_F(CorvaneMasterTest, OnlyTheKeyOfATableNeedsNoField) {
  CorvaneMasterTable<ClientTextMaster> table;
  engine::Log::ClearLines();
  table.Load(Asset("texts", "id,key,text\n1,a,b"));
  EXPECT_TRUE(engine::Log::Lines().empty());
  // The key column "id" still goes unmentioned; the one line is for "txt".
  table.Load(Asset("misspelt", "id,key,txt\n1,a,b"));
  ASSERT_EQ(engine::Log::Lines().size(), 1u);
  EXPECT_NE(engine::Log::Lines()[0].find("header=txt"), std::string::npos);
}

TEST_F(CorvaneMasterTest, MissingRows) {
  // Announces the error that GetDataOrDefault logs for the absent id.
  engine::ExpectError("データが見つかりません");
  CorvaneMasterTable<ItemMaster> table;
  table.Load(Asset("items", "id,name\n1,a"));
  EXPECT_EQ(table.GetData(1)->_name, "a");
  EXPECT_FALSE(table.GetData(2).Has());
  EXPECT_EQ(table.GetDataOrDefault(2)->_name, "none");
  // Each miss makes a record of its own, so no two callers share a default.
  EXPECT_NE(table.GetDataOrDefault(2), table.GetDataOrDefault(2));
}

TEST_F(CorvaneMasterTest, ATextIsReadOnceForItsName) {
  CorvaneMasterList<ItemMaster> list;
  list.Load(Asset("items", "name\nold"));
  // The name is known already, so the new text is not looked at.
  list.Load(Asset("items", "name\nnew"));
  EXPECT_EQ(list.GetList()[0]->_name, "old");
  // Forgets the parsed text under the name of the last load, but leaves the rows in the list.
  list.UnLoad();
  EXPECT_EQ(list.GetList()[0]->_name, "old");
  list.Load(Asset("items", "name\nnew"));
  EXPECT_EQ(list.GetList()[0]->_name, "new");
  EXPECT_THROW(list.Load(engine::Ref<engine::TextAsset>()), std::invalid_argument);
  // Load clears the list before it asks for the table, so a failed load leaves no old rows behind.
  EXPECT_TRUE(list.GetList().empty());
}

TEST_F(CorvaneMasterTest, TextsByTableAndKey) {
  auto table = [](const std::string& text) {
    auto table = std::make_shared<CorvaneMasterTable<ClientTextMaster>>();
    table->Load(Asset(text, text));
    return table;
  };
  // Key "a" occurs twice here and again in the second table named "shop"; the first row of the
  // first table wins. "<BR>" comes out as a line break.
  TextManager::AddTextMaster("shop", table("id,key,text\n1,a,x<BR>y\n2,a,z\n3,B,"));
  TextManager::AddTextMaster("shop", table("id,key,text\n1,a,late"));
  EXPECT_EQ(TextManager::Get("shop", "a"), "x\ny");
  EXPECT_EQ(TextManager::Get("shop", "B"), "");
  // A known table without the key gives nullopt, whereas an unknown table gives an empty text.
  // After Release, "shop" counts as unknown.
  EXPECT_EQ(TextManager::Get("shop", "b"), std::nullopt);
  EXPECT_EQ(TextManager::Get("deck", "a"), "");
  TextManager::Release("shop");
  EXPECT_EQ(TextManager::Get("shop", "b"), "");
}

}  // namespace
