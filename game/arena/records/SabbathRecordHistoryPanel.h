/*
 * The panel makes no cells: it works on three references kept among its fields, and a single call
 * of SetData fills them together.
 */
#pragma once
#include "game/arena/fwd.h"
#include "game/framework/component/SimplePanel.h"

class SabbathRecordHistoryCell;

// This week, the last and the best.
class SabbathRecordHistoryPanel : public SimplePanel {
public:
  void OnInitialization() override;

  void SetData(const engine::Rec<CorvaneServer::SabbathPastRecordResponse>& data);

private:
  engine::Ref<SabbathRecordHistoryCell> _currentCell, _previousCell, _maxCell;

  FIELDS_ON(SimplePanel, _currentCell, _previousCell, _maxCell)
};
