#pragma once
#include "game/card/exchange/ExchangeConfirmPopupBase.h"

class CardExchangeData;

// Shows what the picked cards would give, asks again for precious ones, and sends them. Its button waits for the
// server's table.
class CardExchangeConfirmPopup : public ExchangeConfirmPopupBase {
public:
  void OnInitialization() override;
  CardExchangeConfirmPopup& SetSelectedCards(CardRecords cards);

  // Card by card. One without a row in the table gives none.
  static ItemRecords ItemsOf(const CardRecords& cards, const CorvaneServer::CardGetExchangeInfoResponse& table);

private:
  void ShowPreview();
  engine::Routine AskAndExecute();

  engine::Ref<CardExchangeData> _cardExchangeData;
  CardRecords _selectedCards;
  FIELDS_ON(ExchangeConfirmPopupBase)
};
