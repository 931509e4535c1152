/*
 * Tests the header tooltips by loading each one's prefab, feeding it data and comparing the texts
 * that are visible. The fixture opens a tooltip and joins its active texts into one string, so a
 * single comparison covers the captions, the values and what is hidden. Time is advanced through
 * the test's own steps, which lets the countdowns be checked without real waiting.
 */
#include "engine/text/TextGraphic.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/tooltip/ToolTipComponentBase.h"
#include "game/services/booster/BoosterToolTipComponent.h"
#include "game/shop/JewelToolTipComponent.h"
#include "game/widgets/WidgetTest.h"

namespace {

using engine::Rec;
using engine::Ref;
using engine::TimeSpan;

class HeaderToolTipTest : public WidgetTest {
protected:
  // Loads the prefab by name, such as "jewel" for jewel_tooltip. The object is activated before it
  // is initialized, and the data is left to each test.
  Ref<ToolTipComponentBase> Open(const std::string& name) {
    Show("<Use template=\"Prefab/edge/" + name + "_tooltip\" name=\"body\"/>");
    auto body = Get<ToolTipComponentBase>("body");
    body->SceneObject()->SetActive(true);
    body->Initialization();
    return body;
  }
  static std::string Texts(const ToolTipComponentBase& body) {
    std::string all;
    for (auto& text : body.SceneObject()->GetBelow<engine::TextGraphic>()) {
      // Inactive texts are left out, so a caption that should be hidden shows up as a difference.
      if (text->SceneObject()->IsActive()) all += text->Text() + "|";
    }
    return all;
  }
};

// One state of the stamina: its points, the time until recovery relative to now, and the expected
// clock text.
struct StaminaCase {
  int Current;
  TimeSpan Rest;
  const char* Time;
};

TEST_F(HeaderToolTipTest, StaminaCountsDownToTheNextPoint) {
  for (std::string kind : {"quest", "pvp"}) {
    auto body = Open(kind + "_stamina");
    UserDataHolder& user = Common::Data().User();
    // The cast gives both branches the common base type, so one reference serves either stamina.
    UserStaminaData& stamina = kind == "quest" ? static_cast<UserStaminaData&>(user.QuestStamina) : user.PvpStamina;
    stamina.MaxStamina.Set(5);
    // With a maximum of 5, the cases cover a dropped hour (1:02:05 reads 02:05), a full stamina
    // that ignores its recovery time, a time nine seconds past that reads zero, and a plain
    // countdown.
    for (const StaminaCase& each : {StaminaCase{3, TimeSpan(1, 2, 5), "02:05"},
                                    {5, TimeSpan(0, 2, 5), "00:00"},
                                    {3, TimeSpan(0, 0, -9), "00:00"},
                                    {4, TimeSpan(0, 1, 1), "01:01"}}) {
      stamina.CurrentStamina.Set(each.Current);
      stamina.RecoveryTime = Common::Data().Now() + each.Rest;
      // This tooltip reads the user's data itself, so it needs none passed in.
      body->SetData(nullptr);
      EXPECT_EQ(Texts(*body), std::string(each.Current < 5 ? "次の回復まで|" : "満タンです|") + each.Time + "|");
    }
    // The last case left 01:01 running; two ticks of one second bring it to 00:59 without another
    // SetData.
    Pass(2.05f);
    EXPECT_EQ(Texts(*body), "次の回復まで|00:59|");
  }
}

TEST_F(HeaderToolTipTest, JewelsAreToldApart) {
  auto body = Open("jewel");
  JewelToolTipComponent::JewelToolTipData data;
  using Jewels = CorvaneServer::CommonHeaderJewelResponse;
  // The second round brings 7, 14 and 21 with IsUpdate off, and the texts must still be the 1, 2
  // and 3 of the first.
  for (bool isUpdate : {true, false}) {
    int number = isUpdate ? 1 : 7;
    data.JewelData = Rec<Jewels>::New(
        {.IsUpdate = isUpdate, .TotalJewel = 3 * number, .PaymentJewel = number, .FreeJewel = 2 * number});
    body->SetData(&data);
    EXPECT_TRUE(Texts(*body).starts_with("有償|1|無償|2|合計|3|"));
  }
}

TEST_F(HeaderToolTipTest, BoostersAreListedWhileTheyRun) {
  using CorvaneServer::CommonHeaderBoosterResponse;
  auto body = Open("booster");
  auto booster = [](const char* name, int seconds) {
    // The end is given as text by the game's clock, in the form that the record carries.
    std::string end = (Common::Data().Now() + TimeSpan(0, 0, seconds)).Format("yyyy-MM-dd HH:mm:ss");
    return Rec<CommonHeaderBoosterResponse>::New({.Name = name, .EndDateTime = end});
  };
  BoosterToolTipComponent::BoosterToolTipData data;
  // One booster runs for over an hour, one ended a second ago and one has three seconds left.
  data.BoosterList = {booster("経験値", 3601), booster("ベル", -1), booster("ドロップ", 3)};
  body->SetData(&data);
  Steps(1);
  std::string texts = Texts(*body);
  // The last digit is left open, as a second may pass before the text is read.
  EXPECT_NE(texts.find("経験値|01:00:0"), texts.npos) << texts;
  EXPECT_NE(texts.find("ドロップ|00:00:0"), texts.npos) << texts;
  EXPECT_EQ(texts.find("ベル"), texts.npos) << texts;
  int told = -1;  // not the present value
  Common::Data().User().BoosterList.Subscribe(*body, [&] { told++; });
  // Long enough for the three-second booster to end, while the long one still runs.
  Pass(7.1f);
  EXPECT_EQ(told, 1);  // its end makes others count anew, once
  data.BoosterList.clear();
  body->SetData(&data);
  Steps(1);
  EXPECT_EQ(Texts(*body), "使用中のブースターはありません。|");
}

}  // namespace
