/*
 * Tests the spending popup, the price panel and the character lookup. The first two are judged by
 * the numbers and texts they display, and the popup also by which callbacks its buttons reach.
 * User data is set directly before a fill, because the popup reads the holdings at that moment.
 */
#include "engine/math/Numbers.h"
#include "game/data/UserDataHolder.h"
#include "game/net/records/CommonResponse.h"
#include "game/services/reward/SharedPopUpTest.h"
#include "game/shop/consume/ConsumeInfoPanel.h"
#include "game/shop/consume/ConsumeMoukoConfirmPopup.h"
#include "game/shop/consume/Currency.h"

class ConsumeTest : public SharedPopUpTest {
protected:
  ConsumeMoukoConfirmPopup& Confirmation() {
    return Common::PopUp()
        .ConsumeMoukoConfirm("商品枠解放確認")
        .SetConsumeItemName("商品枠解放")
        .SetMainString("解放しますか?");
  }
  // The numbers in sight, from the top.
  static std::string Numbers(const engine::Component& part) {
    // Texts that do not parse as an integer are skipped; each kept one is followed by a space, so
    // expected strings end in one too.
    std::string numbers;
    for (auto& text : part.SceneObject()->GetBelow<engine::TextGraphic>()) {
      if (engine::ParseInt(text->Text())) numbers += text->Text() + " ";
    }
    return numbers;
  }
};

TEST_F(ConsumeTest, ShowsWhatThePriceTakesOfWhichHolding) {
  struct Case {
    const char *Kind, *Id;
    int Price, Free, Paid;
    const char* Numbers;
  };
  Common::Data().User().Bell.Set(150);
  // The expected numbers are the price, then before and after for each row. Bells have one row:
  // 150 less 200 is -50. Of the jewels, id 1 takes paid ones only, so 400 free stay and 500 paid
  // become 200; id 2 takes free ones first.
  for (Case spent :
       {Case{"item_102", "1", 200, 0, 0, "200 150 -50 "}, Case{"item_101", "1", 300, 400, 500, "300 400 400 500 200 "},
        Case{"item_101", "2", 300, 400, 50, "300 400 100 50 50 "},
        Case{"item_101", "2", 300, 100, 500, "300 100 0 500 300 "}}) {
    auto jewel = engine::Rec<CorvaneServer::CommonHeaderJewelResponse>::New();
    // The record takes the total, the paid and then the free jewels, while Case lists free before
    // paid.
    jewel.Edit() = {true, spent.Free + spent.Paid, spent.Paid, spent.Free};
    Common::Data().User().Jewel.Set(jewel);
    // The popup is filled again without being closed, so each case also checks that the rows of
    // the one before are replaced.
    ConsumeMoukoConfirmPopup& popUp = Confirmation().SetPopupData(spent.Kind, spent.Id, spent.Price, {});
    popUp.Show();
    EXPECT_EQ(Numbers(popUp), spent.Numbers);
  }
  player.Pass(1);
  player.Shot("consume_mouko_confirm_popup.png");
}

TEST_F(ConsumeTest, AFillIsAnsweredOnceAndForgetsTheOneBefore) {
  std::string answers;
  auto note = [&](char answer) { return engine::Callback(engine::App::Owner(), [&, answer] { answers += answer; }); };
  auto answer = [&](std::initializer_list<const char*> buttons) {
    player.Pass(0.3f);
    for (const char* button : buttons) player.Tap(button);
    player.Pass(0.3f);
  };
  Confirmation().SetPopupData("item_102", "1", 1, note('y'), note('n')).Show();
  answer({"キャンセル"});
  // This fill has no cancel callback. If the first fill's were still connected, the answers would
  // read "nn".
  Confirmation().SetPopupData("item_102", "1", 1, note('Y')).Show();
  answer({"キャンセル"});
  EXPECT_EQ(answers, "n");

  ConsumeMoukoConfirmPopup& popUp = Confirmation().SetPopupData("item_102", "1", 1, note('y'), note('n'));
  popUp.Show();
  player.Pass(0.3f);
  player.Tap("OK");
  // Cancels right after OK, while the popup is still closing. Only the first answer may count, so
  // the result is "ny" and not "nyn".
  popUp.Cancel();
  answer({});
  EXPECT_EQ(answers, "ny");
  EXPECT_FALSE(Common::PopUp().IsOpen());
}

TEST_F(ConsumeTest, ThePanelTellsAShortage) {
  auto window = Common::Window().CurrentWindow();
  auto panel = window->AddCorvaneBehaviour<ConsumeInfoPanel>("Prefab/shop/consume_info_panel", window->Transform());
  panel->SetKind(ConsumeInfoPanel::CurrencyKind::Bell).SetValue(500, 400);
  EXPECT_TRUE(panel->IsNotEnough());
  player.See("ベルが足りません。");
  panel->ShowAlertText("レベルが最大です");
  // The alert hides the price and amounts, so no number is left to find.
  EXPECT_EQ(Numbers(*panel), "");
  // A new value brings the numbers back after the alert.
  panel->SetValue(400, 400);
  EXPECT_FALSE(panel->IsNotEnough());
  EXPECT_EQ(Numbers(*panel), "400 400 0 ");
}

TEST(ConsumeIdTest, AMedalsIdIsItsCharacter) {
  // Only the exact decimal form of 1 to 12 matches; 13 is out of range, 02 has a leading zero, and
  // these fall back to 1, as does the empty id.
  for (auto [id, kind] : {std::pair{"12", 12}, {"2", 2}, {"13", 1}, {"02", 1}, {"", 1}}) {
    EXPECT_EQ(static_cast<int>(Converter::Shop::GetCharacterKind(id)), kind) << id;
  }
}
