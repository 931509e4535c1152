/*
 * Runs one store through three worlds: with an added dress, without her row, and with it again.
 * Open starts each world on the same store file with another content folder, so what differs
 * between them is the content. Dress puts her where her absence would be felt, and the test then
 * asks for the screens that meet her.
 */
#include "server/core/player/StrayCards.h"

#include <fstream>

#include "game/net/records/Arena.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Items.h"
#include "game/net/records/Quests.h"
#include "server/RulesTest.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Players.h"
#include "server/core/player/Runes.h"

namespace server {
namespace {

class StrayCardsTest : public RulesTest {
protected:
  // By the rule in CardRow::Check, character 1 in rarity 1.
  static constexpr int NewCardId = 101;

  // Works on a copy, so the built content stays without the dress and can serve as the world that
  // lacks her.
  StrayCardsTest() {
    std::filesystem::copy(engine::Paths::BuiltContent() + "/Server", Extended(),
                          std::filesystem::copy_options::recursive);
    // Opened for appending, or the copied rows would be lost.
    std::ofstream(Extended() + "/World/core/cards.csv", std::ios::app)
        << "101,Iroha,N,おさんぽ いろは,strike iroha_2,,,星を数えながら、おさんぽしよう。\n";
  }
  std::string Extended() const { return _folder.Path + "/extended"; }
  void Open(const std::string& contentPath) {
    // The running world has to let go of the store file before the next one opens it.
    Stop();
    _world.emplace(WorldOptions{.ContentPath = contentPath,
                                .StoreFile = _folder.Path + "/world.db",
                                .IsForDevelopment = true,
                                .DeviceClock = [] { return engine::DateTime(2030, 1, 2, 12); }});
    // Made anew, since it is bound to the world that it is given.
    _dispatcher.emplace(*_world, Key);
  }
  // She leads all decks of that player alone.
  int Dress(Call& call) {
    // The level is one to recognise her by when she returns.
    const int id = AddCard(call, NewCard(call.Catalogue, NewCardId, {.Level = 7})).Id;
    Deck deck;
    deck.At(1, Deck::MainSlot) = id;
    for (int number : {1, 101}) SaveDeck(call, number, deck);
    call.Edit<CardBox>().FavoriteId = id;
    return id;
  }
};

TEST_F(StrayCardsTest, ADressWithoutItsRowIsLeftOutEverywhereAndComesBackWithIt) {
  Open(Extended());
  Begin("captain");
  const int id = Dress(Player());
  const int runeId = Player().Mine<RuneBox>().Runes.back().Id;
  // Her rune stays in the player's box while she is away, so the rune list is asked for with its
  // wearer gone.
  Player().Edit<CardBox>().Get(id).UserRuneId = runeId;
  SendGift(Player(), Things::Card(NewCardId), "");
  // The sample players get her as their only card in the decks too, so that the lists of opponents
  // meet decks whose leader is gone.
  for (int number = 1; number <= SamplePlayerCount; number++) Dress(Player().For(SampleUserId(number)));
  // Leaves a battle open with her in it, to be loaded and retired from in the world without her
  // row.
  Ask("QuestSelector/InitializeStage", QuestSelectorInitializeStageRequest{1, QuestKind::Main, "1_1_2"});

  Open(engine::Paths::BuiltContent() + "/Server");
  LogIn();
  for (const char* path :
       {"Home", "Card/GetUserCardList", "Rune/GetUserRuneList", "Deck/GetDeckList", "QuestBattle/GetBattleData",
        "QuestBattle/Retire", "Sabbath/GetOpponentList", "Sabbath/GetRankingList", "Team/JoinOffer/GetTeamList"}) {
    Ask(path);
  }
  EXPECT_EQ(Player().Mine<CardBox>().Find(id), nullptr);
  // Deck 101 held nobody but her, so somebody else must have taken her place.
  EXPECT_FALSE(DeckOf(Player().For(SampleUserId(1)), 101).MainCards().empty()) << "nobody would defend";
  auto gifts = Ask("Gift/GetList", GiftGetListRequest{GiftCategoryKind::Card, GiftSortKind::RarityAsc, 1});
  // The gift is hidden, not deleted: the last check of the test finds it again.
  EXPECT_TRUE(gifts.GiftGetListResponse->List.empty());

  Open(Extended());
  LogIn();
  // Level, deck place and gift are all as they were before her row went.
  EXPECT_EQ(Player().Mine<CardBox>().Get(id).Level(), 7);
  EXPECT_EQ(DeckOf(Player(), 1).At(1, Deck::MainSlot), id);
  EXPECT_EQ(Player().Mine<GiftBox>().Gifts.back().Thing.Id, std::to_string(NewCardId));
}

}  // namespace
}  // namespace server
