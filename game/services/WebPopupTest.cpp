/*
 * Runs the popup with a real page view: once with a long local page that is confirmed or closed,
 * once with an address that can't be loaded. Both tests show it, let it settle, check its size and
 * end it, while a Ref to it tells by turning false that it is gone.
 */
#include "game/services/WebPopup.h"

#include "engine/text/page/PageView.h"
#include "engine/ui/ScrollView.h"
#include "game/framework/popup/PopUpManagerTest.h"
#include "game/services/WebView.h"

namespace {

using engine::Ref;

class WebPopupTest : public PopUpManagerTest {
protected:
  // The loaded page, while it can be seen.
  static Ref<engine::ScrollView> Page() {
    // Empty while there is no page view, so that ASSERT_TRUE stops the test before the page is
    // used.
    auto pages = engine::FindAll<engine::PageView>();
    return pages.empty() ? Ref<engine::ScrollView>() : pages[0]->SceneObject()->GetBelow<engine::ScrollView>()[0];
  }
};

TEST_F(WebPopupTest, ShowsAPageOnceItStands) {
  std::string text;
  for (int i = 1; i < 40; i++) text += "<p>第" + std::to_string(i) + "条　魔法は仲良く使いましょう。</p>";
  int confirmed = 0;
  // The count runs on over both rounds: the button brings it to 1, the close button to 2, so each
  // way out must call back exactly once.
  for (bool isConfirmed : {true, false}) {
    WebPopup& popup = Common::PopUp().WebWithHtml("<h2>利用規約</h2>" + text, {*canvas, [&] { confirmed++; }});
    popup.SetHeader("利用規約").Show();
    EXPECT_TRUE(engine::FindAll<engine::PageView>().empty());
    Settle();
    Settle();
    EXPECT_EQ(popup.RectTransform()->Rect().Size(), engine::Vec2(800, 600));
    ASSERT_TRUE(Page());
    // The 39 paragraphs need far more than the 600 of the popup's height.
    EXPECT_GT(Page()->Content()->Rect().Height, 1000);
    Ref<WebPopup> reference = popup;
    Heard();
    TapOn(isConfirmed ? popup.ConfirmButton() : popup.CloseButton());
    Settle();
    Settle();
    auto sounds = Heard();
    EXPECT_EQ(std::ranges::count(sounds, "pop_up_close"), 1);
    EXPECT_EQ(confirmed, isConfirmed ? 1 : 2);
    EXPECT_FALSE(reference);  // each use has its own
    EXPECT_FALSE(Common::PopUp().IsOpen());
  }
}

TEST_F(WebPopupTest, ClosesWithoutACallbackAndComesInTwoSizes) {
  // The failed load has to leave this line, and the popup must still close afterwards.
  _expectedLines = {"warning page http://127.0.0.1:1/nothing: Couldn't connect to server"};
  WebPopup& popup = Common::PopUp().WebWithUrl("http://127.0.0.1:1/nothing");
  popup.SetSize(WebPopup::SizeKind::Medium).Show();
  Settle();
  EXPECT_EQ(popup.RectTransform()->Rect().Size(), engine::Vec2(600, 400));
  Ref<WebPopup> reference = popup;
  PressBack();
  EXPECT_FALSE(reference);
}

}  // namespace
