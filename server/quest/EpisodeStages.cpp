// A stage that is an episode opens that episode, and reading it clears the stage.
#include "server/core/Call.h"
#include "server/core/Situation.h"
#include "server/core/player/Progress.h"
#include "server/quest/QuestRules.h"
#include "server/story/Episodes.h"

namespace server {

namespace {

const QuestStageRow* StageOfEpisode(const Catalogue& catalogue, const EpisodeRow& episode) {
  for (const QuestStageRow& stage : catalogue.All<QuestStageRow>()) {
    if (!stage.IsBattle() && &stage.Episode(catalogue) == &episode) return &stage;
  }
  return nullptr;
}

bool IsEpisodeStageReleased(Call& call, const EpisodeRow& episode) {
  const QuestStageRow* stage = StageOfEpisode(call.Catalogue, episode);
  return stage && QuestRules::Of(stage->Kind).IsReleased(call, *stage);
}

// A reading that began before an event's new week clears nothing of it.
void ClearEpisodeStage(Call& call, const EpisodeRow& episode) {
  const QuestStageRow* stage = StageOfEpisode(call.Catalogue, episode);
  if (stage && QuestRules::Of(stage->Kind).IsReleased(call, *stage)) MarkCleared(call, stage->Kind, stage->StageId());
}

void MarkClearedEpisodesRead(Call& call) {
  for (const QuestStageRow& stage : call.Catalogue.All<QuestStageRow>()) {
    if (!stage.IsBattle() && HasCleared(call, stage.Kind, stage.StageId()))
      MarkRead(call, stage.Episode(call.Catalogue));
  }
}

const EpisodeGate mainStoryGate(EpisodeStoryKind::Story, IsEpisodeStageReleased);
const OnEpisodeRead clearEpisodeStage(ClearEpisodeStage);
const SituationShare regularHasRead({.Of = "regular", .Build = MarkClearedEpisodesRead});
const SituationShare doomedHasRead({.Of = "doomed", .Build = MarkClearedEpisodesRead});

}  // namespace

}  // namespace server
