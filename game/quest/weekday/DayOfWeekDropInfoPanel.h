#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"

class QuestStageDropInfoCell;

// A row for each depth of a dungeon.
class DayOfWeekDropInfoPanel : public SimplePanel {
public:
  void SetRewardList(const std::vector<engine::Rec<CorvaneServer::QuestSelectorWeekdayStageRewardResponse>>& depths);

private:
  engine::Ref<QuestStageDropInfoCell> _rowTemplate;
  engine::Ref<engine::Transform> _contentRoot;
  std::vector<engine::Ref<QuestStageDropInfoCell>> _infoCellList;  // those that are left over wait hidden
  FIELDS_ON(SimplePanel, _rowTemplate, _contentRoot)
};
