/*
 * Checks the content that was built for the server against what the client needs. One test looks
 * for the tables by name and checks that their rows are of even length; the other loads the text
 * tables through the client's own table class and looks for the keys that the client uses. Both
 * only read the catalogue, so a failure points to the content files or to the names and keys
 * listed here.
 */
#include <gtest/gtest.h>

#include "engine/files/Csv.h"
#include "engine/files/Paths.h"
#include "game/core/ClientTextMaster.h"
#include "game/core/CorvaneMasterTable.h"
#include "game/core/define/PopUp.h"
#include "game/core/define/Text.h"
#include "server/core/Catalogue.h"

namespace server {
namespace {

// The test framework makes a new fixture for each test, so the catalogue is loaded anew each time
// and neither test depends on the other.
class ContentTest : public testing::Test {
protected:
  const Catalogue _content{engine::Paths::BuiltContent() + "/Server"};
};

// One that is missing keeps the client's boot waiting.
TEST_F(ContentTest, HasEveryTableThatTheClientLoadsAtLogin) {
  // The names have to match exactly, folder included. A table that the client newly loads at login
  // has to be added here by hand, or its absence goes unnoticed.
  const char* names[] = {"ng_word_list",
                         "Text/battle",
                         "Text/card",
                         "Text/deck",
                         "Text/episode",
                         "Text/error",
                         "Text/gift",
                         "Text/my_profile",
                         "Text/shop",
                         "Text/team",
                         "Battle/User/command_skill_direction",
                         "Battle/User/passive_skill_direction",
                         "Battle/User/arousal_skill_direction",
                         "Battle/Monster/command_skill_direction",
                         "Battle/Monster/passive_skill_direction",
                         "Battle/User/motion",
                         "Battle/Monster/motion",
                         "Battle/motion_group",
                         "Battle/User/card_battle_motion",
                         "Character/outgame_motion",
                         "Card/card_gacha_idle_motion",
                         "Home/home_character"};
  // An expectation does not end the test, so one run reports all the names that are missing.
  for (const char* name : names) EXPECT_TRUE(_content.ClientTables().contains(name)) << name;
  // This goes through all the tables of the catalogue, not just those named above.
  for (auto& [name, text] : _content.ClientTables()) {
    auto rows = engine::ParseCsv(text);
    // This one has to stop the test, since the loop below reads the first row.
    ASSERT_FALSE(rows.empty()) << name;
    // The header sets the width. A comma that lacks its quotes shows up here: a row meant to have
    // three cells then has four. The message gives the table and the row's first cell.
    for (auto& row : rows) EXPECT_EQ(row.size(), rows[0].size()) << name << ": " << row[0];
  }
}

TEST_F(ContentTest, HasEveryTextThatTheClientAsksFor) {
  using namespace Define;
  // Each case pairs a table with keys that must be in it. Most keys are the client's own
  // constants, so a changed constant is checked against the content without an edit here; the two
  // of Text/battle are written out and have to be kept in step by hand.
  struct Case {
    std::string Table;
    std::vector<std::string> Keys;
  } cases[] = {
      {"Text/card",
       {Card::TextKey::Arousal::MaterialOver, Card::TextKey::Arousal::ConfirmWithCard,
        Card::TextKey::Arousal::ConfirmWithItem, Card::TextKey::CardLevelUp::Confirm,
        Card::TextKey::SkillLevelUp::Confirm}},
      {"Text/deck",
       {Deck::TextKey::Popup::NameEdit, Deck::TextKey::Popup::RemoveAllCard, Deck::TextKey::Popup::RecommendDeck,
        Deck::TextKey::Popup::ReplaceCard, Deck::TextKey::Popup::CantEdit, Deck::TextKey::Popup::MainDuplicate}},
      {"Text/episode",
       {Episode::TextKey::ChapterReleaseCondition, Episode::TextKey::KizunaReleaseCondition,
        Episode::TextKey::TitleChapterReleaseCondition, Episode::TextKey::TitleKizunaReleaseCondition1,
        Episode::TextKey::TitleKizunaReleaseCondition2, Episode::TextKey::TitleDressReleaseCondition}},
      {"Text/gift", {Gift::TextKey::NonGiftRecord}},
      {"Text/my_profile",
       {MyProfile::TextKey::PopupNonAvailable, MyProfile::TextKey::PopupSelectNewUserIcon,
        MyProfile::TextKey::PopupFavoriteCardSettingTitle, MyProfile::TextKey::AkaKeywordPopUpTitle1,
        MyProfile::TextKey::AkaKeywordPopUpTitle2, MyProfile::TextKey::AkaKeywordPopUpTitle3}},
      {"Text/shop",
       {Shop::TextKey::Buy, Shop::TextKey::Cancel, Shop::TextKey::BuyLimitByDay, Shop::TextKey::BuyLimitByWeek,
        Shop::TextKey::BuyLimitByMonth, Shop::TextKey::BuyLimitByBuyUp, Shop::TextKey::AlreadyPurchased}},
      {"Text/battle", {"MenuRetireInfo", "PopupDrawInfo"}},
      {"Text/error",
       {PopUp::Input::TextErrorKey,
        Deck::TextKey::EditInputLengthOver,
        Card::TextKey::Arousal::MaxArousalError,
        Card::TextKey::Arousal::NoMaterialError,
        Card::TextKey::Arousal::NoSelectedItemError,
        Card::TextKey::Arousal::MaterialCardMaxArousalError,
        Card::TextKey::Arousal::MaterialCardProtectedError,
        Card::TextKey::Arousal::MaterialCardInUnitError,
        Card::TextKey::Arousal::MaterialCardFavoriteError,
        Card::TextKey::CardLevelUp::NoSelectedItemError,
        Card::TextKey::CardLevelUp::EnhanceMaxLevelError,
        Shop::TextKey::NotEnoughJewelError,
        Shop::TextKey::NotEnoughSabbathPError,
        Shop::TextKey::NotEnoughBellError,
        Gift::TextKey::GiftCardExpired,
        Gift::TextKey::GiftRuneExpired,
        Gift::TextKey::GiftCooperarionPointExpired1,
        Gift::TextKey::GiftCooperarionPointExpired2,
        MyProfile::TextKey::InputUserNameEmptyError,
        MyProfile::TextKey::ButtonSetFavoriteCardError1,
        MyProfile::TextKey::ButtonSetFavoriteCardError2,
        MyProfile::TextKey::ButtonSetFavoriteCardError3,
        MyProfile::TextKey::RemoveFavoriteCardError}},
  };
  for (const Case& c : cases) {
    // A fresh table for each case, so that a key found in one file cannot stand in for the same
    // key in another.
    CorvaneMasterTable<ClientTextMaster> table;
    // A table that is absent makes at() throw, which fails the test at this case and leaves the
    // later ones unchecked.
    table.Load(engine::ParseCsv(_content.ClientTables().at(c.Table)));
    auto rows = table.GetList();
    for (const std::string& key : c.Keys) {
      // A key whose text is empty counts as missing. If a key occurs twice, one row with a text is
      // enough.
      auto isIt = [&](auto& row) { return row->Key() == key && !row->Text().empty(); };
      // The message names table and key, and the loop goes on, so the gaps of all loaded tables
      // appear together.
      EXPECT_TRUE(std::any_of(rows.begin(), rows.end(), isIt)) << c.Table << ": " << key;
    }
  }
}

}  // namespace
}  // namespace server
