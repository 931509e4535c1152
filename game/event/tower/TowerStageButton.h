/*
 * Declares the button of one tower floor, whose look and click target both come from SetData.
 */
#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

class TowerEventWindow;

// One floor, which leads to its unit screen.
class TowerStageButton : public ComponentUiBase {
public:
  engine::Ref<SimpleButton> Button;
  engine::Ref<engine::TextGraphic> StaminaText, NameText;

  void OnInitialization() override;
  void SetData(const CorvaneServer::TowerStageResponse& floor, const engine::Ref<TowerEventWindow>& window);

private:
  // Clear and ready are set from separate flags, so both can show; the lock is the reverse of
  // HasReleased.
  engine::Ref<engine::SceneObject> _clearIcon, _readyIcon, _lockIcon;
  engine::Ref<ClientMoukoCell> _firstReward;
  engine::SubscriptionSlot _nextButtonDisposable;

  // Lists the parts, but not the subscription, which SetData makes.
  FIELDS_ON(ComponentUiBase, Button, StaminaText, NameText, _clearIcon, _readyIcon, _lockIcon, _firstReward)
};
