/*
 * Plays short battles from fixed cards and lineups and checks damage, recasts, statuses, getting
 * up and the server's own choice of command. The fixture owns the plan and the state, and each
 * call builds a new Combat over them, so a test can change the state between two turns. Start has
 * to run before anything that reads the state. The damage test needs no battle and rolls its blows
 * directly.
 */
#include "server/battle/combat/Combat.h"

#include "server/RulesTest.h"
#include "server/battle/Encounter.h"
#include "server/battle/combat/Damage.h"
#include "server/battle/combat/Tactics.h"
#include "server/core/player/Cards.h"

namespace server {
namespace {

// Allies so quick that the rivals never get a turn, and sure of every status.
class CombatTest : public RulesTest {
protected:
  void Start(const std::vector<int>& cardIds, const std::string& lineup) {
    std::vector<OwnedCard> cards;
    for (int id : cardIds) cards.push_back(NewCard(_world->Catalogue, id));
    _plan = {.Allies = PartyOf(_world->Catalogue, cards),
             .Waves = Encounter{"", lineup, {ElementKind::Neutral}, 1, 100}.Waves(_world->Catalogue, 0)};
    for (Combatant& ally : _plan.Allies) ally.Acc = 100;
    _plan.Allies.front().Agi = 9800;
    // The fixed seed repeats the same rolls in each run.
    _state = CombatState(_plan, Dice(1));
    // Plays up to the first choice, so that ActorId names a unit before Use builds a skill id from
    // it.
    Field().Begin();
  }
  Combat Field() { return {_world->Catalogue, _plan, _state}; }
  // Acts for whichever unit has the turn, so a test names just the slot. A target of 0 is for
  // skills that take none.
  TurnLogs Use(int slot, int targetId = 0) { return Field().Choose({SkillIdOf(_state.ActorId, slot), targetId}); }
  void Give(int id, StatusKind kind, int turns = 3) { _state.Get(id).Statuses.push_back({kind, turns, 11}); }
  int Recast(int slot) { return _state.Get(1).Recasts.at(slot - 1); }

  BattlePlan _plan;
  CombatState _state;
};

TEST(DamageTest, FollowsPowerElementsAndStatuses) {
  using enum ElementKind;
  struct Case {
    ElementKind Attacker, Defender;
    StatusKind OfAttacker, OfDefender;
    int Usual;  // 100 × 300² / (300 + 100) / 25 = 900
    bool CanMiss = false;
  };
  // AtkUp makes the attack 390, so 100 × 390² / 490 / 25 = 1241. DefDown makes the defence 70, so
  // 100 × 300² / 370 / 25 = 972. Brand turns 900 into 1125, and a weak element turns it into 540.
  const Case cases[] = {{Neutral, Fire, {}, {}, 900},
                        {Fire, Thunder, {}, {}, 1350},
                        {Thunder, Water, {}, {}, 1350},
                        {Water, Fire, {}, {}, 1350},
                        {Light, Dark, {}, {}, 1350},
                        {Dark, Light, {}, {}, 1350},
                        {Fire, Water, {}, {}, 540, true},
                        {Light, Light, StatusKind::AtkUp, {}, 1241},
                        {Light, Light, {}, StatusKind::DefDown, 972},
                        {Light, Light, {}, StatusKind::Brand, 1125}};
  Dice dice(1);
  for (const Case& c : cases) {
    Fighter attacker({.Element = c.Attacker, .Atk = 300}, 1, true),
        defender({.Element = c.Defender, .Def = 100}, 11, false);
    attacker.Statuses = {{c.OfAttacker}};
    defender.Statuses = {{c.OfDefender}};
    int criticals = 0, misses = 0;
    for (int i = 0; i < 1000; i++) {
      Blow blow = RollBlow(attacker, defender, 100, dice);
      criticals += blow.IsCritical;
      misses += blow.IsMiss;
      double usual = blow.IsMiss ? 0 : blow.IsCritical ? c.Usual * 1.5 : c.Usual;
      // The spread is 5 percent, and the rest of the tolerance covers what the whole-number
      // divisions drop. For a miss the tolerance is 0, so its damage must be exactly 0.
      ASSERT_NEAR(blow.Damage, usual, usual * 0.053) << c.Usual;
    }
    // One in ten of 1000 blows, with about four standard deviations of room. Where blows can miss,
    // about 90 are expected, since a miss never rolls for a critical hit; that still fits.
    EXPECT_NEAR(criticals, 100, 40);
    EXPECT_NEAR(misses, c.CanMiss ? 100 : 0, c.CanMiss ? 40 : 0);
  }
}

TEST_F(CombatTest, RecastsAndStatusesRunDownWithTheirOwnersTurns) {
  Start({302}, "1");
  Use(2);  // AtkUp, whose own turn does not count
  // The status outlasts the recast by one turn: it stands at 3, 2, 1 while the recast stands at 2,
  // 1, 0. The attack that ends the last pass takes it away.
  for (int left : {2, 1, 0}) {
    EXPECT_EQ(Recast(2), left);
    EXPECT_EQ(_state.Get(1).Find(StatusKind::AtkUp)->Turns, left + 1);
    // A refused choice changes nothing, so the same turn is still there for the attack below.
    if (left > 0) EXPECT_THROW(Use(2), Refusal);
    Use(1, 11);
  }
  EXPECT_FALSE(_state.Get(1).Has(StatusKind::AtkUp));
}

TEST_F(CombatTest, TheLeaderAloneStrengthensAll) {
  // Reads the third member, whose card stays the same, so a difference can come only from the
  // order of the first two.
  auto hp = [&](int first, int second) {
    OwnedCard leader = NewCard(_world->Catalogue, first, {.LimitBreaks = 4});
    return PartyOf(_world->Catalogue, {leader, NewCard(_world->Catalogue, second), NewCard(_world->Catalogue, 202)})[2]
        .Mhp;
  };
  EXPECT_EQ(hp(102, 504), 2000);
  // With 504 in front the third member has a fifth more HP than with 102 there.
  EXPECT_EQ(hp(504, 102), 2400);
}

TEST_F(CombatTest, SleepSparesBossesAndEndsWithAHit) {
  Start({303}, "1+4");
  Use(3);
  EXPECT_TRUE(_state.Get(11).Has(StatusKind::Sleep));
  // The same skill reaches both rivals, but the second of this lineup is a boss.
  EXPECT_FALSE(_state.Get(12).Has(StatusKind::Sleep));
  Use(1, 11);
  EXPECT_FALSE(_state.Get(11).Has(StatusKind::Sleep));
}

TEST_F(CombatTest, PoisonLeavesTheLastPointAndStunCostsOneTurn) {
  Start({102}, "1");
  _state.Get(1).Hp = 150;
  Give(1, StatusKind::Poison);
  Use(1, 11);
  // Poison takes 108 at the end of this turn, which leaves 42.
  EXPECT_EQ(_state.Get(1).Hp, 150 - 108);
  Give(1, StatusKind::Stun, 2);
  TurnLogs log = Use(1, 11);
  ASSERT_EQ(log.size(), 3u);
  // The chosen turn is logged first and the turn lost to the stun second.
  EXPECT_TRUE(log[1]->IsSkipTurn);
  // Poison works in the lost turn too: it would take 108 from 42, but stops at 1.
  EXPECT_EQ(_state.Get(1).Hp, 1);
}

TEST_F(CombatTest, TheChiefGetsUpOnceUnlessHeHasForgottenHow) {
  for (bool forgets : {false, true}) {
    Start({503}, "4");
    // With one HP left the next hit is sure to fell him.
    _state.Get(11).Hp = 1;
    Use(forgets ? 3 : 1, forgets ? 0 : 11);
    EXPECT_EQ(_state.Get(11).Hp, forgets ? 0 : _state.Get(11).Mhp * 30 / 100);
    // The other pass goes on to fell him a second time, which has to end the battle.
    if (forgets) continue;
    _state.Get(11).Hp = 1;
    Use(1, 11);
    EXPECT_EQ(_state.Standing, BattleStateKind::Victory);
  }
}

TEST_F(CombatTest, AutoHealsAndRevivesOnlyWhenItHelps) {
  struct Case {
    int PercentOfSecond;
    bool CannotRevive;
    int Slot, TargetId;
  };
  // Healing waits until HP is below 60 percent, not at it, so 100 and 60 both give the plain
  // attack. At 59 the heal in slot 2 is chosen, at 0 the revival in slot 3 aimed at unit 2.
  // AntiRevive leaves nobody to revive, which leads back to slot 1.
  for (const Case& c :
       {Case{100, false, 1, 12}, {60, false, 1, 12}, {59, false, 2, 0}, {0, false, 3, 2}, {0, true, 1, 12}}) {
    Start({203, 102}, "1+2");
    Fighter& second = _state.Get(2);
    second.Hp = second.Mhp * c.PercentOfSecond / 100;
    if (c.CannotRevive) Give(2, StatusKind::AntiRevive);
    Command command = SensibleCommand(_world->Catalogue, _state);
    EXPECT_EQ(command.Skill.Slot, c.Slot) << c.PercentOfSecond;
    EXPECT_EQ(command.Target ? command.Target->Id : 0, c.TargetId) << c.PercentOfSecond;
  }
}

TEST_F(CombatTest, AutoAimsWhereItsElementIsStrong) {
  Start({102}, "1+2");
  // A beaten element counts before low HP, so 11 must be chosen whatever HP the two rivals have.
  _state.Get(11).Element = ElementKind::Dark;
  EXPECT_EQ(SensibleCommand(_world->Catalogue, _state).Target->Id, 11);
}

}  // namespace
}  // namespace server
