/*
 * Plays a small battle of two waves through BattleQuery and checks its answers at each stage:
 * before the first turn, within a wave, after the change of waves and past the last turn. The
 * fixture reads the JSON into the battle data, hands its log over and builds parameters, pawns and
 * queue; Advance then takes turns off that queue. The expected numbers come from TwoWaves, so a
 * change there touches several tests at once. The remaining tests feed in their own status
 * effects, times and puppet names.
 */
#include "game/battle/flow/data/BattleQuery.h"

#include <gtest/gtest.h>

#include "engine/app/App.h"
#include "engine/files/Json.h"
#include "engine/testing/ExpectedErrors.h"
#include "game/net/OnlineTest.h"

namespace {

using CorvaneServer::BattleLogStatusEffectKind;
using Define::Battle::TurnStepKind;
using UnitIds = std::vector<int>;

// Allies 1 and 2 against 3, then against the boss 4. In the second turn 1 strikes 3 twice and cures both sides.
constexpr const char* TwoWaves = R"({
  "BattleStateKind": 1, "BestClearTime": 60,
  "StageMaster": {"MaxWaveCount": 2, "LimitTurn": 5, "QuestBattleStageMaster": {"StageName": "丘"}},
  "UnitMaster": [
    {"Id": 1, "IsAlly": true, "BeforeMetamorphoseCostumeId": "plain", "AfterMetamorphoseCostumeId": "magic"},
    {"Id": 2, "IsAlly": true}, {"Id": 3, "AfterMetamorphoseCostumeId": "imp"}, {"Id": 4, "IsBoss": true, "Lv": 80}],
  "Units": [{"Id": 1, "CurrentHp": 50}, {"Id": 2, "CurrentHp": 50}, {"Id": 3, "CurrentHp": 9}],
  "BattleLog": [
    {"CurrentWaveNumber": 1, "CurrentTurnCountInWave": 1, "CurrentActionUnitId": 1, "TotalDamage": 7,
     "LeftTurnCount": 9, "TurnStepLogs": [{"StepKind": 11}], "Units": [{"Id": 1}, {"Id": 2}, {"Id": 3}, {"Id": 99}]},
    {"CurrentWaveNumber": 1, "CurrentTurnCountInWave": 2, "CurrentActionUnitId": 1, "NextActionUnitId": 3,
     "Units": [{"Id": 1, "CurrentHp": 31}, {"Id": 2}, {"Id": 3}],
     "TurnStepLogs": [{"StepKind": 4, "SkillLogs": [
       {"UnitId": 1, "EffectLogGroups": [
         {"EffectLogs": [{"TargetUnit": {"Id": 2, "CurrentHp": 5}, "Texts": [{"EffectLogTextKind": 9}]},
                         {"TargetUnit": {"Id": 3, "CurrentHp": 4}, "Texts": [{"EffectLogTextKind": 2}]}]},
         {"EffectLogs": [{"TargetUnit": {"Id": 3, "CurrentHp": 8}, "Texts": [{"EffectLogTextKind": 9}]},
                         {"TargetUnit": {"Id": 3}, "Texts": [{"EffectLogTextKind": 2}, {"EffectLogTextKind": 3}]}]}]},
       {"UnitId": 3, "IsCounter": true, "EffectLogGroups": [
         {"EffectLogs": [{"TargetUnit": {"Id": 1, "CurrentHp": 31}, "Texts": [{"EffectLogTextKind": 2}]}]}]}]}]},
    {"CurrentWaveNumber": 2, "CurrentTurnCountInWave": 1, "CurrentActionUnitId": 4,
     "Units": [{"Id": 1, "CurrentHp": 40, "CurrentActionGauge": 70}, {"Id": 4, "CurrentHp": 900}]}]})";

class BattleQueryTest : public OnlineTest {
protected:
  void SetUp() override {
    OnlineTest::SetUp();
    engine::Ref<engine::SceneObject> object = engine::SceneObject::New("query");
    object->Add<BattleStatus>();
    query = object->Add<BattleQuery>();
    query->Initialization();
    auto& info = query->BattleData();
    engine::Json::ReadInto(info.GetBattleData.Edit(), TwoWaves);
    // The log is a field of its own beside the battle data, and the queue is built from it, so it
    // must be filled before the next line.
    info.BattleLog = info.GetBattleData->BattleLog;
    query->CreateUnitParameter(true).CreatePawns().CreateTurnQueue();
  }
  // May go past the end of the queue; the second test uses this to see the state without a current
  // turn.
  void Advance(int turns) {
    while (turns-- > 0) query->CreateCurrentTurn();
  }

  engine::Ref<BattleQuery> query;
};

TEST_F(BattleQueryTest, BeforeTheFirstTurnTheHeadOfTheLogSpeaks) {
  EXPECT_EQ(query->GetCurrentWaveNumber(), 1);
  EXPECT_EQ(query->GetAllPawns().size(), 3u) << "a unit without a master has no pawn";
  // In the first wave an ally still wears the costume from before the metamorphosis, while a rival
  // has the later one at once.
  EXPECT_EQ(query->GetPawnData(1)->CostumeId, "plain");
  EXPECT_EQ(query->GetPawnData(3)->CostumeId, "imp");
  // The first turn in the log carries a total damage of 7 and 9 turns left. Neither shows here:
  // without a current turn the damage is 0, and the remaining turns are the stage's limit of 5.
  EXPECT_EQ(query->GetTotalDamage(), 0);
  EXPECT_EQ(query->GetAllyRemainTurn(), 5);
  // The first turn names unit 1, but this lookup does not fall back on it.
  EXPECT_FALSE(query->GetCurrentTurnUnit(1).Has());
  EXPECT_EQ(query->GetRaidBattleStageName(), "丘 LV80");
  EXPECT_EQ(query->CreateTurnQueue(2).size(), 1u);
  EXPECT_TRUE(query->CreateTurnQueue(5).empty());
}

TEST_F(BattleQueryTest, TheBattleIsWonOnlyAtTheLastTurnOfTheLastWave) {
  Advance(1);
  EXPECT_TRUE(query->IsWaveBeginTurn());
  EXPECT_FALSE(query->ExistOnlyNextWaveLog());
  Advance(1);
  // Both turns of wave 1 are taken, so only the one of wave 2 is left in the queue.
  EXPECT_TRUE(query->ExistOnlyNextWaveLog());
  EXPECT_FALSE(query->IsVictory());
  EXPECT_EQ(query->GetNextAction(), query->GetPawnData(3));

  // The change of waves in its order: the old wave leaves the log, the head of the next becomes
  // current, and only then are parameters, pawns and queue built anew from it.
  query->RemoveWaveLog(1);
  query->SetNextWaveLog();
  query->CreateUnitParameter(false).CreatePawns().CreateTurnQueue();
  // Three values compete: 50 in the battle data, 31 after the last turn of wave 1, and 40 at the
  // head of wave 2. The 31 must win.
  EXPECT_EQ(query->GetUnitParameter(1)->Hp.Value(), 31) << "as she left the last wave";
  // The head of wave 2 says 70, yet the gauge starts again from 0.
  EXPECT_EQ(query->GetUnitParameter(1)->ActionGauge.Value(), 0);
  // Unit 4 was not in the wave before, so its value comes from the new wave's log.
  EXPECT_EQ(query->GetUnitParameter(4)->Hp.Value(), 900);
  EXPECT_EQ(query->GetPawnData(1)->CostumeId, "magic");
  Advance(1);
  EXPECT_TRUE(query->IsVictory());
  // The queue is empty now, which does not count as having only the next wave left.
  EXPECT_FALSE(query->ExistOnlyNextWaveLog());
  // Taking from the empty queue clears the acting pawn, and the turn of unit 4 moves to
  // BeforeTurnLog.
  Advance(1);
  EXPECT_FALSE(query->GetCurrentAction());
  EXPECT_EQ(query->BeforeTurnLog->CurrentActionUnitId, 4);
}

TEST_F(BattleQueryTest, TargetsAreToldApartByWhatHappensToThem) {
  constexpr TurnStepKind command = TurnStepKind::CommandSkill;
  Advance(2);
  BattlePawn actor = query->GetCurrentAction();
  // Unit 3 is hit in three effect logs but is listed once, and the counter's target 1 is left out.
  EXPECT_EQ(query->GetTargetUnits(command), (UnitIds{2, 3}));
  // Harmed before cured: 3 comes first although the log names 2 first. The cure that 3 also
  // receives does not list it again.
  EXPECT_EQ(query->GetAttackTargetUnits(command, actor), (UnitIds{3, 2}));
  EXPECT_EQ(query->GetPriorityTarget(command, 1), UnitIds{3});
  EXPECT_EQ(query->GetPriorityTarget(TurnStepKind::TurnEnd, 1), UnitIds{});
  EXPECT_EQ(query->GetEffectLogs(command, actor, false).size(), 4u);
  EXPECT_EQ(query->GetEffectLogs(command, query->GetPawnData(3), true).size(), 1u);
  // The four logs of the skill hold 1, 1, 1 and 2 texts; the counter's text is not among them.
  EXPECT_EQ(query->GetEffectLogTexts(command, false).size(), 5u);
  EXPECT_EQ(query->GetTargetMaxContinuous(command, BattleQuery::TextKind::Damage), 2);
  // The last log on 3 gives no hit points, which reads as 0, so it falls. Unit 1 is struck by the
  // counter but keeps 31.
  EXPECT_TRUE(query->HasCurrentTurnAttackBreak(query->GetPawnData(3), command));
  EXPECT_FALSE(query->HasCurrentTurnAttackBreak(actor, command));
}

TEST_F(BattleQueryTest, StatusEffectsOfOneKindStandTogether) {
  using enum BattleLogStatusEffectKind;
  auto effects = [](std::initializer_list<BattleLogStatusEffectKind> kinds) {
    BattleRecords::StatusEffects list;
    // The new element is an absent record; Edit makes it one that can be written to.
    for (auto kind : kinds) list.emplace_back().Edit().LogStatusEffectKind = kind;
    return list;
  };
  // The second update replaces the first list and moves it to OldStatusEffects, so AntiRevive is
  // no longer in force below.
  query->UpdateStatusEffect(1, effects({AntiRevive})).UpdateStatusEffect(1, effects({Burn, Stun, Burn}));
  std::vector<BattleLogStatusEffectKind> kinds;
  for (auto& effect : query->GetUnitParameter(1)->StatusEffects) kinds.push_back(effect->LogStatusEffectKind);
  EXPECT_EQ(kinds, (std::vector{Burn, Burn, Stun}));
  EXPECT_TRUE(HasStatusEffect(query->GetUnitParameter(1)->OldStatusEffects, AntiRevive));
  EXPECT_FALSE(query->IsAntiRevive(query->GetPawnData(1)));

  auto isSeen = [](auto kind) {
    return BattleQuery::GetAvailablePlayEffect(kind) != Define::Battle::StatusEffects::Unknown;
  };
  // Goes through the whole enum, so giving one more kind a look, or taking one away, must change
  // this count.
  EXPECT_EQ(std::ranges::count_if(engine::EnumValues<BattleLogStatusEffectKind>(), isSeen), 9);
}

TEST_F(BattleQueryTest, OnlyAMeasuredAndBetterTimeIsARecord) {
  struct Case {
    int Best;
    bool IsMeasured;
    float Seconds;
    int Clear, NewBest;
    bool IsRecord;
  };
  // Together the runs cover a first time, a slower one, a faster one, times over the limit of 3599
  // seconds and a run that was not measured. The last still gets a clear time but leaves the best
  // time alone.
  for (Case run : {Case{0, true, 75.9f, 75, 75, true},
                   {60, true, 75.9f, 75, 60, false},
                   {60, true, 59.9f, 59, 59, true},
                   {3000, true, 3723.5f, 3599, 3000, false},
                   {0, true, 3723.5f, 3599, 3723, true},
                   {0, false, 3600, 3599, 0, false}}) {
    // Only a start time above 0 counts as measured, so the clock has to move before the first run
    // starts.
    Step(1);
    // Must precede StartRecordTime, which copies the best time into the record.
    query->BattleData().GetBattleData.Edit().BestClearTime = run.Best;
    query->StartRecordTime(run.IsMeasured);
    engine::App::Step(run.Seconds);
    EXPECT_EQ(query->StopRecordTime(), run.IsRecord) << run.Seconds;
    EXPECT_EQ(query->RecordTime()->ClearTime.TotalSeconds(), run.Clear);
    EXPECT_EQ(query->RecordTime()->BestTime.TotalSeconds(), run.NewBest);
  }
}

TEST_F(BattleQueryTest, AnUnknownBodyIsASimpleOne) {
  using enum Define::Puppet::PuppetKind;
  EXPECT_EQ(BattleQuery::GetPuppetKind(""), BurstPuppet);
  EXPECT_EQ(BattleQuery::GetPuppetKind("drake"), DrakePuppet);
  // Announces the error that the next call logs, so it has to stand before that call.
  engine::ExpectError("PuppetKindがていぎされません : kraken");
  EXPECT_EQ(BattleQuery::GetPuppetKind("kraken"), SimplePuppet);
}

}  // namespace
