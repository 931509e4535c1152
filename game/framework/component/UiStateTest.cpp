/*
 * Drives a small flow of three states with taps and direct calls, and reads the result from the
 * name of the present state and from whether the menu is shown. SetUp builds two buttons and the
 * machine from one layout, and the tests move through it. The states "first" and "second" share
 * the help button, while "guide" has no links of its own.
 */
#include "game/framework/component/StateControllerBase.h"
#include "game/framework/component/StateMachineSet.h"
#include "game/framework/component/UiStateBehaviour.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/button/ScalableButton.h"

namespace {

class UiStateTest : public WidgetTest {
protected:
  void SetUp() override {
    WidgetTest::SetUp();
    // Link 1 is listed twice in "first", once without a target, so a tap on "go" has to skip the
    // empty entry.
    Show(R"(
      <SimplePanel name="menu" key="menu"/>
      <Use template="Prefab/widgets/button_main" name="go" key="go" rect="0 0 170 48"/>
      <Use template="Prefab/widgets/button_main" name="help" key="help" rect="0 100 170 48"/>
      <StateMachine name="flow" plain="1">
        <State name="first">
          <UiStateBehaviour here="1" NextStateLink="second">
            <Record id="UIs[]" Visible="Show" Ui="#menu"/>
            <Record id="StateLinks[]" LinkId="1" Button="#go"/>
            <Record id="StateLinks[]" LinkId="1" Button="#go" StateLink="second"/>
            <Record id="SubStateLinks[]" LinkId="7" Button="#help" StateLink="guide"/>
          </UiStateBehaviour>
        </State>
        <State name="second">
          <UiStateBehaviour here="1" BackStateLink="first">
            <Record id="UIs[]" Visible="Hide" Ui="#menu"/>
            <Record id="SubStateLinks[]" LinkId="7" Button="#help" StateLink="guide"/>
          </UiStateBehaviour>
        </State>
        <State name="guide"><UiStateBehaviour here="1"/></State>
      </StateMachine>)");
    machine = Get<engine::StateMachine>("flow");
    Steps(2);
  }
  std::string Now() { return machine->Current()->Name(); }
  UiStateBase& State() { return *machine->Current()->Behaviour<UiStateBase>(); }
  bool IsMenuShown() { return Get<ComponentUiBase>("menu")->SceneObject()->IsActive(); }
  engine::Ref<engine::StateMachine> machine;
};

TEST_F(UiStateTest, ButtonsFollowTheLinksOfThePresentState) {
  EXPECT_EQ(Now(), "first");
  EXPECT_TRUE(IsMenuShown());
  // This place lies on "go"; the one at 0, 100 in the next test lies on "help".
  Tap(At(0, 0));
  EXPECT_EQ(Now(), "second");
  EXPECT_FALSE(IsMenuShown());
  Pass(0.2f);
  Tap(At(0, 0));  // the second state has no such link
  EXPECT_EQ(Now(), "second");
  State().BackState();
  EXPECT_TRUE(IsMenuShown());
  State().NextState();
  EXPECT_EQ(Now(), "second");
}

TEST_F(UiStateTest, ASubStateLeadsBackToWhereItWasEnteredFrom) {
  // The layout gives "guide" no way back, so BackState depends on what the tap wrote. The second
  // round shows that the way back from the first is replaced.
  for (std::string from : {"first", "second"}) {
    machine->Go(machine->Find(from));
    Pass(0.2f);
    Tap(At(0, 100));
    EXPECT_EQ(Now(), "guide");
    State().BackState();
    EXPECT_EQ(Now(), from);
  }
}

}  // namespace
