// One boss a day. All of a week grow each time that one is beaten; the score is the damage of one fight.
#include <algorithm>

#include "game/core/define/Api.h"
#include "game/net/records/Profiles.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/ControlOrder.h"
#include "server/core/Conversion.h"
#include "server/core/Situation.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Decks.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Players.h"
#include "server/core/player/Progress.h"
#include "server/core/tables/CardRow.h"
#include "server/quest/QuestRules.h"
#include "server/quest/RecommendedDecks.h"

namespace server {

namespace {

constexpr const char* SoloFightCounter = "solo_raid";
// The division by DamageByBell drops the remainder: 1234 damage pays 123 bells, 9 damage pays
// none.
constexpr int TopSoloLevel = 300, DamageByBell = 10;
constexpr size_t SoloRankingLength = 50;

struct SoloSlotRow {
  int BossLevel = 0;  // that opens it
  Thing Reward;       // of each fight
  FIELDS(BossLevel, Reward)
};
// Rows must stand in ascending order of BossLevel: TellSoloRaid takes the row after the open ones
// as the next to open.
const Table<SoloSlotRow> soloSlotTable("quest/solo_raid_slots");

// A copy of what a card was when it scored, so that later upgrades don't change the ranking's
// picture of that fight.
struct ScoringCard {
  int CardId = 0, Level = 1, LimitBreaks = 0;
  FIELDS(CardId, Level, LimitBreaks)
};

// Wins last for a week, the score and its cards for a day. A stored run may be out of date: read
// it through PresentRun, or check its dates as HasScoredToday does.
struct SoloRaidRun {
  int Week = 0, Wins = 0;  // one of another week counts as new
  int Day = 0;             // of what follows
  int BestScore = 0;
  std::vector<ScoringCard> BestCards;
  FIELDS(Week, Wins, Day, BestScore, BestCards)
};

// Resets lazily, on access. A new week clears everything; a new day of the same week keeps Wins,
// so a player with 4 wins still has 4 but a best score of 0. The week has to be checked first, or
// last week's wins would be carried over by the second line.
SoloRaidRun& PresentRun(Call& call) {
  const Calendar& now = call.Calendar;
  SoloRaidRun& run = call.Edit<SoloRaidRun>();
  if (run.Week != now.Week) run = {.Week = now.Week};
  if (run.Day != now.Day) run = {.Week = now.Week, .Wins = run.Wins, .Day = now.Day};
  return run;
}

// The bosses grew by half as many levels.
const Conversion fasterBosses(1, [](Call& call) {
  // Players without a run are passed over. The halves are rounded down: 5 wins become 2.
  if (call.Store.Find<SoloRaidRun>(call.UserId())) call.Edit<SoloRaidRun>().Wins /= 2;
});

// Judges by the dates and changes nothing, so it can be used on the stored runs of other players.
// A score of 0 counts as not having scored.
bool HasScoredToday(Call& call, const SoloRaidRun& run) {
  return run.Week == call.Calendar.Week && run.Day == call.Calendar.Day && run.BestScore > 0;
}

// Returns whether it was the best so far.
bool EnterScore(SoloRaidRun& run, const Party& allies, int score) {
  // An equal score keeps the cards of the earlier fight, and a score of 0 is not entered, as
  // BestScore starts there.
  if (score <= run.BestScore) return false;
  run.BestScore = score;
  run.BestCards.clear();
  for (const Combatant& ally : allies) run.BestCards.push_back({ally.CardId, ally.Level, ally.LimitBreaks});
  return true;
}

// The size of the result also serves as the number of open slots, so each open slot must add
// exactly one entry.
std::vector<Thing> OpenSlotRewards(const Catalogue& catalogue, int bossLevel) {
  std::vector<Thing> rewards;
  for (const SoloSlotRow& slot : catalogue.All<SoloSlotRow>()) {
    if (slot.BossLevel <= bossLevel) rewards.push_back(slot.Reward);
  }
  return rewards;
}

int SoloFightsLeft(Call& call) {
  // Held at 0, as the count may exceed the limit if the catalogue's number is lowered during the
  // day.
  return std::max(call.Catalogue.Number("quest.solo_raid_fights") - CountOf(call, SoloFightCounter, Period::Day), 0);
}

class SoloRaidRules : public QuestRules {
public:
  SoloRaidRules() : QuestRules(QuestKind::SoloRaid) {}

  // The rows of the chapter take turns.
  const QuestStageRow& StageOfDay(Call& call, const QuestChapterRow& chapter) const {
    std::vector<const QuestStageRow*> stages = chapter.Stages(call.Catalogue, QuestDifficultyKind::Normal);
    // With 3 stages, day 10 gives index 1, the second stage. The chapter needs at least one Normal
    // stage, or the remainder would divide by zero.
    return *stages[static_cast<size_t>(call.Calendar.Day) % stages.size()];
  }

  std::vector<const QuestStageRow*> Stages(Call& call, const QuestChapterRow& chapter,
                                           QuestDifficultyKind difficulty) const override {
    if (difficulty != QuestDifficultyKind::Normal) return {};
    return {&StageOfDay(call, chapter)};
  }

  bool IsReleased(Call& call, const QuestStageRow& stage) const override {
    // Compares addresses, not contents, so the stage passed in must be the catalogue's own row and
    // not a copy of it.
    return &stage == &StageOfDay(call, QuestChapterOf(call.Catalogue, stage.Kind, stage.ChapterId));
  }

  Encounter EncounterOf(Call& call, const QuestStageRow& stage) const override {
    // A copy, so that raising the level leaves the catalogue's row as it was.
    Encounter encounter = stage;
    // With a stage level of 10, 5 levels a win and 3 wins, the boss has level 25. Since the wins
    // come from PresentRun, the first look in a new week already shows the boss at its starting
    // level.
    encounter.Level =
        std::min(stage.Level + call.Catalogue.Number("quest.solo_raid_levels") * PresentRun(call).Wins, TopSoloLevel);
    return encounter;
  }

  std::vector<Drop> Drops(Call&, const QuestStageRow&) const override { return {}; }

  int FreeFightsToday(Call& call) const override { return SoloFightsLeft(call); }

  void Admit(Call& call, const QuestStageRow& stage,
             const QuestSelectorInitializeStageRequest& request) const override {
    QuestRules::Admit(call, stage, request);
    // Checked before counting, so a refused request costs no fight. The fight is spent here and
    // not in Settle: one that is begun and not finished is used up too.
    Require(SoloFightsLeft(call) > 0, "no fight is left today");
    Count(call, SoloFightCounter);
  }

  BattlePlan Plan(Call& call, const QuestStageRow& stage, Party allies) const override {
    BattlePlan plan = QuestRules::Plan(call, stage, std::move(allies));
    plan.IsNotAutoRound = true;
    return plan;
  }

  BattleResultResponse Settle(Call& call, const QuestStageRow& stage, const BattlePlan& plan,
                              const BattleOutcome& outcome) const override {
    BattleResultResponse result = QuestRules::Settle(call, stage, plan, outcome);
    // A reference into the result, so the fields set further down still reach the answer.
    SoloRaidBattleResultResponse& raid = result.SoloRaidBattleResult.Edit();
    raid = {.TotalDamage = outcome.TotalDamage,
            .TotalDamageReward = Grant(call, Things::Bells(outcome.TotalDamage / DamageByBell)),
            .HasBeatedBoss = outcome.IsWon()};
    // The level is taken from the plan, because the player's wins may have changed since the fight
    // began.
    const int foughtLevel = plan.Waves.front().front().Level;
    int level = foughtLevel;
    // A fight that began last week is paid, but is no part of this week's run. One of yesterday makes the bosses grow.
    if (plan.Week == call.Calendar.Week) {
      SoloRaidRun& run = PresentRun(call);
      // IsReleased comes first: a score against yesterday's boss must not enter today's ranking,
      // though a win over it still counts below.
      raid.IsBestRecord = IsReleased(call, stage) && EnterScore(run, plan.Allies, outcome.TotalDamage);
      if (outcome.IsWon()) run.Wins++;
      // Must follow the change of Wins, which EncounterOf reads again through PresentRun. At 5
      // levels a win, beating level 20 gives 25 here, and a slot that opens at 25 already pays for
      // this fight.
      level = EncounterOf(call, stage).Level;
    }
    // Every open slot pays, whether the fight was won or lost.
    const std::vector<Thing> rewards = OpenSlotRewards(call.Catalogue, level);
    raid.IsNewSlotOpened = rewards.size() > OpenSlotRewards(call.Catalogue, foughtLevel).size();
    result.QuestBattleResult.Edit().VictoryRewardList = Grant(call, rewards);
    for (const SoloSlotRow& slot : call.Catalogue.All<SoloSlotRow>()) {
      raid.SlotReleaseBossLevelList.emplace_back().Edit().BossLevel = slot.BossLevel;
    }
    return result;
  }
};
const SoloRaidRules soloRaid;

SoloRaidGetStageInfoResponse TellSoloRaid(Call& call, const SoloRaidGetStageInfoRequest& request) {
  RequireUnlocked(call, call.Catalogue.Get<QuestKindRow>(QuestKind::SoloRaid).Unlock);
  const QuestStageRow& stage =
      soloRaid.StageOfDay(call, QuestChapterOf(call.Catalogue, QuestKind::SoloRaid, request.ChapterId));
  const Enemy boss = soloRaid.EncounterOf(call, stage).Chief(call.Catalogue, call.Calendar.Week);
  auto slots = call.Catalogue.All<SoloSlotRow>();
  const std::vector<Thing> rewards = OpenSlotRewards(call.Catalogue, boss.Level);
  // The next reward level is that of the first closed slot: with 2 slots open it is read from the
  // third row. It is 0 once all are open.
  return {.Stage = soloRaid.DescribeStage(call, stage),
          .ChapterTopAssetName = "ui--quest--solo_raid--" + std::to_string(stage.Number),
          .BossName = boss.Row->Name,
          .BossLevel = boss.Level,
          .MaxScore = PresentRun(call).BestScore,
          .BonusRewardSlotNumber = static_cast<int>(rewards.size()),
          .NextBonusRewardLevel = rewards.size() < slots.size() ? slots[rewards.size()].BossLevel : 0,
          .LeftChallengeCount = SoloFightsLeft(call),
          .LimitTurn = stage.TurnLimit,
          .RewardInfo = Rec<SoloRaidRewardInfoResponse>::New(
              {Describe(call.Catalogue, Things::Bells(1)), Describe(call.Catalogue, rewards)})};
}

// Each has one real fight a day, against a boss that grows with its number, once somebody wants to see the ranking.
void LetSamplePlayersFight(Call& call, const QuestStageRow& stage) {
  for (int number = 1; number <= SamplePlayerCount; number++) {
    Call& sample = call.For(SampleUserId(number));
    // Lets the ranking be asked for repeatedly without replaying fights that have already scored
    // today.
    if (HasScoredToday(call, sample.Mine<SoloRaidRun>())) continue;
    SoloRaidRun& run = PresentRun(sample);
    // Numbers 1 to 5 get no win, 6 to 11 one, 12 to 17 two. Set after PresentRun, which might
    // clear it, and before Plan, as the boss's level depends on it.
    run.Wins = number / 6;
    const BattlePlan plan = soloRaid.Plan(sample, stage, PartyOf(sample, DeckOf(sample, 1)));
    // Enters the score directly instead of going through Settle, so a sample player gets no
    // rewards and no win from it.
    EnterScore(run, plan.Allies, PlayOut(call.Catalogue, plan, sample.Dice().Split()).TotalDamage);
  }
}

Rec<SoloRaidUserRankingResponse> DescribeSoloRun(Call& call, const std::string& userId, const SoloRaidRun& run) {
  SoloRaidUserRankingResponse record{DescribeProfile(call.For(userId)), run.BestScore};
  for (const ScoringCard& card : run.BestCards) {
    // Cards that have left the catalogue are skipped. The numbers come from the list's size, so
    // they stay without gaps.
    if (!call.Catalogue.Find<CardRow>(card.CardId)) continue;
    auto described = DescribeCard(call.Catalogue, NewCard(call.Catalogue, card.CardId, {card.Level, card.LimitBreaks}));
    // Ownership is asked of the player who looks at the ranking, not of the one who scored.
    record.UnitList.push_back(Rec<SoloRaidUserUnitResponse>::New(
        {static_cast<int>(record.UnitList.size()) + 1, described, OwnsCard(call, card.CardId)}));
  }
  return Rec<SoloRaidUserRankingResponse>::New(std::move(record));
}

SoloRaidGetScoreRankingResponse RankSoloRaid(Call& call, const SoloRaidGetScoreRankingRequest& request) {
  const std::string& chapterId = QuestStageOf(call.Catalogue, QuestKind::SoloRaid, request.StageId).ChapterId;
  // Has to come before the store is read, or the sample players would be missing from the first
  // ranking of the day. The requested stage serves just to find the chapter; the fight is against
  // today's boss.
  LetSamplePlayersFight(call,
                        soloRaid.StageOfDay(call, QuestChapterOf(call.Catalogue, QuestKind::SoloRaid, chapterId)));
  // Highest score first. A multimap keeps players with equal scores, in the order in which the
  // store gave them.
  std::multimap<int, std::string, std::greater<>> byScore;
  for (auto [userId, run] : call.Store.All<SoloRaidRun>()) {
    if (HasScoredToday(call, run)) byScore.emplace(run.BestScore, userId);
  }
  SoloRaidGetScoreRankingResponse answer;
  for (auto& [score, userId] : byScore) {
    if (answer.RankingList.size() == SoloRankingLength) break;
    answer.RankingList.push_back(DescribeSoloRun(call, userId, call.Store.Get<SoloRaidRun>(userId)));
  }
  return answer;
}

const ActionTable soloRaidActions{{Define::Api::SoloRaidAction::GetStageInfo, TellSoloRaid},
                                  {Define::Api::SoloRaidAction::GetScoreRanking, RankSoloRaid}};

// {"SoloRaidWins": 1}: the next win opens the second slot.
void SetSoloRaidWins(Call& call, const int& wins) {
  Require(wins >= 0 && wins <= TopSoloLevel, "no such number of wins");
  // Through PresentRun, so that the run bears this week's date; in an outdated run the wins would
  // be wiped at the next access.
  PresentRun(call).Wins = wins;
}
const ControlOrder soloRaidOrder("SoloRaidWins", SetSoloRaidWins);

const SituationShare veteranSoloRaid({.Of = "veteran", .Build = [](Call& call) { SetSoloRaidWins(call, 3); }});
// Counts exactly what is left, so building it a second time on the same day adds nothing.
const SituationShare brokeSoloRaid({.Of = "broke",
                                    .Build = [](Call& call) { Count(call, SoloFightCounter, SoloFightsLeft(call)); }});

}  // namespace

}  // namespace server
