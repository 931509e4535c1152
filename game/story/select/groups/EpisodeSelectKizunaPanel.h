#pragma once
#include "game/story/select/EpisodeSelectPanelBase.h"
#include "game/widgets/fwd.h"

class EpisodeKizunaCellView;

// The bond stories, by characters. All their cells exist at once.
class EpisodeSelectKizunaPanel : public EpisodeSelectPanelBase {
public:
  // Selects the preselected one, else the first that is available.
  void SetPartData(const CorvaneServer::EpisodeGetCharacterListResponse& list);

private:
  Parts OwnParts() const override;
  void LoadGroups() override;
  void ShowEpisodes(const CorvaneServer::EpisodeGetEpisodeListResponse& list) override;
  void Tap(const CorvaneServer::EpisodeCharacterResponse& character);
  void Select(CorvaneServer::CharacterKind kind);

  engine::Ref<EpisodeKizunaCellView> _cellTemplate;
  engine::Ref<ToggleButtonGroup> _toggleButtonGroup;  // on the grid that places the cells
  std::vector<engine::Ref<EpisodeKizunaCellView>> _cells;
  FIELDS_ON(EpisodeSelectPanelBase, _cellTemplate, _toggleButtonGroup)
};
