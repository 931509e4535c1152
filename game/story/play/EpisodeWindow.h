/*
 * Declares the window that owns the parts of a playing episode and hands them to each other. It
 * also carries the summary from whoever sets it to the skip popup.
 */
#pragma once
#include "game/audio/fwd.h"
#include "game/framework/window/WindowBase.h"

// Inside the window the accessors hide these class names, hence the leading :: in its types.
class EpisodePlayController;
class EpisodePopupScreen;
class EpisodeScreen;

// Plays the episode that DataManager::EpisodeName names, and is ready when all that it needs is loaded.
class EpisodeWindow : public WindowBase {
public:
  ::EpisodeScreen& EpisodeScreen();
  ::EpisodePopupScreen& EpisodePopupScreen();
  ::EpisodePlayController& EpisodePlayController();

  void OnInitialization() override;
  void OnShow() override;
  void OnRemove() override;
  // Opens the settings.
  void Return() override;

  const std::string& SummaryText() const { return _summaryText; }
  void SetSummary(const std::string& summary) { _summaryText = summary; }

private:
  engine::Ref<::EpisodeScreen> _episodeScreen;
  engine::Ref<::EpisodePopupScreen> _episodePopupScreen;
  engine::Ref<::EpisodePlayController> _episodePlayController;
  // Set in OnInitialization and, unlike the three above, not listed in FIELDS_ON.
  engine::Ref<Corvane::Framework::SoundManager> _sound;
  std::string _summaryText;
  FIELDS_ON(WindowBase, _episodeScreen, _episodePopupScreen, _episodePlayController)
};
