/*
 * Declares the popup that lists floors as toggle buttons beside a panel of enemies; SetData
 * returns the popup itself, so calls can be chained.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

class EnemyInfoPanel;
class TowerEventFloorButton;

// The enemies of any floor, with their skills.
class TowerEventCaptureInfoPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  // It shows the first floor.
  TowerEventCaptureInfoPopup& SetData(const CorvaneServer::TowerGetCaptureInfoResponse& floors);

private:
  engine::Ref<EnemyInfoPanel> _enemyPanel;
  engine::Ref<ToggleButtonGroup> _floorToggleGroup;
  engine::Ref<engine::RectTransform> _floorButtonRoot;
  // Model for the buttons that SetData adds under _floorButtonRoot and keeps in _buttonList.
  engine::Ref<TowerEventFloorButton> _floorButtonTemplate;
  std::vector<engine::Ref<TowerEventFloorButton>> _buttonList;

  FIELDS_ON(PopUp, _enemyPanel, _floorToggleGroup, _floorButtonRoot, _floorButtonTemplate)
};
