/*
 * Tests buttons in three ways. ButtonTest plays scripts of pointer steps on a button and compares
 * the sounds, events and pointer status that each step brings, written as one line of words.
 * ButtonLookTest reads colours, sprites, scale and markup, letting frames pass where a change
 * takes time. ToggleGroupTest builds three toggles in a group and reads their states as a string
 * of digits. The tests depend on the manual clock of WidgetTest, since time moves only when they
 * step it.
 */
#include <sstream>

#include "engine/text/Label.h"
#include "engine/text/RichText.h"
#include "engine/ui/Image.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/SimpleButtonRichText.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"

namespace {

using engine::Ref;
using Lines = std::vector<std::string>;
using Status = ScalableButton::PointerStatus;
using SimpleState = SimpleButton::SimpleButtonState;
using ToggleState = ToggleButton::ToggleButtonState;

// One script for TellsWhatThePointerDoes. The expected words stand in the order in which they
// happen and end with the status, as in "down InnerDown".
struct ButtonCase {
  const char* Name;
  const char* Button;
  // Runs after Show and before Listen, so nothing that it causes gets into the trace; it may be
  // empty.
  std::function<void(ScalableButton&)> Prepare;
  // Steps of the pointer, each with the sounds, streams and the status that it has to bring.
  std::vector<std::pair<const char*, const char*>> Steps;
  // The x scale after the last step: 1 at rest, 1.1 when the script ends with the button risen.
  float LastScale = 1;
};

// GoogleTest finds this by its name and PrintToStringParamName makes the test's name from it, so a
// Name needs to be unique in its suite and made of letters, digits or underscores.
void PrintTo(const ButtonCase& aCase, std::ostream* out) { *out << aCase.Name; }

class ButtonTest : public WidgetTest, public testing::WithParamInterface<ButtonCase> {
protected:
  // Everything that the button says goes to the trace.
  void Listen(ScalableButton& button) {
    Note(button.OnClickAsObservable(), "click");
    Note(button.OnPointerDownAsObservable(), "down");
    Note(button.OnPointerExitOuterDownAsObservable(), "pulled off");
    Note(button.OnPointerEnterAsObservable(), "enter");
    Note(button.OnPointerExitAsObservable(), "exit");
    // The streams for enabled and disabled clicks belong to the derived buttons, so the real type
    // decides what else is noted.
    if (auto* simple = dynamic_cast<SimpleButton*>(&button)) {
      Note(simple->OnEnabledClickAsObservable(), "enabled");
      Note(simple->OnDisabledClickAsObservable(), "disabled");
    } else if (auto* toggle = dynamic_cast<ToggleButton*>(&button)) {
      Note(toggle->OnEnabledClickAsObservable(), "enabled");
      Note(toggle->OnDisabledClickAsObservable(), "disabled");
      Note(toggle->OnStateChangedAsObservable(), "state");
      Note(toggle->OnChangedSelectedAsObservable(), "selected");
    }
    // Throws away what has been noted and heard so far, so that the first step starts with an
    // empty trace.
    Taken();
  }
  template <class S>
  void Note(const S& stream, const std::string& line) {
    // The handler takes no value, which lets one template serve streams of different types.
    stream.Subscribe(engine::App::Owner(), [this, line] {
      // Sounds are collected before the event is written, so one that began earlier stands
      // earlier: "button_click click" means that the sound came first.
      TakeSounds();
      _trace += line + " ";
    });
  }
  void TakeSounds() {
    for (auto& sound : Heard()) _trace += sound + " ";
  }
  std::string Taken() {
    TakeSounds();
    // Leaves the trace empty, so each step answers only for itself.
    return std::exchange(_trace, "");
  }

  // The words have to match exactly; a step that matches none does nothing, and its expected text
  // would then be just the unchanged status.
  static void Do(ScalableButton& button, const std::string& step) {
    // Stands for another mouse button. The steps without an event pass null, which the scripts
    // expect to act like the main one.
    engine::PointerEvent second{.Button = 1};
    if (step == "enter") button.OnPointerEnter(nullptr);
    if (step == "exit") button.OnPointerExit(nullptr);
    if (step == "down") button.OnPointerDown(nullptr);
    if (step == "up") button.OnPointerUp(nullptr);
    if (step == "click") button.OnPointerClick(nullptr);
    if (step == "second down") button.OnPointerDown(&second);
    if (step == "second up") button.OnPointerUp(&second);
    if (step == "second click") button.OnPointerClick(&second);
    if (step == "disable") button.SetInteractable(false);
    if (step == "enable") button.SetInteractable(true);
    // Switches the scene object off without calling Hide on the button.
    if (step == "hide") button.SceneObject()->SetActive(false);
    // Four frames of 1/60 s are 66.7 ms, the nearest to 70; six are exactly 100 ms.
    if (step == "70 ms") Steps(4);
    if (step == "100 ms") Steps(6);
    if (step == "1 s") Steps(60);
  }

private:
  std::string _trace;
};

std::string NameOfStatus(Status status) {
  // Indexed by the value of the enum, so the order has to be that of PointerStatus.
  static const char* names[] = {"Outer", "Hover", "InnerDown", "OuterDown"};
  return names[static_cast<int>(status)];
}

TEST_P(ButtonTest, TellsWhatThePointerDoes) {
  std::string tag = GetParam().Button;
  // The derived buttons get the element container of their kind beside them; a plain
  // ScalableButton gets none.
  std::string container = tag == "SimpleButton"   ? "<SimpleElementContainer here='1'/>"
                          : tag == "ToggleButton" ? "<ToggleElementContainer here='1'/>"
                                                  : "";
  Show("<" + tag + " name='button' UpScale='1.1 1.1 1' DownScale='0.9 0.9 1'><Image here='1'/>" + container + "</" +
       tag + ">");
  Ref<ScalableButton> button = Get<ScalableButton>("button");
  button->SceneObject()->SetActive(true);
  button->Initialization();
  button->Show();
  if (GetParam().Prepare) GetParam().Prepare(*button);
  Listen(*button);
  for (auto& [step, expected] : GetParam().Steps) {
    Do(*button, step);
    // Each word in the trace ends with a space, so the status can follow directly: "down " and
    // "InnerDown" give "down InnerDown".
    EXPECT_EQ(Taken() + NameOfStatus(button->MousePointer()), expected) << "after " << step;
  }
  EXPECT_NEAR(button->Transform()->LocalScale().x, GetParam().LastScale, 0.001f);
}

void Disable(ScalableButton& button) { button.SetInteractable(false); }
void Animate(ScalableButton& button) { button.WithButtonAnimation = true; }
// The click handler itself raises HoldCount. The click under way still runs to its end, and the
// next one brings neither sound nor event.
void HoldWithClick(ScalableButton& button) {
  button.OnClickAsObservable().Subscribe(button, [&button] { button.HoldCount++; });
}
// The state is a template argument, so that Switch<...> is a plain function which fits Prepare.
template <ToggleState state>
void Switch(ScalableButton& button) {
  dynamic_cast<ToggleButton&>(button).SetState(state);
}

// In ClicksInARow the second click comes 66.7 ms after the first and brings only its sound; the
// third, 100 ms later still, counts again. A disabled ScalableButton ignores hovering and pressing
// but still sounds and tells its click. In PulledOffAndBack the finger returns before it lets go,
// so the button ends in Hover and risen.
INSTANTIATE_TEST_SUITE_P(
    Scalable, ButtonTest,
    testing::Values(
        ButtonCase{"Tap",
                   "ScalableButton",
                   {},
                   {{"enter", "mouse_hover enter Hover"},
                    {"down", "down InnerDown"},
                    {"up", "Hover"},
                    {"click", "button_click click Hover"},
                    {"exit", "exit Outer"}}},
        // The swing back ends after the finger has gone and leaves once more.
        ButtonCase{"AnimatedTap",
                   "ScalableButton",
                   Animate,
                   {{"enter", "mouse_hover enter Hover"},
                    {"down", "down InnerDown"},
                    {"up", "Hover"},
                    {"click", "button_click click Hover"},
                    {"exit", "exit Outer"},
                    {"down", "Outer"},
                    {"100 ms", "exit Outer"},
                    {"down", "down InnerDown"},
                    {"up", "Hover"},
                    {"1 s", "mouse_hover enter Hover"},
                    {"exit", "exit Outer"}}},
        ButtonCase{"PulledOffAndBack",
                   "ScalableButton",
                   {},
                   {{"enter", "mouse_hover enter Hover"},
                    {"down", "down InnerDown"},
                    {"exit", "pulled off OuterDown"},
                    {"enter", "InnerDown"},
                    {"up", "Hover"}},
                   1.1f},
        ButtonCase{"ReleasedOutside",
                   "ScalableButton",
                   {},
                   {{"enter", "mouse_hover enter Hover"},
                    {"down", "down InnerDown"},
                    {"exit", "pulled off OuterDown"},
                    {"up", "Outer"},
                    {"up", "Outer"}}},
        ButtonCase{"ClicksInARow",
                   "ScalableButton",
                   {},
                   {{"click", "button_click click Outer"},
                    {"70 ms", "Outer"},
                    {"click", "button_click Outer"},
                    {"100 ms", "Outer"},
                    {"click", "button_click click Outer"}}},
        ButtonCase{"Disabled",
                   "ScalableButton",
                   Disable,
                   {{"enter", "Outer"},
                    {"down", "Outer"},
                    {"up", "Outer"},
                    {"click", "button_click click Outer"},
                    {"exit", "Outer"}}},
        ButtonCase{"OtherMouseButton",
                   "ScalableButton",
                   {},
                   {{"second down", "Outer"}, {"second up", "Outer"}, {"second click", "Outer"}}},
        ButtonCase{"Muted",
                   "ScalableButton",
                   [](ScalableButton& button) {
                     // Muting takes away the hover sound only; the click is still heard, with the
                     // sound that ButtonType picks.
                     button.SetMute(true);
                     button.ButtonType = ButtonType::CancelButton;
                   },
                   {{"enter", "enter Hover"}, {"click", "button_cancel_click click Hover"}, {"exit", "exit Outer"}}},
        ButtonCase{"Silent",
                   "ScalableButton",
                   [](ScalableButton& button) { button.ButtonType = ButtonType::None; },
                   {{"click", "click Outer"}}}),
    testing::PrintToStringParamName());

// A disabled SimpleButton tells "click" and then "disabled" in place of "enabled". Disabling it
// during a press keeps InnerDown until the release, which then leads to Outer and not to Hover.
// Disabled under the mouse it sinks to scale 1 within 100 ms, and enabled again it ends at 1.1.
// Hiding it resets the status without telling "exit".
INSTANTIATE_TEST_SUITE_P(
    Simple, ButtonTest,
    testing::Values(ButtonCase{"Tap",
                               "SimpleButton",
                               {},
                               {{"enter", "mouse_hover enter Hover"},
                                {"down", "down InnerDown"},
                                {"up", "Hover"},
                                {"click", "button_click click enabled Hover"},
                                {"exit", "exit Outer"}}},
                    ButtonCase{"Disabled",
                               "SimpleButton",
                               Disable,
                               {{"enter", "Outer"},
                                {"down", "Outer"},
                                {"up", "Outer"},
                                {"click", "button_click click disabled Outer"},
                                {"exit", "Outer"}}},
                    ButtonCase{"DisabledWhilePressed",
                               "SimpleButton",
                               {},
                               {{"enter", "mouse_hover enter Hover"},
                                {"down", "down InnerDown"},
                                {"disable", "InnerDown"},
                                {"up", "Outer"}}},
                    ButtonCase{"DisabledUnderTheMouse",
                               "SimpleButton",
                               {},
                               {{"enter", "mouse_hover enter Hover"}, {"disable", "Hover"}, {"100 ms", "Hover"}}},
                    ButtonCase{"EnabledUnderTheMouse",
                               "SimpleButton",
                               {},
                               {{"enter", "mouse_hover enter Hover"}, {"disable", "Hover"}, {"enable", "Hover"}},
                               1.1f},
                    ButtonCase{
                        "HiddenWhilePressed", "SimpleButton", {}, {{"down", "down InnerDown"}, {"hide", "Outer"}}}),
    testing::PrintToStringParamName());

// Switching on tells "state" and "selected", switching off only "state". A frozen toggle still
// tells "enabled" but keeps its state. One that is disabled while on tells the click alone,
// whereas one disabled while off also tells "disabled".
INSTANTIATE_TEST_SUITE_P(
    Toggle, ButtonTest,
    testing::Values(ButtonCase{"SwitchesOnAndOff",
                               "ToggleButton",
                               {},
                               {{"enter", "mouse_hover enter Hover"},
                                {"down", "down InnerDown"},
                                {"up", "Hover"},
                                {"click", "button_click click enabled state selected Hover"},
                                {"exit", "exit Outer"},
                                {"1 s", "Outer"},
                                {"click", "button_click click enabled state Outer"},
                                {"70 ms", "Outer"},
                                {"click", "button_click Outer"}}},
                    ButtonCase{
                        "Frozen",
                        "ToggleButton",
                        [](ScalableButton& button) { dynamic_cast<ToggleButton&>(button).FreezeInteraction = true; },
                        {{"click", "button_click click enabled Outer"}}},
                    ButtonCase{"HeldByItsOwnClick",
                               "ToggleButton",
                               HoldWithClick,
                               {{"click", "button_click click enabled state selected Outer"}, {"click", "Outer"}}},
                    ButtonCase{"DisabledOff",
                               "ToggleButton",
                               Switch<ToggleState::DefaultDisabled>,
                               {{"enter", "Outer"}, {"down", "Outer"}, {"click", "button_click click disabled Outer"}}},
                    ButtonCase{"DisabledOn",
                               "ToggleButton",
                               Switch<ToggleState::SelectedDisabled>,
                               {{"enter", "Outer"}, {"down", "Outer"}, {"click", "button_click click Outer"}}}),
    testing::PrintToStringParamName());

// The image enters the container's StateUiList by its id. Its four colours all differ, so one
// reading names both states: white and black for enabled at rest and pressed, grey and red for
// disabled.
constexpr const char* Painted = R"(<SimpleButton name="part" rect="0 0 100 50">
  <SimpleElementContainer here="1"/>
  <SimpleButtonImage name="image" id="StateUiList[]" stretch="0 0 0 0"><Image here="1"/>
    <Record id="_defaultPallet" DefaultColor="#ffffff" OnPressColor="#000000" PointerSprite="ui/button_main"/>
    <Record id="_disabledPallet" DefaultColor="#808080" OnPressColor="#ff0000" PointerSprite="ui/button_disabled"/>
  </SimpleButtonImage></SimpleButton>)";

class ButtonLookTest : public WidgetTest {
protected:
  Ref<SimpleButton> ShowPainted() {
    auto button = ShowPart<SimpleButton>(Painted);
    button->Show();
    // Twelve frames, enough for the first fade to end before a test reads the colour.
    Pass(0.2f);
    return button;
  }
  std::string LookOf(const std::string& name) {
    auto image = Get<engine::Image>(name);
    // Eight digits with the alpha last, so "#ffffff" in the layout reads as "FFFFFFFF".
    return engine::ColorHex(image->Color());
  }
};

TEST_F(ButtonLookTest, ATouchPaintsTheButtonWhileItLasts) {
  auto button = ShowPainted();
  EXPECT_EQ(LookOf("image"), "FFFFFFFF");
  engine::Input::Test::Press(At(0, 0));
  // Three frames are 50 ms, which is within the fade; the 0.1 s below brings it to 150 ms, when it
  // has ended.
  Steps(3);
  std::string between = LookOf("image");
  EXPECT_NE(between, "FFFFFFFF");  // fades
  EXPECT_NE(between, "000000FF");
  Pass(0.1f);
  EXPECT_EQ(LookOf("image"), "000000FF");
  engine::Input::Test::Release();
  Pass(0.2f);
  EXPECT_EQ(LookOf("image"), "FFFFFFFF");

  button->SetInteractable(false);
  Pass(0.2f);
  EXPECT_EQ(LookOf("image"), "808080FF");
  EXPECT_EQ(Get<engine::Image>("image")->Sprite(), engine::Resources::Load<engine::Sprite>("ui/button_disabled"));
  engine::Input::Test::Move(At(0, 0));  // a mouse, which stays where it was released
  engine::Input::Test::Press(At(0, 0));
  Pass(0.2f);
  // A disabled button reports no press in its status, yet its picture takes the pressed colour of
  // the disabled set.
  EXPECT_EQ(LookOf("image"), "FF0000FF");
  engine::Input::Test::Release();
  Pass(0.2f);
  EXPECT_EQ(LookOf("image"), "808080FF");
}

TEST_F(ButtonLookTest, TheKitRisesUnderARestingMouse) {
  for (const char* name : {"button_white", "button_round", "toggle_tab"}) {
    auto button = ShowPart<ScalableButton>("<Use template='Prefab/widgets/" + std::string(name) + "' name='part'/>");
    button->Show();
    // Two frame rates, because the movement has to depend on the time and not on the number of
    // frames.
    for (int rate : {30, 60}) {
      std::string now = name + (" at " + std::to_string(rate));
      auto passSecond = [rate] {
        // As many steps as the rate, each 1/rate long: 30 of 1/30 s or 60 of 1/60 s.
        for (int i = 0; i < rate; i++) engine::App::Step(1.0f / rate);
      };
      auto scale = [&] { return button->Transform()->LocalScale().x; };
      engine::Input::Test::Move(At(0, 0));
      passSecond();
      // Makes sure that the template has an UpScale worth seeing; with one of 1 the next check
      // would pass without any movement.
      EXPECT_GT(scale(), 1.03f) << now;
      EXPECT_NEAR(scale(), button->UpScale.x, 0.001f) << now;
      Tap(At(0, 0));
      passSecond();
      EXPECT_NEAR(scale(), button->UpScale.x, 0.001f) << now << ", after a click";
      engine::Input::Test::Move(At(0, 200));
      // Two frames have to be enough for the way down, at either rate.
      Steps(2);
      EXPECT_EQ(scale(), 1) << now;
    }
    // The next template is shown under the same name, so this one is put away first.
    button->SceneObject()->SetActive(false);
  }
}

// Between the old colour and the new one the words would be gone on their new ground.
TEST_F(ButtonLookTest, TheKitsWordsTakeTheirColourWithThePicture) {
  // Reads the colour right after the change, with no frame between, and again half a second later.
  // Equal readings show that no fade was under way.
  auto expectAtOnce = [&](const ScalableButton& button, const std::function<void()>& change) {
    auto words = button.SceneObject()->GetBelow<engine::TextGraphic>().front();
    const std::string before = engine::ColorHex(words->Color());
    change();
    const std::string after = engine::ColorHex(words->Color());
    // Without this, a change that left the colour alone would pass too.
    EXPECT_NE(after, before);
    Pass(0.5f);
    EXPECT_EQ(engine::ColorHex(words->Color()), after);
  };
  auto tab = ShowPart<ToggleButton>("<Use template='Prefab/widgets/toggle_tab' name='part'/>");
  tab->Show();
  expectAtOnce(*tab, [&] { tab->SetState(ToggleButtonState::Selected); });
  auto button = ShowPart<SimpleButton>("<Use template='Prefab/widgets/button_main' name='part'/>");
  button->Show();
  expectAtOnce(*button, [&] { button->SetInteractable(false); });
}

TEST_F(ButtonLookTest, AClickOnItsEdgeIsLikeOneInTheMiddle) {
  auto button = ShowPart<ScalableButton>("<Use template='Prefab/widgets/button_round' name='part'/>");
  button->Show();
  const float edge = button->RectTransform()->Rect().Width / 2;
  // With a width of 100 the edge is 50 and the places are 0, 47.5 and 52.
  for (float place : {0.0f, edge * 0.95f, edge * 1.04f}) {  // the last one is on it only while it has risen
    // Hovers inside the resting outline first, so the button has risen by the time the pointer
    // moves to a place beyond it.
    engine::Input::Test::Move(At(edge * 0.95f, 0));
    Pass(0.5f);
    engine::Input::Test::Move(At(place, 0));
    // Drops the sounds of getting there, so that only those of the tap are compared.
    Heard();
    Tap(At(place, 0));
    Pass(1);
    // The hover sound follows the click because the button rises anew under the resting mouse.
    EXPECT_EQ(Heard(), (Lines{"button_click", "mouse_hover"})) << place;
    EXPECT_EQ(button->Transform()->LocalScale(), button->UpScale) << place;
  }
  // Outside even the risen button, so it has to sink.
  engine::Input::Test::Move(At(edge * 1.1f, 0));
  Pass(1);
  EXPECT_EQ(button->Transform()->LocalScale().x, 1);
}

TEST_F(ButtonLookTest, RefreshPutsEverythingBackAtOnce) {
  auto button = ShowPainted();
  button->SetInteractable(false);
  button->Transform()->SetLocalScale({2, 2, 1});
  button->Refresh();
  // White although the button is still disabled: Refresh paints the default colour of the default
  // set, whatever the state. No frame passes in between, so neither colour nor scale may be
  // animated.
  EXPECT_EQ(LookOf("image"), "FFFFFFFF");
  EXPECT_EQ(button->Transform()->LocalScale(), engine::Vec3(1, 1, 1));
}

TEST_F(ButtonLookTest, ALabelCanHaveAFirstCharacterOfItsOwnColour) {
  auto text = ShowPart<SimpleButtonRichText>(R"(<SimpleButtonRichText name="part"><Label here="1" Text="星あかり"/>
<Record id="_defaultPallet" DefaultColor="#ff0000" DefaultInitialColor="#ffffff"/></SimpleButtonRichText>)");
  // The text from the layout is already painted after Initialization, without a call of SetText.
  EXPECT_EQ(text->TextComponent()->Text(), "<color=#FFFFFFFF>星</color><color=#FF0000FF>あかり</color>");
  text->SetText("a");
  // With a single character nothing is left for the second colour, and its pair of tags stays
  // empty.
  EXPECT_EQ(text->TextComponent()->Text(), "<color=#FFFFFFFF>a</color><color=#FF0000FF></color>");
  text->SetText("");
  EXPECT_EQ(text->TextComponent()->Text(), "");
}

class ToggleGroupTest : public WidgetTest {
protected:
  void SetUp() override {
    WidgetTest::SetUp();
    // "#group" refers to the element with that key, which puts the toggle into the group.
    std::string toggle = R"(<ToggleButton name="a" _group="#group"><ToggleElementContainer here="1"/></ToggleButton>)";
    std::string elements = R"(<ToggleButtonGroup key="group" name="group"/>)";
    // The 6 skips name=" and lands on the letter. The replacement changes the string itself, so
    // each round overwrites the letter of the round before.
    for (char name : {'a', 'b', 'c'}) elements += toggle.replace(toggle.find("name=") + 6, 1, 1, name);
    Show(elements);
    _group = Get<ToggleButtonGroup>("group");
    for (auto name : {"a", "b", "c"}) {
      auto& member = _members.emplace_back(Get<ToggleButton>(name));
      member->SceneObject()->SetActive(true);
      member->Initialization();
    }
  }
  // 0 off, 1 on, 2 off and disabled, 3 on and disabled
  std::string States() const {
    std::string states;
    // One digit for each member in the order a, b, c: "012" is a off, b on, c off and disabled.
    for (auto& member : _members) states += std::to_string(static_cast<int>(member->State()));
    return states;
  }

  Ref<ToggleButtonGroup> _group;
  std::vector<Ref<ToggleButton>> _members;
};

TEST_F(ToggleGroupTest, OneMemberIsOn) {
  _group->SelectedToggleIndex(0);
  EXPECT_EQ(States(), "100");
  // Disabled while off, c has to stay as it is through all that follows.
  _members[2]->SetState(ToggleState::DefaultDisabled);
  std::string told;
  _members[1]->OnStateChangedAsObservable().Subscribe(engine::App::Owner(),
                                                      [&](ToggleState state) { told += engine::NameOf(state) + " "; });
  _members[1]->OnPointerClick(nullptr);
  EXPECT_EQ(States(), "012");
  // A single click tells the new state twice, so a subscriber must bear the repetition.
  EXPECT_EQ(told, "Selected Selected ");
  _members[1]->OnPointerClick(nullptr);  // stays on
  // None of these may change anything: -1 and 3 lie outside the group, 1 is on already and 2 is
  // disabled.
  for (int index : {-1, 1, 2, 3}) _group->SelectedToggleIndex(index);
  EXPECT_EQ(States(), "012");
  EXPECT_EQ(_group->GetSelectedToggleButton(), _members[1]);
  _members[1]->SetState(ToggleState::SelectedDisabled);
  // A member that is on but disabled does not count as the selected one.
  EXPECT_EQ(_group->GetSelectedToggleButton(), nullptr);
}

TEST_F(ToggleGroupTest, ARowThatIsUsedAgainMovesToTheEnd) {
  _members[0]->SetGroup(_group);
  // The order is now b, c, a, and the second call leaves it so. Index 2 is therefore a; had a been
  // listed again without leaving its old place, index 2 would be c.
  _members[0]->SetGroup(_group);
  _group->SelectedToggleIndex(2);
  EXPECT_EQ(States(), "100");
}

TEST_F(ToggleGroupTest, AGroupForgetsWhoHasGone) {
  // Gone at once and not at the end of the frame, so index 0 already means b in the next line.
  engine::DestroyNow(_members[0]->SceneObject());
  _group->SelectedToggleIndex(0);
  EXPECT_EQ(_members[1]->State(), ToggleState::Selected);
  EXPECT_EQ(_members[2]->State(), ToggleState::Default);
}

TEST_F(ToggleGroupTest, WhoJoinsSwitchedOnSwitchesTheOthersOff) {
  _group->SelectedToggleIndex(0);
  auto& other = engine::SceneObject::New("other")->Add<ToggleButtonGroup>();
  _members[1]->SetToggleGroup(other);
  _members[1]->SetState(ToggleState::Selected);
  // In different groups both can be on; the other group does not touch a.
  EXPECT_EQ(States(), "110");
  _members[1]->SetToggleGroup(_group);
  // b comes back switched on, and the newcomer wins over a, which was on before.
  EXPECT_EQ(States(), "010");
  // Joining a group also takes the toggle out of the one that it was in.
  EXPECT_FALSE(other.ValidateToggleIsInGroup(_members[1]));
}

}  // namespace
