/*
 * Checks how parts and panels slide, fade, grow and leave, by stepping single frames and reading
 * position, alpha and scale. Three bare subclasses make the base classes available to layouts; the
 * fixture builds one from a layout string, initializes and shows it, and the tests then start its
 * animations as routines. A reference that turns empty tells that the object has been destroyed.
 */
#include "engine/stream/Routine.h"
#include "engine/ui/Canvas.h"
#include "game/framework/FrameworkTest.h"
#include "game/framework/component/ScalingFadePanelBase.h"
#include "game/framework/transition/TransitionComponentBase.h"
#include "game/framework/transition/TransitionFadePanelBase.h"

namespace {

// Adds nothing to its base; it exists so that a layout can name it.
class SlidingPart : public TransitionComponentBase {
  FIELDS_ON(TransitionComponentBase)
};
class SlidingPanel : public TransitionFadePanelBase {
  FIELDS_ON(TransitionFadePanelBase)
};
class GrowingPanel : public ScalingFadePanelBase {
  FIELDS_ON(ScalingFadePanelBase)
};
REGISTER(SlidingPart);
REGISTER(SlidingPanel);
REGISTER(GrowingPanel);

class TransitionPanelTest : public FrameworkTest {
protected:
  template <class T>
  engine::Ref<T> MakePanel(const std::string& layout) {
    auto panel = Make<T>(layout);
    // In the order that a canvas uses too: initialized first, then shown.
    panel->Initialization();
    panel->Show();
    return panel;
  }
  template <class T>
  static float AlphaOf(const engine::Ref<T>& panel) {
    return panel->SceneObject()->template Get<engine::CanvasGroup>()->Alpha();
  }
  // At sixty frames a second 0.3 s is 18 frames, and one more ends the animation.
  static constexpr int Slide = 19;  // frames of 0.3 s, and the one that ends it
};

// The sequence of a part only starts the slide and ends at once, while those of the panels below
// run until the animation is over.
TEST_F(TransitionPanelTest, APartSlidesInAndLeavesForGood) {
  auto part = MakePanel<SlidingPart>(R"(<SlidingPart rect="300 0 10 10" _directionPosition="20 5"/>)");
  engine::Run sequence = engine::Start(*part, part->PlaySequence());
  Steps(1);
  EXPECT_FALSE(sequence.IsRunning());  // the slide goes on
  // Still on its way from 300 to 20 after a single frame.
  EXPECT_GT(part->RectTransform()->AnchoredPosition().x, 100);
  Steps(Slide);
  EXPECT_EQ(part->RectTransform()->AnchoredPosition(), engine::Vec2(20, 5));
  engine::Start(*part, part->FinishAnimation());
  // Well inside the 19 frames, so the part is caught while it leaves.
  Steps(5);
  engine::Start(*part, part->FirstAnimation());  // takes its place
  Steps(2 * Slide);
  // If the interrupted exit had still run to its end, the part would have been destroyed during
  // these 38 frames. ASSERT stops here, since the next line reads through the reference.
  ASSERT_TRUE(part);
  EXPECT_EQ(part->RectTransform()->AnchoredPosition(), engine::Vec2(20, 5));
  engine::Start(*part, part->FinishAnimation());
  // One frame beyond the slide, in which the object goes.
  Steps(Slide + 1);
  EXPECT_FALSE(part);
}

TEST_F(TransitionPanelTest, APanelSlidesAndFades) {
  auto panel = MakePanel<SlidingPanel>(R"(<SlidingPanel><CanvasGroup here="1"/></SlidingPanel>)");
  EXPECT_EQ(AlphaOf(panel), 0);
  // The second position is where the panel rests once it has come in, the third where it goes when
  // it hides.
  panel->SetPosition({100, 0}, {10, 0}, {-100, 0});
  engine::Run first = engine::Start(*panel, panel->FirstAnimation());
  Steps(9);
  // Frame 9 of 18, so about half faded in.
  EXPECT_NEAR(AlphaOf(panel), 0.5f, 0.1f);
  EXPECT_TRUE(first.IsRunning());
  Steps(Slide);
  EXPECT_FALSE(first.IsRunning());
  EXPECT_EQ(panel->RectTransform()->AnchoredPosition(), engine::Vec2(10, 0));
  EXPECT_EQ(AlphaOf(panel), 1);
  engine::Start(*panel, panel->HideAnimation());
  Steps(Slide);
  EXPECT_LT(AlphaOf(panel), 0.1f);
  // Puts the panel at its hidden place at once, whatever is left of the animation.
  panel->ForceHide();
  EXPECT_EQ(panel->RectTransform()->AnchoredPosition(), engine::Vec2(-100, 0));
  engine::Start(*panel, panel->FinishAnimation());
  Steps(Slide + 1);
  EXPECT_FALSE(panel);
}

TEST_F(TransitionPanelTest, APanelGrows) {
  auto panel = MakePanel<GrowingPanel>(R"(<GrowingPanel _animationTime="0.3"><CanvasGroup here="1"/></GrowingPanel>)");
  EXPECT_EQ(panel->Transform()->LocalScale(), engine::Vec3(0.5f, 0.5f, 1));
  engine::Run sequence = engine::Start(*panel, panel->PlaySequence());
  Steps(9);
  EXPECT_TRUE(sequence.IsRunning());
  // Halfway from 0.5 to 1 is 0.75.
  EXPECT_NEAR(panel->Transform()->LocalScale().x, 0.75f, 0.1f);
  Steps(Slide);
  EXPECT_FALSE(sequence.IsRunning());
  EXPECT_EQ(panel->Transform()->LocalScale(), engine::Vec3(1, 1, 1));
  panel->OnClick();
  // A click does nothing until EnableClick is set.
  EXPECT_FALSE(panel->Click);
  panel->EnableClick = true;
  panel->OnClick();
  EXPECT_TRUE(panel->Click);
}

}  // namespace
