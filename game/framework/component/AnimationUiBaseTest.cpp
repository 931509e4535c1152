/*
 * Checks the play states and callbacks of AnimationUiBase on a SimplePanel, with and without a
 * clip. MakePanel builds the panel, and Count yields callbacks that add to one shared counter, so
 * each expected number is the sum over all calls so far in that test.
 */
#include "game/framework/component/SimplePanel.h"

#include "engine/animation/ClipPlayer.h"
#include "game/framework/FrameworkTest.h"

namespace {

class AnimationUiBaseTest : public FrameworkTest {
protected:
  engine::Ref<SimplePanel> MakePanel(bool hasClip) {
    auto panel = Make<SimplePanel>("<SimplePanel/>");
    if (hasClip) {
      engine::Ref<engine::Clip> clip = new engine::Clip();
      clip->SetName("slide");
      clip->SetLength(0.1f);
      // The player has to be there before Initialization, which looks it up once and keeps it.
      auto& player = panel->SceneObject()->Add<engine::ClipPlayer>();
      player.AddClip(clip, "slide");
      player.SetDefaultClip(clip);
    }
    panel->Initialization();
    return panel;
  }
  engine::Callback Count() {
    return {engine::App::Owner(), [this] { _callbacks++; }};
  }
  int _callbacks = 0;
};

TEST_F(AnimationUiBaseTest, ShowsAndHidesByItsClip) {
  auto panel = MakePanel(true);
  panel->ShowAnimation(Count());
  EXPECT_TRUE(panel->IsPlaying());
  // Its callback is dropped, which is why the count below is 1 and not 2.
  panel->ShowAnimation(Count());  // not while it plays
  Steps(4);
  EXPECT_EQ(_callbacks, 0);
  Steps(6);
  EXPECT_TRUE(panel->IsShown());
  EXPECT_EQ(_callbacks, 1);
  panel->HideAnimation(Count());
  panel->PauseAnimation();
  // Twice as many steps as the whole show took, yet the paused clip must not reach its end.
  Steps(20);
  EXPECT_TRUE(panel->IsReversePlaying());
  panel->ResumeAnimation();
  EXPECT_LT(panel->Animation()->State("slide")->Speed(), 0);
  Steps(10);
  EXPECT_TRUE(panel->IsHidden());
  EXPECT_EQ(_callbacks, 2);
}

TEST_F(AnimationUiBaseTest, StoppingCallsBackWhoPlays) {
  auto panel = MakePanel(true);
  panel->PlayAnimation(Count());
  Steps(2);
  // PlayAnimation finishes in Ready and stopping sets Ready, so the callback runs within this
  // call, long before the clip's end.
  panel->StopAnimation();
  EXPECT_EQ(_callbacks, 1);
  EXPECT_TRUE(panel->IsReady());
}

// No steps are taken: each of the three calls must reach its finish state and call back before it
// returns.
TEST_F(AnimationUiBaseTest, WithoutAClipTheEndIsThereAtOnce) {
  auto panel = MakePanel(false);
  panel->ShowAnimation(Count());
  EXPECT_TRUE(panel->IsShown());
  panel->HideAnimation(Count());
  EXPECT_TRUE(panel->IsHidden());
  panel->PlayAnimation(Count());
  EXPECT_EQ(_callbacks, 3);
}

}  // namespace
