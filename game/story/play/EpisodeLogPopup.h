#pragma once
#include "game/episode/managers/SoundFile.h"
#include "game/framework/popup/PopUp.h"

class EpisodeLogPopupScroller;

// The backlog: every line and narration of the episode so far, also those that were skipped.
class EpisodeLogPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

  void AddMessageLog(const std::string& text, const std::string& speakerName,
                     const std::vector<Corvane::EpisodeEngine::SoundFile>& voiceFiles);
  void AddDirectionLog(const std::string& text);
  void DirectionEnd();

private:
  // Skeletons make no sounds and effects while the player reads.
  void DisableSkeletonEvents(bool isDisabled);

  engine::Ref<EpisodeLogPopupScroller> _logScroller;
  FIELDS_ON(PopUp, _logScroller)
};
