#include "game/home/menu/HomeSpecialShopButton.h"

#include "engine/files/DateTime.h"
#include "game/core/define/Shop.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/home/menu/HomeButton.h"
#include "game/net/records/Common.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(HomeSpecialShopButton);

void HomeSpecialShopButton::OnInitialization() { InitializationUis({_button, _icon}); }

void HomeSpecialShopButton::OnShow() { ShowUis({_button, _icon}); }

void HomeSpecialShopButton::SetData(const CorvaneServer::CommonIconButtonResponse& data,
                                    const engine::DateTime& endDateTime) {
  _button->SetData(*data.CommonButtonResponse);
  _icon->LoadSimpleButtonImage(data.IconAssetName);
  _onEnableClickDisposable.Subscribe(
      _button->Button()->OnEnabledClickAsObservable(), *this,
      [this, code = data.CommonButtonResponse->TransitionCode] { _onEnabledClickSubject.Next(TransitionCode(code)); });
  // By the server's clock, which goes on while the game's stands still.
  auto end = engine::EveryFrame().Where([endDateTime] { return Common::Data().Now() >= endDateTime; }).First();
  _updateCountDisposable.Subscribe(end.Delay(Define::Shop::TimeUpDelayTime), *this, [this] { _timeUpSubject.Next(); });
}
