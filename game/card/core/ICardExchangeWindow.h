#pragma once
#include "game/card/fwd.h"

// The role of the window in which cards are turned into items.
class ICardExchangeWindow {
public:
  virtual ~ICardExchangeWindow() = default;

  virtual engine::Rx<engine::Rec<CorvaneServer::CardGetExchangeInfoResponse>>& ConversionInfo() = 0;
  // No more cards can be picked.
  virtual engine::Rx<bool>& IsExchangeLimit() = 0;
  // One frame after the cards have left the list.
  virtual void CompleteExchange() = 0;
};
