/*
 * Shows one shop's banner, opens the shop on a click and reports when its time is up. SetData may
 * come again on the same button, as the regular ones are used for one list after another.
 */
#include "game/shop/ShopFirstScreenButton.h"

#include "engine/files/DateTime.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Common.h"
#include "game/net/records/Shops.h"
#include "game/shop/ShopTime.h"
#include "game/shop/ShopWindow.h"
#include "game/widgets/button/FirstScreenButton.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(ShopFirstScreenButton);

void ShopFirstScreenButton::OnInitialization() {
  _body->Button->Initialization();
  _bannerImage->Initialization();
  // The code is read at the click, so this one subscription also serves later data.
  _body->Button->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { ShopWindow::Of(*this).SetTransitionCode(TransitionCode(_transitionCode)); });
  _body->Button->OnDisabledClickAsObservable().Subscribe(*this, [this] {
    // Without a text for it, a click on a closed shop does nothing.
    if (!_body->DisableInfoText.empty()) Common::PopUp().Info(_body->DisableInfoText).Show();
  });
}

void ShopFirstScreenButton::OnShow() {
  _body->Button->Show();
  _bannerImage->Show();
}

void ShopFirstScreenButton::SetData(const CorvaneServer::ShopFirstScreenInformationResponse& entry) {
  _body->SetData(entry.Button);
  _transitionCode = entry.Button->TransitionCode;
  SceneObject()->SetName(_transitionCode);
  _bannerImage->LoadSimpleButtonImage(entry.BannerAssetName);
  // Cleared before the end is looked at, or a button used again would keep the former shop's timer
  // when the new one has no end.
  _updateCountDisposable.Clear();
  std::optional<engine::DateTime> end = engine::DateTime::Parse(entry.EndDateTime);
  // A past end would report at once, and the refresh that follows could bring the same entry again
  // and again.
  if (!end || *end <= Common::Data().Now()) return;
  _updateCountDisposable.Subscribe(ShopTime::TimeUp(*end), *this, [this] { _timeUpSubject.Next(); });
}
