/*
 * Shows the rune tapped last in the exchange. It follows the shared data in two ways: a change of
 * the selected rune redraws the whole panel, while a change in the number of picked runes only
 * refreshes the picked icon. The remove button passes that same rune to the confirmation popup.
 */
#include "game/rune/exchange/RuneExchangeDetailPanel.h"

#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/rune/RuneUtility.h"
#include "game/rune/equip/RuneRemoveConfirmPopup.h"
#include "game/rune/exchange/RuneExchangeData.h"
#include "game/rune/exchange/RuneExchangePopupScreen.h"
#include "game/rune/exchange/RuneExchangeWindow.h"
#include "game/rune/info/RuneCardThumbnail.h"
#include "game/rune/info/RuneInfoPanel.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(RuneExchangeDetailPanel);

void RuneExchangeDetailPanel::OnInitialization() {
  InitializationUis({_currentRunePanel, _removeButton});
  _exchangeData = RuneExchangeWindow::Of(*this).RuneExchangeData();
  RuneUtility::WatchSelectingRune(_exchangeData).Subscribe(*this, [this](const RuneRecord& rune) { ShowRune(rune); });
  _exchangeData->SelectingUserRuneCount.Changes().Subscribe(*this, [this] { SetSelectedIcon(); });
  _removeButton->OnClickAsObservable().Subscribe(*this, [this] { OpenRemoval(); });
}

void RuneExchangeDetailPanel::ShowRune(const RuneRecord& rune) {
  bool isWorn = RuneUtility::IsWorn(rune);
  _currentRunePanel->SetRuneData(rune);
  _runeCardThumbnail->SetWearerOf(rune);
  // A worn rune shows the alert and the remove button, and a free one shows the note instead, so
  // the note and the button are not seen together.
  _equippedAlert->SetActive(isWorn);
  _removeButton->SetVisible(isWorn);
  _limitNote->SetActive(!isWorn);
  // The shown rune can change while the count stays the same, as when a worn rune is tapped, so
  // the icon is not left to the count alone.
  SetSelectedIcon();
}

void RuneExchangeDetailPanel::SetSelectedIcon() {
  int shown = _exchangeData->SelectingUserRuneId.Value();
  // The count only signals that something changed. Whether this rune is picked comes from looking
  // up its id in the list.
  _selectingIcon->SetActive(std::ranges::count(_exchangeData->SelectingExchangeUserRuneIdList, shown) > 0);
}

void RuneExchangeDetailPanel::OpenRemoval() {
  auto popUp = RuneExchangeWindow::Of(*this).RuneExchangePopupScreen()->RuneRemoveConfirmPopup;
  Common::PopUp().Custom(popUp).SetTargetRune(RuneUtility::SelectingRune(*_exchangeData)).Show();
}
