#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

class BoosterToolTip;

// How many boosters run, and how long the one goes on that ends first.
class BoosterPanel : public SimplePanel {
public:
  // Also for a text in place of the time.
  static constexpr const char* NoTime = "--:--:--";

  void OnInitialization() override;
  void SetVisiblePlusButton(bool visible);

private:
  void SetData(const engine::Rec<CorvaneServer::CommonHeaderBoosterListResponse>& list);

  engine::Ref<engine::TextGraphic> _amountText;
  engine::Ref<engine::TextGraphic> _timeText;
  engine::Ref<SimpleButton> _plusButton;
  engine::Ref<BoosterToolTip> _toolTip;
  engine::SubscriptionSlot _timeDisposable;
  FIELDS_ON(SimplePanel, _amountText, _timeText, _plusButton, _toolTip)
};
