/*
 * Checks the help window by opening it with codes and tapping its rows. The tests cover which page
 * is chosen at first, that a code counts once, that a failed category can be tapped again, and
 * when the page is hidden or goes back to its top. The chosen ids are compared as "category/item".
 */
#include "game/services/help/HelpWindow.h"

#include "engine/text/page/PageView.h"
#include "engine/ui/ScrollView.h"
#include "game/framework/window/MainCanvas.h"
#include "game/services/ServicesTest.h"
#include "game/services/help/HelpData.h"

class HelpWindowTest : public ServicesTest {
protected:
  static std::string Shown() {
    HelpData& data = *Common::MainCanvas().HelpWindow()->HelpData();
    return data.SelectedCategoryId.Value() + "/" + data.SelectedItemId.Value();
  }
  std::string After(const std::string& category) {
    Play({"tap " + category + " in help_popup", "pass 0.3"});
    return Shown();
  }
};

TEST_F(HelpWindowTest, ACodeNamesThePageOnce) {
  // Unknown ids fall back to the default row: "help/battle/x" keeps the category and takes its
  // default item, while "help/x/y" loses both. A third parameter such as "more" is ignored.
  for (auto [code, shown] : {std::pair("help", "start/about"),
                             {"help/battle", "battle/turns"},
                             {"help/battle/x", "battle/turns"},
                             {"help/x/y", "start/about"},
                             {"help/other/linkage/more", "other/linkage"}}) {
    Open(code);
    EXPECT_EQ(Shown(), shown) << code;
    Back();
    player.SeeNot("help_popup");
  }

  Open("help/quest/weekday");
  EXPECT_EQ(Shown(), "quest/weekday");
  // Prepares a fault for the next request for items.
  Play({R"(server {"FaultList": [{"Path": "Help/GetItemList", "ErrorCode": 26000}]})"});
  // The category is already chosen, so its id does not change and the fault stays unspent.
  EXPECT_EQ(After("クエスト"), "quest/weekday");  // asks for nothing
  // This tap meets the fault, and OK closes the message.
  Play({"tap バトル in help_popup", "tap OK"});
  // The failure emptied the chosen id, so the same row asks again, now with success.
  EXPECT_EQ(After("バトル"), "battle/turns");
  // "weekday" was used up by the first list, so the category now opens on its default item.
  EXPECT_EQ(After("クエスト"), "quest/main_quest");
}

TEST_F(HelpWindowTest, ATapOnTheChosenRowShowsItsPageFromTheTop) {
  Open("help/quest/weekday");
  auto page = engine::FindFirst<engine::PageView>()->SceneObject()->GetBelow<engine::ScrollView>().at(0);
  float top = page->Content()->AnchoredPosition().y;
  page->SetVerticalPosition(0);
  // Makes sure the page really left its top, as otherwise the last check would pass without the
  // tap doing anything.
  EXPECT_NE(page->Content()->AnchoredPosition().y, top);
  Play({"tap 曜日限定クエスト in help_popup", "pass 0.5"});
  EXPECT_EQ(page->Content()->AnchoredPosition().y, top);
}

TEST_F(HelpWindowTest, AnOldPageNeverStandsBesideANewList) {
  Open("help");
  auto page = engine::FindFirst<engine::PageView>()->SceneObject()->GetBelow<engine::ScrollView>().at(0);
  auto& items = Common::MainCanvas().HelpWindow()->HelpData()->ItemList;
  // Setting the same list by force acts like the arrival of a new one, without a request.
  items.SetForced(items.Value());
  // Hidden at once, while the page for the newly chosen item is shown only a moment later.
  EXPECT_FALSE(page->SceneObject()->IsActive());
  player.Pass(0.1f);
  EXPECT_TRUE(page->SceneObject()->IsActive());
}
