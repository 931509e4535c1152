/*
 * Declares the tables of quest kinds, chapters and stages, checks that their rows fit together,
 * and finds rows by kind and id. The rows point to each other by id only, so each Check follows
 * those ids through the same lookups that the handlers use, and a broken link throws there.
 * Lookups go through the rows in table order and return the catalogue's own row, not a copy.
 */
#include "server/quest/QuestRows.h"

#include "server/core/Catalogue.h"
#include "server/core/Refusal.h"
#include "server/quest/QuestRules.h"
#include "server/story/Episodes.h"

namespace server {

namespace {

const Table<QuestKindRow> questKindTable("*/quest_kinds");
const Table<QuestChapterRow> questChapterTable("*/quest_chapters");
const Table<QuestStageRow> questStageTable("*/quest_stages");

}  // namespace

void QuestKindRow::Check(const Catalogue&) const {
  // The result is not used: the call is here for the failure that a kind without rules may bring.
  QuestRules::Of(Id);
  Require(StagesAgain > 0, "a week has something to win");
}

std::string QuestStageRow::StageId() const {
  // Chapter 2, difficulty 1 and number 4 give "2_1_4". The id is put together on each call and not
  // stored.
  return ChapterId + "_" + std::to_string(static_cast<int>(Difficulty)) + "_" + std::to_string(Number);
}

const EpisodeRow& QuestStageRow::Episode(const Catalogue& catalogue) const {
  return EpisodeOf(catalogue, Story, ChapterId, EpisodeId);
}

void QuestStageRow::Check(const Catalogue& catalogue) const {
  QuestChapterOf(catalogue, Kind, ChapterId);
  // The lookup finds the first row with this id. If two rows share it, the second finds the other
  // one's address instead of its own and is refused.
  Require(&QuestStageOf(catalogue, Kind, StageId()) == this, "the stage " + StageId() + " is there already");
  // The stage before has to be of the same kind.
  if (!After.empty()) QuestStageOf(catalogue, Kind, After);
  if (IsBattle()) {
    Encounter::Check(catalogue);
  } else {
    // Called for its lookup alone, so that a stage without a battle names an episode.
    Episode(catalogue);
    if (!Place.empty()) catalogue.Get<PlaceRow>(Place);
  }
}

std::vector<const QuestStageRow*> QuestChapterRow::Stages(const Catalogue& catalogue,
                                                          QuestDifficultyKind difficulty) const {
  std::vector<const QuestStageRow*> stages;
  for (const QuestStageRow& stage : catalogue.All<QuestStageRow>()) {
    // The kind is compared too, so chapters of two kinds may share an id. The stages keep the
    // order of the table.
    if (stage.Kind == Kind && stage.Difficulty == difficulty && stage.ChapterId == ChapterId) stages.push_back(&stage);
  }
  return stages;
}

void QuestChapterRow::Check(const Catalogue& catalogue) const {
  catalogue.Get<QuestKindRow>(Kind);
  Require(!Stages(catalogue, QuestDifficultyKind::Normal).empty(), "a chapter has a stage");
}

const QuestChapterRow& QuestChapterOf(const Catalogue& catalogue, QuestKind kind, const std::string& chapterId) {
  for (const QuestChapterRow& chapter : catalogue.All<QuestChapterRow>()) {
    if (chapter.Kind == kind && chapter.ChapterId == chapterId) return chapter;
  }
  // Thrown and not returned as null, so callers can use the reference without a check.
  throw Refusal::Invalid("there is no chapter " + chapterId);
}

const QuestStageRow& QuestStageOf(const Catalogue& catalogue, QuestKind kind, const std::string& stageId) {
  if (const QuestStageRow* stage = FindQuestStage(catalogue, kind, stageId)) return *stage;
  throw Refusal::Invalid("there is no stage " + stageId);
}

const QuestStageRow* FindQuestStage(const Catalogue& catalogue, QuestKind kind, const std::string& stageId) {
  for (const QuestStageRow& stage : catalogue.All<QuestStageRow>()) {
    // The chapter is compared first to spare building an id for most rows. It decides nothing
    // alone: "11_1_1" also starts with chapter 1, but differs from "1_1_1".
    if (stage.Kind == kind && stageId.starts_with(stage.ChapterId) && stage.StageId() == stageId) return &stage;
  }
  // Null is the answer for callers to whom a missing stage is no error; QuestStageOf turns it into
  // a refusal.
  return nullptr;
}

}  // namespace server
