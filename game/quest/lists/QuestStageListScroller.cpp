#include "game/quest/lists/QuestStageListScroller.h"

#include <algorithm>

#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/quest/IQuestSelectWindow.h"
#include "game/quest/QuestSelectData.h"
#include "game/quest/lists/QuestStageCellView.h"
#include "game/widgets/list/CorvaneEnhancedScroller.h"

REGISTER(QuestStageListScroller);

QuestStageListScroller& QuestStageListScroller::SetQuestKind(CorvaneServer::QuestKind kind) {
  _questKind = kind;
  return *this;
}

void QuestStageListScroller::SetStageData(const std::vector<QuestStageRecord>& stages) {
  _data = stages;
  Refresh();
  auto jumpTo = [this](float place, const auto& isWanted) {
    auto stage = std::ranges::find_if(_data, isWanted);
    if (stage == _data.end()) return false;
    Scroller->JumpToDataIndex(static_cast<int>(stage - _data.begin()), place, place);
    return true;
  };
  const std::string left =
      engine::As<IQuestSelectWindow>(RootWindow)->QuestSelectData()->CurrentStageData.Value()->StageId;
  auto isLeft = [&](const QuestStageRecord& stage) { return stage->StageId == left; };
  auto isLast = [this, &last = Common::Data().LastStageRequest](const QuestStageRecord& stage) {
    return last->QuestKind == _questKind && last->StageId == stage->StageId;
  };
  jumpTo(0.5f, isLeft) || jumpTo(1, IsNextStage) || jumpTo(0.5f, isLast);
}

void QuestStageListScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  static_cast<QuestStageCellView&>(cell).SetData({_data[dataIndex], _questKind, RootWindow});
}
