/*
 * Drives the loading windows the way a player sees them, by stepping the frame loop, tapping
 * buttons and reading the visible labels. The tests cover the round of tips, hiding behind a
 * popup, the progress digits, touches passing through and the counted shared cover.
 */
#include "game/framework/loading/TransitionLoadingWindow.h"

#include "engine/text/RichText.h"
#include "engine/ui/Canvas.h"
#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"
#include "game/framework/loading/LoadingScreen.h"
#include "game/framework/loading/LoadingWindow.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/window/UiManager.h"
#include "game/net/records/Tutorial.h"
#include "game/widgets/button/SimpleButton.h"

namespace {

// Works on the UI manager's own loading window, fetched anew for each test after the base fixture
// is set up.
class TransitionLoadingWindowTest : public FrameworkTest {
protected:
  void SetUp() override {
    FrameworkTest::SetUp();
    _window = Common::Ui().Loading();
  }
  static TransitionLoadingWindow::Tips MakeTips(int count) {
    TransitionLoadingWindow::Tips tips;
    for (int i = 0; i < count; i++) {
      tips.push_back(engine::Rec<CorvaneServer::LoadingTipsResponse>::New());
      tips.back().Edit() = {"title " + std::to_string(i), "text " + std::to_string(i)};
    }
    return tips;
  }
  // All texts that can be seen, in paint order.
  std::string Texts() const {
    std::string all;
    // Labels that are switched off are left out, so a missing text means that it is hidden. The
    // bars keep neighbouring labels apart.
    for (auto& label : _window->SceneObject()->GetBelow<engine::RichText>()) all += label->Text() + "|";
    return all;
  }
  void TapNext() {
    for (auto& button : _window->SceneObject()->GetBelow<SimpleButton>()) button->OnPointerClick(nullptr);
    // Twenty steps let the show animation run to its end before the next reading.
    Steps(20);
  }
  // Relies on the tip box having the first canvas group below the window.
  float TipAlpha() const { return _window->SceneObject()->GetBelow<engine::CanvasGroup>().front()->Alpha(); }

  engine::Ref<TransitionLoadingWindow> _window;
};

TEST_F(TransitionLoadingWindowTest, StepsThroughItsTips) {
  _window->SetTips(MakeTips(3)).Show();
  // Showing starts the animation from alpha 0, and the box appears only as frames pass.
  EXPECT_EQ(TipAlpha(), 0);
  Steps(20);
  EXPECT_EQ(TipAlpha(), 1);
  std::string first = Texts();
  Steps(700);
  EXPECT_EQ(Texts(), first) << "only the button leads on";
  std::vector<std::string> seen;
  // Four readings with a tap after each: three tips make the fourth equal the first, whatever
  // order the shuffle chose.
  for (int i = 0; i < 4; i++) {
    seen.push_back(Texts());
    TapNext();
  }
  EXPECT_EQ(seen[0], seen[3]);
  EXPECT_EQ(std::set(seen.begin(), seen.end()).size(), 3u);
  _window->SetTips(MakeTips(1));
  std::string single = Texts();
  TapNext();
  EXPECT_EQ(Texts(), single);
  // An empty title keeps the old text in its label, so only the alpha tells that the box is gone.
  _window->SetTitle("");
  EXPECT_EQ(Texts(), single);
  EXPECT_EQ(TipAlpha(), 0);
}

TEST_F(TransitionLoadingWindowTest, HidesItsTipBehindAQuestion) {
  _window->SetTips(MakeTips(1)).Show();
  Steps(20);
  InfoPopUp& question = Common::Ui().FrontPopup("再接続しますか？");
  question.Show();
  // The popup watch needs frames to notice the question, hence the steps before each check.
  Steps(2);
  EXPECT_EQ(Texts().find("text 0"), std::string::npos);
  question.Hide();
  Steps(20);
  EXPECT_NE(Texts().find("text 0"), std::string::npos);
}

TEST_F(TransitionLoadingWindowTest, ShowsTheProgressDigitByDigit) {
  _window->Show();
  _window->SetActiveProgressBar(true);
  // For 0.5 the text is "050.00%", whose leading zero is switched off and so is not read. Going
  // from 0.0712 to 1 also shows that the hundreds label comes back, and 7 is capped to 100%.
  for (auto [progress, digits] : {std::pair(0.5f, "|5|0|.|0|0|%|"),
                                  {0.0712f, "|0|7|.|1|2|%|"},
                                  {1.0f, "|1|0|0|.|0|0|%|"},
                                  {7.0f, "|1|0|0|.|0|0|%|"}}) {
    _window->UpdateProgressValue(progress);
    EXPECT_NE(Texts().find(digits), std::string::npos) << Texts();
  }
  _window->SetActiveSkipText(true);
  EXPECT_EQ(Texts().find("%"), std::string::npos);
}

TEST_F(TransitionLoadingWindowTest, LetsTouchesThroughWhenAsked) {
  _window->Show();
  Steps(1);
  // The window catches a touch until interaction is allowed; afterwards nothing in the UI is hit
  // at that point.
  EXPECT_TRUE(engine::HitUi({10, 10}));
  _window->SetInteraction(true);
  EXPECT_FALSE(engine::HitUi({10, 10}));
}

TEST_F(TransitionLoadingWindowTest, ASharedCoverStaysAsLongAsAnybodyNeedsIt) {
  auto window = engine::Clone(engine::Resources::Load<LoadingWindow>(Define::Window::LoadingWindow));
  window->Initialization();
  auto isShown = [&] { return window->LoadingScreen()->SceneObject()->IsActiveSelf(); };
  EXPECT_FALSE(isShown());
  {
    LoadingDisposable first = window->Begin("a");
    LoadingDisposable second = window->Begin("b");
    first.Dispose();
    // The callback was moved out by the first call, so this one has no effect, and tag "b" still
    // holds the cover. Leaving the scope releases it.
    first.Dispose();
    EXPECT_TRUE(isShown());
  }
  EXPECT_FALSE(isShown());
}

}  // namespace
