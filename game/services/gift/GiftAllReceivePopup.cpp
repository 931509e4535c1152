/*
 * Shows the items of a batch through the base popup and adds a note on cards.
 */
#include "game/services/gift/GiftAllReceivePopup.h"

#include "game/net/records/Items.h"
#include "game/widgets/item/ClientMoukoListPanel.h"

REGISTER(GiftAllReceivePopup);

GiftAllReceivePopup& GiftAllReceivePopup::SetData(const CorvaneServer::GiftReceiveBatchResponse& receiveGiftBatch,
                                                  bool isCard) {
  ResultMoukoListPopup::SetData(ToMoukoList(receiveGiftBatch.List));
  // Needs both: a partial success without isCard shows no note.
  _maxCardCountInfo->SetActive(isCard && !receiveGiftBatch.IsAllSuccess);
  return *this;
}
