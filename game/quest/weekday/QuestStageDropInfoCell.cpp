/*
 * Shows a depth's number and its rewards in a fixed set of cells, hiding those that have no
 * reward.
 */
#include "game/quest/weekday/QuestStageDropInfoCell.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Mouko.h"
#include "game/net/records/Quests.h"
#include "game/widgets/item/ClientMoukoCell.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(QuestStageDropInfoCell);

void QuestStageDropInfoCell::SetData(const engine::Rec<CorvaneServer::QuestSelectorWeekdayStageRewardResponse>& depth) {
  _stageNumberText->SetText("深度" + std::to_string(depth->StageNumber));
  // Counts over the cells, not the rewards: with 4 cells, 2 rewards leave the last two hidden, and
  // of 6 rewards the last two are not shown.
  for (size_t i = 0; i < _clientMoukoCells.size(); i++) {
    ClientMoukoCell& cell = *_clientMoukoCells[i];
    cell.Initialization();
    cell.SetVisible(i < depth->RewardList.size());
    if (i >= depth->RewardList.size()) continue;
    // Also a thing that stays flashes: the player sees that the dungeon has changed.
    cell.ThumbnailImageLoader()->SetWhiteout(true).SetAnimation(true).SetForceAnimation(true);
    cell.SetMouko(Define::ToMouko(depth->RewardList[i]));
    cell.SetDisableAmountText(true);
  }
}

// Returns the cell itself, so the panel can create a row, set its stripe and store it in one
// expression.
QuestStageDropInfoCell& QuestStageDropInfoCell::SetAlternateBg(bool isShown) {
  _alternateBg->SetActive(isShown);
  return *this;
}
