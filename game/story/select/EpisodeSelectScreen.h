#pragma once
#include "game/story/select/EpisodeSelectPart.h"

class BackgroundImageLoader;

// Holds the panels of the four categories and shows that of the selected kind.
class EpisodeSelectScreen : public EpisodeSelectPart<ScreenBase> {
public:
  // The template, and from the initialisation on the popup itself.
  engine::Ref<EpisodeReadAllRewardPopup> AllReadRewardPopup;
  // The panel has drawn a list of episodes. The screen is not ready before the first.
  engine::Subject<bool> DataSetSubject;

  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;

private:
  engine::Ref<EpisodeSelectPanelBase> PanelOf(CorvaneServer::EpisodeStoryKind kind) const;

  engine::Ref<EpisodeSelectPanelBase> _mainPanel, _kizunaPanel, _dressPanel, _extraPanel;
  engine::Ref<BackgroundImageLoader> _background;
  FIELDS_ON(ScreenBase, AllReadRewardPopup, _mainPanel, _kizunaPanel, _dressPanel, _extraPanel, _background)
};
