#include "game/event/tower/TowerEventFirstRewardPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/net/records/Common.h"
#include "game/net/records/Events.h"
#include "game/widgets/item/ClientMoukoCell.h"
#include "game/widgets/list/CorvaneCellViewBase.h"
#include "game/widgets/list/RowScroller.h"

class TowerEventFirstRewardInfoCell : public CorvaneCellViewBase {
public:
  // As many rewards as it has places.
  void SetData(const CorvaneServer::TowerFirstRewardFloorResponse& floor) {
    _stageNumberText->SetText(floor.Floor);
    for (size_t i = 0; auto& cell : _clientMoukoCells) {
      cell->Initialization();
      cell->SetVisible(i < floor.FirstRewardList.size());
      if (i < floor.FirstRewardList.size()) cell->SetMouko(Define::ToMouko(floor.FirstRewardList[i]));
      i++;
    }
  }

private:
  engine::Ref<engine::TextGraphic> _stageNumberText;
  std::vector<engine::Ref<::ClientMoukoCell>> _clientMoukoCells;

  FIELDS_ON(CorvaneCellViewBase, _stageNumberText, _clientMoukoCells)
};

class TowerEventFirstRewardPanel : public RowScroller {
public:
  void SetRewardList(const std::vector<engine::Rec<CorvaneServer::TowerFirstRewardFloorResponse>>& floors) {
    _floors = floors;
    Refresh();
  }
  int GetNumberOfCells(engine::ListView&) override { return static_cast<int>(_floors.size()); }

private:
  void FillCell(engine::ListCell& cell, int dataIndex) override {
    dynamic_cast<TowerEventFirstRewardInfoCell&>(cell).SetData(*_floors[dataIndex]);
  }

  std::vector<engine::Rec<CorvaneServer::TowerFirstRewardFloorResponse>> _floors;

  FIELDS_ON(RowScroller)
};

REGISTER(TowerEventFirstRewardInfoCell);
REGISTER(TowerEventFirstRewardPanel);
REGISTER(TowerEventFirstRewardPopup);

void TowerEventFirstRewardPopup::OnInitialization() { SetParentAndRootAndInitializationUis(*this, {_dropInfoPanel}); }

TowerEventFirstRewardPopup& TowerEventFirstRewardPopup::SetData(
    const CorvaneServer::TowerGetFirstRewardResponse& floors) {
  _dropInfoPanel->SetRewardList(floors.FirstRewardFloorList);
  return *this;
}
