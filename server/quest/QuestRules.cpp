/*
 * Takes a quest stage from its listing to its rewards. A request is admitted against the stage's
 * release and price, Fight turns the stage and a deck into a BattlePlan, and when the battle ends
 * SettleQuest finds the stage again by the kind and id in that plan and lets the rules of its kind
 * pay out. The rules objects register themselves by kind in one shared map. The player's last deck
 * and her difficulties are kept in QuestChoices, which listing, fighting and settling all read.
 * Fight charges nothing, so Admit has to come before it wherever the price is due.
 */
#include "server/quest/QuestRules.h"

#include <algorithm>
#include <set>

#include "server/core/Call.h"
#include "server/core/player/Cards.h"
#include "server/core/player/Counters.h"
#include "server/core/player/Decks.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Levels.h"
#include "server/core/player/Progress.h"
#include "server/core/player/Stamina.h"
#include "server/story/Episodes.h"

namespace server {

namespace {

// Plan writes this name into its plans and questBattleRules is built with it. The two must agree,
// or a finished battle would not come back to SettleQuest.
constexpr const char* QuestBattleRules = "quest";
// For each ally who fought, and for the one helper of the day: four allies and a helper gain 4 *
// 10 + 2 = 42 in all by a victory, and nothing by a defeat.
constexpr int BondByVictory = 10, BondByHelp = 2;

struct QuestChoices {
  std::map<std::string, QuestDifficultyKind> Difficulties;  // by ChapterKey
  int DeckNumber = 1;                                       // the last of the usual decks that was used
  FIELDS(Difficulties, DeckNumber)
};

// Chapter ids repeat among the kinds, as both the main story and the dungeons have a chapter "1".
// Without the kind in front, their choices would overwrite each other.
std::string ChapterKey(const QuestChapterRow& chapter) {
  return engine::NameOf(chapter.Kind) + ":" + chapter.ChapterId;
}

CharacterKind CharacterOf(Call& call, int cardId) { return DressLike(call.Catalogue, cardId).Character; }

// Built at the first call, because rules in other source files register while static objects are
// still being made, in no fixed order among files. The map holds plain pointers and owns nothing.
std::map<QuestKind, const QuestRules*>& KnownQuestRules() {
  static std::map<QuestKind, const QuestRules*> rules;
  return rules;
}

BattleResultResponse SettleQuest(Call& call, const BattlePlan& plan, const BattleOutcome& outcome) {
  const QuestStageRow& stage = QuestStageOf(call.Catalogue, plan.Stage.QuestKind, plan.Stage.StageId);
  // The result looks for the stage in its chapter's list, whose difficulty may have changed during a long pause. A new
  // week chooses its own.
  if (plan.Week == call.Calendar.Week) {
    ChooseDifficulty(call, QuestChapterOf(call.Catalogue, stage.Kind, stage.ChapterId), stage.Difficulty);
  }
  return QuestRules::Of(stage.Kind).Settle(call, stage, plan, outcome);
}

// Uses the lookup that gives null, so that a plan whose stage has left the tables is answered with
// false instead of a refusal.
bool KnowsQuest(const Catalogue& catalogue, const BattlePlan& plan) {
  return FindQuestStage(catalogue, plan.Stage.QuestKind, plan.Stage.StageId) != nullptr;
}

const BattleRules questBattleRules(QuestBattleRules, SettleQuest, KnowsQuest);
// Three kinds that follow the tables unchanged. The map keeps their addresses, so such constants
// must live as long as the program.
const QuestRules mainStory(QuestKind::Main), weekdayDungeons(QuestKind::WeekDay), challenges(QuestKind::Challenge);

// Who only lend their dresses to the deck that was used last.
std::vector<CharacterKind> HelpersOf(Call& call, const Party& allies) {
  // A set counts a character once even if several of her dresses are in the deck, and gives a
  // fixed order, on which the choice by day in Settle depends.
  std::set<CharacterKind> helpers;
  // An id of 0 is an empty slot. The deck is read as it is at the settlement, while the allies
  // come from the plan.
  for (int id : DeckOf(call, call.Mine<QuestChoices>().DeckNumber).Cards) {
    if (id != 0) helpers.insert(CharacterOf(call, call.Mine<CardBox>().Get(id).CardId));
  }
  for (const Combatant& ally : allies) helpers.erase(CharacterOf(call, ally.CardId));
  return {helpers.begin(), helpers.end()};
}

// Replaces the name and first rewards that DescribeStage took from the stage, so it must run after
// the record has been filled.
void DescribeReading(const Catalogue& catalogue, const EpisodeRow& episode, QuestSelectorStageResponse& record) {
  record.StageName = record.EpisodeName = episode.Title;
  record.EpisodeChapterId = episode.ChapterId;
  record.EpisodeId = episode.EpisodeId;
  record.EpisodeAssetName = episode.Script;
  record.EpisodeIconAssetName = episode.Icon;
  record.EpisodeSummary = episode.Summary;
  record.FirstRewardList = {Describe(catalogue, episode.Reward)};
}

}  // namespace

QuestRules::QuestRules(QuestKind kind) {
  // The constants are built at start-up, where nothing catches this: a second object for the same
  // kind ends the program at once.
  if (!KnownQuestRules().emplace(kind, this).second) throw std::logic_error("two rules for a kind of quests");
}

const QuestRules& QuestRules::Of(QuestKind kind) {
  // Searched with find, since operator[] would enter a null pointer for an unknown kind.
  auto found = KnownQuestRules().find(kind);
  Require(found != KnownQuestRules().end(), "there is no such kind of quests");
  return *found->second;
}

std::vector<Rec<CardSpecialEffectCardResponse>> QuestRules::AllSpecialEffectCards(Call& call) {
  std::vector<Rec<CardSpecialEffectCardResponse>> cards;
  for (auto& [kind, rules] : KnownQuestRules()) {
    if (rules->IsOffered(call)) std::ranges::copy(rules->SpecialEffectCards(call), std::back_inserter(cards));
  }
  return cards;
}

bool QuestRules::IsOpen(Call& call, const QuestChapterRow& chapter) const {
  // Judged by the Normal stages whatever difficulty is chosen. The chapter needs at least one of
  // them, as front() of an empty list is undefined.
  return IsReleased(call, *Stages(call, chapter, QuestDifficultyKind::Normal).front());
}

// What a player has cleared stays open to her, even if it asks for more today.
bool QuestRules::IsReleased(Call& call, const QuestStageRow& stage) const {
  // The day binds even those who have cleared the stage. Having cleared it replaces only the
  // condition of After.
  return IsItsDay(call, QuestChapterOf(call.Catalogue, stage.Kind, stage.ChapterId)) &&
         (stage.After.empty() || HasCleared(call, stage.Kind, stage.After) ||
          HasCleared(call, stage.Kind, stage.StageId()));
}

std::vector<const QuestStageRow*> QuestRules::Stages(Call& call, const QuestChapterRow& chapter,
                                                     QuestDifficultyKind difficulty) const {
  return chapter.Stages(call.Catalogue, difficulty);
}

std::vector<Drop> QuestRules::Drops(Call& call, const QuestStageRow& stage) const {
  // The level comes from EncounterOf and not from the row, so that a kind which changes its
  // encounter changes its drops with it.
  return stage.IsBattle() ? UsualDrops(call.Catalogue, stage, EncounterOf(call, stage).Level) : std::vector<Drop>();
}

Rec<QuestSelectorStageResponse> QuestRules::DescribeStage(Call& call, const QuestStageRow& stage) const {
  Rec<QuestSelectorStageResponse> described;
  QuestSelectorStageResponse& record = described.Edit();
  record = {.StageId = stage.StageId(),
            .StageNumber = stage.Number,
            .StageName = stage.Name,
            .IsBattle = stage.IsBattle(),
            .IsBossBattle = stage.IsBoss,
            .HasReleased = IsReleased(call, stage),
            .HasCleared = HasCleared(call, stage.Kind, stage.StageId()),
            .Stamina = stage.Stamina,
            .DefaultDeckNumber = call.Mine<QuestChoices>().DeckNumber,
            .FirstRewardList = Describe(call.Catalogue, stage.FirstRewards)};
  if (!stage.Place.empty()) {
    record.SelectUnitBg2dAssetName = call.Catalogue.Get<PlaceRow>(stage.Place).Background;
  }
  if (!stage.IsBattle()) {
    DescribeReading(call.Catalogue, stage.Episode(call.Catalogue), record);
    return described;
  }
  // The waves are joined into one list. The week is passed on as in Plan, so that the list and the
  // battle are made from the same values.
  for (const std::vector<Enemy>& wave : EncounterOf(call, stage).Enemies(call.Catalogue, call.Calendar.Week)) {
    for (const Enemy& enemy : wave) record.EnemyInfoList.push_back(DescribeEnemy(call.Catalogue, enemy));
  }
  return described;
}

void QuestRules::Admit(Call& call, const QuestStageRow& stage,
                       const QuestSelectorInitializeStageRequest& request) const {
  Require(IsReleased(call, stage), "the stage is not open");
  // A stage that is read needs no deck and costs nothing here, so a request with deck 0 passes.
  if (!stage.IsBattle()) return;
  Require(!request.IsDemo, "the stage has no demo");
  Require(KindOfDeck(request.DeckNumber) == DeckKind::Default, "the deck is not for quests");
  // Comes last, so that a refusal by the checks above costs no stamina.
  SpendStamina(call, StaminaKind::Quest, stage.Stamina);
}

// Waves, week and first visit are fixed when the battle starts. Settle later uses the plan's
// allies but reads prices and rewards from the stage.
BattlePlan QuestRules::Plan(Call& call, const QuestStageRow& stage, Party allies) const {
  return {.Rules = QuestBattleRules,
          .Stage = {.QuestKind = stage.Kind,
                    .QuestId = std::to_string(static_cast<int>(stage.Kind)) + "_1",
                    .ChapterId = stage.ChapterId,
                    .StageId = stage.StageId(),
                    .StageName = stage.Name,
                    .ChapterName = QuestChapterOf(call.Catalogue, stage.Kind, stage.ChapterId).Name},
          .Place = stage.Place,
          .Allies = std::move(allies),
          .Waves = EncounterOf(call, stage).Waves(call.Catalogue, call.Calendar.Week),
          .Week = call.Calendar.Week,
          .TurnLimit = stage.TurnLimit,
          .Control = stage.Control,
          .CanRetry = call.Catalogue.Get<QuestKindRow>(stage.Kind).CanRetry,
          .IsBossBattle = stage.IsBoss,
          .IsFirstVisit = !HasCleared(call, stage.Kind, stage.StageId())};
}

BattleResultResponse QuestRules::Settle(Call& call, const QuestStageRow& stage, const BattlePlan& plan,
                                        const BattleOutcome& outcome) const {
  BattleResultResponse result;
  QuestBattleResultResponse& rewards = result.QuestBattleResult.Edit();
  int experience = 0;
  if (outcome.IsWon()) {
    experience = stage.Stamina;
    // True only at the first victory, which keeps the first rewards from being paid twice. With a
    // Stamina of 10 and a FirstExperience of 200, the first victory brings 210 and a later one 10.
    if (MarkCleared(call, stage.Kind, stage.StageId())) {
      experience += stage.FirstExperience;
      rewards.FirstVictoryRewardList = Grant(call, stage.FirstRewards);
    }
    rewards.VictoryRewardList = Grant(call, RollDrops(call, Drops(call, stage)));
    Count(call, Counter::Win);
  }
  // Called with 0 after a defeat too, so that the result still tells the player's level.
  result.UserLvUp = AddExperience(call, experience);
  for (const Combatant& ally : plan.Allies) {
    result.KizunaLvUpList.push_back(
        AddBondExperience(call, CharacterOf(call, ally.CardId), outcome.IsWon() ? BondByVictory : 0));
  }
  // One of those who help has her day.
  const std::vector<CharacterKind> helpers = HelpersOf(call, plan.Allies);
  // The check for an empty list also guards the remainder below against a division by zero.
  if (outcome.IsWon() && !helpers.empty()) {
    // With three helpers, day 7 takes index 1 and day 8 index 2. The same day gives the same one
    // as long as the list is unchanged.
    CharacterKind helper = helpers[static_cast<size_t>(call.Calendar.Day) % helpers.size()];
    result.KizunaLvUpList.push_back(AddBondExperience(call, helper, BondByHelp));
  }
  return result;
}

void QuestRules::Fight(Call& call, const QuestStageRow& stage, int deckNumber, bool isDemo) const {
  RetireOpenBattle(call, BattleKind::Quest);
  BattlePlan plan = Plan(call, stage, PartyOf(call, DeckOf(call, deckNumber)));
  plan.IsDemo = isDemo;
  OpenBattle(call, std::move(plan));
  // Decks of other kinds are not remembered, since this number is offered as the default for
  // quests and decides who helps.
  if (KindOfDeck(deckNumber) == DeckKind::Default) call.Edit<QuestChoices>().DeckNumber = deckNumber;
  // The one that was retired has left its own.
  ChooseDifficulty(call, QuestChapterOf(call.Catalogue, stage.Kind, stage.ChapterId), stage.Difficulty);
}

QuestDifficultyKind DifficultyOf(Call& call, const QuestChapterRow& chapter) {
  auto& chosen = call.Mine<QuestChoices>().Difficulties;
  auto found = chosen.find(ChapterKey(chapter));
  // Its stages may have been taken out since.
  bool isThere = found != chosen.end() && !chapter.Stages(call.Catalogue, found->second).empty();
  return isThere ? found->second : QuestDifficultyKind::Normal;
}

void ChooseDifficulty(Call& call, const QuestChapterRow& chapter, QuestDifficultyKind difficulty) {
  // Stores whatever it is given. Whether such stages exist is looked at in DifficultyOf, when the
  // choice is read.
  call.Edit<QuestChoices>().Difficulties[ChapterKey(chapter)] = difficulty;
}

// The calendar's day 0 is a Monday.
QuestSelectorDayOfWeekKind WeekdayOf(Call& call) {
  // Sunday is 0, so day 0 gives 1 and day 6 gives 0. The second remainder is for days before day
  // 0, as C++ keeps the sign: day -3 gives -2, then 5.
  return static_cast<QuestSelectorDayOfWeekKind>(((call.Calendar.Day + 1) % 7 + 7) % 7);
}

bool IsItsDay(Call& call, const QuestChapterRow& chapter) {
  return chapter.Days.empty() || std::ranges::count(chapter.Days, WeekdayOf(call)) > 0;
}

}  // namespace server
