/*
 * Shows the jewel total in the header and hands the same record on to the tooltip, which splits it
 * up. The user data's Jewel drives both through SetData, and the plus button leads to the point
 * shop.
 */
#include "game/shop/JewelPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/core/MetricPrefixUtility.h"
#include "game/core/define/Name.h"
#include "game/core/define/Shop.h"
#include "game/data/DataManager.h"
#include "game/data/UserDataHolder.h"
#include "game/framework/Common.h"
#include "game/framework/window/WindowManager.h"
#include "game/net/records/CommonResponse.h"
#include "game/shop/JewelToolTip.h"
#include "game/shop/consume/Currency.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(JewelPanel);

void JewelPanel::OnInitialization() {
  _icon->Initialization();
  _toolTip->Initialization();
  _plusButton->Initialization();
  Currency::LoadSmallIcon(*_icon, Define::Name::IconAssetName::Jewel);
  Common::Data().User().Jewel.Subscribe(*this, [this](auto& jewel) { SetData(jewel); });
  _plusButton->OnEnabledClickAsObservable().Subscribe(
      *this, [] { Common::Window().Transit(TransitionCode(Define::Shop::TransitionCode::PointShop)); });
  // A screen that wants the button has to ask for it after this.
  SetVisiblePlusButton(false);
}

void JewelPanel::SetData(const engine::Rec<CorvaneServer::CommonHeaderJewelResponse>& jewel) {
  // A record that is not marked as an update leaves the text and the tooltip as they were.
  if (!jewel->IsUpdate) return;
  _text->SetText(MetricPrefixUtility::Convert(jewel->TotalJewel));
  _toolTip->Show();
  _toolTip->SetData(jewel);
}
