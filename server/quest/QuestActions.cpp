/*
 * Answers the client's requests around choosing a quest: the menu, chapters, stages, drops, the
 * weekday schedule, decks, and at last the start of a stage. The handlers look up rows in the
 * catalogue and leave what differs between kinds to the QuestRules of that kind. Most get those
 * rules through UnlockedRules, so that a locked kind is refused before anything is told or
 * changed. The difficulty that ChangeDifficulty stores decides which stages ListStages shows, and
 * the free fights counted for the menu also feed the badge on the home screen.
 */
#include <algorithm>

#include "game/core/define/Api.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "server/battle/samples/SampleBattle.h"
#include "server/core/Action.h"
#include "server/core/Call.h"
#include "server/core/World.h"
#include "server/core/player/HomeButtons.h"
#include "server/core/player/Inventory.h"
#include "server/core/player/Progress.h"
#include "server/mission/Missions.h"
#include "server/quest/QuestRules.h"
#include "server/quest/RecommendedDecks.h"
#include "server/story/Episodes.h"

namespace server {

namespace {

// Tell the client in which of its two lists a quest kind stands; events go among the banners.
constexpr int ButtonList = 1, BannerList = 2;

// Refuses a kind that the player has not reached.
const QuestRules& UnlockedRules(Call& call, QuestKind kind) {
  // A row without an unlock is open from the start.
  const std::string& unlock = call.Catalogue.Get<QuestKindRow>(kind).Unlock;
  if (!unlock.empty()) RequireUnlocked(call, unlock);
  return QuestRules::Of(kind);
}

// The dungeons of today come first, and of those the open ones: the weekday screen opens on the first.
std::vector<const QuestChapterRow*> ChaptersOf(Call& call, QuestKind kind) {
  // Pointers into the catalogue's own rows, so sorting them moves no row.
  std::vector<const QuestChapterRow*> chapters;
  for (const QuestChapterRow& chapter : call.Catalogue.All<QuestChapterRow>()) {
    if (chapter.Kind == kind) chapters.push_back(&chapter);
  }
  // The second partition outweighs the first, and both keep the order within a group. With A
  // closed on another day, B closed today and C open today, the first gives B, C, A and the second
  // C, B, A.
  if (kind == QuestKind::WeekDay) {
    std::ranges::stable_partition(chapters, [&](auto* chapter) { return IsItsDay(call, *chapter); });
    std::ranges::stable_partition(chapters, [&](auto* chapter) { return QuestRules::Of(kind).IsOpen(call, *chapter); });
  }
  return chapters;
}

// A friend at her own place, elsewhere the chief of the last battle.
Rec<QuestSelectorMonsterIconResponse> BossIconOf(Call& call, const QuestRules& rules, const QuestChapterRow& chapter) {
  if (!chapter.Face.empty()) return Rec<QuestSelectorMonsterIconResponse>::New({chapter.Face});
  std::vector<const QuestStageRow*> stages = rules.Stages(call, chapter, QuestDifficultyKind::Normal);
  // A stage that is an episode has no enemies to show, so the chief comes from the last stage with
  // a battle.
  std::erase_if(stages, [](const QuestStageRow* stage) { return !stage->IsBattle(); });
  // A chapter of episodes alone gets an empty icon; without this, back() would read from an empty
  // list.
  if (stages.empty()) return {};
  // The week goes in as well, so the chief is asked for as of the current one.
  const Enemy chief = rules.EncounterOf(call, *stages.back()).Chief(call.Catalogue, call.Calendar.Week);
  return Rec<QuestSelectorMonsterIconResponse>::New({chief.IconAssetName(), chief.Row->IsBoss});
}

bool CanSelect(Call& call, const QuestRules& rules, const QuestChapterRow& chapter, QuestDifficultyKind difficulty) {
  std::vector<const QuestStageRow*> stages = rules.Stages(call, chapter, difficulty);
  // Normal can be chosen even if it has no stages. A higher grade needs at least one, and the
  // first of them must be released; the check for empty keeps front() valid.
  return difficulty == QuestDifficultyKind::Normal || (!stages.empty() && rules.IsReleased(call, *stages.front()));
}

// None for a kind that the menu does not show or keeps locked.
int FreeFightsIn(Call& call, const QuestKindRow& row) {
  bool isUnlocked = row.Unlock.empty() || IsUnlocked(call, row.Unlock);
  // The rules are asked for their free fights only when the kind is both unlocked and offered, so
  // the sum on the home screen counts no fight that she cannot reach.
  return isUnlocked && QuestRules::Of(row.Id).IsOffered(call) ? QuestRules::Of(row.Id).FreeFightsToday(call) : 0;
}

// One number for all kinds together, while the quest menu shows the same count kind by kind.
void CallToFreeFights(Call& call, HomeButtonsResponse& buttons) {
  int fights = 0;
  for (const QuestKindRow& row : call.Catalogue.All<QuestKindRow>()) fights += FreeFightsIn(call, row);
  buttons.Quest.Edit().BadgeText = BadgeText(fights);
}
const OnHomeButtons questBadge(CallToFreeFights);

QuestSelectorGetQuestListResponse ListQuests(Call& call) {
  QuestSelectorGetQuestListResponse answer;
  // The order of the enum is the order of the menu. A kind without a row is passed over, so Find
  // is used here and not Get.
  for (QuestKind kind : engine::EnumValues<QuestKind>()) {
    const QuestKindRow* row = call.Catalogue.Find<QuestKindRow>(kind);
    if (!row || !QuestRules::Of(kind).IsOffered(call)) continue;
    // Starts as enabled; a kind with an unlock may be locked in the next step, which has to come
    // before the button is copied into the list.
    CommonButtonResponse button{.StateKind = CommonButtonStateKind::Enabled,
                                .BadgeText = BadgeText(FreeFightsIn(call, *row)),
                                .TransitionCode = row->TransitionCode};
    if (!row->Unlock.empty()) LockUntilUnlocked(call, row->Unlock, button);
    answer.QuestInformationList.emplace_back().Edit() = {static_cast<int>(kind), row->IsEvent ? BannerList : ButtonList,
                                                         row->Name, row->Banner,
                                                         Rec<CommonButtonResponse>::New(button)};
  }
  return answer;
}

// Of the weekday dungeons only those of today: the schedule tells of the others.
QuestSelectorGetChapterListResponse ListQuestChapters(Call& call, const QuestSelectorGetChapterListRequest& request) {
  const QuestRules& rules = UnlockedRules(call, request.QuestKind);
  QuestSelectorGetChapterListResponse answer{.DayOfWeekKind = WeekdayOf(call)};
  for (const QuestChapterRow* chapter : ChaptersOf(call, request.QuestKind)) {
    // A dungeon of today that is closed stays in the list and is marked as not open.
    if (!IsItsDay(call, *chapter)) continue;
    answer.ChapterList.emplace_back().Edit() = {chapter->ChapterId, chapter->ChapterId, chapter->Name,
                                                BossIconOf(call, rules, *chapter), rules.IsOpen(call, *chapter)};
  }
  return answer;
}

QuestSelectorGetStageListResponse ListStages(Call& call, const QuestSelectorGetStageListRequest& request) {
  // The result of a sample battle asks for its neighbours too.
  if (request.ChapterId == SampleChapterId && call.World.IsForDevelopment) {
    // Answered before the chapter is looked up, since that lookup throws for an id that no row
    // has. The list of stages stays empty.
    return {.CurrentDifficultyKind = QuestDifficultyKind::Normal};
  }
  const QuestRules& rules = UnlockedRules(call, request.QuestKind);
  const QuestChapterRow& chapter = QuestChapterOf(call.Catalogue, request.QuestKind, request.ChapterId);
  // The grade comes from what is stored for the player and this chapter, and the stages below are
  // those of that grade alone.
  QuestSelectorGetStageListResponse answer{.CurrentDifficultyKind = DifficultyOf(call, chapter)};
  for (const QuestStageRow* stage : rules.Stages(call, chapter, answer.CurrentDifficultyKind)) {
    answer.StageList.push_back(rules.DescribeStage(call, *stage));
  }
  // Tried grade by grade, so the client offers just those that ChangeDifficulty would accept: both
  // ask CanSelect.
  for (QuestDifficultyKind difficulty : engine::EnumValues<QuestDifficultyKind>()) {
    if (CanSelect(call, rules, chapter, difficulty)) answer.SelectableDifficultyKindList.push_back(difficulty);
  }
  return answer;
}

void ChangeDifficulty(Call& call, const QuestSelectorChangeDifficultyKindRequest& request) {
  const QuestChapterRow& chapter = QuestChapterOf(call.Catalogue, request.QuestKind, request.ChapterId);
  // Checked before anything is stored, for ListStages later shows the stored grade without asking
  // again. A locked kind is refused here too, through UnlockedRules.
  Require(CanSelect(call, UnlockedRules(call, request.QuestKind), chapter, request.DifficultyKind),
          "the grade below is not cleared");
  ChooseDifficulty(call, chapter, request.DifficultyKind);
}

QuestSelectorGetRewardListResponse ListChapterDrops(Call& call, const QuestSelectorGetRewardListRequest& request) {
  const QuestRules& rules = UnlockedRules(call, request.QuestKind);
  const QuestChapterRow& chapter = QuestChapterOf(call.Catalogue, request.QuestKind, request.ChapterId);
  // The drops of all stages are gathered first and merged once, so a thing that two stages drop is
  // listed once. Bells of 500 in one and 800 in the other show as 800.
  std::vector<Drop> drops;
  for (const QuestStageRow* stage : rules.Stages(call, chapter, request.DifficultyKind)) {
    std::ranges::move(rules.Drops(call, *stage), std::back_inserter(drops));
  }
  return {Describe(call.Catalogue, PossibleDrops(std::move(drops)))};
}

QuestSelectorGetWeekdayQuestInformationListResponse ListWeekdaySchedule(Call& call) {
  const QuestRules& rules = UnlockedRules(call, QuestKind::WeekDay);
  QuestSelectorGetWeekdayQuestInformationListResponse answer;
  // Here the dungeons of other days stay in, unlike in ListQuestChapters; those of today still
  // tend to the front through ChaptersOf.
  for (const QuestChapterRow* chapter : ChaptersOf(call, QuestKind::WeekDay)) {
    QuestSelectorWeekdayQuestInformationResponse& dungeon = answer.WeekDayQuestInformationList.emplace_back().Edit();
    // Sets the whole record, its two lists included, so it has to come before the loops that fill
    // them.
    dungeon = {chapter->ChapterId, chapter->Name, BossIconOf(call, rules, *chapter), rules.IsOpen(call, *chapter)};
    for (QuestSelectorDayOfWeekKind day : chapter->Days)
      dungeon.ReleaseWeekOfDayList.emplace_back().Edit() = {day, true};
    // Only the Normal grade is told, with one entry for each stage under its number.
    for (const QuestStageRow* stage : rules.Stages(call, *chapter, QuestDifficultyKind::Normal)) {
      dungeon.StageRewardList.emplace_back().Edit() = {
          stage->Number, Describe(call.Catalogue, PossibleDrops(rules.Drops(call, *stage)))};
    }
  }
  return answer;
}

QuestSelectorGetChapterMissionCategoryListResponse ListChallengeMissions(Call& call) {
  QuestSelectorGetChapterMissionCategoryListResponse answer;
  for (const QuestChapterRow* chapter : ChaptersOf(call, QuestKind::Challenge)) {
    // Missions are tied to a chapter by this name alone: for a chapter with the id 3 it is
    // "challenge:3". A chapter with several categories gets several entries.
    for (auto& category : DescribeMissionCategories(call, "challenge:" + chapter->ChapterId)) {
      answer.ChapterMissionCategoryList.emplace_back().Edit() = {chapter->ChapterId, category};
    }
  }
  return answer;
}

QuestSelectorGetRecommendDeckListResponse ListDecksForStage(Call& call,
                                                            const QuestSelectorGetRecommendDeckListRequest& request) {
  const QuestStageRow& stage = QuestStageOf(call.Catalogue, request.QuestKind, request.StageId);
  // An episode has no encounter to recommend a deck against, so it is refused before the rules are
  // asked for one.
  Require(stage.IsBattle(), "the stage is no battle");
  // The stage's kind equals the requested one, since the lookup matches by kind.
  return {RecommendDecks(call, UnlockedRules(call, stage.Kind).EncounterOf(call, stage))};
}

QuestSelectorGetSpecialEffectCardListResponse ListSpecialEffectCards(
    Call& call, const QuestSelectorGetSpecialEffectCardListRequest& request) {
  return {UnlockedRules(call, request.QuestKind).SpecialEffectCards(call)};
}

// The order matters: the kind must be unlocked and the stage must exist before an open battle is
// ended, and Admit has its say before the new one begins.
void InitializeStage(Call& call, const QuestSelectorInitializeStageRequest& request) {
  const QuestRules& rules = UnlockedRules(call, request.QuestKind);
  const QuestStageRow& stage = QuestStageOf(call.Catalogue, request.QuestKind, request.StageId);
  // The battle menu's way home leaves one open, and its end may change what is admitted.
  if (stage.IsBattle()) RetireOpenBattle(call, BattleKind::Quest);
  rules.Admit(call, stage, request);
  // A battle starts at once with the chosen deck. An episode is only noted as offered here; the
  // stage is cleared when the episode has been read.
  stage.IsBattle() ? rules.Fight(call, stage, request.DeckNumber, request.IsDemo)
                   : NoteOffer(call, stage.Episode(call.Catalogue));
}

namespace Selector = Define::Api::QuestSelectAction;

// A handler may do without a request, as ListQuests does, or without an answer, as
// ChangeDifficulty does.
const ActionTable questActions{
    {Selector::GetQuestList, ListQuests},
    {Selector::GetChapterList, ListQuestChapters},
    {Selector::GetStageList, ListStages},
    {Selector::ChangeDifficultyKind, ChangeDifficulty},
    {Selector::GetRewardList, ListChapterDrops},
    {Selector::GetWeekdayQuestInformationList, ListWeekdaySchedule},
    {Selector::GetChapterMissionCategoryList, ListChallengeMissions},
    {Selector::GetRecommendDeckList, ListDecksForStage},
    {Selector::GetSpecialEffectCardList, ListSpecialEffectCards},
    {Selector::InitializeStage, InitializeStage},
};

}  // namespace

}  // namespace server
