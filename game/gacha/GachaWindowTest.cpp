/*
 * Drives the gacha window as a player would and checks selection, taps, missing data, the order of
 * the odds and draws that end without a show. Several cases alter an answer with Resend, which
 * stores a changed copy in its slot, so that the window's own subscriptions react as they do to
 * the server. The steps after an action give the window time to redraw before anything is checked.
 */
#include "game/framework/popup/PopUpManager.h"
#include "game/gacha/GachaTest.h"
#include "game/gacha/pickup/GachaSkillPanel.h"
#include "game/gacha/popup/GachaOddsText.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"

namespace {

using namespace CorvaneServer;

class GachaWindowTest : public GachaTest {
protected:
  // As if the server had sent the present one with that change.
  template <class T, class F>
  static void Resend(GachaData::Slot<T>& slot, F change) {
    // The change goes into a deep copy, so the nested records that the window still uses stay
    // untouched until the new answer is set.
    engine::Rec<T> changed = engine::DeepCopy(slot.Value());
    change(changed.Edit());
    slot.Set(changed);
    Step(30);
  }
};

TEST_F(GachaWindowTest, ACodeSelectsItsMachineIfThatRuns) {
  Open();
  // The last three codes lack an id, name a machine that does not run, or have an unreadable kind.
  // Each falls back to the first banner, which is of kind 2.
  for (auto [code, kind] :
       {std::pair{"gacha/3/1", 3}, {"gacha/1/1/more", 1}, {"gacha/3", 2}, {"gacha/3/gone", 2}, {"gacha/three/1", 2}}) {
    Common::Window().Transit(TransitionCode(code));
    Settle();
    EXPECT_EQ(Data().GachaDetail.Value()->GachaKindId, kind) << code;
    EXPECT_EQ(Message(), "") << code;
  }
}

TEST_F(GachaWindowTest, ItOpensWithoutAnyMachine) {
  Open("home");
  // Built by hand and without a transition code, so the window requests no list itself, and the
  // empty one below is the only answer that it gets.
  auto window = engine::Clone(engine::Resources::Load<WindowBase>("Prefab/gacha_window"), Window()->Transform());
  window->Initialization();
  window->GetData<GachaData>()->GachaBannerList.Set(engine::Rec<GachaGetGachaBannerListResponse>::New());
  Step();
  EXPECT_TRUE(window->IsReady());
  player.See("開催中のガチャはありません");
  player.SeeNot("提供割合");
}

TEST_F(GachaWindowTest, ATapDoesWhatTheButtonsRecordAllows) {
  Open();
  // Owning 100 is just enough here and 99 is one short. A null Opens means that no popup may
  // appear: for a lacking item that is not jewels, and for a disabled button even when jewels are
  // lacking.
  struct {
    const char* Kind;
    int Owned;
    bool IsEnabled;
    const char* Opens;
  } cases[] = {{"item_101", 100, true, "ガチャを1回引きますか？"},
               {"item_101", 99, true, "ジュエル不足"},
               {"item_110", 99, true, nullptr},
               {"item_101", 0, false, nullptr}};
  for (auto& tried : cases) {
    Resend(Data().GachaDetail, [&](GachaGetGachaDetailResponse& detail) {
      GachaButtonResponse& button = detail.GachaButtonList[0].Edit();
      button.ConsumeMoukoKind = tried.Kind;
      button.OwnAmount = tried.Owned;
      button.IsEnabled = tried.IsEnabled;
    });
    player.Tap("draw_1");
    Step(30);
    ASSERT_EQ(Common::PopUp().IsOpen(), tried.Opens != nullptr) << tried.Kind << " " << tried.Owned;
    if (!tried.Opens) continue;
    player.See(tried.Opens);
    // Leaves the question or the offer without accepting it, so that the next row starts with no
    // popup open.
    player.PressKey("back");
    Step(30);
  }
  // Even the row that could pay must not have drawn, because its question was never confirmed.
  EXPECT_FALSE(Data().GachaExecuteResponse.Value().Has());
}

TEST_F(GachaWindowTest, WhatADetailLacksIsHiddenAndWhatItBringsIsShown) {
  Open();
  player.See("交換所");
  // Makes sure that the effect is there at first; otherwise its absence further down would prove
  // nothing.
  EXPECT_TRUE(engine::Find("effect--gacha--stardust(Clone)"));
  Resend(Data().GachaDetail, [](GachaGetGachaDetailResponse& detail) {
    // Cannot be read as a time, so the deadline must vanish.
    detail.GachaEndTime = "soon";
    detail.GachaBgOptionPrefabAssetName = "";
    // The record itself is left out here, not just emptied, and the panel must hide what depends
    // on it.
    detail.GahcaShopResponse = {};
    detail.OwnConsumeItem = {};
    detail.PickUpCharacterList[0].Edit().Card.Edit().Voice = {};
    // Carries the card id of the first pickup, so the bonus belongs to a character on view.
    detail.SpecialEffectCardList = {
        engine::Rec<CardSpecialEffectCardResponse>::New({detail.PickUpCharacterList[0]->Card->CardId,
                                                         {engine::Rec<CardSpecialEffectResponse>::New({"福引券 +40%"})},
                                                         CardSpecialEffectKind::Special3,
                                                         "はなびの福引"})};
  });
  for (const char* name :
       {"まで", "交換所", "星のシール", "無償ジュエル", "有償ジュエル", "_voiceButton", "_effect2Bg"}) {
    player.SeeNot(name);
  }
  EXPECT_FALSE(engine::Find("effect--gacha--stardust(Clone)"));
  player.See("福引券 +40%");
}

TEST_F(GachaWindowTest, TheLinesOfOddsStayInOrderFromTabToTab) {
  Open();
  // Joins the names in the order in which the lines stand in the scene, to compare them with the
  // same string built from the data.
  auto lines = [] {
    std::string names;
    for (auto& line : Window()->SceneObject()->GetBelow<GachaOddsText>()) names += line->CardNameText->Text() + " ";
    return names;
  };
  auto expected = [](size_t tab) {
    std::string names;
    for (auto& cards : Data().GachaOdds.Value()->OddsDataList[tab]->OddsDetail) {
      // Cards of rarity N are not expected among the lines, so they add nothing.
      for (auto& card : cards->OddsDetailList) names += cards->Rarity == RarityKind::N ? "" : card->CardName + " ";
    }
    return names;
  };
  Resend(Data().GachaOdds, [](GachaGetGachaOddsResponse& odds) {
    auto& cards = odds.OddsDataList[1].Edit().OddsDetail[0].Edit().OddsDetailList;
    // Cuts the first group of the second tab to two cards, the fifth before the third. Leftover
    // lines or lines in another order would then show.
    cards = {cards[4], cards[2]};
  });
  player.Tap("提供割合");
  // Goes to each tab twice, so that lines are also checked after a return.
  for (size_t tab : {1, 0, 1, 0}) {
    Step(30);
    player.Tap(tab == 0 ? "通常" : "10回目");
    EXPECT_EQ(lines(), expected(tab));
  }
}

TEST_F(GachaWindowTest, ADrawThatStartsNoShowHoldsNothingBack) {
  Open();
  Fail(R"({"Path": "Gacha/ExecuteGacha", "ErrorCode": 26000, "Message": "今夜は曇りです"})");
  Draw(0);
  // Checked before any step: a draw holds back the toasts at once, so the check at the end proves
  // that they were released.
  EXPECT_FALSE(Common::Toast().Playable);
  Step(30);
  EXPECT_EQ(Message(), "今夜は曇りです");
  Confirm();
  ExpectNothingHeld();

  // The next draw succeeds but brings no results. Such an answer must not reach the slot, since a
  // new value there starts the performance.
  _server->Control(R"({"NextDraws": [0]})");
  Draw(0);
  EXPECT_FALSE(Window()->EnableBackKey);
  Step(60);
  EXPECT_EQ(Message(), "");
  EXPECT_FALSE(Data().GachaExecuteResponse.Value().Has()) << "an answer without results";
  ExpectNothingHeld();
}

TEST_F(GachaWindowTest, ASkillPanelShowsOneSkill) {
  Open();
  // Takes the second skill, so a panel that showed the first one regardless would fail.
  auto skill = Data().GachaDetail.Value()->PickUpCharacterList[0]->Card->SkillList[1];
  Window()->AddCorvaneBehaviour<GachaSkillPanel>("Prefab/gacha/skill_panel", Window()->Transform())->SetSkill(skill);
  Step();
  player.See(skill->Name);
}

}  // namespace
