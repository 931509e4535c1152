/*
 * Adds to the base cell the marks for protection, unit, favourite and picking, and the grey mask
 * of catalog and exchange. While a card is shown, a change of protection redraws its icons and the
 * exchange's limit decides its mask.
 */
#include "game/card/grid/CardThumbnailColumnCell.h"

#include "game/card/core/CardHost.h"
#include "game/card/core/ICardExchangeWindow.h"
#include "game/card/core/ICardListData.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/card/parts/CardText.h"
#include "game/card/parts/OptionalParts.h"
#include "game/core/define/Ui.h"
#include "game/core/define/Window.h"
#include "game/framework/window/WindowBase.h"

REGISTER(CardThumbnailColumnCell);

void CardThumbnailColumnCell::SetData(int dataIndex, const CardCellData& cellData) {
  CardThumbnailColumnCellBase::SetData(dataIndex, cellData);
  SetMultiSelectedState(cellData && cellData->MultipleSelected);
  // Both go before the null check: a cell that is now empty, or has another card, must not react
  // on behalf of the last one.
  _exchangeLimitDisposable.Clear();
  _protectionDisposable.Clear();
  if (!cellData) return;

  SetIcons(UserCardData);
  if (auto listData = CardHost::ListData(cellData->RootWindow)) {
    _protectionDisposable.Subscribe(listData->CurrentCardProtection.Changes(), *this,
                                    [this] { SetIcons(UserCardData); });
  }
  bool isCatalog = CardHost::IsKind(cellData->RootWindow, Define::Window::WindowKind::CardCatalog);
  OptionalParts::SetActive(_levelText, !isCatalog);
  // Without UseGrayMask the cell neither touches the mask nor listens to the exchange.
  if (!cellData->UseGrayMask) return;
  if (isCatalog) SetGrayMask(!cellData->HasCard, "<size=20>未獲得</size>");
  if (auto exchange = engine::As<ICardExchangeWindow>(cellData->RootWindow)) {
    _exchangeLimitDisposable.Subscribe(exchange->IsExchangeLimit(), *this,
                                       [this](bool isLimit) { SetDisabled(isLimit); });
  }
}

// The order decides: a picked card stays clear even at the limit, a card in use is grey with its
// uses as the reason, and the limit counts for the rest alone. At the limit a free, unpicked card
// gets SelectionFullText; below it the mask goes and the text is emptied.
void CardThumbnailColumnCell::SetDisabled(bool isLimit) {
  if (!CellData) return;
  if (CellData->MultipleSelected) return SetGrayMask(false);
  std::string uses = CardText::Uses(UserCardData, /*withProtection=*/true);
  if (!uses.empty()) return SetGrayMask(true, uses);
  SetGrayMask(isLimit, isLimit ? Define::Ui::SelectionFullText : "");
}
