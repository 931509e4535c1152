/*
 * Fills a shop button from server data and passes on two events: a tap, as a transition code, and
 * the end of the offer.
 */
#include "game/home/menu/HomeSpecialShopButton.h"

#include "engine/files/DateTime.h"
#include "game/home/menu/HomeButton.h"
#include "game/net/records/Common.h"
#include "game/shop/ShopTime.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(HomeSpecialShopButton);

void HomeSpecialShopButton::OnInitialization() { InitializationUis({_button, _icon}); }

void HomeSpecialShopButton::OnShow() { ShowUis({_button, _icon}); }

void HomeSpecialShopButton::SetData(const CorvaneServer::CommonIconButtonResponse& data,
                                    const engine::DateTime& endDateTime) {
  _button->SetData(*data.CommonButtonResponse);
  _icon->LoadSimpleButtonImage(data.IconAssetName);
  // Goes through a slot, since SetData may come again with another offer. The code is captured by
  // value because data is only a reference.
  _onEnableClickDisposable.Subscribe(
      _button->Button()->OnEnabledClickAsObservable(), *this,
      [this, code = data.CommonButtonResponse->TransitionCode] { _onEnabledClickSubject.Next(TransitionCode(code)); });
  _updateCountDisposable.Subscribe(ShopTime::TimeUp(endDateTime), *this, [this] { _timeUpSubject.Next(); });
}
