#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/services/booster/BoosterList.h"

class BoosterElementPanel;

// All boosters of the player's list, ended ones too, for as long as it is shown.
class BoosterPopupHeaderPanel : public SimplePanel {
public:
  void OnShow() override;
  void OnHide() override;

private:
  void SetBoosters(const BoosterList::Boosters& boosters);

  engine::Ref<engine::SceneObject> _emptyText;
  engine::Ref<BoosterElementPanel> _elementPanelPrefab;
  std::vector<engine::Ref<BoosterElementPanel>> _elementPanels;
  engine::SubscriptionSlot _listDisposable;
  FIELDS_ON(SimplePanel, _emptyText, _elementPanelPrefab)
};
