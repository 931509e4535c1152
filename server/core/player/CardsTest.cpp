/*
 * Checks the rules of cards, decks, draws and enemies against the real tables, with a newcomer as
 * the player. The tests change the player's state through the same functions as the game does and
 * then compare the records made from it. Many expected numbers follow from rows of the tables, so
 * changing such a row changes them too.
 */
#include "server/core/player/Cards.h"

#include "game/net/records/Common.h"
#include "game/net/records/Quests.h"
#include "game/net/records/Runes.h"
#include "server/RulesTest.h"
#include "server/core/player/Decks.h"
#include "server/core/player/Runes.h"
#include "server/core/tables/CardRow.h"
#include "server/core/tables/Enemy.h"

namespace server {
namespace {

class CardsTest : public RulesTest {
protected:
  // Each test gets its own fixture, so it starts with a fresh newcomer.
  CardsTest() { Begin("newcomer"); }
  int Add(int cardId, CardGrowth growth = {}) {
    return AddCard(Player(), NewCard(_world->Catalogue, cardId, growth)).Id;
  }
  // The reference ends when a card is added or removed, which is why the tests keep ids and ask
  // again.
  OwnedCard& Card(int id) { return Player().Edit<CardBox>().Get(id); }
  Rec<CardUserCardResponse> RecordOf(int id) { return DescribeCard(Player(), Card(id)); }
};

TEST_F(CardsTest, RecordHasTheValuesOfItsLevelAndRune) {
  int id = Add(104, {.Level = 79, .LimitBreaks = 4, .SkillLevel = 3});
  // Level 79 takes 400 * 79 = 31600 points, so this stops one short of level 80.
  AddCardExperience(Player(), id, 400 * 79 - 1);
  EXPECT_EQ(engine::Json::Write(RecordOf(id)->Lv),
            R"({"Lv":79,"MaxLv":80,"Exp":1263999,"ExpInLv":31599,"MaxExpInLv":31600})");
  // Far more than an int holds. It is cut to the start of level 80, the highest with four limit
  // breaks: 400 * 80 * 79 / 2 = 1264000.
  AddCardExperience(Player(), id, int64_t(1) << 40);
  int runeId =
      AddRune(Player(), {.RuneId = 34, .SubEffects = {4, 10}, .SubElement = ElementKind::Fire, .Polish = 2}).Id;
  Card(id).UserRuneId = runeId;

  auto card = RecordOf(id);
  EXPECT_EQ(card->Lv->Exp, 1264000);
  EXPECT_EQ(std::tuple(card->BaseMhp, card->BaseAtk, card->BaseDef, card->Agi, card->Acc),
            std::tuple(12919, 1794, 976, 105, 20));
  EXPECT_EQ(card->Rune->MainEffect->ValueText, "攻撃 +28%");
  // 28% of 1794 is 502.32, which counts as 503; the other 20 come from the rune as well.
  EXPECT_EQ(card->Atk, 1794 + 503 + 20);
  EXPECT_EQ(card->SubElementList, std::vector{ElementKind::Fire});
  EXPECT_EQ(card->Costume3dId, "c_ur01");
  EXPECT_EQ(DescribeRune(Player(), Player().Mine<RuneBox>().Get(runeId))->EquippedCard->UserCardId, id);
  ASSERT_EQ(card->SkillList.size(), 5u);
  EXPECT_EQ(card->SkillList[1]->Description, "敵1体に威力242のダメージを与える。");
  EXPECT_EQ(card->SkillList[4]->Description, "ユニット1のメインドレスのとき、味方全体の最大HPと攻撃を20%上げる。");

  RemoveRune(Player(), runeId);
  // Removing the rune must also clear it from the card, and the attack falls back to its base.
  EXPECT_EQ(RecordOf(id)->Atk, 1794);
}

TEST_F(CardsTest, ARecordWithoutDetailKnowsItsRole) {
  int id = Add(504);
  EXPECT_EQ(CardDescriber(Player()).WithoutDetail(Card(id))->Role, CardRoleKind::Attack);
}

TEST_F(CardsTest, OnlyASpareCopyServesALimitBreakOrLeaves) {
  int starter = DeckOf(Player(), 1).At(2, Deck::MainSlot);
  EXPECT_TRUE(RecordOf(starter)->InUnit);
  EXPECT_FALSE(RecordOf(starter)->CanArousal);
  // A second copy of the starter's card, outside the decks, and so a spare one.
  int copy = Add(202);
  EXPECT_TRUE(RecordOf(starter)->CanArousal);
  // The copy is the only spare one and cannot serve itself; the starter is in a deck.
  EXPECT_FALSE(RecordOf(copy)->CanArousal);
  Card(copy).IsProtected = true;
  EXPECT_FALSE(RecordOf(starter)->CanArousal);
  // The right side is evaluated first, so the card is in the box before the box is opened to name
  // the favourite.
  int favorite = Player().Edit<CardBox>().FavoriteId = Add(301);
  int others = Player().For("90000001").Mine<CardBox>().Cards.back().Id;
  // One card for each reason: in a deck, protected, favourite, another player's.
  for (int id : {starter, copy, favorite, others}) EXPECT_THROW(RemoveCard(Player(), id), Refusal) << id;
  RemoveCard(Player(), Add(901));
  EXPECT_TRUE(IsAvailable(Player(), CharacterKind::Riri));
}

TEST_F(CardsTest, DeckTakesEachCardOnceAndEachLeaderOnce) {
  const Deck starter = DeckOf(Player(), 1);
  int iroha = Add(104), kaoriCopy = Add(202, {.Level = 2}), stored = Add(1204), seira = Add(301);
  Card(stored).IsStored = true;
  // The same dress may lead unit 1 but not unit 2, so it matters who leads the other units. The
  // copy is refused because the starter deck already has that card. Id 0 empties a slot, which is
  // allowed.
  struct Case {
    int Unit, Slot, Card;
    bool IsTaken;
  } cases[] = {{2, 2, iroha, true},   {1, 1, iroha, true},   {2, 1, iroha, false}, {1, 2, kaoriCopy, false},
               {1, 2, stored, false}, {1, 2, 999999, false}, {4, 1, 0, true}};
  for (const Case& c : cases) {
    // A fresh copy for each case, so that no case builds on the one before.
    Deck deck = starter;
    deck.At(c.Unit, c.Slot) = c.Card;
    if (c.IsTaken) {
      EXPECT_NO_THROW(SaveDeck(Player(), 2, deck)) << c.Card;
    } else {
      EXPECT_THROW(SaveDeck(Player(), 2, deck), Refusal) << c.Card;
    }
  }
  SaveDeck(Player(), 8010, {});
  for (int number : {0, 11, 101}) EXPECT_THROW(SaveDeck(Player(), number, {}), Refusal) << number;

  Deck chosen;
  chosen.At(4, Deck::MainSlot) = seira;
  Deck filled = FillDeck(Player(), chosen);
  SaveDeck(Player(), 3, filled);
  // The chosen leader stays in unit 4 and the other units are filled around her. Of the two copies
  // of card 202, the one added at level 2 is taken.
  EXPECT_EQ(filled.MainCards(), (std::vector{iroha, kaoriCopy, starter.At(4, 1), seira}));
  auto record = DescribeDeck(Player(), 3);
  EXPECT_EQ(record->DeckName, "3 番デッキ");
  EXPECT_TRUE(record->UnitList.at(3)->CardList.at(4)->Card.Has());
}

TEST_F(CardsTest, DiceDrawByTheTables) {
  std::map<RarityKind, int> drawn;
  // The fixed seed gives the same draws at each run, so the test cannot fail by chance.
  Dice dice(1);
  for (int i = 0; i < 10000; i++) drawn[DrawCard(_world->Catalogue, dice).Rarity]++;
  for (auto [rarity, share] :
       {std::pair(RarityKind::N, 4000), {RarityKind::R, 4500}, {RarityKind::SR, 1200}, {RarityKind::UR, 300}}) {
    // Within a tenth of the expected count: 270 to 330 for UR.
    EXPECT_NEAR(drawn[rarity], share, share / 10);
  }
  for (int i = 0; i < 50; i++) {
    auto rune = DescribeRune(Player(), AddRune(Player(), RollRune(Player(), 103)));
    EXPECT_EQ(rune->MainEffect->SubElementList.size(), 1u);
    // A set drops duplicates, so a size of 3 means that the main effect and both sub effects all
    // differ.
    EXPECT_EQ(std::set({rune->MainEffect->EffectKind, rune->SubEffectList.at(0)->EffectKind,
                        rune->SubEffectList.at(1)->EffectKind})
                  .size(),
              3u);
  }
}

TEST_F(CardsTest, EnemyGrowsWithItsLevelAndGivesTheStatusOfItsElement) {
  Enemy dragon(_world->Catalogue, 5, ElementKind::Water, 21);
  EXPECT_EQ(dragon.Parameter, (Define::Card::Parameter{7480, 850, 489, 101, 10, 10}));
  // The element given above decides the end of this id, and also the status in the description
  // below.
  EXPECT_EQ(dragon.Skills.at(1).DirectionId(), "breath_water");
  auto record = DescribeEnemy(_world->Catalogue, dragon);
  EXPECT_EQ(record->ThumbnailAssetName, "ui--enemy--54");
  EXPECT_EQ(record->SkillList.at(1)->Description,
            "敵全体に威力100のダメージを与える。さらに対象に40%の確率で「氷結」を付与する。");
}

}  // namespace
}  // namespace server
