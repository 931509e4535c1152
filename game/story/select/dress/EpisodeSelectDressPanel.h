#pragma once
#include "game/card/fwd.h"
#include "game/story/select/EpisodeSelectPanelBase.h"
#include "game/widgets/fwd.h"

class EpisodeCardDetailPanel;
class EpisodeCardThumbnailGridScroller;

// The dress stories, by cards, and the button that marks them all as read.
class EpisodeSelectDressPanel : public EpisodeSelectPanelBase {
private:
  Parts OwnParts() const override;
  void LoadGroups() override;
  void ShowEpisodes(const CorvaneServer::EpisodeGetEpisodeListResponse& list) override;
  void ShowCards(const CorvaneServer::EpisodeGetCardListResponse& list);
  void ShowSelectedCard(const CardRecord& card);
  void LoadEpisodes();
  void ReadAll();

  engine::Ref<EpisodeCardThumbnailGridScroller> _grid;
  engine::Ref<EpisodeCardDetailPanel> _detailPanel;
  engine::Ref<engine::SceneObject> _noDressObject, _noEpisodeObject;
  engine::Ref<SimpleButton> _readAllButton;
  int _currentCardId = 0;  // whose episodes were asked for last
  FIELDS_ON(EpisodeSelectPanelBase, _grid, _detailPanel, _noDressObject, _noEpisodeObject, _readAllButton)
};
