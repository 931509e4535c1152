/*
 * Drives a stepper from its template by taps, a held pointer and typed text, and checks the
 * number, the buttons and the sounds. StartAt brings it to a known number and leaves no sounds
 * behind, so each test hears only its own.
 */
#include "game/widgets/choice/NumericStepper.h"

#include "engine/ui/InputField.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/choice/NumericStepperButton.h"

namespace {

using engine::Ref;
using Sounds = std::vector<std::string>;
const std::string Click = "button_number_click";

class NumericStepperTest : public WidgetTest {
protected:
  void SetUp() override {
    WidgetTest::SetUp();
    Show(R"(<Use template="Prefab/widgets/stepper" name="stepper" CanDirectInputNumber="true"/>)");
    _stepper = Get<NumericStepper>("stepper");
    _stepper->Initialization();
    _stepper->Show();
  }
  void StartAt(int number, int min, int max) {
    // The limits come first, since the buttons are updated when the number changes. The second
    // that passes outlasts the half second in which further step sounds are held back, and Heard
    // then drops the sound of the setting itself.
    _stepper->SetLimit(min, max);
    _stepper->CurrentNumber.Set(number);
    Pass(1);
    Heard();
  }
  int Number() const { return _stepper->CurrentNumber.Value(); }
  // The buttons, as "-+"; a dot for a disabled one, a blank for one that is not there.
  std::string Buttons() const {
    auto sign = [](const Ref<NumericStepperButton>& button, char sign) {
      // Hidden is asked first, because a minus button that can do nothing is both hidden and
      // disabled.
      return !button->SceneObject()->IsActive() ? ' ' : button->Interactable() ? sign : '.';
    };
    return {sign(_stepper->DecreaseButton, '-'), sign(_stepper->IncreaseButton, '+')};
  }

  static constexpr float PlusX = 62;
  Ref<NumericStepper> _stepper;
};

TEST_F(NumericStepperTest, StepsBetweenItsLimits) {
  EXPECT_EQ(Buttons(), " +");
  StartAt(8, 0, 10);
  Tap(At(PlusX, 0));
  EXPECT_EQ(Number(), 9);
  EXPECT_EQ(Heard(), (Sounds{"mouse_hover", Click}));
  Pass(1);
  Tap(At(PlusX, 0));
  // The step to 10 reaches the limit and sounds just once, from the click and not from the change
  // of the number.
  EXPECT_EQ(Heard(), (Sounds{"mouse_hover", Click}));
  EXPECT_EQ(Buttons(), "-.");
  Pass(1);
  Tap(At(PlusX, 0));
  EXPECT_EQ(Number(), 10);
  Tap(At(-PlusX, 0));
  EXPECT_EQ(Number(), 9);
  EXPECT_EQ(_stepper->InputField->Text(), "9");

  _stepper->SetEnabled(false);
  // Disabling stops both directions: the minus button goes away even at 9, and the plus button
  // stays but is off.
  EXPECT_EQ(Buttons(), " .");
}

TEST_F(NumericStepperTest, GoesFasterTheLongerAButtonIsHeld) {
  StartAt(0, 0, 1000);
  engine::Input::Test::Press(At(PlusX, 0));
  struct Case {
    float Seconds;
    int Low, High;
  };
  // The times add up. After 1.29 seconds the six slow steps can be done, after 2.29 about ten
  // more, and after that up to 20 a second; the ranges leave room for steps that wait for the next
  // frame.
  for (const Case& c : std::vector<Case>{{0.19f, 0, 0}, {1.1f, 5, 6}, {1, 15, 17}, {1, 30, 38}}) {
    Pass(c.Seconds);
    EXPECT_GE(Number(), c.Low);
    EXPECT_LE(Number(), c.High);
  }
  int held = Number();
  // About 3.3 seconds of holding allow seven step sounds half a second apart, and one more is left
  // for the hover.
  EXPECT_LE(Heard().size(), 8u);
  engine::Input::Test::Release();
  Pass(1);
  EXPECT_EQ(Number(), held + 1);  // the release is a click as well

  StartAt(2, 0, 1000);
  engine::Input::Test::Press(At(-PlusX, 0));
  // Two steps take about 0.4 seconds; the rest of the time shows that holding on does not go below
  // 0.
  Pass(2);
  EXPECT_EQ(Number(), 0);
  EXPECT_EQ(Buttons(), " +");
}

TEST_F(NumericStepperTest, TypedNumbersStayInsideTheLimits) {
  struct Case {
    const char* Typed;
    int Number;
  };
  StartAt(5, 2, 50);
  // The empty text and the one with a letter cannot be read and count as 0, and -4 is too low, so
  // all three end at 2. The number is then already 2 for the later ones, yet the field must
  // change.
  for (const Case& c : std::vector<Case>{{"17", 17}, {"999", 50}, {"", 2}, {"３つ", 2}, {"-4", 2}}) {
    SCOPED_TRACE(c.Typed);
    Tap(At(0, 0));
    engine::Input::Test::Key(engine::Key::Backspace);  // all of it is selected
    engine::Input::Test::Type(c.Typed);
    engine::Input::Test::Key(engine::Key::Enter);
    Steps(2);
    EXPECT_EQ(Number(), c.Number);
    EXPECT_EQ(_stepper->InputField->Text(), std::to_string(c.Number));
  }
  _stepper->SetLimit(10, 3);  // the lower one wins
  _stepper->InputField->SetText("5");
  Tap(At(0, 0));
  engine::Input::Test::Key(engine::Key::Enter);
  Steps(2);
  EXPECT_EQ(Number(), 10);
}

}  // namespace
