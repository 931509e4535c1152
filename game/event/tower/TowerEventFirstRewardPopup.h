/*
 * Declares the popup for first-time rewards; OnInitialization prepares its panel and SetData fills
 * it, returning the popup for chaining.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

class TowerEventFirstRewardPanel;

// What each floor gives the first time.
class TowerEventFirstRewardPopup : public PopUp {
public:
  void OnInitialization() override;
  TowerEventFirstRewardPopup& SetData(const CorvaneServer::TowerGetFirstRewardResponse& floors);

private:
  engine::Ref<TowerEventFirstRewardPanel> _dropInfoPanel;

  FIELDS_ON(PopUp, _dropInfoPanel)
};
