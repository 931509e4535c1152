#pragma once
#include "engine/object/Component.h"
#include "game/story/select/fwd.h"
#include "game/widgets/fwd.h"

// Above the episodes: whose they are, how many are read, and what the next one is about.
class EpisodeGroupHeading : public engine::Component {
public:
  void SetName(const std::string& tag, const std::string& name);
  void SetPicture(const std::string& assetName);
  // A picture that covers the ground, which would flash up between two of them.
  void SetScene(const std::string& assetName);
  void SetEpisodes(const std::vector<EpisodeRecord>& episodes);
  // For a story without a name and a picture of its own: those of the episode that it is about.
  void NameAfterEpisode(const std::vector<EpisodeRecord>& episodes);

private:
  engine::Ref<engine::TextGraphic> _tagText, _nameText, _progressText, _summaryText;
  engine::Ref<engine::SceneObject> _progressObject;
  engine::Ref<engine::Image> _progressBar;
  engine::Ref<ImageLoader> _picture;
  std::string _lockedSummary;  // while none is open
  FIELDS(_tagText, _nameText, _progressText, _summaryText, _progressObject, _progressBar, _picture, _lockedSummary)
};
