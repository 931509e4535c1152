#pragma once
#include "game/framework/popup/PopUp.h"

class GiftRootPanel;

// The gift box: what the player holds, the gifts that wait, and those that were received.
class GiftPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Ref<TabGroup> _tabGroup;
  engine::Ref<GiftRootPanel> _receiveRootPanel;
  engine::Ref<GiftRootPanel> _historyRootPanel;
  engine::Ref<CommonHeaderScreen> _commonHeaderScreen;
  FIELDS_ON(PopUp, _tabGroup, _receiveRootPanel, _historyRootPanel, _commonHeaderScreen)
};
