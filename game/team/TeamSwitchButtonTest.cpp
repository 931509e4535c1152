/*
 * Clicks the switch through its visible face, lets time pass, and notes each event that gets
 * through as one character: + and - for the enabled buttons, x for a disabled click.
 */
#include "game/team/TeamSwitchButton.h"

#include "game/widgets/WidgetTest.h"
#include "game/widgets/button/SimpleButton.h"

class TeamSwitchButtonTest : public WidgetTest {
protected:
  void SetUp() override {
    WidgetTest::SetUp();
    _switch = ShowPart<TeamSwitchButton>(R"(<Use template="Prefab/team/switch_button" name="part"/>)");
    _switch->SetButton(true, true, true);
    _switch->OnEnabledClickPositiveButtonAsObservable().Subscribe(*_switch, [this] { _clicks += '+'; });
    _switch->OnEnabledClickNegativeButtonAsObservable().Subscribe(*_switch, [this] { _clicks += '-'; });
    _switch->OnDisabledClickAsObservable().Subscribe(*_switch, [this] { _clicks += 'x'; });
  }

  // Looked up anew for each use, because SetButton can change which button is in view.
  engine::Ref<SimpleButton> Face() const { return _switch->SceneObject()->GetBelow<SimpleButton>().front(); }
  void ClickAndPass(float seconds) {
    Face()->OnPointerClick(nullptr);
    Pass(seconds);
  }

  engine::Ref<TeamSwitchButton> _switch;
  std::string _clicks;
};

// The second click, at 0.5 s, falls into the rest and leaves no mark. At 1.6 s the rest is over
// and the third click gives the minus.
TEST_F(TeamSwitchButtonTest, RestsAfterAClickAlsoWhenItsFaceChanges) {
  ClickAndPass(0.5f);
  _switch->SetButton(true, true, false);
  EXPECT_FALSE(Face()->Interactable());
  ClickAndPass(1.1f);
  EXPECT_TRUE(Face()->Interactable());
  ClickAndPass(0);
  EXPECT_EQ(_clicks, "+-");
}

TEST_F(TeamSwitchButtonTest, DisabledDuringARestStaysSoAndStillTells) {
  ClickAndPass(0.5f);
  _switch->SetButtonState(TeamSwitchButton::State::Disabled);
  Pass(1.1f);
  EXPECT_FALSE(Face()->Interactable());
  // The first click here gives an x, the second comes 0.5 s later and is swallowed, and the third,
  // after another 1.1 s, gives the last x.
  for (float seconds : {0.5f, 1.1f, 0.f}) ClickAndPass(seconds);
  EXPECT_EQ(_clicks, "+xx");
}
