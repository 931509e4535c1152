/*
 * Fills one row with an article's title and icon.
 */
#include "game/services/news/InformationCellView.h"

#include "game/net/records/Information.h"

REGISTER(InformationCellView);

void InformationCellView::SetData(const CorvaneServer::InformationResponse& information) {
  SetTitle(information.Title);
  for (size_t i = 0; i < _iconObjects.size(); i++) {
    // Kind 2 leaves just element 2 active; a kind beyond the list leaves none.
    _iconObjects[i]->SetActive(i == static_cast<size_t>(information.InformationIconKind));
  }
}
