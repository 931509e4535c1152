// コトコトのおなべ: the stages drop fragments, of which the player puts runes together.
#include <set>

#include "game/core/define/Api.h"
#include "game/net/records/Common.h"
#include "game/net/records/Events.h"
#include "server/chat/Chat.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/Dice.h"
#include "server/core/Situation.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Runes.h"
#include "server/core/tables/RuneEffectRow.h"
#include "server/event/EventRules.h"
#include "server/mission/Missions.h"
#include "server/quest/QuestRows.h"

namespace server {

namespace {

// The length is also the limit of slots. A rune with both subs costs 3 + 2 + 1 = 6 fragments.
constexpr int FragmentsBySlot[]{3, 2, 1};  // the main effect, then the subs

// One row for a rarity that can come out. GenerateRune draws by one of the two weights, the second
// if a drug is spent.
struct WorkshopOddsRow {
  RarityKind Id{};
  int Weight = 0, WeightWithDrug = 0;
  FIELDS(Id, Weight, WeightWithDrug)
};
const Table<WorkshopOddsRow> workshopOddsTable("event/workshop_odds");

// Id has to name a chapter of QuestKind::RuneEvent, as the name and the stages are looked up by
// it. The order of the rows gives the chapters their numbers.
struct WorkshopChapterRow {
  std::string Id, Background;
  FIELDS(Id, Background)
};
const Table<WorkshopChapterRow> workshopChapterTable("event/workshop_chapters");

// No reading of its opening is reported, so it counts as seen once it was sent as due.
struct WorkshopVisits {
  bool HasOpened = false;
  FIELDS(HasOpened)
};
// Players of this situation have the opening behind them, so their first visit does not report it
// as due.
const SituationShare workshopOpened({.Of = "settled",
                                     .Build = [](Call& call) { call.Edit<WorkshopVisits>().HasOpened = true; }});

Thing StrongDrug() { return Things::Of(ThingKind::Drug, 1); }

// Keeps the ScheduleByClock of EventRules, which is InPeriod at any hour, so the clock brings no
// counting time on Monday. What it adds are the fragments.
class WorkshopRules : public EventRules {
public:
  WorkshopRules() : EventRules(QuestKind::RuneEvent) {}

  std::vector<Drop> Drops(Call& call, const QuestStageRow& stage) const override {
    std::vector<Drop> drops = EventRules::Drops(call, stage);
    // One more drop, ahead of the others, with each kind of fragment as a choice. The amount is
    // the same for all of them: level 25 gives 3 + 2 = 5. The reference holds because nothing more
    // is inserted into drops.
    Drop& fragments = *drops.emplace(drops.begin());
    const int amount = 3 + EncounterOf(call, stage).Level / 10;
    for (const Thing& kind : ThingsOfKind(call.Catalogue, ThingKind::Fragment)) {
      fragments.Choices.push_back(kind.WithAmount(amount));
    }
    return drops;
  }
};
const WorkshopRules workshopRules;

Rec<RuneEventItemInfoResponse> WorkshopStockOf(Call& call) {
  RuneEventItemInfoResponse stock{.StrongDrug = DescribeOwned(call, StrongDrug())};
  for (const RuneEffectRow& effect : call.Catalogue.All<RuneEffectRow>()) {
    // A fragment has the id of its effect, and GenerateRune relies on the same when it turns
    // fragments into effects. Effects without a fragment in hand are listed too.
    Rec<CommonItemResponse> owned = DescribeOwned(call, Things::Of(ThingKind::Fragment, effect.Id));
    stock.TotalRuneFragmentAmount += owned->Amount;
    stock.RuneFragmentList.emplace_back().Edit() = {
        owned, effect.EffectKind(), IconOf(call.Catalogue, Things::Rune(RuneIdOf(effect.Id, RarityKind::R)))};
  }
  return Rec<RuneEventItemInfoResponse>::New(std::move(stock));
}

RuneEventTopResponse GetWorkshopTop(Call& call) {
  workshopRules.RequireReachable(call);
  RuneEventTopResponse top{.QuestId = workshopRules.QuestId(),
                           .ScheduleKind = workshopRules.Schedule(call),
                           .EventEndTime = workshopRules.EndTime(call),
                           .TopGraphicAssetName = "ui--quest--4--top_graphic",
                           .ItemInfo = WorkshopStockOf(call),
                           .MissionCategoryList = DescribeMissionCategories(call, "rune"),
                           .OpeningEpisode = Rec<EpisodeEpisodeResponse>::New(
                               {.EpisodeId = "1", .EpisodeAssetName = "episode--rune--1_1", .IsAvailable = true}),
                           .IsFirstTime = !call.Mine<WorkshopVisits>().HasOpened,
                           .Caution = call.Catalogue.Text("workshop.caution")};
  // Set only after the answer was built, or the very first visit would be told that the opening is
  // already seen.
  if (top.IsFirstTime) call.Edit<WorkshopVisits>().HasOpened = true;
  top.MissionButton = MissionButtonOf(top.MissionCategoryList);
  for (const WorkshopChapterRow& row : call.Catalogue.All<WorkshopChapterRow>()) {
    const QuestChapterRow& chapter = QuestChapterOf(call.Catalogue, QuestKind::RuneEvent, row.Id);
    // Taken before the row is added, so the first chapter is 1.
    int number = static_cast<int>(top.ChapterList.size()) + 1;
    top.ChapterList.emplace_back().Edit() = {row.Id, number, chapter.Name, row.Background,
                                             workshopRules.DescribeStages(call, chapter)};
  }
  return top;
}

RuneEventGetRuneGenerateInfoResponse GetWorkshopGenerator(Call& call) {
  workshopRules.RequireReachable(call);
  return {.ItemInfo = WorkshopStockOf(call),
          .ItemConsumeAmount = Rec<RuneEventItemConsumeAmountResponse>::New(
              {FragmentsBySlot[0], FragmentsBySlot[1], FragmentsBySlot[2]}),
          .BgAssetName = "ui--quest--4--workshop",
          .FrontAssetName = "ui--quest--4--workshop_front",
          .GeneratorAssetName = "rune_generator",
          .EndDateTime = workshopRules.EndTime(call)};
}

RuneEventGenerateRuneResponse GenerateRune(Call& call, const RuneEventGenerateRuneRequest& request) {
  workshopRules.RequireReachable(call);
  auto slots = request.SubConsumeList;
  // The main item goes to the front, so index 0 is its slot in the prices and in effects, and the
  // list has an entry even without subs.
  slots.insert(slots.begin(), request.MainConsumeItem);
  // Keeps the index into FragmentsBySlot in range: at most two subs beside the main item.
  Require(slots.size() <= std::size(FragmentsBySlot), "there are not so many slots");
  std::vector<int> effects;
  for (const auto& item : slots) {
    Require(item->MoukoKind == ThingKind::Fragment, "that is no fragment");
    // The number of effects so far is the index of this slot, so the effect may be added only
    // after the spending. The request gives kind and id; the amount is set here.
    Spend(call, {item->MoukoKind, item->MoukoId, FragmentsBySlot[effects.size()]});
    effects.push_back(call.Catalogue.Get<RuneEffectRow>(item->MoukoId).Id);
  }
  // A set drops repeats: effects 4, 7, 4 leave two of three, and the request is refused.
  Require(std::set(effects.begin(), effects.end()).size() == effects.size(), "a kind lies in two slots");
  Require(!call.Catalogue.Get<RuneEffectRow>(effects.front()).GivesElement(), "an element is no main effect");
  if (request.IsUseStrongDrug) Spend(call, StrongDrug());

  // A pointer to the column, so one draw serves with and without the drug.
  auto weight = request.IsUseStrongDrug ? &WorkshopOddsRow::WeightWithDrug : &WorkshopOddsRow::Weight;
  // The dice decide the rarity alone; the effect is that of the main slot.
  int runeId = RuneIdOf(effects.front(), call.Dice().OneOf(call.Catalogue.All<WorkshopOddsRow>(), weight).Id);
  OwnedRune rune = AddRune(call, {.RuneId = runeId, .SubEffects = {effects.begin() + 1, effects.end()}});
  Count(call, Counter::RuneMake);
  if (RarityOfRune(runeId) == RarityKind::UR) AnnounceRune(call, rune);
  Rec<CommonItemResponse> made = Describe(call.Catalogue, Things::Rune(runeId));
  made.Edit().RuneDetail = DescribeRune(call, rune);
  return {made};
}

// The handlers call RequireReachable themselves, before anything else, and a new one has to do the
// same.
const ActionTable workshopActions{{Define::Api::RuneEventAction::Root, GetWorkshopTop},
                                  {Define::Api::RuneEventAction::GetRuneGenerateInfo, GetWorkshopGenerator},
                                  {Define::Api::RuneEventAction::GenerateRune, GenerateRune}};

}  // namespace

}  // namespace server
