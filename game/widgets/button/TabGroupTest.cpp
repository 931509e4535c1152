/*
 * Checks a group of three tabs, built from layout text, through taps and calls. The helper writes
 * the visible pages, a slash and the tab that is on, so "0/0" is page 0 under tab 0.
 */
#include "game/widgets/button/TabGroup.h"

#include "game/widgets/WidgetTest.h"
#include "game/widgets/button/ToggleButton.h"

namespace {

TEST_F(WidgetTest, TabsShowTheirOwnContent) {
  std::string tabs;
  for (std::string i : {"0", "1", "2"}) {
    tabs += "<Record id='TabList[]' TabButton='#tab" + i + "' TabShowObject='#page" + i + "'/>" +
            "<Use template='Prefab/widgets/toggle_tab' key='tab" + i + "' _group='#group' rect='" +
            std::to_string(std::stoi(i) * 120) + " 0 110 44'/><Image key='page" + i + "' name='page" + i +
            "' rect='0 -100 50 50'/>";
  }
  auto group =
      ShowPart<TabGroup>("<TabGroup name='part' ToggleButtonGroup='#group'><ToggleButtonGroup key='group' here='1'/>" +
                         tabs + "</TabGroup>");
  group->Show();
  std::vector<int> told;
  group->OnChangedTabIndex().Subscribe(engine::App::Owner(), [&](int index) { told.push_back(index); });
  // The shown pages, then the tab that is on.
  auto look = [&] {
    std::string text;
    for (std::string i : {"0", "1", "2"}) {
      if (Get<engine::Transform>("page" + i)->SceneObject()->IsActiveSelf()) text += i;
    }
    text += "/";
    for (size_t i = 0; i < 3; i++) {
      if (group->TabList[i].TabButton->IsSelected()) text += std::to_string(i);
    }
    return text;
  };
  group->ActivateTabIndex(0);
  EXPECT_EQ(look(), "0/0");
  Tap(At(240, 0));
  EXPECT_EQ(look(), "2/2");
  // Lets the click throttle run out, or the next tap would be dropped.
  Pass(0.5f);
  // This tab is on already, yet the choice is told again: the second 2 in the list below.
  Tap(At(240, 0));
  group->DisableTabIndex(1);
  Pass(0.2f);
  // A tap on the disabled tab neither switches nor is told.
  Tap(At(120, 0));
  EXPECT_EQ(look(), "2/2");
  // From code the content goes to the disabled tab too, but its button refuses, so page 1 shows
  // while tab 2 stays on.
  group->ActivateTabIndex(1);
  EXPECT_EQ(look(), "1/2");
  // No tab has this index: all pages go off, tab 2 stays on, and 7 is told all the same.
  group->ActivateTabIndex(7);
  EXPECT_EQ(look(), "/2");
  EXPECT_EQ(told, (std::vector<int>{0, 2, 2, 1, 7}));
}

}  // namespace
