// Whoever adds rows to the tables may take them out again, and every player goes on.
#include <fstream>

#include "game/net/records/Arena.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Items.h"
#include "game/net/records/Quests.h"
#include "game/net/records/Shops.h"
#include "server/RulesTest.h"
#include "server/battle/BattleRules.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Players.h"
#include "server/core/player/Runes.h"

namespace server {
namespace {

// Keeps one store file across several server starts whose tables differ, so that the saved records
// outlive the rows they name. A test saves something with added rows, starts without them, and
// mostly starts with them again to see what was kept.
class TakenOutRowsTest : public RulesTest {
protected:
  static constexpr int NewCardId = 101;

  using Rows = std::vector<std::pair<std::string, std::string>>;  // tables and lines

  // The server starts again, with those rows at the ends of its tables.
  void OpenWith(const Rows& rows) {
    Stop();
    const std::string content = _folder.Path + "/content";
    // The copy below has no option to overwrite, so it would fail on the files of an earlier
    // start. Deleting the folder also drops the rows which that start had added.
    std::filesystem::remove_all(content);
    std::filesystem::copy(engine::Paths::BuiltContent() + "/Server", content, std::filesystem::copy_options::recursive);
    for (auto& [table, row] : rows) {
      // The stream is a temporary that closes at the end of the statement, so the row is on disk
      // before the world reads the table.
      std::ofstream(content + "/World/" + table + ".csv", std::ios::app) << row << "\n";
    }
    // The store file is the same one at each start, and the clock stands still, so that only the
    // rows make a difference between two starts.
    _world.emplace(WorldOptions{
        .ContentPath = content, .StoreFile = _folder.Path + "/world.db", .IsForDevelopment = true, .DeviceClock = [] {
          return engine::DateTime(2030, 1, 2, 12);
        }});
    _dispatcher.emplace(*_world, Key);
  }
  // She leads all decks of that player alone.
  int Dress(Call& call) {
    const int id = AddCard(call, NewCard(call.Catalogue, NewCardId, {.Level = 7})).Id;
    Deck deck;
    // One slot alone is filled, so the deck has no other card to fall back on once her row is
    // gone.
    deck.At(1, Deck::MainSlot) = id;
    for (int number : {1, 101}) SaveDeck(call, number, deck);
    call.Edit<CardBox>().FavoriteId = id;
    return id;
  }
};

TEST_F(TakenOutRowsTest, ADressWithoutItsRowIsLeftOutEverywhereAndComesBackWithIt) {
  const Rows newDress{{"core/cards", "101,Iroha,N,おさんぽ いろは,strike iroha_2,,,星を数えながら、おさんぽしよう。"}};
  OpenWith(newDress);
  Begin("captain");
  const int id = Dress(Player());
  // The player has to begin with at least one rune, since back() needs one.
  const int runeId = Player().Mine<RuneBox>().Runes.back().Id;
  Player().Edit<CardBox>().Get(id).UserRuneId = runeId;
  SendGift(Player(), Things::Card(NewCardId), "");
  // The other players wear her too, because their decks are read for the opponents.
  for (int number = 1; number <= SamplePlayerCount; number++) Dress(Player().For(SampleUserId(number)));
  // A battle stays open over the restart, for GetBattleData and Retire to deal with.
  Ask("QuestSelector/InitializeStage", QuestSelectorInitializeStageRequest{1, QuestKind::Main, "1_1_2"});

  OpenWith({});
  LogIn();
  for (const char* path :
       {"Home", "Card/GetUserCardList", "Rune/GetUserRuneList", "Deck/GetDeckList", "QuestBattle/GetBattleData",
        "QuestBattle/Retire", "Sabbath/GetOpponentList", "Sabbath/GetRankingList", "Team/JoinOffer/GetTeamList"}) {
    Ask(path);
  }
  EXPECT_EQ(Player().Mine<CardBox>().Find(id), nullptr);
  // Dress put nobody else into deck 101, so a card here means that another one has stepped in.
  EXPECT_FALSE(DeckOf(Player().For(SampleUserId(1)), 101).MainCards().empty()) << "nobody would defend";
  auto gifts = Ask("Gift/GetList", GiftGetListRequest{GiftCategoryKind::Card, GiftSortKind::RarityAsc, 1});
  EXPECT_TRUE(gifts.GiftGetListResponse->List.empty());

  OpenWith(newDress);
  LogIn();
  // Her old id and level 7 show that the record was kept, not made anew.
  EXPECT_EQ(Player().Mine<CardBox>().Get(id).Level(), 7);
  EXPECT_EQ(DeckOf(Player(), 1).At(1, Deck::MainSlot), id);
  EXPECT_EQ(Player().Mine<GiftBox>().Gifts.back().Thing.Id, std::to_string(NewCardId));
}

TEST_F(TakenOutRowsTest, ABattleWithoutItsRowsIsClosedUntilTheyAreBack) {
  const auto stageWith = [](const std::string& lineup) {
    return "Main,3,Normal,8,星見の帰り道,3_1_7,hill," + lineup + ",Water Light,34,,8,,,,item_101:2*50,,,,,";
  };
  // The rows hang together: the stage names enemy 77, and the enemy names the skill whirl.
  const Rows added{{"core/skills", "whirl,ぐるぐる,Command,,damage_1,0,Damage:110,"},
                   {"core/enemies", "77,まよいぐも,en01,en_imp01,simple,0.9,,25,90,60,whirl,"},
                   {"quest/quest_stages", stageWith("77")}};
  const auto start = [this](const char* stage) {
    Ask("QuestSelector/InitializeStage", QuestSelectorInitializeStageRequest{1, QuestKind::Main, stage});
  };
  // First all three rows are gone; then the stage is there again under the same id, but with the
  // enemies 1+2 in place of 77.
  for (const Rows& left : {Rows(), Rows{{"quest/quest_stages", stageWith("1+2")}}}) {
    OpenWith(added);
    Begin("regular");
    start("3_1_8");
    OpenWith(left);
    LogIn();
    EXPECT_FALSE(HasOpenBattle(Player(), BattleKind::Quest));
    EXPECT_EQ(CodeOf("QuestBattle/Retire"), ErrorCodeKind::InvalidRequest);
    OpenWith(added);
    LogIn();
    // The refused Retire above has not ended the battle.
    EXPECT_TRUE(HasOpenBattle(Player(), BattleKind::Quest));
    OpenWith(left);
    LogIn();
    // The closed battle doesn't keep the player from starting another stage and retiring from it.
    start("1_1_2");
    Ask("QuestBattle/Retire");
  }
}

TEST_F(TakenOutRowsTest, TheBellShopFillsItsShelfAnew) {
  Rows added;
  for (int i = 0; i < 100; i++) {
    added.emplace_back("shop/goods", "new_" + std::to_string(i) + ",1_1,item_107:1,item_102:1*5,,,,,,,,,");
  }
  const ShopGetShopGoodsListRequest bellShop{1, "1_1"};
  OpenWith(added);
  Begin("regular");
  // Asked for its effect alone: the shelf is filled while the added goods still have their rows.
  Ask("Shop/GetShopGoodsList", bellShop);
  OpenWith({});
  LogIn();
  auto list = Ask("Shop/GetShopGoodsList", bellShop).ShopGetShopGoodsListResponse;
  // An ASSERT, since the purchase below takes the first entry.
  ASSERT_FALSE(list->ShopGoodsList.empty());
  Ask("Shop/PurchaseShopGoods", ShopPurchaseShopGoodsRequest{1, "1_1", list->ShopGoodsList[0]->ShopGoodsId, 1});
}

}  // namespace
}  // namespace server
