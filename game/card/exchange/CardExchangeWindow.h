/*
 * Declares the exchange window, which also serves as a source of card list data and as the
 * receiver of a finished exchange, so that code knowing only those interfaces can work with it.
 */
#pragma once
#include "game/card/core/ICardExchangeWindow.h"
#include "game/card/core/ICardWindow.h"
#include "game/framework/window/WindowBase.h"

class CardExchangeData;
class CardExchangePopupScreen;

// Where cards are dismantled for bells and medals.
class CardExchangeWindow : public WindowBase, public ICardWindow, public ICardExchangeWindow {
public:
  void OnInitialization() override;
  void OnShow() override;
  void Return() override;

  engine::Ref<::CardExchangeData> CardExchangeData();
  engine::Ref<::CardExchangePopupScreen> CardExchangePopupScreen();
  engine::Ref<ICardListData> CardListData() override;
  // A reference to the live value, so that a write through it reaches the subscribers.
  engine::Rx<engine::Rec<CorvaneServer::CardGetExchangeInfoResponse>>& ConversionInfo() override;
  engine::Rx<bool>& IsExchangeLimit() override;
  void CompleteExchange() override;
  FIELDS_ON(WindowBase)
};
