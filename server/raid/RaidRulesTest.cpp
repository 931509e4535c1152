/*
 * Plays the raid as a client does, by requests, and compares the answers with what the server has
 * stored for the player and the team. Each test begins in a named situation, moves the clock or
 * gives control orders where it needs them, and then starts, fights and ends battles. The requests
 * go out for the current client, so a test with several players switches that client before it
 * acts for the next one. A battle has to be started before turns or a withdrawal can give a
 * result.
 */
#include <algorithm>
#include <limits>

#include "game/net/records/Battle.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
#include "game/net/records/Decks.h"
#include "game/net/records/Quests.h"
#include "game/net/records/TeamRaid.h"
#include "server/RulesTest.h"
#include "server/chat/Chat.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/tables/CardRow.h"
#include "server/raid/Raid.h"
#include "server/team/Teams.h"

namespace server {

namespace {

using enum ErrorCodeKind;

class RaidRulesTest : public RulesTest {
protected:
  // Gives the code of the answer, which is ErrorCodeKind{} if the battle has begun. The boss is
  // his number within the lap, so 3 asks for stage 1_1_3 in whichever lap the team is.
  ErrorCodeKind Start(int boss, bool isDemo = false, int deck = 8001) {
    return CodeOf("QuestSelector/InitializeStage",
                  QuestSelectorInitializeStageRequest{.DeckNumber = deck,
                                                      .QuestKind = QuestKind::TeamRaid,
                                                      .StageId = "1_1_" + std::to_string(boss),
                                                      .IsDemo = isDemo});
  }
  Rec<BattleExecuteSkillResponse> Turn() { return Ask("QuestBattle/ExecuteSkill").BattleExecuteSkillResponse; }
  // Takes turns until one brings the result. A failed request would bring none, so HasFailure has
  // to end the loop as well.
  Rec<TeamRaidBattleResultResponse> FightOut() {
    Rec<BattleExecuteSkillResponse> answer;
    while (!answer->Result.Has() && !HasFailure()) answer = Turn();
    return answer->Result->TeamRaidBattleResult;
  }
  // Ends the battle early; the damage done until then still counts.
  Rec<TeamRaidBattleResultResponse> Withdraw() {
    return Ask("QuestBattle/Retire").BattleRetireResponse->Result->TeamRaidBattleResult;
  }
  // Not a mere look: the page tells some news once, so a second call can answer differently.
  Rec<TeamRaidResponse> Top() { return Ask("TeamRaid/").TeamRaidResponse; }
  RaidDay Today() { return RaidDayOf(Player()); }
  int TeamPoints() { return Owned(Player(), Things::Of(ThingKind::TeamPoint, 1)); }
  std::vector<Rec<TeamRaidTeamRankingResponse>> Ranking(int base, TeamRaidGetRankingKind kind) {
    return Ask("TeamRaid/GetTeamRanking", TeamRaidGetTeamRankingRequest{base, kind})
        .TeamRaidGetTeamRankingResponse->RankingList;
  }
};

TEST_F(RaidRulesTest, TurnsThatMidnightHasEndedTakeNoChallenge) {
  Begin("captain");
  EditRaidDay(Player()).CarriedTurns = 5;
  Pass(engine::TimeSpan::FromDays(1));
  // The present boss, so that the refusal below can't come from a wrong stage.
  const int boss = RaidBoss(Player().Catalogue, RaidOf(Player()).Defeats).Stage->Number;
  EXPECT_EQ(Start(boss), TeamRaidCannotChallenge);
  EXPECT_EQ(Today().ChallengesLeft, 3);
  // This request brings the player's record to the new day. The old turns are gone from it, and
  // the same start now costs one of the three challenges.
  Ask("TeamRaid/GetLimitedCardIdList");
  EXPECT_EQ(Start(boss), ErrorCodeKind{});
  EXPECT_EQ(Today().ChallengesLeft, 2);
}

TEST_F(RaidRulesTest, ForgedStartsAreRefusedAndTakeNothing) {
  Begin("captain");  // at the third boss of the second lap
  // Seven bosses have fallen, five to a lap. Boss 2 is one behind the present one; boss 5 is two
  // ahead, but in a second lap that counts as a screen of the lap before.
  for (int beaten : {2, 5}) EXPECT_EQ(Start(beaten), TeamRaidAlreadyCleared) << "an old screen may show it";
  EXPECT_EQ(Start(6), InvalidRequest);
  // Deck 1 is no raid deck, which Admit refuses before it looks at the boss.
  EXPECT_EQ(Start(3, false, 1), InvalidRequest);
  EXPECT_EQ(Start(3, false, 8002), InvalidRequest) << "an empty deck";
  EXPECT_EQ(Today().ChallengesLeft, 3);
  SetTime("2030-01-07 03:00:00");
  // The period is checked before the demo branch, so a demo is refused too.
  for (bool isDemo : {false, true}) EXPECT_EQ(Start(3, isDemo), TeamRaidCannotChallenge);

  Begin("broke");
  // The first boss is the present one and gets past the checks of the stage; what is missing is a
  // challenge. The second is one ahead in the first lap, hence another code.
  EXPECT_EQ(Start(1), TeamRaidCannotChallenge);
  EXPECT_EQ(Start(2), TeamRaidStageNotReleased);
  Begin("teamless");
  EXPECT_EQ(Start(1), TeamRaidNotInTeam);
  for (std::string action :
       {"", "GetBattleLogList", "GetUserBattleLogList", "GetTeamRanking", "GetTeamMemberList", "GetBattleHistoryList",
        "GetTeamRankingRewardList", "GetLimitedCardIdList", "GetStageDetail"})
    EXPECT_EQ(CodeOf("TeamRaid/" + action), TeamRaidNotInTeam) << action;
}

TEST_F(RaidRulesTest, ADemoFightsAnyBossAndChangesNothing) {
  Begin("broke");
  const std::string before = engine::Json::Write(RaidOf(Player()));
  // The fifth boss is four ahead of the present one, but a demo returns before that is checked.
  ASSERT_EQ(Start(5, true), ErrorCodeKind{});
  EXPECT_GT(FightOut()->TotalDamage, 0);
  // Compares the whole written raid, so a change to any field in it would show.
  EXPECT_EQ(engine::Json::Write(RaidOf(Player())), before);
  EXPECT_TRUE(Today().UsedCardIds.empty());
  EXPECT_EQ(TeamPoints(), 0);
}

TEST_F(RaidRulesTest, ADefeatCarriesTurnsOverAndUsesUpTheMainCardsForTheDay) {
  Begin("captain");
  const int points = TeamPoints();
  // Read before the battle, as the bond to compare is that of the character of this card.
  const int leader = Player().Mine<CardBox>().Get(DeckOf(Player(), 8001).At(1, Deck::MainSlot)).CardId;
  auto bond = [&] { return BondExperienceOf(Player(), Player().Catalogue.Get<CardRow>(leader).Character); };
  const int bondBefore = bond();
  Start(3);
  EXPECT_EQ(FightOut()->BossRemainHp, 0);
  EXPECT_EQ(bond(), bondBefore) << "the raid's result shows no bonds";
  EXPECT_EQ(TeamPoints(), points + 150);
  EXPECT_NE(ChatOf(Player()).Posts.back().Text.find("うたひめルルネ"), std::string::npos);
  EXPECT_EQ(Today().CarriedTurns, 19);
  // One entry for each main card of the deck; the cards beside them are not used up.
  EXPECT_EQ(Ask("TeamRaid/GetLimitedCardIdList").TeamRaidGetLimitedCardIdListResponse->CardIdList.size(), 4u);
  EXPECT_EQ(Start(4), TeamRaidContainsLimitCard);

  Deck spare;
  // A card from beside a main slot hasn't been used, so it may lead the spare deck.
  spare.At(1, 1) = DeckOf(Player(), 8001).At(1, 2);
  SaveDeck(Player(), 8002, spare);
  // Cuts the 19 turns to one, so that a single turn must end the battle.
  EditRaidDay(Player()).CarriedTurns = 1;
  ASSERT_EQ(Start(4, false, 8002), ErrorCodeKind{});
  auto last = Turn()->Result->TeamRaidBattleResult;
  ASSERT_TRUE(last.Has()) << "the carried turns are its limit";
  // This reward is for a challenge spent, and the battle was paid with turns.
  EXPECT_TRUE(last->StaminaConsumptionRewardList.empty());
  EXPECT_EQ(Withdraw()->TotalDamage, last->TotalDamage) << "and it counts once";
  // Had the withdrawal counted the battle again, the boss would have taken twice this damage.
  EXPECT_EQ(RaidOf(Player()).BossDamage, last->TotalDamage);
  // The first battle took one of three challenges, the second took the turns and left none, as the
  // boss still stands.
  EXPECT_EQ(std::pair(Today().ChallengesLeft, Today().CarriedTurns), std::pair(2, 0));

  Pass(engine::TimeSpan::FromDays(1));
  EXPECT_EQ(Start(4), ErrorCodeKind{});
}

TEST_F(RaidRulesTest, ABattleAcrossMidnightUsesUpNothingOfTheNewDay) {
  Begin("captain");
  SetTime("2030-01-03 23:57:00");
  // Paid with a challenge of the 3rd. The new day must therefore still show all three and no used
  // cards, though the damage counts.
  ASSERT_EQ(Start(4), ErrorCodeKind{});
  SetTime("2030-01-04 00:02:00");
  EXPECT_GT(FightOut()->TotalDamage, 0);
  EXPECT_EQ(Today().ChallengesLeft, 3);
  EXPECT_TRUE(Today().UsedCardIds.empty());
}

TEST_F(RaidRulesTest, ARecommendedDeckKeepsWhatIsSetAndAddsNoLeaderOfToday) {
  Begin("captain");
  const Deck worn = DeckOf(Player(), 8001);
  Start(3);
  FightOut();
  // Cards already set stay, even those used today; the rule of resting cards is for the slots
  // still to fill.
  EXPECT_EQ(FillDeck(Player(), worn, DeckKind::TeamRaid).Cards, worn.Cards);
  EXPECT_EQ(FillDeck(Player()).At(1, Deck::MainSlot), worn.At(1, Deck::MainSlot)) << "elsewhere they may lead";
  DeckGetRecommendedDeckRequest request{.DeckNumber = 8001};
  auto answer = Ask("Deck/GetRecommendedDeck", request).DeckGetRecommendedDeckResponse->Deck;
  Deck advice;
  for (auto& unit : answer->UnitList) {
    for (auto& entry : unit->CardList) advice.At(unit->UnitNumber, entry->UnitSlotNumber) = entry->Card->UserCardId;
  }
  EXPECT_EQ(advice.MainCards().size(), 4u);
  SaveDeck(Player(), 8001, advice);
  // The start proves that none of the recommended main cards has been used today.
  EXPECT_EQ(Start(4), ErrorCodeKind{});
  FightOut();

  Pass(engine::TimeSpan::FromDays(1));
  // The first request of the new day, after which the deck is compared with one filled from
  // nothing.
  Ask("Home");
  EXPECT_EQ(DeckOf(Player(), 8001).Cards, FillDeck(Player(), {}, DeckKind::TeamRaid).Cards) << "the strongest again";
  Start(4);
  FightOut();
  SaveDeck(Player(), 8001, advice);
  // Main cards in a second raid deck are what keeps RefillRaidDeck from touching the first, though
  // that one lacks the strongest card.
  SaveDeck(Player(), 8002, worn);
  Pass(engine::TimeSpan::FromDays(1));
  Ask("Home");
  EXPECT_EQ(DeckOf(Player(), 8001).Cards, advice.Cards) << "who has several decks made them herself";
}

TEST_F(RaidRulesTest, MembersWhoFightAtOnceFellABossOnceAndTheLateGetTheirChallengeBack) {
  Begin("regular");
  std::vector<Client> members{_client};
  while (members.size() < 6) members.push_back(AddPlayer("regular"));
  // Leaves the boss 2000 HP, and all six start against him before anyone's damage counts.
  Control(R"({"Raid": {"BossHp": 2000}})");
  for (const Client& member : members) {
    _client = member;
    Top();
    ASSERT_EQ(Start(1), ErrorCodeKind{});
  }
  int counted = 0, late = 0;
  // Another order than that of the starts. The last one, index 2, plays to the end while the
  // others withdraw after a turn, unless that turn has already brought the result.
  for (int index : {3, 0, 5, 1, 4, 2}) {
    _client = members[index];
    auto result = index == 2 ? FightOut() : Turn()->Result->TeamRaidBattleResult;
    if (!result.Has()) result = Withdraw();
    late += result->IsAlreadyCleared;
    counted += result->IsAlreadyCleared ? 0 : result->TotalDamage;
    // A late battle gets its challenge back, so 3 are left instead of 2, and its cards stay
    // unused.
    EXPECT_EQ(Today().ChallengesLeft, result->IsAlreadyCleared ? 3 : 2);
    EXPECT_EQ(Today().UsedCardIds.empty(), result->IsAlreadyCleared);
  }
  // Exactly the HP that were left: the felling hit counts only as far as the boss had HP.
  EXPECT_EQ(counted, 2000);
  // The last battle comes after the fall, and no single one takes all 2000, so one to four are
  // late.
  EXPECT_TRUE(late >= 1 && late <= 4) << late;
  EXPECT_FALSE(HasOpenBattle(Player(), BattleKind::Quest));

  int logged = 0;
  for (const RaidLog& log : RaidOf(Player()).Logs) {
    for (const RaidCardDamage& card : log.Cards) logged += card.Damage;
  }
  // With the hits from before the test, the log adds up to the full HP of the first boss.
  EXPECT_EQ(logged, RaidBoss(Player().Catalogue, 0).MaxHp);
  for (const Client& member : members) {
    _client = member;
    // Each member gets the news and the reward on the first visit, not on the second.
    auto first = Top(), second = Top();
    EXPECT_TRUE(first->IsNewNextStage && !second->IsNewNextStage);
    ASSERT_EQ(first->ReceivedRewardList.size(), 1u);
    EXPECT_EQ(first->ReceivedRewardList[0]->Amount, 100);
    EXPECT_TRUE(second->ReceivedRewardList.empty());
  }
}

TEST_F(RaidRulesTest, WhoIsRemovedFightsForNobodyAndHasNoChallengeUntilMidnight) {
  Begin("regular");
  const int score = RaidOf(Player()).Score;
  Start(1);
  Turn();
  // Happens in the midst of the battle and clears its team. Joining again before the withdrawal
  // doesn't bring that back.
  LeaveTeam(Player(), TeamExit::Removed);
  Control(R"({"JoinTeam": "1"})");
  EXPECT_TRUE(Withdraw()->DamageRewardList.empty());
  EXPECT_EQ(RaidOf(Player()).Score, score);
  // Told on one visit and then no more.
  EXPECT_TRUE(Top()->IsRemovedTeam);
  EXPECT_FALSE(Top()->IsRemovedTeam);
  EXPECT_EQ(Start(1), TeamRaidCannotChallenge);
  Pass(engine::TimeSpan::FromDays(1));
  EXPECT_EQ(Today().ChallengesLeft, 3);
}

TEST_F(RaidRulesTest, TheDecksOfWhoHasNoTeamHoldNoCardBack) {
  Begin("regular");
  // Puts a new card into a main slot of the second raid deck and returns the id of the player's
  // own card.
  auto addToDeck = [&](int unit, int cardId) {
    Deck deck = DeckOf(Player(), 8002);
    int card = deck.At(unit, Deck::MainSlot) = AddCard(Player(), NewCard(Player().Catalogue, cardId)).Id;
    SaveDeck(Player(), 8002, deck);
    return card;
  };
  int exchanged = addToDeck(1, 504), stored = addToDeck(2, 1004), kept = addToDeck(3, 804);
  // While the player has a team, the raid deck holds the card back.
  EXPECT_NE(CodeOf("Card/Exchange", CardExchangeRequest{{exchanged}}), ErrorCodeKind{});
  LeaveTeam(Player(), TeamExit::Left);
  Ask("Card/Exchange", CardExchangeRequest{{exchanged}});
  Ask("CardContainer/Push", CardContainerPushRequest{{stored}});
  EXPECT_FALSE(CardsInDecks(Player()).contains(kept));
  Control(R"({"JoinTeam": "1"})");
  EXPECT_TRUE(CardsInDecks(Player()).contains(kept));
  // The deck comes back with the team, but without the two cards given away and stored in the
  // meantime.
  EXPECT_EQ(DeckOf(Player(), 8002).MainCards(), std::vector{kept});
}

TEST_F(RaidRulesTest, ThePagesOfTheLogSumUpToTheListsOfMembersAndBosses) {
  Begin("regular");
  std::map<std::string, int> damage;
  size_t count = 0;
  // Base 0 asks for the newest page. The first entry of each page is the base of the next, until
  // an empty page ends the loop.
  for (int base = 0;;) {
    auto page = Ask("TeamRaid/GetBattleLogList", TeamRaidGetBattleLogListRequest{base})
                    .TeamRaidGetBattleLogListResponse->BattleLogList;
    if (page.empty()) break;
    for (auto& log : page) damage[log->UserId] += log->TotalDamage;
    count += page.size();
    base = page.front()->BattleLogId;
  }
  // Pages that overlapped or left a gap would give another count.
  EXPECT_EQ(count, RaidOf(Player()).Logs.size());
  auto members = Ask("TeamRaid/GetTeamMemberList").TeamRaidGetTeamMemberListResponse->MemberList;
  auto history = Ask("TeamRaid/GetBattleHistoryList", TeamRaidGetBattleHistoryListRequest{"8_1", "1_1_1", 1})
                     .TeamRaidGetBattleHistoryListResponse->HistoryList;
  EXPECT_EQ(std::pair(members.size(), history.size()), std::pair(size_t{11}, size_t{10}));
  // The map gives 0 for a member without a battle in the log, which must then be the total in the
  // list too.
  for (auto& member : members) EXPECT_EQ(member->TotalDamage, damage[member->UserId]);
  for (auto& member : history) EXPECT_EQ(member->TotalDamage, damage[member->UserId]);
  EXPECT_TRUE(Ask("TeamRaid/GetUserBattleLogList", TeamRaidGetUserBattleLogListRequest{"90000020"})
                  .TeamRaidGetUserBattleLogListResponse->BattleLogList.empty())
      << "of another team";
}

TEST_F(RaidRulesTest, TheRankingPagesBothWaysAndKeepsADissolvedTeam) {
  using enum TeamRaidGetRankingKind;
  Begin("many_teams");
  // Base 0 asks for the page around the player's own team, which has ten teams before it.
  auto around = Ranking(0, Lower);
  EXPECT_EQ(around.at(10)->TeamId, "1");
  EXPECT_EQ(around.at(10)->Rank, Top()->TeamRank);
  // Going up, the page ends just before the base; going down, it begins with the base itself.
  EXPECT_EQ(Ranking(around.front()->Rank, Higher).back()->Rank, around.front()->Rank - 1);
  EXPECT_EQ(Ranking(around.back()->Rank, Lower).front()->TeamId, around.back()->TeamId);
  EXPECT_TRUE(Ranking(1, Higher).empty() && Ranking(std::numeric_limits<int>::max(), Lower).empty());
  // The dissolved team keeps its place but has an empty id.
  EXPECT_EQ(std::ranges::count(Ranking(1, Lower), "", [](auto& team) { return team->TeamId; }), 1);
}

TEST_F(RaidRulesTest, TheWeeksEndPaysOnceAndABattleOfLastWeekCountsForNobody) {
  Begin("captain");
  Start(3);
  // The battle is still open when its week ends, so its result must not touch the new raid, which
  // stands at the first boss of the first lap.
  SetTime("2030-01-23 12:00:00");
  FightOut();
  auto top = Top();
  EXPECT_EQ(std::pair(top->CurrentLapCount, top->NextStageId), std::pair(1, std::string("1_1_1")));
  std::vector<int> gifts;
  for (const Gift& gift : Player().Mine<GiftBox>().Gifts) {
    if (gift.Message.starts_with("チームレイド")) gifts.push_back(gift.Thing.Amount);
  }
  // One gift in all, though both the result and the page were asked for after the week's end.
  EXPECT_EQ(gifts, std::vector{500});
  EXPECT_EQ(RaidOf(Player()).Logs.size(), 3u) << "only the sample members' of today";
}

}  // namespace

}  // namespace server
