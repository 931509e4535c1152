/*
 * Fills one opponent row from its record. A beaten opponent gets the victory marks and loses the
 * battle button, while one over the loss limit keeps a visible but disabled button, so its
 * disabled click can still explain the block.
 */
#include "game/arena/opponents/SabbathOpponentCellView.h"

#include "game/arena/parts/SabbathThumbnailCell.h"
#include "game/net/records/Arena.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(SabbathOpponentCellView);

void SabbathOpponentCellView::SetData(const SabbathUserRecord& opponent) {
  bool isBeaten = opponent->ResultKind == CorvaneServer::SabbathResultKind::Win;
  bool isBlocked = opponent->ResultKind == CorvaneServer::SabbathResultKind::OverLoseLimit;
  _victoryObject->SetActive(isBeaten);
  _beatenFace->SetActive(isBeaten);
  _blockedIcon->SetActive(isBlocked);
  _battleButton->Initialization();
  _battleButton->SetVisible(!isBeaten);
  _battleButton->SetInteractable(!isBlocked);
  ShowUser(opponent->UserInfo, opponent->SabbathUserKind);
  SabbathThumbnailCell::ShowDefense(_dressCellList, opponent);
}
