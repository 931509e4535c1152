/*
 * Draws one card of a storage grid and keeps its gray mask in step with the limit of its side.
 * Each SetData binds the cell to a card and renews the subscription, so a reused cell follows its
 * present card's side.
 */
#include "game/card/storage/CardContainerThumbnailColumnCell.h"

#include "game/card/detail/CommonCardDetailPopup.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/card/parts/CardText.h"
#include "game/card/storage/CardContainerGroupData.h"
#include "game/core/define/Card.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(CardContainerThumbnailColumnCell);

void CardContainerThumbnailColumnCell::OnInitialization() {
  CardThumbnailColumnCellBase::OnInitialization();
  Toggle->SetLongTapAction({*this, [this] {
                              if (UserCardData.Has()) Common::PopUp().Card(UserCardData, false).Show();
                            }});
}

void CardContainerThumbnailColumnCell::SetData(int dataIndex, const CardCellData& cellData) {
  CardThumbnailColumnCellBase::SetData(dataIndex, cellData);
  // Dropped before the empty check, or an emptied cell would go on reacting to the limit of its
  // old side.
  _limitDisposable.Clear();
  if (!cellData) return;
  SetMultiSelectedState(cellData->MultipleSelected);
  SetIcons(UserCardData);
  if (cellData->IsInContainer) _inUnitIcon->SetActive(false);
  auto& side = RootWindow->GetData<CardContainerGroupData>()->Side(cellData->IsInContainer);
  _limitDisposable.Subscribe(side.IsLimit, *this, [this](bool isLimit) { SetDisabled(isLimit); });
}

void CardContainerThumbnailColumnCell::SetDisabled(bool isLimit) {
  // A ticked card stays clear even at the limit, since it can still be unticked.
  if (CellData->MultipleSelected) return SetGrayMask(false);
  // A card barred for its own sake shows its use as the reason, whether or not the limit is
  // reached.
  if (!CellData->Enabled) return SetGrayMask(true, CardText::Uses(UserCardData, /*withProtection=*/false));
  SetGrayMask(isLimit, isLimit ? Define::CardContainer::DisableInfoText::CantMove : "");
}
