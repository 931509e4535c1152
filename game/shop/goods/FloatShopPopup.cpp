/*
 * Adds a title, an end date, the player's holding and a caution text to the goods list popup it
 * derives from. SetData fills these from the list, passes the goods on to SetGoods and then
 * signals that it is done.
 */
#include "game/shop/goods/FloatShopPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoScrollPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/tooltip/CommonToolTip.h"
#include "game/net/records/Gacha.h"
#include "game/net/records/Shops.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(FloatShopPopup);

void FloatShopPopup::OnInitialization() {
  GoodsListPopup::OnInitialization();
  InitializationUis({_cautionButton, _ownMoukoIcon, _ownItemToolTip});
  // The list is looked up on each tap, so the caution belongs to the list current at that time.
  _cautionButton->OnClickAsObservable().Subscribe(
      *this, [this] { Common::PopUp().InfoScroll(CurrentList()->Caution).SetHeader("注意事項").Show(); });
}

void FloatShopPopup::OnShow() { ShowUis({_cautionButton, _ownMoukoIcon, _ownItemToolTip}); }

void FloatShopPopup::SetData(const ShopGoodsList& list) {
  _headerText->SetText(list->ShopTitle);
  _endDateTimeText->SceneObject()->SetActive(!list->EndDateTime.empty());
  _endDateTimeText->SetText("期間：" + list->EndDateTime + " まで");
  // Only the first entry is shown; without one, the icon, amount and tooltip are not touched.
  if (!list->OwnItemExtResponseList.empty()) {
    auto& own = list->OwnItemExtResponseList.front();
    _ownMoukoIcon->Load(own->MoukoAssetName);
    _ownMoukoAmount->SetText(std::to_string(own->OwnAmount));
    _ownItemToolTip->SetData(own->Name, own->Description);
  }
  SetGoods(list->ShopGoodsList);
  // Sent last, so that subscribers find the goods already set.
  FinishedSetDataSubject.Next();
}
