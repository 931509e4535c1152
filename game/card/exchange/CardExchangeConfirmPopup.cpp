/*
 * Previews what the picked cards turn into and sends them off. SetSelectedCards and each change of
 * the shared ConversionInfo both lead to ShowPreview, so the cards and the table may come in
 * either order. A click on the button starts AskAndExecute, which puts up to two questions before
 * the request. The animation is not started here but through CompleteExecute of the base.
 */
#include "game/card/exchange/CardExchangeConfirmPopup.h"

#include "game/card/core/CardController.h"
#include "game/card/core/CardHost.h"
#include "game/card/exchange/CardExchangeData.h"
#include "game/card/exchange/CardExchangeWindow.h"
#include "game/core/define/Card.h"
#include "game/framework/Common.h"
#include "game/framework/component/Hold.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(CardExchangeConfirmPopup);

void CardExchangeConfirmPopup::OnInitialization() {
  ExchangeConfirmPopupBase::OnInitialization();
  _cardExchangeData = engine::As<CardExchangeWindow>(RootWindow)->CardExchangeData();
  // Subscribed before the table is asked for below, so that its arrival redraws the preview.
  _cardExchangeData->ConversionInfo.Changes().Subscribe(*this, [this] { ShowPreview(); });
  _executeButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { engine::Start(*this, AskAndExecute()); });
  CardHost::Controller(RootWindow)->GetConversionInfo();
}

CardExchangeConfirmPopup& CardExchangeConfirmPopup::SetSelectedCards(CardRecords cards) {
  _selectedCards = std::move(cards);
  ShowPreview();
  // Asks once more if the table is still missing when the cards are set.
  if (!_cardExchangeData->ConversionInfo.Value().Has()) CardHost::Controller(RootWindow)->GetConversionInfo();
  return *this;
}

ItemRecords CardExchangeConfirmPopup::ItemsOf(const CardRecords& cards,
                                              const CorvaneServer::CardGetExchangeInfoResponse& table) {
  ItemRecords items;
  for (const CardRecord& card : cards) {
    auto row = std::ranges::find_if(table.ExchangeItemList, [&](const auto& entry) {
      return entry->Rarity == card->Rarity && entry->CharacterKind == card->CharacterKind;
    });
    // Two cards that share a row add its items twice: a row of 10 bells and 1 medal gives 10, 1,
    // 10, 1, which SetPreview merges into 20 and 2.
    if (row != table.ExchangeItemList.end())
      items.insert(items.end(), (*row)->ItemList.begin(), (*row)->ItemList.end());
  }
  return items;
}

void CardExchangeConfirmPopup::ShowPreview() {
  const auto& table = _cardExchangeData->ConversionInfo.Value();
  std::vector<CorvaneServer::RarityKind> rarities;
  for (const CardRecord& card : _selectedCards) rarities.push_back(card->Rarity);
  SetPreview(rarities, ItemsOf(_selectedCards, *table));
  _executeButton->SetInteractable(table.Has());
}

engine::Routine CardExchangeConfirmPopup::AskAndExecute() {
  // The hold is a local, so it ends with the routine, also when a question is declined.
  Hold lock = Hold::Button(_executeButton);
  if (std::ranges::any_of(_selectedCards,
                          [](const CardRecord& card) { return card->Rarity == CorvaneServer::RarityKind::UR; })) {
    if (!co_await Common::PopUp().Select("URのドレスが選択されています。\n本当に分解しますか？").Ask()) co_return;
  }
  // Asked apart from the rarity, so a UR card with a rune brings both questions; a no to either
  // sends nothing.
  if (std::ranges::any_of(_selectedCards, [](const CardRecord& card) { return !Define::IsEmpty(card->Rune); })) {
    if (!co_await Common::PopUp()
             .Select("法珠が装着されているドレスを\n分解しようとしています。\n本当に分解しますか？")
             .Ask())
      co_return;
  }
  CorvaneServer::CardExchangeRequest request;
  for (const CardRecord& card : _selectedCards) request.UserCardIds.push_back(card->UserCardId);
  co_await CardHost::Controller(RootWindow)->ExecuteExchange(request);
  Lock();
}
