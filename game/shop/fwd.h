/*
 * Declares the shop's classes without defining them and gives short names to the records for
 * goods, a goods list and a price. Headers can thus refer to these types without including each
 * other, while a source file that uses a class's members still has to include that class's own
 * header.
 */
#pragma once
#include "game/core/define/Shop.h"
#include "game/net/records/fwd.h"

class BellShopPopup;
class BellShopUnlockPopup;
class BellShopUpdatePopup;
class CharacterMedalListPanel;
class CharacterMedalPanel;
class FloatShopPopup;
class PaymentAgreementPopup;
class PaymentAlertPopup;
class PaymentBirthdayInputPopup;
class PaymentController;
class PaymentJewelHistoryCell;
class ShopButtonText;
class ShopConfirmPopup;
class ShopConfirmPopupScroller;
class ShopController;
class ShopData;
class ShopFirstScreen;
class ShopFirstScreenButton;
class ShopGiftReceiveCell;
class ShopGiftReceivePanel;
class ShopGoodsColumnCell;
class ShopGoodsGridScroller;
class ShopGoodsRowCell;
class ShopGoodsTerms;
class ShopPopup;
class ShopPopupScreen;
class ShopWindow;

using ShopGoods = engine::Rec<CorvaneServer::ShopGoodsResponse>;
using ShopGoodsList = engine::Rec<CorvaneServer::ShopGetShopGoodsListResponse>;
using ShopPrice = engine::Rec<CorvaneServer::ShopConsumeMoukoListItemResponse>;
