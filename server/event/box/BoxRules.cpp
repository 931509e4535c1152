/*
 * Sets the terms of the box event's stages and carries the damage done to a boss from one fight to
 * the next. Admit takes the price, counts the play and stores the ticket bonus of the deck; Plan
 * puts the boss back at its remaining HP; Settle pays the bonus and records how the fight left the
 * boss. Costs, limits and bonus cards come from tables, while boss state and bonus are kept per
 * player, and the bosses are reset with the player's week. DescribeChapter shows these same
 * records to the client.
 */
#include "server/event/box/BoxRules.h"

#include <algorithm>

#include "game/net/records/Common.h"
#include "server/core/Call.h"
#include "server/core/Clock.h"
#include "server/core/ControlOrder.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Decks.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Progress.h"
#include "server/core/tables/CardRow.h"
#include "server/story/Episodes.h"

namespace server {

const BoxRules boxRules;

namespace {

// What a stage has beyond its row of quest_stages.csv.
struct BoxStageRow {
  std::string Id;
  std::string Grade;  // of a boss
  int Cores = 0;      // that a fight costs
  int PlaysADay = 0;  // 0: any number
  int FromDay = 0;    // of the week: 0 is Monday

  // Terms may be given only for a stage that exists in this event.
  void Check(const Catalogue& catalogue) const { QuestStageOf(catalogue, QuestKind::BoxGacha, Id); }
  FIELDS(Id, Grade, Cores, PlaysADay, FromDay)
};
const Table<BoxStageRow> boxStageTable("box/stages");

struct BoxBonusRow {
  int Id = 0;       // a card
  int Percent = 0;  // more tickets, for each in the deck
  CardSpecialEffectKind Mark{};

  void Check(const Catalogue& catalogue) const { catalogue.Get<CardRow>(Id); }
  FIELDS(Id, Percent, Mark)
};
const Table<BoxBonusRow> boxBonusTable("box/bonus_cards");

// All zeros describe an untouched boss, so a missing record and a default one mean the same.
struct BoxBoss {
  int Hp = 0;      // 0: all
  int Fights = 0;  // since it last stood up
  int Defeats = 0;
  FIELDS(Hp, Fights, Defeats)
};

struct BoxBosses {
  std::map<std::string, BoxBoss> ByStage;
  FIELDS(ByStage)
};

// Of the deck that began the last battle.
struct BoxDeckBonus {
  // Stored because the deck number comes with the request to begin, and Settle is not given it.
  int Percent = 0;
  FIELDS(Percent)
};

// A stage without a row costs nothing, has no daily limit and opens with the week. The fallback is
// static because a reference to it is returned.
const BoxStageRow& TermsOf(const Catalogue& catalogue, const QuestStageRow& stage) {
  static const BoxStageRow none;
  const BoxStageRow* terms = catalogue.Find<BoxStageRow>(stage.StageId());
  return terms ? *terms : none;
}

// Returns a copy and adds no entry for a boss that has not been fought.
BoxBoss BossOf(Call& call, const QuestStageRow& stage) {
  const auto& bosses = call.Mine<BoxBosses>().ByStage;
  auto found = bosses.find(stage.StageId());
  return found != bosses.end() ? found->second : BoxBoss();
}

std::string PlayCounterOf(const BoxStageRow& terms) { return "box:" + terms.Id; }

// Empty means no limit, while 0 means that today's plays are used up, and callers have to keep the
// two apart. With 3 plays a day and 1 counted, 2 are left.
std::optional<int> PlaysLeft(Call& call, const BoxStageRow& terms) {
  if (terms.PlaysADay == 0) return {};
  return std::max(terms.PlaysADay - CountOf(call, PlayCounterOf(terms), Period::Day), 0);
}

// Counts whole days from the start of the week's first day: 2 gives Wednesday, at the hour when a
// day begins.
engine::DateTime StartOf(Call& call, const BoxStageRow& terms) {
  return Calendar(call.Calendar.WeekStart).DayStart + engine::TimeSpan::FromDays(terms.FromDay);
}

// Adds up the percents card by card: 20 and 30 make 50. A slot whose id finds no owned card, or a
// card without a bonus, adds nothing.
int BonusOfDeck(Call& call, int deckNumber) {
  int percent = 0;
  for (int userCardId : DeckOf(call, deckNumber).Cards) {
    const OwnedCard* card = call.Mine<CardBox>().Find(userCardId);
    if (const BoxBonusRow* bonus = card ? call.Catalogue.Find<BoxBonusRow>(card->CardId) : nullptr)
      percent += bonus->Percent;
  }
  return percent;
}

// One entry for each reward.
std::vector<Rec<CommonItemResponse>> GrantBonuses(Call& call, const std::vector<Rec<CommonItemResponse>>& rewards) {
  std::vector<Thing> bonuses;
  for (const auto& reward : rewards) {
    int percent = reward->MoukoKind == ThingKind::BoxTicket ? call.Mine<BoxDeckBonus>().Percent : 0;
    // Rounded down: 5 tickets at 30% give 1 more. Other rewards get an entry of 0 tickets, which
    // keeps the bonuses in step with the rewards.
    bonuses.push_back(Things::Of(ThingKind::BoxTicket, 1, reward->Amount * percent / 100));
  }
  return Grant(call, bonuses);
}

// Fights and defeats are forgotten along with the HP.
const OnPlayerWeek newBoxBosses([](Call& call) { call.Store.Erase<BoxBosses>(call.UserId()); });

// {"BoxBoss": {"Stage": "2_1_1", "Hp": 1}}, as if it had been worn down.
struct BoxBossOrder {
  std::string Stage;
  int Hp = 0;
  FIELDS(Stage, Hp)
};
// Changes the HP alone and leaves fights and defeats as they are. An HP of 0 makes the boss whole
// again.
void WearBoxBoss(Call& call, const BoxBossOrder& order) { call.Edit<BoxBosses>().ByStage[order.Stage].Hp = order.Hp; }
const ControlOrder boxBossOrder("BoxBoss", WearBoxBoss);

}  // namespace

void BoxRules::RequireEvent(Call& call, const std::string& questId) const {
  RequireReachable(call);
  Require(questId == QuestId(), "there is no such event");
}

std::vector<const QuestStageRow*> BoxRules::StagesOf(Call& call, const std::string& chapterId) const {
  return Stages(call, QuestChapterOf(call.Catalogue, QuestKind::BoxGacha, chapterId), QuestDifficultyKind::Normal);
}

std::vector<Rec<BoxGachaEventStageResponse>> BoxRules::DescribeChapter(Call& call, const std::string& chapterId) const {
  std::vector<Rec<BoxGachaEventStageResponse>> records;
  for (const QuestStageRow* stage : StagesOf(call, chapterId)) {
    const BoxStageRow& terms = TermsOf(call.Catalogue, *stage);
    // The reference holds until the next stage is added, as the list may then move its records.
    BoxGachaEventStageResponse& record = records.emplace_back().Edit();
    record = {
        .Stage = DescribeStage(call, *stage), .DifficultyText = terms.Grade, .ConsumeBossTicketCount = terms.Cores};
    // Left unset where there is no limit, so a 0 on the page means that today's plays are gone.
    if (auto plays = PlaysLeft(call, terms)) record.RemainPlayCount = std::to_string(*plays);
    if (terms.FromDay > 0) record.StageStartDateTime = TimeText(StartOf(call, terms));
    if (!stage->IsBoss) continue;
    BoxBoss boss = BossOf(call, *stage);
    // The boss is the first rival of the first wave, in this week's form of the encounter.
    record.TotalHp = EncounterOf(call, *stage).Waves(call.Catalogue, call.Calendar.Week).front().front().Mhp;
    record.CurrentHp = boss.Hp > 0 ? boss.Hp : record.TotalHp;
    record.DefeatedCount = boss.Defeats;
  }
  return records;
}

// Names the first stage that waits for another to be cleared, or returns nothing if none does. It
// asks the base rule by name: with the override, a boss whose plays are used up would be reported
// as waiting for a stage that is long cleared. A closed stage needs an After to point to.
std::string BoxRules::NextCondition(Call& call, const std::string& chapterId) const {
  for (const QuestStageRow* stage : StagesOf(call, chapterId)) {
    if (EventRules::IsReleased(call, *stage)) continue;
    const QuestStageRow& before = QuestStageOf(call.Catalogue, stage->Kind, stage->After);
    return "「" + before.Name + "」をクリアすると「" + stage->Name + "」が開きます";
  }
  return "";
}

// Looks at the first boss alone, again by the base rule, so the way to the bosses stays open on
// days when that boss cannot be fought. The chapter has to have at least one stage.
bool BoxRules::IsBossEnabled(Call& call) const {
  return EventRules::IsReleased(call, *StagesOf(call, BossChapterId).front());
}

bool BoxRules::IsReleased(Call& call, const QuestStageRow& stage) const {
  const BoxStageRow& terms = TermsOf(call.Catalogue, stage);
  // A stage without a limit passes the last test, since an empty optional is not equal to 0.
  return EventRules::IsReleased(call, stage) && call.Now >= StartOf(call, terms) && PlaysLeft(call, terms) != 0;
}

// Only an episode that is open again this week but was read before loses its reward list; battles
// and cleared stages stay as the base describes them.
Rec<QuestSelectorStageResponse> BoxRules::DescribeStage(Call& call, const QuestStageRow& stage) const {
  Rec<QuestSelectorStageResponse> record = EventRules::DescribeStage(call, stage);
  // The episode is to be cleared each week, but pays only once.
  if (!stage.IsBattle() && !record->HasCleared && HasRead(call, stage.Episode(call.Catalogue)))
    record.Edit().FirstRewardList.clear();
  return record;
}

// Lists the whole table, whether or not the player owns the cards.
std::vector<Rec<CardSpecialEffectCardResponse>> BoxRules::SpecialEffectCards(Call& call) const {
  std::vector<Rec<CardSpecialEffectCardResponse>> cards;
  for (const BoxBonusRow& bonus : call.Catalogue.All<BoxBonusRow>()) {
    cards.emplace_back().Edit() = {
        bonus.Id,
        {Rec<CardSpecialEffectResponse>::New({"福引券 +" + std::to_string(bonus.Percent) + "%"})},
        bonus.Mark,
        call.Catalogue.Get<QuestKindRow>(QuestKind::BoxGacha).Name};
  }
  return cards;
}

void BoxRules::Admit(Call& call, const QuestStageRow& stage, const QuestSelectorInitializeStageRequest& request) const {
  // Comes first, so that a stage the base refuses costs no tickets and no play.
  EventRules::Admit(call, stage, request);
  // Episodes cost nothing here and leave the stored bonus of the last battle alone.
  if (!stage.IsBattle()) return;
  const BoxStageRow& terms = TermsOf(call.Catalogue, stage);
  if (terms.Cores > 0) Spend(call, Things::Of(ThingKind::BossTicket, 1, terms.Cores));
  if (terms.PlaysADay > 0) Count(call, PlayCounterOf(terms));
  // Written for every battle, even as 0, or the bonus of an earlier deck would be paid for this
  // one.
  call.Edit<BoxDeckBonus>().Percent = BonusOfDeck(call, request.DeckNumber);
}

BattlePlan BoxRules::Plan(Call& call, const QuestStageRow& stage, Party allies) const {
  BattlePlan plan = EventRules::Plan(call, stage, std::move(allies));
  // For an untouched boss this passes 0, which in BoxBoss stands for full HP.
  if (stage.IsBoss) plan.Waves.front().front().StartHp = BossOf(call, stage).Hp;
  return plan;
}

BattleResultResponse BoxRules::Settle(Call& call, const QuestStageRow& stage, const BattlePlan& plan,
                                      const BattleOutcome& outcome) const {
  // Has to run first, as the bonus tickets are worked out from the victory rewards in its result.
  BattleResultResponse result = EventRules::Settle(call, stage, plan, outcome);
  if (!stage.IsBoss) return result;
  // A copy from before this fight: the challenge count and the new record are both built on it.
  BoxBoss boss = BossOf(call, stage);
  result.BoxGachaEventBattleResult.Edit() = {
      .BossName = stage.Name,
      .DifficultyText = TermsOf(call.Catalogue, stage).Grade,
      .BossMaxHp = plan.Waves.front().front().Mhp,
      .BossRemainHp = outcome.RivalHp,
      .ChallengeCount = boss.Fights + 1,
      .AdditionalVictoryRewardList = GrantBonuses(call, result.QuestBattleResult->VictoryRewardList)};
  // A battle begun in one week and ended in the next still pays and shows its result, but must not
  // wear down the new week's boss.
  if (plan.Week == call.Calendar.Week) {
    // A win stands the boss up again with full HP, no fights and one more defeat. After a third
    // fight that leaves 700 HP, the record holds 700, 3 fights and the same defeats, and the next
    // Plan starts from 700.
    call.Edit<BoxBosses>().ByStage[stage.StageId()] = outcome.IsWon()
                                                          ? BoxBoss{.Defeats = boss.Defeats + 1}
                                                          : BoxBoss{outcome.RivalHp, boss.Fights + 1, boss.Defeats};
  }
  return result;
}

}  // namespace server
