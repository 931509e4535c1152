/*
 * Previews the items that the picked runes would give and sends the runes to be exchanged.
 * SetSelectedRunes keeps the runes and asks for the conversion table if the shared data has none;
 * when the table changes, ShowPreview runs again and the execute button follows. AskAndExecute
 * sends the ids, and OnCompleted clears the selection and loads the list anew.
 */
#include "game/rune/exchange/RuneExchangeConfirmPopup.h"

#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/rune/RuneController.h"
#include "game/rune/exchange/RuneExchangeData.h"
#include "game/rune/exchange/RuneExchangeWindow.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(RuneExchangeConfirmPopup);

void RuneExchangeConfirmPopup::OnInitialization() {
  ExchangeConfirmPopupBase::OnInitialization();
  _runeExchangeData = RuneExchangeWindow::Of(*this).RuneExchangeData();
  _runeController = RuneExchangeWindow::Of(*this).RuneController();
  _runeExchangeData->ConversionInfo.Changes().Subscribe(*this, [this] { ShowPreview(); });
  _executeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, AskAndExecute()); });
}

RuneExchangeConfirmPopup& RuneExchangeConfirmPopup::SetSelectedRunes(RuneRecords runes) {
  _selectedRunes = std::move(runes);
  ShowPreview();
  // The table is kept in the shared data, so opening the popup again does not ask for it twice.
  if (!_runeExchangeData->ConversionInfo.Value().Has()) _runeController->GetExchangeInfo();
  return *this;
}

// Copies the whole item list of a rune's rarity once per rune and does not sum equal items. Two SR
// runes whose row holds 3 of one stone give two entries of 3, not one of 6.
ItemRecords RuneExchangeConfirmPopup::ItemsOf(const RuneRecords& runes,
                                              const CorvaneServer::RuneGetExchangeInfoResponse& table) {
  ItemRecords items;
  for (const RuneRecord& rune : runes) {
    auto row = std::ranges::find(table.ExchangeItemList, rune->Rarity, [](const auto& entry) { return entry->Rarity; });
    if (row != table.ExchangeItemList.end()) std::ranges::copy((*row)->ItemList, std::back_inserter(items));
  }
  return items;
}

void RuneExchangeConfirmPopup::ShowPreview() {
  const auto& table = _runeExchangeData->ConversionInfo.Value();
  std::vector<CorvaneServer::RarityKind> rarities;
  for (const RuneRecord& rune : _selectedRunes) rarities.push_back(rune->Rarity);
  SetPreview(rarities, ItemsOf(_selectedRunes, *table));
  _executeButton->SetInteractable(table.Has());
}

engine::Routine RuneExchangeConfirmPopup::AskAndExecute() {
  Hold lock = Hold::Button(_executeButton);
  // A single UR among the runes is enough for the extra question, and it is asked once however
  // many there are. A refusal ends the routine before the request is built.
  if (std::ranges::any_of(_selectedRunes,
                          [](const RuneRecord& rune) { return rune->Rarity == CorvaneServer::RarityKind::UR; })) {
    if (!co_await Common::PopUp().Select("URの法珠が選択されています。\n分解してよろしいですか？").Ask()) co_return;
  }
  CorvaneServer::RuneExchangeRequest request;
  // The request carries ids only; the previewed items are not part of it.
  for (const RuneRecord& rune : _selectedRunes) request.UserRuneIds.push_back(rune->UserRuneId);
  co_await _runeController->ExecuteExchange(request);
  Lock();
}

void RuneExchangeConfirmPopup::OnCompleted() {
  // The selected rune may be one of those just given up, so the selection is cleared before the
  // new list is asked for.
  _runeExchangeData->SelectingUserRuneId.Set(0);
  _runeController->GetRuneList();
}
