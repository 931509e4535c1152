/*
 * Draws the reward levels of one character as rows. Refresh takes over the list, and FillCell
 * hands the entry for a row to its cell view.
 */
#include "game/home/character/KizunaRewardScroller.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/net/records/Characters.h"
#include "game/net/records/Common.h"
#include "game/widgets/item/ClientMoukoCell.h"

REGISTER(KizunaRewardCellView);
REGISTER(KizunaRewardScroller);

void KizunaRewardCellView::SetData(const KizunaRewardCellData& data) {
  _rewardName->SetText("キズナLV <size=24>" + std::to_string(data->KizunaLevel) + "</size>");
  auto fill = [&](size_t index, ::ClientMoukoCell& cell, engine::SceneObject& mark) {
    cell.Initialization();
    // With a single reward, index 0 fills the first cell and index 1 hides the second; rewards
    // past the second are not drawn.
    if (index >= data->RewardList.size()) return cell.Hide();
    cell.SetMouko(Define::ToMouko(data->RewardList[index]));
    cell.Show();
    mark.SetActive(data->IsAvailable);
  };
  fill(0, *_mouko1, *_getObject1);
  fill(1, *_mouko2, *_getObject2);
}

void KizunaRewardScroller::Refresh(std::vector<KizunaRewardCellData> list) {
  DataList = std::move(list);
  // While inactive the list is only stored; OnShow draws it later.
  if (SceneObject()->IsActive()) Refresh();
}

void KizunaRewardScroller::FillCell(engine::ListCell& cell, int dataIndex) {
  dynamic_cast<KizunaRewardCellView&>(cell).SetData(DataList[dataIndex]);
}
