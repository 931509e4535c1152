/*
 * Plays the deck window in sample worlds and checks it from the marks on single cards to the saved
 * deck. The tests cover the reasons why a card cannot be set, random decks built by way of the
 * grid, characters whose loading is overtaken, their places above the units, and an empty defence
 * deck. Each test enters a situation first, since Window and Data read whatever window is current.
 * Some then write straight into the working copy instead of tapping.
 */
#include <random>
#include "engine/files/TestFolder.h"
#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "engine/testing/Player.h"
#include "game/card/core/ICardListData.h"
#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckPopupScreen.h"
#include "game/card/deck/DeckQuery.h"
#include "game/card/deck/DeckWindow.h"
#include "game/card/deck/DeckWorld.h"
#include "game/card/deck/unit/DeckThumbnailGridScroller.h"
#include "game/card/deck/unit/DeckUnitEditPopup.h"
#include "game/card/deck/unit/UnitCardMarks.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/TransitionCode.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/Cards.h"
#include "game/puppet/assets/PuppetTest.h"
#include "game/quest/deck/QuestUnitSlot.h"

namespace {

class DeckWindowTest : public PuppetTest {
protected:
  void Enter(const char* situation) {
    LogInAs(situation);
    EnterHome("deck");
    player.Pass(0.5f);
  }

  static DeckWindow& Window() { return *engine::As<DeckWindow>(Common::Window().CurrentWindow()); }
  static DeckData& Data() { return *Window().DeckData(); }

  // The card's id tells its character, as in the sample world.
  static CardRecord Card(int userCardId, int cardId) {
    auto card = CardRecord::New();
    card.Edit().UserCardId = userCardId;
    card.Edit().CardId = cardId;
    // The hundreds of the card id give the character: 302 is character 3, and 103 and 104 share
    // character 1.
    card.Edit().CharacterKind = static_cast<CorvaneServer::CharacterKind>(cardId / 100);
    return card;
  }
  static void Put(int unitNumber, int slotNumber, const CardRecord& card) {
    // Relies on the slots lying in order of their numbers, so that slot 1 is at index 0. An
    // unknown unit is absent and has no slots, and at() then throws.
    auto slot = DeckQuery::FindUnit(Data().CurrentDeck(), unitNumber)->CardList.at(slotNumber - 1);
    slot.Edit().Card = card;
  }

  engine::Player player{engine::ShotFolder()};
};

TEST_F(DeckWindowTest, EachCardThatCannotJoinSaysWhy) {
  // The order matters: the test compares these values, and each stage includes the one before.
  enum Edited { WithoutMain, WithMain, Full };
  const struct {
    Edited Unit;
    int UserCardId, CardId;
    const char* Reason;  // empty: it can be set
  } cases[] = {
      {WithoutMain, 1, 104, "ユニット2\nメインドレス\n設定中"},
      {WithoutMain, 2, 202, "ユニット2\nサブドレス\n設定中"},
      {WithoutMain, 3, 302, "サブドレス\n設定中"},
      {WithoutMain, 20, 202, "同種ドレス\n設定中"},
      {WithoutMain, 21, 302, "同種ドレス\n設定中"},
      {WithoutMain, 22, 103, "メインドレス\n同キャラ\n編成不可"},
      {WithoutMain, 23, 203, ""},
      {WithoutMain, 24, 904, "本日\n使用済み"},
      {WithMain, 4, 402, "メインドレス\n設定中"},
      {WithMain, 22, 103, ""},
      {WithMain, 24, 904, ""},
      {Full, 23, 203, "これ以上\n編成\nできません"},
  };
  Enter("settled");
  Data().CurrentDeckNumber.Set(2);
  Data().CurrentUnitNumber.Set(1);
  Data().TeamRaidLimitedCardIdList = {904};
  Put(2, 1, Card(1, 104));
  Put(2, 2, Card(2, 202));
  Put(1, 2, Card(3, 302));
  // The cases build on one deck and nothing is taken out again, so they must stay sorted by stage.
  // Card 22 shows the effect: it is refused as a main card because unit 2 is led by the same
  // character, and allowed once unit 1 has a main card.
  for (const auto& test : cases) {
    if (test.Unit >= WithMain) Put(1, 1, Card(4, 402));
    // Fills the remaining slots with cards not used elsewhere: slot 3 gets user card 5 with id
    // 502, slot 4 gets 6 with 602, and slot 5 gets 7 with 702.
    for (int slot = 3; slot <= 5 && test.Unit == Full; slot++) Put(1, slot, Card(slot + 2, slot * 100 + 202));
    // The marks read TempUnit as well as the deck, so the copy is renewed after each change.
    Data().EditData.TempUnit.Set(engine::DeepCopy(Data().CurrentUnit()));
    CardCellData cell = NewCardCellData({.UserCard = Card(test.UserCardId, test.CardId)});
    UnitCardMarks::Mark({cell}, Data(), true);
    EXPECT_EQ(cell->IsSettableCard ? "" : UnitCardMarks::GenerateDisabledText(*cell, Data()), test.Reason)
        << test.UserCardId;
  }
}

TEST_F(DeckWindowTest, EachDeckThatTheGridAllowsIsSaved) {
  Enter("veteran");
  // The fixed seed gives the same numbers in each run, so that a failure can be repeated.
  std::mt19937 dice(7);
  for (int round = 0; round < 12; round++) {
    // Twelve rounds visit units 1 to 4 three times each.
    Window().DeckPopupScreen()->OpenUnit(round % 4 + 1);
    player.Pass(0.3f);
    const CardCellDataList& cells = engine::FindFirst<DeckThumbnailGridScroller>()->CardThumbnailDataList;
    // Empties the main slot and one sub slot from 2 to 5, so that there is something to fill in
    // each round.
    for (int slot : {1, static_cast<int>(dice() % 4) + 2}) Data().EditData.SetCard(slot, CardRecord::New());
    // Random picks may hit cards that cannot be set, so the tries are limited and the assertion
    // after the loop reports a unit that was never filled.
    for (int tries = 0; tries < 2000 && !Data().EditData.IsSetAllCard(); tries++) {
      CardCellData cell = cells.at(dice() % cells.size());
      if (!cell->IsSettableCard) continue;
      // The card is chosen before the mode is switched on, so that it is already there for whoever
      // reacts to the mode.
      Data().SelectingUserCardInPopup.Set(cell->UserCard);
      Data().EditData.SetCardMode.Set(true);
    }
    ASSERT_TRUE(Data().EditData.IsSetAllCard());
    player.Tap("決定");
    player.Pass(0.3f);
    ASSERT_TRUE(Data().EditData.HasEdited.Value());
    // Copied, because the working copy is edited in place and might otherwise be compared with
    // itself.
    DeckRecord built = engine::DeepCopy(Data().CurrentDeck());
    player.Tap("保存する");
    player.Pass(0.3f);
    ASSERT_FALSE(Data().EditData.HasEdited.Value());
    // IsSameDeck is true for decks that differ, so false means that saving kept the cards of each
    // slot.
    ASSERT_FALSE(DeckData::IsSameDeck(built, Data().CurrentDeck()));
  }
}

TEST_F(DeckWindowTest, ACharacterWhoComesTooLateIsDropped) {
  using CorvaneServer::CharacterKind;
  Enter("settled");
  DeckController& controller = *Window().DeckController();
  // Unit 1 is cleared right after its request, and unit 2 is asked for twice, both before any time
  // has passed.
  controller.UpdatePuppet(1, CharacterKind::Seira, "", 0);
  controller.ClearPuppet(1);
  controller.UpdatePuppet(2, CharacterKind::Riri, "", 0);
  controller.UpdatePuppet(2, CharacterKind::Iko, "", 0);
  player.Pass(2);
  EXPECT_TRUE(controller.IsReady());
  // The roots count from 0, so this is unit 1, which must stay empty. Unit 2 below must hold one
  // character and not two.
  EXPECT_EQ(controller.DeckWorld()->CharacterRootList()[0]->ChildCount(), 0);
  EXPECT_EQ(controller.DeckWorld()->CharacterRootList()[1]->ChildCount(), 1);
}

TEST_F(DeckWindowTest, CharactersStandAboveTheirUnitsInEachWindow) {
  Enter("settled");
  auto units = engine::FindAll<QuestUnitSlot>();
  // The middle size is taller than wide, which makes the world follow the units; the wide ones
  // before and after it check the usual places and the return to them.
  for (engine::Vec2 size : {engine::Vec2{1138, 640}, {700, 1000}, {1600, 700}}) {
    engine::Screen::SetResolution(static_cast<int>(size.x), static_cast<int>(size.y));
    player.Pass(0.5f);
    engine::Ref<DeckWorld> world = Window().DeckController()->DeckWorld();
    auto camera = world->SceneObject()->GetBelow<engine::Camera>().front();
    for (int unit = 1; unit <= 4; unit++) {
      engine::Vec2 feet = camera->WorldToScreen(world->CharacterRootList()[unit - 1]->Position()).XY();
      // Found by number, as the order in which the scene lists the slots need not be that of the
      // units.
      auto slot = std::ranges::find(units, unit, [](auto& slot) { return slot->UnitNumber; });
      engine::Ref<engine::RectTransform> box = (*slot)->RectTransform();
      engine::Ref<engine::Camera> canvasCamera = Common::MainCanvas().UiCamera();
      auto seen = [&](engine::Vec2 point) {
        return canvasCamera->WorldToScreen(box->ToWorld(engine::Vec3(point))).XY();
      };
      engine::Vec2 left = seen({box->Rect().X, box->Rect().Top()}), right = seen(box->Rect().Max());
      // The tolerance grows with the window: at 1138 by 640 the feet may be about 11 pixels off
      // sideways and 16 in height.
      EXPECT_NEAR(feet.x, (left.x + right.x) / 2, size.x / 100) << unit;
      EXPECT_NEAR(feet.y, left.y, size.y / 40) << unit;
    }
  }
}

TEST_F(DeckWindowTest, AnEmptyDefenceIsNotSent) {
  Enter("settled");
  Data().IsSabbathDefenseDeck = true;
  Window().DeckController()->ExecuteRemoveAllCard();
  // SaveDeck gives no value when nothing is sent. The edit must still be marked as unsaved
  // afterwards.
  EXPECT_FALSE(Window().DeckController()->SaveDeck().has_value());
  player.Wait("必ず1つ以上設定してください");
  EXPECT_TRUE(Data().EditData.HasEdited.Value());
}

}  // namespace
