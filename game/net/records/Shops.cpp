/*
 * Expands RECORD once for each payment and shop record that Shops.h lists under EXTERN_RECORD. The
 * header names CommonItemResponse, CommonButtonResponse, GachaOwnItemExtResponse and
 * RuneUserRuneResponse only inside Rec and does not include their headers, so the includes for
 * them stand here. A record added to the header needs a line in both lists, and one that refers to
 * another group may need a further include.
 */
#include "game/net/records/Shops.h"

#include "game/net/records/Common.h"
#include "game/net/records/Gacha.h"
#include "game/net/records/Runes.h"

RECORD(CorvaneServer::PaymentApiResponse);
RECORD(CorvaneServer::PaymentCanUsePaymentRequest);
RECORD(CorvaneServer::PaymentCanUsePaymentResponse);
RECORD(CorvaneServer::PaymentCheckPaymentAlertRequest);
RECORD(CorvaneServer::PaymentCheckPaymentAlertResponse);
RECORD(CorvaneServer::PaymentExecuteRequest);
RECORD(CorvaneServer::PaymentHasRegisteredDayOfBirthResponse);
RECORD(CorvaneServer::PaymentRegisterDayOfBirthRequest);
RECORD(CorvaneServer::PaymentVerifyReceiptListResponse);
RECORD(CorvaneServer::PaymentVerifyReceiptRequest);
RECORD(CorvaneServer::PaymentVerifyReceiptResponse);
RECORD(CorvaneServer::ShopBellShopInfoResponse);
RECORD(CorvaneServer::ShopConsumeMoukoListItemResponse);
RECORD(CorvaneServer::ShopFirstScreenInformationResponse);
RECORD(CorvaneServer::ShopFirstScreenResponse);
RECORD(CorvaneServer::ShopGetShopGoodsListRequest);
RECORD(CorvaneServer::ShopGetShopGoodsListResponse);
RECORD(CorvaneServer::ShopGoodsResponse);
RECORD(CorvaneServer::ShopGuidelinesButtonResponse);
RECORD(CorvaneServer::ShopItemSlotResponse);
RECORD(CorvaneServer::ShopPurchaseShopGoodsRequest);
RECORD(CorvaneServer::ShopUnlockSlotRequest);
RECORD(CorvaneServer::ShopUpdateShopGoodsRequest);
