/*
 * Fills a scrolling list with one row per floor, showing the floor's label and its first-time
 * rewards. The popup hands the answer's floors to the panel as rows, and SetData of the cell draws
 * a row.
 */
#include "game/event/tower/TowerEventFirstRewardPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/net/records/Common.h"
#include "game/net/records/Events.h"
#include "game/widgets/item/ClientMoukoCell.h"
#include "game/widgets/list/CorvaneCellViewBase.h"
#include "game/widgets/list/FilledScroller.h"

class TowerEventFirstRewardInfoCell : public CorvaneCellViewBase {
public:
  // As many rewards as it has places.
  void SetData(const engine::Rec<CorvaneServer::TowerFirstRewardFloorResponse>& floor) {
    _stageNumberText->SetText(floor->Floor);
    // Spare places are hidden and surplus rewards left out: with 5 places, 3 rewards hide the last
    // two, while 7 rewards show the first 5.
    for (size_t i = 0; auto& cell : _clientMoukoCells) {
      cell->Initialization();
      cell->SetVisible(i < floor->FirstRewardList.size());
      if (i < floor->FirstRewardList.size()) cell->SetMouko(Define::ToMouko(floor->FirstRewardList[i]));
      i++;
    }
  }

private:
  engine::Ref<engine::TextGraphic> _stageNumberText;
  std::vector<engine::Ref<::ClientMoukoCell>> _clientMoukoCells;

  FIELDS_ON(CorvaneCellViewBase, _stageNumberText, _clientMoukoCells)
};

// Adds nothing to FilledScroller but a type of its own to register.
class TowerEventFirstRewardPanel : public FilledScroller {
  FIELDS_ON(FilledScroller)
};

REGISTER(TowerEventFirstRewardInfoCell);
REGISTER(TowerEventFirstRewardPanel);
REGISTER(TowerEventFirstRewardPopup);

void TowerEventFirstRewardPopup::OnInitialization() { SetParentAndRootAndInitializationUis(*this, {_dropInfoPanel}); }

TowerEventFirstRewardPopup& TowerEventFirstRewardPopup::SetData(
    const CorvaneServer::TowerGetFirstRewardResponse& floors) {
  _dropInfoPanel->SetRows<TowerEventFirstRewardInfoCell>(floors.FirstRewardFloorList);
  return *this;
}
