/*
 * Runs the combo box and the dropdown from their templates by tapping at heights measured from the
 * middle of the screen, then checks the visible texts, the told values and the sounds. Told
 * empties its record, so a check covers only what came since the one before. The last test calls
 * the dropdown's placing function directly, without a widget.
 */
#include "engine/render/Screen.h"
#include "engine/text/RichText.h"
#include "engine/ui/Canvas.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/choice/ComboBoxButton.h"
#include "game/widgets/choice/CorvaneComboBox.h"
#include "game/widgets/choice/CorvaneDropdown.h"
#include "game/widgets/choice/CorvaneDropdownList.h"

namespace {

using engine::Ref;
using Sounds = std::vector<std::string>;

// Both lie at the middle of the screen and are 200 units wide and 44 high, as are their rows.
template <class T>
class ChoiceTest : public WidgetTest {
protected:
  void Open(const std::string& name, const std::vector<std::string>& texts, const std::string& attributes = "") {
    Show("<Use template='Prefab/widgets/" + name + "' name='box' " + attributes + "/>");
    _box = Get<T>("box");
    _box->SetOptionList(texts);
    _box->Initialization();
    _box->Show();
    // Subscribed last, so that values set while the box is being prepared are not recorded.
    _box->OnValueChangedAsObservable().Subscribe(engine::App::Owner(), [this](int value) { _told.push_back(value); });
    Pass(0.2f);
  }
  // What can be read, from top to bottom.
  std::vector<std::string> Read() {
    std::vector<std::pair<float, std::string>> found;
    for (auto& text : _box->SceneObject()->template GetBelow<engine::TextGraphic>()) {
      // The height is negated so that an ascending sort runs from top to bottom; texts at the same
      // height keep the order in which they were found.
      found.push_back({-text->Transform()->Position().y, text->Text()});
    }
    std::stable_sort(found.begin(), found.end(), [](auto& a, auto& b) { return a.first < b.first; });
    std::vector<std::string> texts;
    for (auto& [y, text] : found) texts.push_back(text);
    return texts;
  }
  std::vector<int> Told() { return std::exchange(_told, {}); }
  void TapAt(float y) {
    Tap(At(0, y));
    Pass(0.4f);
  }

  Ref<T> _box;
  std::vector<int> _told;
};

using Values = std::vector<int>;
using Texts = std::vector<std::string>;
using ComboBoxTest = ChoiceTest<CorvaneComboBox>;
using DropdownTest = ChoiceTest<CorvaneDropdown>;

TEST_F(ComboBoxTest, OpensItsListBelowTheButton) {
  Open("combo_box", {"新しい順", "古い順", "名前順"});
  EXPECT_EQ(Read(), Texts{"新しい順"});
  TapAt(0);
  // The button's own text comes first, then the three rows.
  EXPECT_EQ(Read(), (Texts{"新しい順", "新しい順", "古い順", "名前順"}));
  // Half the button, the gap of 10 and half a row put the middle of the first row at -54, and so
  // that of the second at -98.
  float firstRow = -22 - 10 - 22;
  TapAt(firstRow - 44);
  EXPECT_EQ(Read(), Texts{"古い順"});
  EXPECT_EQ(Told(), Values{1});
  EXPECT_EQ(_box->Value(), 1);

  TapAt(0);
  TapAt(firstRow - 44);  // the same again
  EXPECT_EQ(Told(), Values{});
  TapAt(0);
  // Drops the sounds of opening, so that only the cancel is left to hear.
  Heard();
  TapAt(200);  // beside the list
  EXPECT_EQ(Read(), Texts{"古い順"});
  EXPECT_EQ(Heard(), Sounds{"button_cancel_click"});

  TapAt(0);
  engine::Input::Test::Key(engine::Key::Escape);
  engine::App::Step();
  EXPECT_FALSE(engine::Input::KeyDown(engine::Key::Escape)) << "the list has it for itself";
  Pass(0.2f);
  EXPECT_EQ(Read(), Texts{"古い順"});
}

TEST_F(ComboBoxTest, ItsListStaysInTheWindow) {
  Open("combo_box", {"新しい順", "古い順", "名前順"}, "pos='0 -280 0'");
  TapAt(-280);
  EXPECT_EQ(Read().size(), 4u);
  // Unmoved, the list would end at -444. It is raised to end at -312, which puts the middle of the
  // last row at -290.
  TapAt(-320 + 8 + 22);  // the last row, 8 above the edge
  EXPECT_EQ(Told(), Values{2});
}

TEST_F(ComboBoxTest, ItsListClosesWhenTheWindowTakesAnotherSize) {
  Open("combo_box", {"新しい順", "古い順"});
  TapAt(0);
  EXPECT_EQ(Read().size(), 3u);
  engine::Screen::SetResolution(700, 1000);
  Pass(0.1f);
  EXPECT_EQ(Read(), Texts{"新しい順"});
  EXPECT_EQ(Told(), Values{});
}

TEST_F(ComboBoxTest, DisabledOptionsCannotBeChosen) {
  Open("combo_box", {"a"}, "OriginValue='1'");
  _box->UpdateOptionList({{"あ"}, {"い", {}, false}, {"う", {}, false}});
  TapAt(0);
  Ref<ToggleButton> rows[3];
  for (auto& row : _box->SceneObject()->GetBelow<ToggleButton>()) {
    // Upper edges at 288, 244 and 200 give the indices 0, 1 and 2.
    rows[std::lround((288 - row->Transform()->Position().y) / 44)] = row;  // by their upper edge
  }
  EXPECT_EQ(rows[0]->State(), ToggleButtonState::Default);
  // This option is chosen and disabled at once, and the choice wins.
  EXPECT_EQ(rows[1]->State(), ToggleButtonState::Selected);
  EXPECT_EQ(rows[2]->State(), ToggleButtonState::DefaultDisabled);
  TapAt(-54 - 88);
  EXPECT_EQ(Told(), Values{});
}

TEST_F(ComboBoxTest, ValuesCountFromTheStart) {
  Open("combo_box", {"a", "b", "c", "d"});
  // With a start of 2 the value 5 is the option at index 3.
  _box->SetStartValue(2).SetValue(5);
  EXPECT_EQ(_box->OriginValue(), 3);
  _box->SetOriginValue(9);
  // 9 lies past the four options, so the last one is read, while the listeners still get the 9.
  EXPECT_EQ(_box->OriginValue(), 3);
  _box->UpdateOriginValue(0);
  EXPECT_EQ(Read(), Texts{"a"});
  EXPECT_EQ(Told(), (Values{3, 9}));
  _box->UpdateOptionList({});
  _box->SetOriginValue(1);
  EXPECT_EQ(Read(), Texts{"a"});
}

TEST_F(DropdownTest, OpensWithTheChosenRowInPlaceOfTheButton) {
  Open("dropdown", {"春", "夏", "秋", "冬"});
  TapAt(0);
  // Four texts and not five, because the button is hidden while the list is open.
  EXPECT_EQ(Read(), (Texts{"春", "夏", "秋", "冬"}));
  // The first option is chosen and lies at 0, so two rows of 44 further down is index 2.
  TapAt(-88);
  EXPECT_EQ(Told(), Values{2});
  TapAt(0);
  Heard();
  TapAt(0);  // the chosen one again
  EXPECT_EQ(Told(), Values{2});
  TapAt(0);
  Heard();
  TapAt(200);
  EXPECT_EQ(Heard(), Sounds{});
  EXPECT_EQ(Read(), Texts{"秋"});
}

TEST_F(DropdownTest, OnlyTheChosenRowIsMarked) {
  Open("dropdown", {"春", "夏", "秋"});
  TapAt(0);
  TapAt(-44);
  // This leaves the rows alone, so the next opening has to move the mark.
  _box->UpdateOriginValue(0);
  TapAt(0);
  int marked = 0;
  for (auto& row : _box->SceneObject()->GetBelow<ToggleButton>()) marked += row->IsSelected();
  EXPECT_EQ(marked, 1);
}

TEST(DropdownPlaceTest, StaysOnTheScreenByWholeRows) {
  engine::App::Start({.ManualClock = true, .Width = 1600, .Height = 1000});
  auto place = CorvaneDropdownList::ComputeNewViewportPosY;
  EXPECT_EQ(place(1100, 50, 600), 950);
  // The list ends 20 below the screen, less than a row, so one row of 50 lifts 480 to 530.
  EXPECT_EQ(place(480, 50, -20), 530);
  EXPECT_EQ(place(500, 50, 300), 500);
  engine::App::Shutdown();
}

}  // namespace
