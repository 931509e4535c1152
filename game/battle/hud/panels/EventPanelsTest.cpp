/*
 * Runs panels from their prefabs and steps through time to check counts and slides. Make clones
 * and initializes a panel, Digits reads its labels as one string, and BaseX and PlateX tell how
 * far its parts have moved. Some expected numbers rest on values in the prefabs, such as the width
 * of a digit.
 */
#include "engine/testing/ExpectedErrors.h"
#include "engine/text/RichText.h"
#include "game/battle/hud/panels/BattleEventPointScreen.h"
#include "game/battle/hud/panels/BattleRemainTurnPanel.h"
#include "game/puppet/assets/PuppetTest.h"

namespace {

// With the downloads, for the drum roll.
class EventPanelsTest : public PuppetTest {
protected:
  template <class T>
  engine::Ref<T> Make(const std::string& name) {
    engine::Ref<T> panel = engine::Clone(engine::Resources::Load<T>("Prefab/battle/hud/" + name));
    panel->Initialization();
    return panel;
  }
  static std::string Digits(BattlePanelBase& panel) {
    std::string digits;
    // Each text goes to the front, so labels met from right to left spell the number.
    for (auto& label : panel.SceneObject()->GetBelow<engine::RichText>(true)) digits.insert(0, label->Text());
    return digits;
  }
  // Of the part that slides in, and of the plate on it.
  static float BaseX(BattlePanelBase& panel) { return panel.Transform()->Child(0)->LocalPosition().x; }
  static float PlateX(BattlePanelBase& panel) { return panel.Transform()->Child(0)->Child(0)->LocalPosition().x; }
};

TEST_F(EventPanelsTest, ChangesAreCountedOneAfterAnotherAndEachNewDigitGetsRoom) {
  auto points = Make<BattleEventPointScreen>("event_point_panel");
  float narrow = PlateX(*points);
  points->SetPoint(3);
  // 3 - 5 is below 0, so this change is dropped.
  points->AddPoint(-5, 0);
  EXPECT_FALSE(points->IsAnimationPlaying());
  points->AddPoint(5, 0);
  points->AddPoint(5, 0);
  // The second 5 waits for the first to finish, so 8 is seen before 13.
  Step(42);
  EXPECT_EQ(Digits(*points), "8");
  Step(60);
  EXPECT_EQ(Digits(*points), "13");
  // Two digits fit, so the plate has not moved.
  EXPECT_EQ(PlateX(*points), narrow);

  points->UpdatePoint(123456789, 0);
  Step(60);
  EXPECT_EQ(Digits(*points), "123,456,789");
  // Nine digits are five more than the four that fit, each 19 wide.
  EXPECT_EQ(PlateX(*points), narrow - 5 * 19);
  EXPECT_FALSE(points->IsAnimationPlaying());
  // 0 ignores the delay of a second.
  points->UpdatePoint(0, 1);
  EXPECT_EQ(Digits(*points), "0");
}

TEST_F(EventPanelsTest, TurnsOnlyFall) {
  auto turns = Make<BattleRemainTurnPanel>("remain_turn_panel");
  turns->SetPoint(100);
  // 120 is above what remains and the second 9 is no change, so neither is counted.
  for (auto [remain, shown] : {std::pair{120, "100"}, {9, "9"}, {9, "9"}, {0, "0"}}) {
    turns->SubRemain(remain);
    Step(60);
    EXPECT_EQ(Digits(*turns), shown);
  }
}

TEST_F(EventPanelsTest, ASequenceEndsInAPauseWhileItsSlidesRestAndTheNextOneCancelsIt) {
  auto turns = Make<BattleRemainTurnPanel>("remain_turn_panel");
  float hidden = BaseX(*turns);
  int ends = 0;
  turns->OnPanelAnimationCompleted().Subscribe(*turns, [&] { ends++; });
  // The sequence waits in real time and ends even at scale 0, while the slides stay still until
  // the scale is 1 again.
  engine::Time::SetScale(0);
  turns->ShowEventPanel();
  Step(20);
  EXPECT_EQ(ends, 1);
  EXPECT_EQ(BaseX(*turns), hidden);
  engine::Time::SetScale(1);
  Step(30);
  EXPECT_LT(BaseX(*turns), hidden);

  turns->ShowEventPanel();
  Step(5);
  turns->HideEventPanel();
  Step(60);
  // One end comes from the first sequence and one from hiding; the second showing was cancelled
  // after 5 steps.
  EXPECT_EQ(ends, 2);
  EXPECT_EQ(BaseX(*turns), hidden);
  // Asking for "late" is expected to find "Plate"; a tag without a match gives null.
  EXPECT_EQ(turns->PlayUiAnimation("late", true)->Tag, "Plate");
  EXPECT_EQ(turns->PlayUiAnimation("missing", true), nullptr);
}

}  // namespace
