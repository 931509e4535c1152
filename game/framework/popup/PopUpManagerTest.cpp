/*
 * Runs the popup manager on a scene that holds only the popup window and checks how popups and the
 * shared background mask stack up. The canvas makes itself the main canvas, shows the window and
 * sets up the background button. The tests then open popups of their own beside the shared one,
 * let them go in different ways and compare canvas orders. A popup comes or goes over several
 * frames, so most checks on what a tap, a key or a hide has done wait for Settle() first.
 */
#include "game/framework/popup/PopUpManagerTest.h"

#include "engine/ui/LayoutGroups.h"
#include "game/framework/component/Hold.h"

REGISTER(PopUpTestCanvas);

void PopUpTestCanvas::OnInitialization() {
  Common::SetMainCanvas(*this);
  PopUpWindow()->Show();
  Common::PopUp().SetUpBackgroundButton();
}

namespace {

using engine::Ref;

class PopUpLayerTest : public PopUpManagerTest {
protected:
  static PopUpManager& Manager() { return Common::PopUp(); }
  static Ref<InfoPopUp> Shared() { return Manager().CommonPopUp()->InfoPopUp; }
  // One as a feature has it.
  Ref<InfoPopUp> Own() {
    // A new object under the canvas with each call, so several can be open at once, while Shared()
    // is one and the same popup for every notice.
    return canvas->AddCorvaneBehaviour<InfoPopUp>("Prefab/popup/info_popup", canvas->Transform());
  }
  static int OrderOf(const Ref<InfoPopUp>& popUp) { return popUp->PopUpCanvas->Order(); }
  // The order of the mask, 0 while it is hidden.
  static int Mask() {
    auto screen = Manager().CommonPopUp();
    // Each reading of the order also checks that the manager and the mask object agree on whether
    // anything is open.
    EXPECT_EQ(Manager().IsOpen(), screen->BackGroundMask()->SceneObject()->IsActive());
    return Manager().IsOpen() ? screen->MaskCanvas->Order() : 0;
  }
  static void Hide(const Ref<InfoPopUp>& popUp) {
    popUp->Hide();
    Settle();
  }
};

TEST_F(PopUpLayerTest, TheMaskFollowsTheTopPopUp) {
  Ref<InfoPopUp> first = Own(), second = Own();
  Manager().Custom(first).Show();
  // Each popup takes two orders, the mask the lower one: 1 and 2 for the first, 3 and 4 for the
  // second.
  EXPECT_EQ(OrderOf(first), 2);
  EXPECT_EQ(Mask(), 1);
  Manager().Custom(second).Show();
  EXPECT_EQ(OrderOf(second), 4);
  EXPECT_EQ(Mask(), 3);
  Manager().Error("通信に失敗しました。").Show();
  // The third popup would get 6, and an error adds 100 to that, so it lies over ordinary popups
  // whatever their number.
  EXPECT_EQ(OrderOf(Shared()), 106);
  EXPECT_EQ(Mask(), 105);
  Settle();
  Hide(Shared());
  // Leaving gives the two orders back, 106 - 2, but the offset of 100 stays in the hidden popup.
  EXPECT_EQ(OrderOf(Shared()), 104);
  EXPECT_EQ(Mask(), 3);
  Hide(second);
  EXPECT_EQ(OrderOf(second), 2);
  EXPECT_EQ(Mask(), 1);
  Hide(first);
  EXPECT_EQ(Mask(), 0);
  Manager().Info("もう一度").Show();  // the shared one keeps its last order
  // 104 from the last time plus 2. On a popup not used before, the same call gives 2, as in
  // AnOpenPopUpKeepsItsPlace.
  EXPECT_EQ(OrderOf(Shared()), 106);
}

TEST_F(PopUpLayerTest, ADarkPopUpStaysCoveredBetweenTheNoticesAboveIt) {
  Ref<InfoPopUp> own = Own();
  Manager().Custom(own).Show();
  {
    // Lives to the end of this block. While it does, the mask has to lie over the open popup even
    // when no notice is there, or the screen would flash up bright between two notices.
    Hold dark = Manager().HoldDark();
    for (const char* notice : {"ひとり目", "ふたり目"}) {
      EXPECT_GT(Mask(), OrderOf(own));
      Manager().Info(notice).Show();
      EXPECT_GT(Mask(), OrderOf(own));
      EXPECT_LT(Mask(), OrderOf(Shared()));
      Settle();
      Hide(Shared());
    }
    EXPECT_GT(Mask(), OrderOf(own));
  }
  // The hold is gone, so the mask falls back beneath the popup that is still open.
  EXPECT_LT(Mask(), OrderOf(own));
}

TEST_F(PopUpLayerTest, AnOpenPopUpKeepsItsPlace) {
  Manager().Info("お知らせ").Show();
  Manager().Error("エラー").Show();
  // An error adds 100 when it opens the popup, but here the popup is open already: it is filled
  // anew and stays at 2.
  EXPECT_EQ(OrderOf(Shared()), 2);
  Settle();
  // One hide is enough for both calls of Show(), as the popup counts as open only once.
  Hide(Shared());
  EXPECT_EQ(Mask(), 0);
}

TEST_F(PopUpLayerTest, PopUpsLeaveInAnyOrderAndWay) {
  // Spelled out as std::function because each lambda has a type of its own and the braced list
  // below needs a single one.
  std::function<void(Ref<InfoPopUp>)> hide = [](Ref<InfoPopUp> popUp) { popUp->Hide(); };
  std::function<void(Ref<InfoPopUp>)> close = [](Ref<InfoPopUp> popUp) { popUp->Close(); };
  // Calls no method of the popup, so the manager has to cope with one that simply vanishes.
  std::function<void(Ref<InfoPopUp>)> remove = [](Ref<InfoPopUp> popUp) { engine::Destroy(popUp->SceneObject()); };
  for (auto& leave : {hide, close, remove}) {
    Ref<InfoPopUp> lower = Own(), middle = Own(), upper = Own();
    for (auto& popUp : {lower, middle, upper}) Manager().Custom(popUp).Show();
    // The middle one goes first, which leaves a gap in the orders. That is why the checks compare
    // them and name no fixed numbers.
    leave(middle);
    Settle();
    EXPECT_GT(OrderOf(upper), Mask());
    EXPECT_GT(Mask(), OrderOf(lower));
    leave(upper);
    Settle();
    EXPECT_GT(OrderOf(lower), Mask());
    leave(lower);
    Settle();
    EXPECT_EQ(Mask(), 0);
  }
}

TEST_F(PopUpLayerTest, ClearForgetsAtOnceWhatIsOnItsWayOut) {
  Manager().Error("エラー").Show();
  Settle();
  Manager().Clear();
  // Read without a Settle(): the mask has to be gone at once, not when an animation ends.
  EXPECT_EQ(Mask(), 0);
  // Opened again before it has gone, with another offset than before.
  Ref<InfoPopUp> own = Own();
  Manager().Custom(own).Show();
  Manager().Info("お知らせ").Show();
  Settle();
  Hide(Shared());
  // The mask lies directly beneath the popup left over, so neither the error's offset nor its
  // cleared exit has upset the count.
  EXPECT_EQ(Mask(), OrderOf(own) - 1);
  Hide(own);
  EXPECT_EQ(Mask(), 0);
}

TEST_F(PopUpLayerTest, BetweenScenesNothingIsMade) {
  Manager().Info("お知らせ").Show();
  canvas->Close();
  Pass(0.1f);
  // Works with no main canvas left, and the last check makes sure that neither Clear() nor
  // IsOpen() has brought one back.
  Manager().Clear();
  EXPECT_FALSE(Manager().IsOpen());
  EXPECT_FALSE(Common::HasMainCanvas());
}

TEST_F(PopUpLayerTest, TheBackKeyNeedsACloseButtonAndATapBesideDoesNot) {
  auto tapBeside = [] {
    Tap({20, 20});
    Settle();
  };
  Manager().Info("お知らせ").HideCloseButton().Show();
  Settle();
  // Without its close button the popup ignores the back key, yet a tap beside it still closes it
  // once the background button is enabled.
  PressBack();
  EXPECT_TRUE(Manager().IsOpen());
  Manager().SetEnabledBackGoundButton(false);
  tapBeside();
  EXPECT_TRUE(Manager().IsOpen());
  Manager().SetEnabledBackGoundButton(true);
  tapBeside();
  EXPECT_FALSE(Manager().IsOpen());
  Manager().Info("お知らせ").Show();
  Pass(0.1f);
  tapBeside();  // the second tap of a double one on what has opened it
  EXPECT_TRUE(Manager().IsOpen());
  Settle();
  tapBeside();
  EXPECT_FALSE(Manager().IsOpen());
  Ref<InfoPopUp> own = Own();
  Manager().Custom(own).Show();
  Manager().Info("お知らせ").Show();  // has its close button again
  Settle();
  PressBack();
  // Back took only the notice on top. 1 is the order of the mask beneath a single popup.
  EXPECT_EQ(Mask(), 1);
  EXPECT_TRUE(own->SceneObject()->IsActive());
}

TEST_F(PopUpLayerTest, WhatCannotBeTouchedIsNotCancelled) {
  Ref<InfoPopUp> own = Own();
  Manager().Custom(own).Show();
  Settle();
  // Both ways to cancel in a row, told as a word so that a failed check reads well.
  auto tries = [&] {
    PressBack();
    Tap({20, 20});
    Settle();
    return own->SceneObject()->IsActive() ? "stays" : "goes";
  };
  // The mask beside the popup stays free.
  auto cover = engine::Clone(engine::Resources::Load<engine::SceneObject>("Prefab/card/blocker"), own->Transform());
  cover->Add<engine::LayoutElement>().SetIgnored(true);  // it is no line of the notice
  cover->SetActive(true);
  EXPECT_STREQ(tries(), "stays");
  own->HideCloseButton();
  PressBack();
  EXPECT_TRUE(own->SceneObject()->IsActive());
  own->CloseButton()->Show();
  engine::Destroy(cover);
  EXPECT_STREQ(tries(), "goes");
}

TEST_F(PopUpLayerTest, HideAllCallsBackAfterTheLast) {
  int called = 0, told = 0;
  Manager().HideAllAsObservable().Subscribe(*canvas, [&] { told++; });
  Manager().Info("お知らせ").Show();
  Manager().Select("よろしいですか？", {}).Show();
  Settle();
  engine::Callback count(*canvas, [&] { called++; });
  Manager().HideAll(count);
  Pass(0.05f);
  // Comes 0.05 seconds after the first, while the popups are still going. Were both waits kept,
  // the count below would be 2.
  Manager().HideAll(count);  // replaces the first wait
  EXPECT_EQ(called, 0);
  Settle();
  EXPECT_EQ(called, 1);
  EXPECT_EQ(told, 1);
  // Nothing is open any more, and still the callback has to come, or whoever waits for it would
  // wait forever.
  Manager().HideAll(count);
  Pass(0.05f);
  EXPECT_EQ(called, 2);
}

TEST_F(PopUpLayerTest, ASharedPopUpShownInItsOwnCallbackIsHidden) {
  // The callback fills and shows the very popup whose confirm button was tapped. The hiding under
  // way wins, so the second notice does not stay.
  Manager().Info("一つ目", {*canvas, [] { Manager().Info("二つ目").Show(); }}).Show();
  Settle();
  TapOn(Shared()->ConfirmButton());
  EXPECT_FALSE(Manager().IsOpen());
  EXPECT_FALSE(Shared()->SceneObject()->IsActive());
}

}  // namespace
