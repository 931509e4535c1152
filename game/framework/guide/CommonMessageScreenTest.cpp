/*
 * Drives the message screen through its prefab and reads the outcome from the scene: how many
 * characters are visible, whether the mark is active and which skin the face has. The typing tests
 * set a message, call Show, let time pass and then look; the timing follows from 0.035 s for each
 * character. The face test builds its own screen on OnlineTest, as it has to wait for loads, and
 * the last test puts a panel through the same typing.
 */
#include "game/framework/guide/CommonMessageScreen.h"

#include "engine/skeleton/SkeletonGraphic2D.h"
#include "engine/testing/ExpectedErrors.h"
#include "engine/text/Label.h"
#include "engine/text/NovelText.h"
#include "game/data/DelvoConnectionManager.h"
#include "game/framework/guide/BreakIcon.h"
#include "game/framework/guide/CommonMessagePanel.h"
#include "game/net/OnlineTest.h"
#include "game/widgets/WidgetTest.h"

namespace {

using engine::Ref;

constexpr const char* Message = "おかえりなさい。今日はどこへ行こうかな？";  // 20 characters: 0.7 s

class CommonMessageScreenTest : public WidgetTest {
protected:
  void SetUp() override {
    WidgetTest::SetUp();
    Show(R"(<Use template="Prefab/message_screen" name="screen"/>)");
    screen = Get<CommonMessageScreen>("screen");
    screen->SceneObject()->SetActive(true);
    screen->Initialization();
    text = Get<engine::NovelText>("NovelText");
    mark = screen->SceneObject()->GetBelow<BreakIcon>(true).at(0);
  }
  bool IsMarked() const { return mark->SceneObject()->IsActive(); }

  Ref<CommonMessageScreen> screen;
  Ref<engine::NovelText> text;
  Ref<BreakIcon> mark;
};

TEST_F(CommonMessageScreenTest, TypesJapanese) {
  screen->SetName("いろは").SetMessage(Message).Show();
  EXPECT_EQ(text->VisibleLength(), 0);
  // Each turn lasts 0.175 s, which is 5 characters at 0.035 s. One character of tolerance allows
  // for time that moves in frames. The mark is checked before the time passes, so the last check
  // falls at about 15 characters, while the text is still typing.
  for (int shown : {5, 10, 15, 20}) {
    EXPECT_FALSE(IsMarked());
    Pass(0.175f);
    EXPECT_NEAR(text->VisibleLength(), shown, 1);
  }
  // The frames may not add up to exactly 0.7 s, so two more bring the last character and the mark.
  Steps(2);
  EXPECT_EQ(text->VisibleLength(), 20);
  EXPECT_TRUE(IsMarked());
  // The mark moves up and down. The lowest point of 60 frames has to lie 8 units under the start,
  // give or take what falls between two frames.
  float height = mark->RectTransform()->AnchoredPosition().y, lowest = height;
  for (int i = 0; i < 60; i++) {
    Steps(1);
    lowest = std::min(lowest, mark->RectTransform()->AnchoredPosition().y);
  }
  EXPECT_NEAR(lowest, height - 8, 0.6f);
}

TEST_F(CommonMessageScreenTest, HalfOfTheTimeShowsHalfOfTheText) {
  screen->SetMessage(Message).Show();
  // One single long frame: 0.35 / 0.035 = 10 characters, so typing follows the elapsed time and
  // not the number of frames.
  engine::App::Step(0.35f);
  EXPECT_EQ(text->VisibleLength(), 10);
}

TEST_F(CommonMessageScreenTest, IsCompletedAtOnce) {
  screen->SetMessage(Message).Show();
  engine::Run wait = engine::Start(*screen, screen->WaitForTypesriting());
  Pass(0.1f);
  EXPECT_TRUE(wait.IsRunning());
  screen->CompleteMessage();
  EXPECT_EQ(text->VisibleLength(), 20);
  EXPECT_TRUE(IsMarked());
  // Text and mark change within CompleteMessage, but the waiting routine notices only when a frame
  // goes by.
  Steps(1);
  EXPECT_FALSE(wait.IsRunning());
  // Three characters take 0.105 s, so after 0.5 s the text is complete and only
  // SetBreakIcon(false) keeps the mark away.
  screen->SetBreakIcon(false).SetMessage("はい。").Show();
  Pass(0.5f);
  EXPECT_EQ(text->VisibleLength(), 3);
  EXPECT_FALSE(IsMarked());
}

TEST_F(CommonMessageScreenTest, ShowsTheWholeMessageWithoutTyping) {
  screen->SetMessage(Message).ForceShow();
  // Not an exact 20, since a text shown whole may have the largest int as its visible length.
  EXPECT_GE(text->VisibleLength(), 20);
  EXPECT_FALSE(IsMarked());
  Steps(1);
  EXPECT_TRUE(IsMarked());
}

TEST_F(CommonMessageScreenTest, HidingEndsTheTypingAndWhoWaitsForIt) {
  screen->SetMessage(Message).Show();
  engine::Run wait = engine::Start(*screen, screen->WaitForTypesriting());
  Pass(0.1f);
  screen->Hide();
  // The count must stay where hiding left it: typing is broken off, not completed.
  int shown = text->VisibleLength();
  Pass(1);
  EXPECT_FALSE(wait.IsRunning());
  EXPECT_EQ(text->VisibleLength(), shown);
  EXPECT_FALSE(screen->SceneObject()->IsActive());
}

class MessageFaceTest : public OnlineTest {};

TEST_F(MessageFaceTest, AFaceIsLoadedOnceAndAMissingOneHoldsUpNothing) {
  auto screen = engine::Clone(engine::Resources::Load<CommonMessageScreen>("Prefab/message_screen"));
  screen->SceneObject()->SetActive(true);
  screen->Initialization();
  screen->Hide();
  auto shownSkin = [&] {
    auto faces = screen->SceneObject()->GetBelow<engine::SkeletonGraphic2D>();
    return faces.empty() ? "" : faces[0]->Skin()->Name;
  };
  Common::Delvo().Initialization();
  Step();
  screen->SetFaceImage("episode--spine--lantern", "sleepy").SetMessage("こんばんは").Show();
  // Show has been called, yet the screen stays hidden until the face has arrived.
  EXPECT_FALSE(screen->SceneObject()->IsActive());
  Step(30);
  EXPECT_EQ(shownSkin(), "sleepy");

  engine::ExpectError("there is no spine--nobody");
  screen->SetFaceImage("spine--nobody", "smile");
  EXPECT_FALSE(screen->IsReady());
  Step(30);
  EXPECT_TRUE(screen->IsReady());
  // The face shown before is hidden as well, so a missing one does not leave the old speaker in
  // place.
  EXPECT_EQ(shownSkin(), "");

  screen->SetFaceImage("episode--spine--lantern", "hat");
  // No Step in between: this face was loaded above and is kept by asset name, so only its skin
  // changes.
  EXPECT_TRUE(screen->IsReady());
  EXPECT_EQ(shownSkin(), "hat");
  screen->SetFaceImage("episode--spine--lantern", "");
  EXPECT_EQ(shownSkin(), "");
}

TEST_F(CommonMessageScreenTest, ALineWithoutASpeakerHasNoNamePlate) {
  auto plate = Get<engine::Label>("Label")->Transform()->Parent()->SceneObject();
  screen->SetName("");
  EXPECT_FALSE(plate->IsActive());
  screen->SetName("いろは");
  EXPECT_TRUE(plate->IsActive());
}

TEST_F(CommonMessageScreenTest, APanelTypesToo) {
  // The layout fills in only the text, so the panel has to type without a name, a face or a mark.
  Show(
      R"(<CommonMessagePanel name="panel" rect="0 0 400 60"><NovelText id="_novelText" stretch="0 0 0 0"/></CommonMessagePanel>)");
  auto panel = Get<CommonMessagePanel>("panel");
  auto line = Get<engine::NovelText>("NovelText");
  panel->SceneObject()->SetActive(true);
  panel->Initialization();
  panel->SetMessage(Message).Show();
  Pass(0.35f);
  EXPECT_NEAR(line->VisibleLength(), 10, 1);
  panel->CompleteMessage();
  EXPECT_EQ(line->VisibleLength(), 20);
  panel->SetMessage("はい。").ForceShow();
  EXPECT_EQ(line->Text(), "はい。");
}

}  // namespace
