// なみだ集め: the enemies drop points, which rank the players for a week and pay in the event's shop.
#include <algorithm>

#include "game/core/define/Api.h"
#include "game/net/records/Common.h"
#include "game/net/records/Events.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Clock.h"
#include "server/core/ControlOrder.h"
#include "server/core/Dice.h"
#include "server/core/player/Counters.h"
#include "server/core/player/GiftBox.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Players.h"
#include "server/event/EventRules.h"
#include "server/mission/Missions.h"
#include "server/quest/QuestRows.h"
#include "server/story/Episodes.h"

namespace server {

namespace {

constexpr const char* NymphChapterId = "1";
constexpr int RareTargetChance = 10, RareTargetTimes = 5;
constexpr int SamplePointsADay = 20;  // times the sample player's number
// The neighbours are counted to each side, so the caller's list has up to 10 + 1 + 10 rows.
constexpr size_t NymphTopLength = 30, NymphNeighbours = 10;

// Both ends belong to the band. Places count from 1, so Worst has to be at least 1: the reward
// list reads ranking[Worst - 1].
struct NymphBandRow {
  int Best = 0, Worst = 0;  // places
  std::vector<Thing> Rewards;
  FIELDS(Best, Worst, Rewards)
};
const Table<NymphBandRow> nymphBandTable("event/nymph_rank_rewards");

// Of the running week; spending does not lower it.
struct NymphScore {
  // PayNymphRanks erases the whole record at the turn of the week, so a new week starts from this
  // 0.
  int Points = 0;
  FIELDS(Points)
};

// A copy of id and points, so a ranking stays good while the scores in the store are being erased.
struct NymphPlace {
  int Points = 0;
  std::string UserId;
};

Thing Tears(int amount) { return Things::Of(ThingKind::Tear, 1, amount); }

// The best first; the older account wins a tie.
std::vector<NymphPlace> NymphRanking(Call& call, int daysPlayed) {
  std::vector<NymphPlace> places;
  for (auto [userId, score] : call.Store.All<NymphScore>()) {
    if (score.Points > 0) places.push_back({score.Points, userId});
  }
  // The sample players are made up anew on each call and have no score in the store. They grow
  // with the days: on the third day number 5 has 20 * 5 * 3 = 300.
  for (int number = 1; number <= SamplePlayerCount; number++) {
    places.push_back({SamplePointsADay * number * daysPlayed, SampleUserId(number)});
  }
  // Stable, because equal points must keep the order of entry; that also puts real players before
  // sample players.
  std::ranges::stable_sort(places, std::greater(), &NymphPlace::Points);
  return places;
}

std::vector<NymphPlace> NymphRanking(Call& call) {
  // Both ends count, so Monday is day 1 and Wednesday day 3.
  return NymphRanking(call, Calendar(call.Now).Day - Calendar(call.Calendar.WeekStart).Day + 1);
}

// From 1; 0 without a point.
int NymphRankOf(const std::vector<NymphPlace>& ranking, const std::string& userId) {
  auto found = std::ranges::find(ranking, userId, &NymphPlace::UserId);
  return found == ranking.end() ? 0 : static_cast<int>(found - ranking.begin()) + 1;
}

// Whole division: levels 5 to 9 give 6, level 70 gives 19. The stage's description and the
// battle's plan both use this, so the number shown is what a common enemy drops.
int NymphPointsOf(int enemyLevel) { return 5 + enemyLevel / 5; }

// Adds points to the stages: DescribeStage shows them, Plan fixes them for one battle, and Settle
// pays for the rivals that fell. The dice for rare targets are thrown only in Plan, so the client
// and the payment go by the same targets.
class NymphRules : public EventRules {
public:
  NymphRules() : EventRules(QuestKind::NymphEvent) {}

  Rec<QuestSelectorStageResponse> DescribeStage(Call& call, const QuestStageRow& stage) const override {
    Rec<QuestSelectorStageResponse> record = EventRules::DescribeStage(call, stage);
    Rec<CommonItemResponse> tear = Describe(call.Catalogue, Tears(1));
    for (auto& enemy : record.Edit().EnemyInfoList) {
      enemy.Edit().NymphEventEnemyInfo.Edit() = {NymphPointsOf(enemy->Lv), tear->IconAssetName, tear->Name};
    }
    return record;
  }

  BattlePlan Plan(Call& call, const QuestStageRow& stage, Party allies) const override {
    BattlePlan plan = EventRules::Plan(call, stage, std::move(allies));
    NymphEventBattleMasterResponse& master = plan.Nymph.Edit();
    master.InitialEventPoint = call.Mine<NymphScore>().Points;
    // Wave and position both count from 1, the position afresh in each wave, and together make the
    // id of a target.
    for (int wave = 1; const Party& rivals : plan.Waves) {
      for (int position = 1; const Combatant& rival : rivals) {
        bool isRare = call.Dice().Chance(RareTargetChance);
        int points = NymphPointsOf(rival.Level) * (isRare ? RareTargetTimes : 1);
        master.EventTargetList.emplace_back().Edit() = {RivalId(wave, position++), points, isRare};
      }
      wave++;
    }
    return plan;
  }

  // What is won too late can still be spent, but ranks no more: the result then counts the tears in hand.
  BattleResultResponse Settle(Call& call, const QuestStageRow& stage, const BattlePlan& plan,
                              const BattleOutcome& outcome) const override {
    BattleResultResponse result = EventRules::Settle(call, stage, plan, outcome);
    int won = EventPointsOf(plan, outcome.FallenRivals);
    // Both parts are needed: the schedule shuts out Monday from 3:00 to 5:00, and the week shuts
    // out a battle of last week that ends when the next period already runs.
    bool isInPeriod = Schedule(call) == EventSchedule::InPeriod && plan.Week == call.Calendar.Week;
    // Read before the grant, or the tears just won would be in it and count twice in before plus
    // won.
    int before = isInPeriod ? call.Mine<NymphScore>().Points : Owned(call, Tears(1));
    Grant(call, Tears(won));
    if (isInPeriod) {
      call.Edit<NymphScore>().Points += won;
      Count(call, Counter::EventPoint, won);
    }
    // The ranking is built after the points were added, so the rank includes this battle.
    result.NymphEventBattleResult.Edit() = {before, won, NymphRankOf(NymphRanking(call), call.UserId()), isInPeriod};
    return result;
  }

private:
  EventSchedule ScheduleByClock(Call& call) const override { return RankedScheduleOf(call); }
  // Two hours before the week ends is Monday at 3:00, the moment the counting begins.
  engine::DateTime PeriodEnd(Call& call) const override { return call.Calendar.WeekEnd - CountingTime; }
};
const NymphRules nymphRules;
const EpisodeGate nymphGate(EpisodeStoryKind::Nymph, EventRules::IsEpisodeOpen);

NymphEventTopResponse GetNymphTop(Call& call) {
  nymphRules.RequireReachable(call);
  // An empty record tells the client that nothing is due.
  auto ifDue = [&](EventEpisodeRole role) {
    return nymphRules.IsDue(call, role) ? DescribeEpisode(call, nymphRules.Episode(call.Catalogue, role))
                                        : Rec<EpisodeEpisodeResponse>();
  };
  Rec<CommonItemResponse> tears = DescribeOwned(call, Tears(1));
  int points = call.Mine<NymphScore>().Points;
  NymphEventTopResponse top{.QuestId = NymphChapterId,  // the client asks for the drops by it
                            .StageList = nymphRules.DescribeStages(
                                call, QuestChapterOf(call.Catalogue, QuestKind::NymphEvent, NymphChapterId)),
                            .EpisodeChapterId = NymphChapterId,
                            .ScheduleKind = nymphRules.Schedule(call),
                            .EventEndTime = nymphRules.EndTime(call),
                            .TopGraphicAssetName = "ui--quest--3--top_graphic",
                            .TopBgAssetName = "ui--room--bg--6",
                            .BonusPointAssetName = tears->IconAssetName,
                            .BonusPointName = tears->Name,
                            .UserEventRank = Rec<NymphEventUserRankResponse>::New(
                                {NymphRankOf(NymphRanking(call), call.UserId()), points, DescribeProfile(call)}),
                            .MissionCategoryList = DescribeMissionCategories(call, "nymph"),
                            .OpeningEpisode = ifDue(EventEpisodeRole::Opening),
                            .EndingEpisode = ifDue(EventEpisodeRole::Ending),
                            .ShopButton = Rec<CommonButtonResponse>::New(
                                {.StateKind = CommonButtonStateKind::Enabled, .TransitionCode = "shop/6/6_1"}),
                            .CurrentBonusPoint = tears->Amount,
                            .TotalBonusPoint = points};
  // Has to follow the initializer, since it sums up the list stored there.
  top.MissionButton = MissionButtonOf(top.MissionCategoryList);
  for (const EpisodeRow& episode : call.Catalogue.All<EpisodeRow>()) {
    if (episode.Story == EpisodeStoryKind::Nymph) top.EpisodeList.push_back(DescribeEpisode(call, episode));
  }
  return top;
}

// The top, and those around the caller; who has no point stands behind the last.
NymphEventGetRankingListResponse GetNymphRanking(Call& call) {
  nymphRules.RequireReachable(call);
  const std::vector<NymphPlace> ranking = NymphRanking(call);
  // For a caller without a place this is ranking.size(), so with 40 places the second list shows
  // 31 to 40. Near the top, std::min keeps the unsigned subtraction from wrapping round.
  auto own = static_cast<size_t>(std::ranges::find(ranking, call.UserId(), &NymphPlace::UserId) - ranking.begin());
  NymphEventGetRankingListResponse answer;
  for (auto [first, end] : {std::pair<size_t, size_t>{0, NymphTopLength},
                            {own - std::min(own, NymphNeighbours), own + NymphNeighbours + 1}}) {
    auto& rows = answer.RankingList.emplace_back().Edit().UserRankList;
    for (size_t i = first; i < std::min(end, ranking.size()); i++) {
      rows.emplace_back().Edit() = {static_cast<int>(i) + 1, ranking[i].Points,
                                    DescribeProfile(call.For(ranking[i].UserId))};
    }
  }
  return answer;
}

NymphEventGetRankRewardListResponse GetNymphRankRewards(Call& call) {
  nymphRules.RequireReachable(call);
  const std::vector<NymphPlace> ranking = NymphRanking(call);
  NymphEventGetRankRewardListResponse answer;
  for (const NymphBandRow& band : call.Catalogue.All<NymphBandRow>()) {
    // The border is what the band's last place holds now: for a Worst of 10, ranking[9]. If the
    // ranking is shorter, one point is enough, because players with 0 are not ranked.
    int border = band.Worst <= std::ssize(ranking) ? ranking[band.Worst - 1].Points : 1;
    answer.RewardList.emplace_back().Edit() = {band.Best, band.Worst, Describe(call.Catalogue, band.Rewards), border};
  }
  return answer;
}

// Works from the scores in the store, so it also reaches players who are away. The ranking is
// complete before the loop starts, so erasing a score moves nobody up.
void PayNymphRanks(Call& call) {
  constexpr int datesOfAWeek = 8;  // it begins and ends on a Monday
  for (int rank = 0; const NymphPlace& place : NymphRanking(call, datesOfAWeek)) {
    rank++;
    // Sample players have no score to find, but were counted, so they hold their places without a
    // gift. A score that is paid is also gone, and a later run passes its player over.
    if (!call.Store.Find<NymphScore>(place.UserId)) continue;
    call.Store.Erase<NymphScore>(place.UserId);
    for (const NymphBandRow& band : call.Catalogue.All<NymphBandRow>()) {
      if (rank < band.Best || rank > band.Worst) continue;
      for (const Thing& reward : band.Rewards) {
        SendGift(call.For(place.UserId), reward, call.Catalogue.Text("event.rank_gift", {rank}));
      }
    }
  }
}
const OnWorldWeek nymphWeek(PayNymphRanks);

const ActionTable nymphActions{{Define::Api::NymphEventAction::Root, GetNymphTop},
                               {Define::Api::NymphEventAction::GetRankingList, GetNymphRanking},
                               {Define::Api::NymphEventAction::GetRankingRewardList, GetNymphRankRewards}};

// {"NymphPoints": 1500}, as if they had been won.
void AddNymphPoints(Call& call, const int& points) {
  // Unlike Settle this asks for no period, so the points rank at any hour. The three steps serve
  // the shop, the missions and the ranking, and have to stay together.
  Grant(call, Tears(points));
  Count(call, Counter::EventPoint, points);
  call.Edit<NymphScore>().Points += points;
}
const ControlOrder nymphPointOrder("NymphPoints", AddNymphPoints);

}  // namespace

}  // namespace server
