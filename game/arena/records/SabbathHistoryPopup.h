/*
 * Declares the history popup, which owns no data of its own: both panels are filled from one
 * response.
 */
#pragma once
#include "game/arena/fwd.h"
#include "game/framework/popup/PopUp.h"

class SabbathAttackHistoryPanel;
class SabbathRecordHistoryPanel;

// The latest battles, on which it opens, and the player's records.
class SabbathHistoryPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

  // Fills both panels at once, so changing tabs needs no new data. Returns the popup for chaining.
  SabbathHistoryPopup& SetData(const engine::Rec<CorvaneServer::SabbathGetSabbathHistoryResponse>& data);

private:
  engine::Ref<TabGroup> _tabGroup;
  engine::Ref<SabbathAttackHistoryPanel> _attackHistoryPanel;
  engine::Ref<SabbathRecordHistoryPanel> _recordHistoryPanel;

  FIELDS_ON(PopUp, _tabGroup, _attackHistoryPanel, _recordHistoryPanel)
};
