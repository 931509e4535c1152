// 星見の塔: floors that are climbed in order, for their first rewards alone. The summit opens Hard.
#include "game/core/define/Api.h"
#include "game/net/records/Events.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Progress.h"
#include "server/event/EventRules.h"
#include "server/quest/QuestRows.h"
#include "server/story/Episodes.h"

namespace server {

namespace {

constexpr const char* TowerChapterId = "1";

const QuestChapterRow& TowerOf(Call& call) { return QuestChapterOf(call.Catalogue, QuestKind::Tower, TowerChapterId); }

// Of the chosen difficulty, from the bottom up.
std::vector<const QuestStageRow*> FloorsOf(Call& call) {
  return TowerOf(call).Stages(call.Catalogue, DifficultyOf(call, TowerOf(call)));
}

class TowerRules : public EventRules {
public:
  TowerRules() : EventRules(QuestKind::Tower) {}

  std::vector<Drop> Drops(Call&, const QuestStageRow&) const override { return {}; }

  // The summit is looked up by the difficulty of the stage itself, not by the one now chosen, so a
  // change of choice does not alter which floor counts as last.
  BattlePlan Plan(Call& call, const QuestStageRow& stage, Party allies) const override {
    BattlePlan plan = EventRules::Plan(call, stage, std::move(allies));
    // Compares addresses, so the stage has to be the catalogue's own row; a copy with equal fields
    // would not match.
    if (&stage == TowerOf(call).Stages(call.Catalogue, stage.Difficulty).back())
      plan.LastStartCamera = "last_battle_tower";
    return plan;
  }

  // A difficulty may be chosen once its lowest floor is released; one without floors may not. The
  // top page and the change request both ask here, so what is offered is also what is accepted.
  bool CanSelect(Call& call, QuestDifficultyKind difficulty) const {
    std::vector<const QuestStageRow*> floors = TowerOf(call).Stages(call.Catalogue, difficulty);
    return !floors.empty() && IsReleased(call, *floors.front());
  }
};
const TowerRules towerRules;
const EpisodeGate towerGate(EpisodeStoryKind::Tower, EventRules::IsEpisodeOpen);

// In its largest whole unit.
std::pair<int, std::string> TimeLeftOf(Call& call) {
  // Fractions are dropped at each step: 1500 minutes give 1 day, 1439 give 23 hours, 59 stay 59
  // minutes.
  auto minutes = static_cast<int>((call.Calendar.WeekEnd - call.Now).TotalMinutes());
  if (minutes >= 24 * 60) return {minutes / (24 * 60), "日"};
  if (minutes >= 60) return {minutes / 60, "時間"};
  // Less than a minute, or an end already passed, still shows as 1.
  return {std::max(minutes, 1), "分"};
}

// Gathers the whole top page from the chosen difficulty. The floor numbers start from the bottom
// and are worked out while the stages are listed.
TowerTopResponse GetTowerTop(Call& call) {
  using enum EventEpisodeRole;
  towerRules.RequireReachable(call);
  auto [left, unit] = TimeLeftOf(call);
  TowerTopResponse top{.QuestId = towerRules.QuestId(),
                       .CurrentDifficultyKind = DifficultyOf(call, TowerOf(call)),
                       .ScheduleKind = towerRules.Schedule(call),
                       .EventEndTime = towerRules.EndTime(call),
                       .LeftDateTime = std::to_string(left),
                       .LeftDateTimeUnit = unit,
                       .TopGraphicAssetName = "ui--quest--6--top_graphic",
                       .OpeningEpisode = DescribeEpisode(call, towerRules.Episode(call.Catalogue, Opening)),
                       .EndingEpisode = DescribeEpisode(call, towerRules.Episode(call.Catalogue, Ending)),
                       .EpisodeChapterId = TowerChapterId,
                       .IsFirstTime = towerRules.IsDue(call, Opening),
                       .IsFirstTimeFinish = towerRules.IsDue(call, Ending),
                       .CurrentFloorNumber = 1};
  // Relies on the stages coming from the bottom up, since the last values written to both floor
  // numbers are the ones that stay.
  for (const auto& floor : towerRules.DescribeStages(call, TowerOf(call), top.CurrentDifficultyKind)) {
    // A floor shows its first reward until it is cleared, and is ready when it is open but not yet
    // cleared.
    top.StageList.emplace_back().Edit() = {.Stage = floor,
                                           .IsDisplayFirstReward = !floor->HasCleared,
                                           .IsReady = floor->HasReleased && !floor->HasCleared};
    // With floors 1 to 3 cleared this ends at 4. When the summit is cleared too it stands one past
    // MaxFloorNumber.
    if (floor->HasCleared) top.CurrentFloorNumber = floor->StageNumber + 1;
    top.MaxFloorNumber = floor->StageNumber;
  }
  // Goes through every difficulty, not just the chosen one, so that the player can also go back to
  // one opened earlier.
  for (QuestDifficultyKind difficulty : engine::EnumValues<QuestDifficultyKind>()) {
    if (towerRules.CanSelect(call, difficulty)) top.SelectableDifficultyKindList.push_back(difficulty);
  }
  return top;
}

// The request is checked in full before the choice is stored. DifficultyOf reads that choice, so
// the top page, the enemies and the rewards follow it from the next request on.
void ChangeTowerDifficulty(Call& call, const TowerChangeDifficultyKindRequest& request) {
  towerRules.RequireReachable(call);
  Require(request.QuestKind == QuestKind::Tower && request.QuestId == towerRules.QuestId(), "there is no such tower");
  Require(towerRules.CanSelect(call, request.DifficultyKind), "the summit below is not cleared");
  ChooseDifficulty(call, TowerOf(call), request.DifficultyKind);
}

// Lists all floors of the chosen difficulty, also those still closed. The enemies are taken from
// the same stage description that the top page sends.
TowerGetCaptureInfoResponse GetTowerEnemies(Call& call) {
  towerRules.RequireReachable(call);
  TowerGetCaptureInfoResponse answer;
  for (const QuestStageRow* floor : FloorsOf(call)) {
    answer.CaptureInfoList.emplace_back().Edit() = {floor->Name, towerRules.DescribeStage(call, *floor)->EnemyInfoList};
  }
  return answer;
}

// Reads the rewards from the floor's row, not from the player's progress, so a cleared floor keeps
// its place and its rewards in this list.
TowerGetFirstRewardResponse GetTowerRewards(Call& call) {
  towerRules.RequireReachable(call);
  TowerGetFirstRewardResponse answer;
  for (const QuestStageRow* floor : FloorsOf(call)) {
    answer.FirstRewardFloorList.emplace_back().Edit() = {floor->Name, Describe(call.Catalogue, floor->FirstRewards)};
  }
  return answer;
}

const ActionTable towerActions{{Define::Api::TowerEventAction::Root, GetTowerTop},
                               {Define::Api::TowerEventAction::ChangeDifficultyKind, ChangeTowerDifficulty},
                               {Define::Api::TowerEventAction::GetCaptureInfo, GetTowerEnemies},
                               {Define::Api::TowerEventAction::GetFirstRewardList, GetTowerRewards}};

}  // namespace

}  // namespace server
