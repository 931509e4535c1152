/*
 * Fills one history row with the time of the purchase and its jewels as left/bought: 30 left of
 * 100 reads "30/100".
 */
#include "game/shop/jewel/PaymentJewelHistoryCell.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Items.h"

REGISTER(PaymentJewelHistoryCell);

void PaymentJewelHistoryCell::SetData(const engine::Rec<CorvaneServer::ItemJewelDetailResponse>& entry) {
  if (!entry.Has()) return;
  _dateText->SetText(entry->BuyTime);
  _amountText->SetText(std::to_string(entry->Amount) + "/" + std::to_string(entry->BuyAmount));
}
