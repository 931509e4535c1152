#pragma once
#include "game/gacha/popup/GachaOddsSinglePopup.h"

// The odds with a tab for each table.
class GachaOddsPopup : public GachaOddsSinglePopup {
public:
  void OnInitialization() override;
  PopUp& SetPopupData(const CorvaneServer::GachaGetGachaOddsResponse& data) override;

private:
  void AddTab(const engine::Rec<CorvaneServer::GachaOddsResponse>& odds);

  engine::Ref<ToggleButtonGroup> _toggleGroup;  // the tabs go below it
  engine::Ref<GachaOddsToggleButton> _buttonPrefab;
  std::vector<engine::Ref<GachaOddsToggleButton>> _buttonList;
  FIELDS_ON(GachaOddsSinglePopup, _toggleGroup, _buttonPrefab)
};
