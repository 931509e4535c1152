/*
 * Drives the card screens as a player would, by tapping labels and object names while a test
 * server answers, then checks the list data, the grid and the popups. SetUp opens the card window,
 * so each test begins with it as the current window. Tests let time run through Tap, Wait, Pass,
 * Step or Settle before they check, since answers and popups need time to arrive. Fail arranges an
 * error as the answer to a call, and the checks after it show how the screen recovers.
 */
#include "engine/files/TestFolder.h"
#include "engine/testing/Player.h"
#include "game/card/core/CardController.h"
#include "game/card/core/CardData.h"
#include "game/card/core/CardHost.h"
#include "game/card/core/ICardListData.h"
#include "game/card/detail/CommonCardDetailPopup.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/card/grid/CardThumbnailGridScroller.h"
#include "game/card/list/CardWindow.h"
#include "game/core/define/Card.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/Runes.h"
#include "game/puppet/assets/PuppetTest.h"
#include "game/story/release/EpisodeReleaseManager.h"
#include "game/story/release/EpisodeReleaseWindow.h"

namespace {

class CardWindowTest : public PuppetTest {
protected:
  // The veteran's list begins with three copies of one UR: a plain one, one with a rune, a protected one.
  void SetUp() override {
    PuppetTest::SetUp();
    LogInAs("veteran");
    EnterHome("card");
  }

  // Use it only while the card window is the current one; the cast does not fit another window.
  static CardWindow& Window() { return *engine::As<CardWindow>(Common::Window().CurrentWindow()); }
  // Refers into the list that the window holds at this moment, so copy an id out of it before the
  // list is fetched again.
  static const CardRecords& Cards() { return Window().CardListData()->CardList.Value()->UserCardList; }
  static CardRecord Selected() { return Window().CardListData()->GetSelectingCard(); }
  static CardRecords Shown() {
    CardRecords cards;
    // Reads the data behind the grid, not its cells, and keeps the grid's order, so a comparison
    // checks order as well as content.
    for (auto& entry : engine::FindFirst<CardThumbnailGridScroller>()->CardThumbnailDataList)
      cards.push_back(entry->UserCard);
    return cards;
  }

  // Time passes after every tap because the next target may lie in a popup that the last one
  // opens.
  void Tap(std::initializer_list<const char*> targets) {
    for (const char* target : targets) {
      player.Tap(target);
      player.Pass(0.3f);
    }
  }

  engine::Player player{engine::ShotFolder()};
};

TEST_F(CardWindowTest, ACardPassesEachGroupOfTheFilterAndAnyToggleInOne) {
  using Card = CorvaneServer::CardUserCardResponse;
  using enum CorvaneServer::ElementKind;
  struct Step {
    const char* Toggle;  // switched in addition to those before
    bool (*Passes)(const Card&);
  };
  // The toggles add up from step to step. Thunder widens fire, being in the same group, while the
  // rarity narrows the result to cards 1004 and 1204, and "iko" to 1204 alone. The protected copy
  // has no rune, so asking for both leaves nothing. The last step taps the protected toggle a
  // second time, which switches it off and leaves the copy with the rune.
  const Step steps[] = {
      {"fire", [](const Card& c) { return c.Element == Fire; }},
      {"thunder", [](const Card& c) { return c.Element == Fire || c.Element == Thunder; }},
      {"rarity_ur", [](const Card& c) { return c.CardId == 1004 || c.CardId == 1204; }},
      {"iko", [](const Card& c) { return c.CardId == 1204; }},
      {"_protectedToggle", [](const Card& c) { return c.CardId == 1204 && c.IsProtected; }},
      {"_withRuneToggle", [](const Card&) { return false; }},
      {"_protectedToggle", [](const Card& c) { return c.CardId == 1204 && c.Rune.Has(); }},
  };
  for (const Step& step : steps) {
    Tap({"絞り込み", step.Toggle, "OK"});
    CardRecords expected = Cards();
    std::erase_if(expected, [&](const CardRecord& card) { return !step.Passes(*card); });
    ASSERT_EQ(Shown(), expected) << step.Toggle;
    // With an empty grid there is no shown card to select, so the check is left out.
    if (!expected.empty()) EXPECT_EQ(std::ranges::count(expected, Selected()), 1) << "a card that is shown is selected";
  }
  // The rune toggle is switched off but cancelled; opening the filter again and pressing OK must
  // therefore still give the one card with a rune.
  Tap({"絞り込み", "_withRuneToggle", "キャンセル", "絞り込み", "OK"});
  EXPECT_EQ(Shown().size(), 1u) << "a cancel puts the toggles back";
}

TEST_F(CardWindowTest, TheSelectionOutlastsSortAndReloadAndTheSortIsKept) {
  Tap({"20/65"});
  int id = Selected()->UserCardId;
  ASSERT_EQ(id, Cards().at(1)->UserCardId);
  Tap({"新着", "レア度"});
  // Fetching the list replaces its records, so the selection has to be found again by its id.
  Window().CardController()->GetCardList();
  Step();
  EXPECT_EQ(Selected()->UserCardId, id);
  EXPECT_EQ(std::ranges::count(Shown(), Selected()), 1) << "the grid holds the new records";
  Common::Window().Reload();
  Settle();
  // The window starts over after the reload: the selection is at level 80, no longer the tapped
  // card at level 20.
  EXPECT_EQ(Selected()->Lv->Lv, 80);
}

TEST_F(CardWindowTest, ARefusedLockIsTakenBack) {
  Fail(R"({"ErrorCode": 10011, "Message": "だめでした"})");
  Tap({"_protectButton"});
  Confirm();
  EXPECT_FALSE(Selected()->IsProtected);
  // The error was used up by the first tap, so this one succeeds. The list is then fetched again
  // to show that the server has the lock, not just the window.
  Tap({"_protectButton"});
  Window().CardController()->GetCardList();
  Step();
  EXPECT_TRUE(Selected()->IsProtected);
}

TEST_F(CardWindowTest, ACardThatGetsLockedIsNoLongerPickedForTheExchange) {
  Common::Window().Transit(TransitionCode("cardExchange"));
  player.Wait("分解するドレスをえらんでください");
  Tap({"column_cell #2", "column_cell #1"});
  player.Wait("2 in exchange");
  // The exchange is current now, so the test goes through the interface that it shares with the
  // card window instead of Window().
  auto& window = *engine::As<ICardWindow>(Common::Window().CurrentWindow());
  CardRecord card = window.CardListData()->GetSelectingCard();
  card.Edit().IsProtected = true;
  window.CardController()->ExecuteProtection(card->UserCardId, true);
  player.Wait("1 in exchange");
}

TEST_F(CardWindowTest, ALevelUpThatPlaysKeepsItsPopupOpen) {
  // The first cancel checks that the popup can be opened again. The back key is then pressed while
  // the level-up plays, and must not close it; the same key closes it once the play is over.
  Tap({"_cardLevelUpButton", "キャンセル", "_cardLevelUpButton", "IncreaseButton in slot3", "execute", "OK"});
  player.PressKey("back");
  player.Pass(6);
  EXPECT_EQ(Selected()->Lv->Lv, 14);
  EXPECT_TRUE(Common::PopUp().IsOpen());
  player.PressKey("back");
  player.Pass(1);
  EXPECT_FALSE(Common::PopUp().IsOpen());
}

TEST_F(CardWindowTest, BetweenTheStoriesThatALevelUpOpensItStaysDark) {
  // Two stories wait in the queue, so the window of the second has to follow that of the first.
  for (int level : {20, 40}) {
    auto release = engine::Rec<CorvaneServer::CommonEpisodeReleaseResponse>::New();
    release.Edit() = {.EpisodeReleaseKind = CorvaneServer::EpisodeReleaseKind::Card, .Level = level};
    Common::EpisodeRelease().AddContent(release);
  }
  Tap({"_cardLevelUpButton", "IncreaseButton in slot3", "execute", "OK"});
  player.Wait("20 in Prefab/episode_release_window");
  player.Pass(1.2f);
  // Looks at every frame, as a gap between the two windows may last for just one. The assertion
  // stops at the first bad frame and prints its number.
  for (int frame = 0; frame < 200; frame++) {
    auto window = engine::FindFirst<EpisodeReleaseWindow>();
    ASSERT_TRUE(window && window->Transform()->Find("ground")->SceneObject()->IsActive()) << frame;
    Step(1);
  }
  player.See("40 in Prefab/episode_release_window");
}

TEST_F(CardWindowTest, TheChoiceOfThreadsAsksForOneOnlyWhereOneSuits) {
  constexpr const char* question = "限界突破に使う素材をえらんでください。";
  Tap({"_arousalButton", "アイテムを使う", "決定"});
  player.See(question);
  Tap({"OK"});
  auto& info = CardHost::GrowthData(Common::Window().CurrentWindow())->ArousalInfo;
  // A deep copy, so that the edits to the nested items do not reach the records the window still
  // holds.
  auto unfit = engine::DeepCopy(info.Value());
  for (auto& item : unfit.Edit().ConsumeItemList) item.Edit().CanUse = false;
  info.Set(unfit);
  Tap({"決定"});
  player.SeeNot(question);
}

TEST_F(CardWindowTest, ALevelUpOfACardThatHasLeftTheListBlocksNothing) {
  Tap({"_cardLevelUpButton", "IncreaseButton in slot3", "execute"});
  // The first card, which is being levelled, drops out while the confirmation is open; only the
  // second remains.
  Window().CardListData()->SetValueAndForceNotifyUserCardList({Cards().at(1)});
  Tap({"OK", "キャンセル"});
  EXPECT_FALSE(Common::PopUp().IsOpen());
}

TEST_F(CardWindowTest, ASkipEndsTheGaugeWithinTwoFills) {
  Tap({"_cardLevelUpButton", "IncreaseButton in slot3", "IncreaseButton in slot3", "IncreaseButton in slot3", "execute",
       "OK"});
  player.Wait("スキップ");
  Tap({"スキップ"});
  // This is the time the gauge has to finish in. The level must still be the full result of three
  // increases, 17 from 12.
  player.Pass(0.4f);
  player.SeeNot("スキップ");
  EXPECT_EQ(Selected()->Lv->Lv, 17);
}

TEST_F(CardWindowTest, AResetThatHasExpiredMeanwhileIsNotSent) {
  Tap({"reset"});
  _server->Control(R"({"Pass": 2700000})");
  Window().CardController()->GetRuneList();  // any answer sets the clock
  Step();
  Tap({"リセットする"});
  // The message, and the level that is still 12, show that the popup compares the deadline again
  // when the button is pressed, not just when it opens.
  EXPECT_EQ(Message(), Define::Card::ResetErrorString::ResetScheduleExpired);
  Confirm();
  player.SeeEnabled("reset", false);
  EXPECT_EQ(Selected()->Lv->Lv, 12);
}

TEST_F(CardWindowTest, AnyCardOpensInTheSharedPopupAndAFailedCallLeavesNoMask) {
  Fail(R"({"ErrorCode": 10011, "Message": "だめでした"})");
  Common::PopUp().CardByCardIdWithShow("804");
  Confirm();
  EXPECT_FALSE(Common::PopUp().IsOpen());

  // The first popup is given the record directly and shows no EXP; the later one looks the card up
  // by its id and shows EXP and the rune.
  Common::PopUp().Card(Cards().at(0), true).Show();
  player.Pass(0.5f);
  player.SeeNot("EXP in common_card_detail_popup");
  player.PressKey("back");
  player.Pass(0.5f);
  Common::PopUp().CardByUserCardIdWithShow(Cards().at(1)->UserCardId);
  player.Pass(1);
  player.See("EXP in common_card_detail_popup");
  player.See(Cards().at(1)->Rune->Name);
}

}  // namespace
