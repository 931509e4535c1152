/*
 * Shows the name, picture, reading progress and next summary of an episode group. SetEpisodes and
 * NameAfterEpisode both rely on NextOf, so the summary and the borrowed title belong to the same
 * episode while one is open.
 */
#include "game/story/select/episodes/EpisodeGroupHeading.h"

#include <algorithm>

#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"
#include "game/net/records/Episodes.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(EpisodeGroupHeading);

// The first unread one that is open, else the last that is.
static EpisodeRecord NextOf(const std::vector<EpisodeRecord>& episodes) {
  EpisodeRecord next;
  for (const EpisodeRecord& episode : episodes) {
    // With three open episodes of which only the first is read, the first is taken, then the
    // second, which stays because it is unread.
    if (episode->IsAvailable && (!next.Has() || next->IsRead)) next = episode;
  }
  return next;
}

void EpisodeGroupHeading::SetName(const std::string& tag, const std::string& name) {
  _tagText->SetText(tag);
  _nameText->SetText(name);
}

void EpisodeGroupHeading::SetPicture(const std::string& assetName) { _picture->Replace(assetName); }

void EpisodeGroupHeading::SetScene(const std::string& assetName) { _picture->Load(assetName); }

void EpisodeGroupHeading::SetEpisodes(const std::vector<EpisodeRecord>& episodes) {
  _progressObject->SetActive(!episodes.empty());
  // This also keeps the division below from a zero size; 3 read of 12 fill the bar to 0.25.
  if (episodes.empty()) return;
  auto read = std::ranges::count_if(episodes, [](auto& episode) { return episode->IsRead; });
  _progressBar->SetFill(static_cast<float>(read) / static_cast<float>(episodes.size()));
  _progressText->SetText(std::to_string(read) + " / " + std::to_string(episodes.size()) + " 読了");
  EpisodeRecord next = NextOf(episodes);
  _summaryText->SetText(next.Has() ? next->Summary : _lockedSummary);
}

void EpisodeGroupHeading::NameAfterEpisode(const std::vector<EpisodeRecord>& episodes) {
  if (episodes.empty()) return;
  EpisodeRecord next = NextOf(episodes);
  // While none is open, the first episode lends its title and picture.
  if (!next.Has()) next = episodes.front();
  _nameText->SetText(next->Title);
  SetPicture(next->IconAssetName);
}
