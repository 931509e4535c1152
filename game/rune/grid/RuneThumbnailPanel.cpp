/*
 * Joins a rune grid to its sort and filter controls and to the rune list of its window. A change
 * of that list refreshes the grid, which runs the filters again. Where the window's data is
 * RuneExchangeData, changed picks also flow from the grid into the shared id list and count, and
 * the count drives the exchange button and the limit on further picks.
 */
#include "game/rune/grid/RuneThumbnailPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Card.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/rune/RuneUtility.h"
#include "game/rune/exchange/RuneExchangeConfirmPopup.h"
#include "game/rune/exchange/RuneExchangeData.h"
#include "game/rune/exchange/RuneExchangePopupScreen.h"
#include "game/rune/exchange/RuneExchangeWindow.h"
#include "game/rune/filter/RuneFilter.h"
#include "game/rune/filter/RuneSortFilter.h"
#include "game/rune/grid/RuneGridScroller.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(RuneThumbnailPanel);

void RuneThumbnailPanel::OnInitialization() {
  // The filters are added before the list is followed, because Follow refreshes the grid through
  // them.
  InitializeAllFilters();
  engine::Ref<IRuneListData> data = RuneUtility::ListData(RootWindow);
  _exchangeData = engine::As<RuneExchangeData>(data);
  // In other windows _exchangeData stays null, and the exchange buttons are not set up.
  if (_exchangeData) InitializeExchange();
  if (data) data->RuneList.Subscribe(*this, [this](const auto& list) { Follow(list); });
}

void RuneThumbnailPanel::OnShow() { _scroller->Refresh(); }

void RuneThumbnailPanel::InitializeAllFilters() {
  // Set before the filter is initialised below, so that the kind is already there by then.
  _runeSortFilter->SortKind = _sortKind;
  SetParentAndRootAndInitializationUis(*this, {_scroller, _runeSortFilter, _runeFilter});
  _scroller->AddFilter(_runeSortFilter);
  _scroller->AddFilter(_runeFilter);
}

void RuneThumbnailPanel::InitializeExchange() {
  InitializationUis({_underAllRareSelectButton, _exchangeButton});
  _underAllRareSelectButton->OnClickAsObservable().Subscribe(*this, [this] { _scroller->SelectUnderRareCellView(); });
  _exchangeButton->OnClickAsObservable().Subscribe(*this, [this] { OpenConfirmation(); });
  _scroller->OnSelectRuneChangedSubject.Subscribe(*this, [this] { CountPicks(); });
  // The count alone drives all three: 0 locks the button, 1 unlocks it, and reaching
  // ExchangeLimitCount raises the limit.
  _exchangeData->SelectingUserRuneCount.Subscribe(*this, [this](int count) {
    _exchangeButtonText->SetText(std::to_string(count));
    _exchangeButton->SetInteractable(count > 0);
    _exchangeData->IsExchangeLimit.Set(count >= Define::Card::ExchangeLimitCount);
  });
}

void RuneThumbnailPanel::Follow(const engine::Rec<CorvaneServer::RuneGetUserRuneListResponse>& list) {
  _emptyText->SetActive(list.Has() && list->UserRuneList.empty());
  _noMatchText->SetActive(!list->UserRuneList.empty());
  _scroller->Refresh();
}

// Also when none is left: the grid takes its picks from these ids whenever it is made anew.
void RuneThumbnailPanel::CountPicks() {
  std::vector<int>& ids = _exchangeData->SelectingExchangeUserRuneIdList;
  ids.clear();
  for (const RuneRecord& rune : _scroller->GetMultipleSelectedRuneList()) ids.push_back(rune->UserRuneId);
  // Set last, so that whoever hears of the count finds the id list already matching it.
  _exchangeData->SelectingUserRuneCount.Set(static_cast<int>(ids.size()));
}

void RuneThumbnailPanel::OpenConfirmation() {
  RuneRecords runes = _scroller->GetMultipleSelectedRuneList();
  // The button is locked at a count of 0, but the grid is asked afresh here, and an empty choice
  // ends in a notice.
  if (runes.empty()) return Common::PopUp().Info("1個以上法珠を選択してください。").Show();
  auto popUps = RuneExchangeWindow::Of(*this).RuneExchangePopupScreen();
  Common::PopUp().Custom(popUps->RuneExchangeConfirmPopup).SetSelectedRunes(std::move(runes)).Show();
}
