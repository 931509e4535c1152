/*
 * Shows one past battle: the side the player was on, the result and the other user. A result that
 * is neither Win nor Lose appears as a draw, so one result image is active.
 */
#include "game/arena/records/SabbathAttackHistoryCellView.h"

#include "game/net/records/Arena.h"

REGISTER(SabbathAttackHistoryCellView);

void SabbathAttackHistoryCellView::SetData(const SabbathUserRecord& battle) {
  bool isWon = battle->ResultKind == CorvaneServer::SabbathResultKind::Win;
  bool isLost = battle->ResultKind == CorvaneServer::SabbathResultKind::Lose;
  _attackImageObject->SetActive(battle->IsAttack);
  _defenceImageObject->SetActive(!battle->IsAttack);
  _victoryImageObject->SetActive(isWon);
  _loseImageObject->SetActive(isLost);
  _drawImageObject->SetActive(!isWon && !isLost);
  ShowUser(battle->UserInfo, battle->SabbathUserKind);
}
