/*
 * Plays many simulated battles with decks of a given growth and checks that the share of wins lies
 * where the story wants it. WinPercent has Grow build the party, lets the rules of the stage's
 * kind plan the battle and plays the plan out with dice of a fixed seed. Grow rewrites the cards
 * of the one test player, so cases run one after the other on the same card box and each has to
 * clear away what the last one left.
 */
#include "server/RulesTest.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Decks.h"
#include "server/core/tables/CardRow.h"
#include "server/quest/QuestRules.h"

namespace server {
namespace {

// How far each deck comes in the story. Each figure is printed, for who tunes it.
class BalanceTest : public RulesTest {
protected:
  // A growth with draws is thus judged by 200 / 10 = 20 different decks, which evens out lucky and
  // unlucky draws.
  static constexpr int Battles = 200, BattlesByDeck = 10;

  // The cases fill this by position: {40, 50, 20} is 40 draws, mains at level 50, the others at
  // 20, no limit breaks and skills at level 1.
  struct Growth {
    int Draws = 0, MainLevel = 1, SubLevel = 1, LimitBreaks = 0, SkillLevel = 1;
  };

  // A newcomer's cards and those drawn, as the recommended deck places them.
  Party Grow(const Growth& growth, Dice& dice) {
    Call& player = Player();
    auto& cards = player.Edit<CardBox>().Cards;
    // Drops the cards that an earlier call drew.
    cards.resize(4);
    // Experience is added further down, not set, so a card has to start from zero to land on the
    // wanted level.
    for (OwnedCard& card : cards) card.Experience = card.LimitBreaks = 0;
    for (int draw = 0; draw < growth.Draws; draw++)
      AddCard(player, NewCard(player.Catalogue, DrawCard(player.Catalogue, dice).Id));
    // Chosen before the levels are given, since a card's level depends on whether it is a main
    // card.
    const Deck deck = FillDeck(player);
    const std::vector<int> mains = deck.MainCards();
    for (OwnedCard& card : cards) {
      bool isMain = std::ranges::count(mains, card.Id) > 0;
      card.LimitBreaks = isMain ? growth.LimitBreaks : 0;
      card.SkillLevels.assign(card.SkillLevels.size(), growth.SkillLevel);
      AddCardExperience(player, card.Id, CardLevels.StartOf(isMain ? growth.MainLevel : growth.SubLevel));
    }
    return PartyOf(player, deck);
  }

  int WinPercent(const Growth& growth, const QuestStageRow& stage) {
    // The same seed on each call repeats the same draws and battles, so a result changes with the
    // rules or tables and not by chance.
    Dice dice(1);
    BattlePlan plan;
    int wins = 0, turns = 0;
    for (int i = 0; i < Battles; i++) {
      // Without draws the deck would come out the same, so it is built once. With draws it is
      // built anew at battles 0, 10, 20 and so on.
      if (i == 0 || (growth.Draws > 0 && i % BattlesByDeck == 0))
        plan = QuestRules::Of(stage.Kind).Plan(Player(), stage, Grow(growth, dice));
      BattleOutcome outcome = PlayOut(Player().Catalogue, plan, dice.Split());
      wins += outcome.IsWon();
      turns += outcome.AllyTurns;
    }
    std::printf("%s %s, %d draws, level %d: %d %% (%.1f turns)\n", engine::NameOf(stage.Kind).c_str(),
                stage.StageId().c_str(), growth.Draws, growth.MainLevel, 100 * wins / Battles, 1.0 * turns / Battles);
    // Whole percents, rounded down: 198 wins of 200 are 99, so a least of 99 allows two defeats,
    // while 197 give 98.
    return 100 * wins / Battles;
  }
};

TEST_F(BalanceTest, EachWallOfTheStoryYieldsToTheGrowthThatItAsksFor) {
  struct Case {
    Growth Deck;
    const char* StageId;
    int Least, Most;
  };
  // A stage id reads chapter, difficulty, number. Stage 2_1_6 comes three times, to tell apart
  // what levels alone and draws alone bring against a newcomer's deck.
  const Case cases[] = {{{}, "1_1_6", 99, 100},
                        {{}, "2_1_4", 20, 60},
                        {{}, "2_1_6", 0, 5},
                        {{0, 15}, "2_1_6", 75, 100},
                        {{0, 40}, "3_1_6", 0, 5},
                        {{10}, "2_1_6", 15, 70},
                        {{10, 20}, "3_1_6", 0, 20},
                        {{20, 30}, "3_1_6", 35, 85},
                        {{20, 40}, "3_1_6", 75, 100},
                        {{40, 50, 20}, "3_2_6", 50, 95},
                        {{60, 60, 20, 2, 3}, "3_2_6", 90, 100},
                        {{40, 50, 20}, "3_3_6", 0, 5},
                        {{100, 80, 80, 0, 5}, "3_3_6", 0, 30},
                        {{100, 80, 80, 4, 5}, "3_3_6", 40, 100}};
  Begin("settled");
  for (const Case& c : cases) {
    int percent = WinPercent(c.Deck, QuestStageOf(Player().Catalogue, QuestKind::Main, c.StageId));
    EXPECT_TRUE(percent >= c.Least && percent <= c.Most) << c.StageId << " at level " << c.Deck.MainLevel;
  }
}

TEST_F(BalanceTest, NoPlaceOpensToWhoIsMuchTooWeakForIt) {
  Begin("settled");
  // Counted so that the test fails if the filters below let too few stages through.
  int firstPlaces = 0;
  for (const QuestStageRow& stage : Player().Catalogue.All<QuestStageRow>()) {
    const QuestKindRow& kind = Player().Catalogue.Get<QuestKindRow>(stage.Kind);
    if (kind.Unlock != "quests" || !stage.IsBattle() || stage.Number != 1) continue;
    if (stage.Difficulty != QuestDifficultyKind::Normal) continue;
    SCOPED_TRACE(kind.Name + " " + stage.Name);
    if (stage.After.empty()) {
      firstPlaces++;
      EXPECT_GE(WinPercent({}, stage), 90) << "with the cards that beat the first chapter's boss";
    } else {
      // A later place is not played out: its level may be at most 20 above that of the stage that
      // opens it.
      EXPECT_LE(stage.Level, QuestStageOf(Player().Catalogue, stage.Kind, stage.After).Level + 20);
    }
  }
  EXPECT_GE(firstPlaces, 6);
}

}  // namespace
}  // namespace server
