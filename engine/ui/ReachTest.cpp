/*
 * Checks that reach follows what a tap would hit, with one button that is covered, veiled, cut off
 * and switched off in turn. Each check also sends an Escape press through the same state and
 * expects it to be answered and used up exactly when the button is in reach.
 */
#include "engine/ui/Reach.h"

#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/Image.h"
#include "engine/ui/UiTest.h"

namespace {

using engine::Input::Test::Key;

class ReachTest : public engine::UiTest {
protected:
  // Also what the key does, once.
  bool IsInReach() {
    engine::Ref<engine::SceneObject> button = Get<engine::Button>("button")->SceneObject();
    Key(engine::Key::Escape);
    engine::App::Step();
    bool isInReach = engine::IsInReach(*button);
    EXPECT_EQ(engine::IsTappedByKey(*button), isInReach);
    // Has to follow IsTappedByKey, which is what takes the key.
    EXPECT_EQ(engine::Input::KeyDown(engine::Key::Escape), !isInReach) << "what is answered is heard no more";
    return isInReach;
  }
};

TEST_F(ReachTest, AnObjectIsInReachWhereATapLands) {
  Show(R"(
    <Mask name="opening" rect="0 0 300 300">
      <Button name="button" rect="0 0 100 50"><Image here="1"/><Image rect="0 60 40 40"/></Button>
    </Mask>
    <Image name="cover" rect="0 0 120 60" Color="#00000000" active="0"/>
    <CanvasGroup name="veil" rect="0 0 400 400" active="0"><Image stretch="0 0 0 0"/></CanvasGroup>)");
  EXPECT_TRUE(IsInReach());
  auto cover = Get<engine::Image>("cover")->SceneObject();
  cover->SetActive(true);
  // The 120 by 60 cover lies over the button's own 100 by 50, but its second image, offset by 60,
  // sticks out and is found in the search below the button.
  EXPECT_TRUE(IsInReach()) << "a part of it lies free";
  auto veil = Get<engine::CanvasGroup>("veil");
  veil->SceneObject()->SetActive(true);
  EXPECT_FALSE(IsInReach());
  veil->SetBlocksTouches(false);
  EXPECT_TRUE(IsInReach());
  auto button = Get<engine::Button>("button")->RectTransform();
  button->SetAnchoredPosition({300, 0});
  EXPECT_FALSE(IsInReach()) << "cut off by the mask";
  button->SetAnchoredPosition({0, 0});
  engine::EventSystem::Current()->SetEnabled(false);
  EXPECT_FALSE(IsInReach());
  engine::EventSystem::Current()->SetEnabled(true);
  button->SceneObject()->SetActive(false);
  EXPECT_FALSE(IsInReach());
}

}  // namespace
