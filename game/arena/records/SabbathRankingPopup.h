#pragma once
#include "game/arena/fwd.h"
#include "game/framework/popup/PopUp.h"

class SabbathRankingListPanel;

// A tab for each ranking; it opens on the first.
class SabbathRankingPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

  SabbathRankingPopup& SetData(const std::vector<engine::Rec<CorvaneServer::SabbathRankingResponse>>& rankings);

private:
  engine::Ref<TabGroup> _tabGroup;
  std::vector<engine::Ref<SabbathRankingListPanel>> _panelList;  // in the order of the tabs

  FIELDS_ON(PopUp, _tabGroup, _panelList)
};
