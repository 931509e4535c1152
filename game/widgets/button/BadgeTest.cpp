/*
 * Checks what badges and server-driven buttons show, by reading the texts below a component after
 * one frame. The first test sends counts and a free text to one badge. The second gives the same
 * record to a FirstScreenButton and a BadgeButton and compares what each takes from it, first open
 * and then under maintenance.
 */
#include "engine/text/RichText.h"
#include "game/net/records/Common.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/button/BadgeButton.h"
#include "game/widgets/button/BadgeCountIcon.h"
#include "game/widgets/button/FirstScreenButton.h"
#include "game/widgets/button/SimpleButton.h"

namespace {

using engine::Ref;

class BadgeTest : public WidgetTest {
protected:
  // What can be read.
  std::vector<std::string> Texts(const engine::Component& part) {
    // A frame passes first, so that the changes have reached the scene before it is read.
    Steps(1);
    std::vector<std::string> texts;
    for (auto& text : part.SceneObject()->GetBelow<engine::TextGraphic>()) texts.push_back(text->Text());
    return texts;
  }
};
TEST_F(BadgeTest, CountsUpToTwoDigits) {
  Show("<Object name='all'><Use template='Prefab/widgets/badge_count' name='badge'/></Object>");
  auto badge = Get<BadgeCountIcon>("badge");
  badge->Initialization();
  struct Case {
    int Count;
    std::vector<std::string> Shown;
  };
  for (const Case& c :
       std::vector<Case>{{0, {}}, {7, {"7"}}, {99, {"99"}}, {100, {"99+"}}, {12345, {"99+"}}, {-1, {}}}) {
    SCOPED_TRACE(c.Count);
    badge->SetBadgeCount(c.Count);
    // Read from the surrounding object, which stays live when the badge hides itself; a hidden
    // badge adds no text, so 0 and -1 give an empty list.
    EXPECT_EQ(Texts(*Get<engine::Transform>("all")), c.Shown);
  }
  badge->SetBadgeCountText("NEW");
  EXPECT_EQ(Texts(*badge), std::vector<std::string>{"NEW"});
  // The last case left the count at -1, so nothing changes here; only a forced set reaches
  // ShowCount again and hides "NEW".
  badge->SetBadgeCount(-1);  // the value that it has is shown again
  EXPECT_FALSE(badge->IsLive());
}

TEST_F(BadgeTest, TheServerDecidesHowAnEntryLooks) {
  Show(
      "<Use template='Prefab/widgets/first_screen_button' name='entry'/>"
      "<Use template='Prefab/widgets/badge_button' name='menu'/>");
  auto entry = Get<FirstScreenButton>("entry");
  auto menu = Get<BadgeButton>("menu");
  entry->Button->SceneObject()->SetActive(true);
  entry->Button->Initialization();
  entry->Button->Show();
  menu->Initialization();
  menu->Show();
  CorvaneServer::CommonButtonResponse data{.StateKind = CorvaneServer::CommonButtonStateKind::Enabled,
                                           .BadgeText = "3",
                                           .BannerText = "開催中",
                                           .GuideText = "第1章クリアで解放",
                                           .DisableInfoText = "まだ入れません",
                                           .TransitionCode = "quest"};
  auto open = engine::Rec<CorvaneServer::CommonButtonResponse>::New(data);
  entry->SetData(open);
  menu->SetData(open);
  EXPECT_EQ(Texts(*entry), (std::vector<std::string>{"クエスト", "QUEST", "3", "開催中", "第1章クリアで解放"}));
  // The menu button takes only the badge text; banner and guide are for the entry.
  EXPECT_EQ(Texts(*menu), (std::vector<std::string>{"クエスト", "QUEST", "3"}));
  EXPECT_TRUE(entry->Button->Interactable());
  EXPECT_EQ(menu->TransitionCode, "quest");

  // The members that are not named become empty, so badge, banner and guide have to vanish and
  // only the fixed captions stay.
  data = {.StateKind = CorvaneServer::CommonButtonStateKind::UnderMaintenance, .DisableInfoText = "準備中"};
  auto closed = engine::Rec<CorvaneServer::CommonButtonResponse>::New(data);
  entry->SetData(closed);
  menu->SetData(closed);
  EXPECT_EQ(Texts(*entry), (std::vector<std::string>{"クエスト", "QUEST"}));
  EXPECT_FALSE(entry->Button->Interactable());
  EXPECT_FALSE(menu->Button->Interactable());
  EXPECT_EQ(entry->DisableInfoText, "準備中");
}

}  // namespace
