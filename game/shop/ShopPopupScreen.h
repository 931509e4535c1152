#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/shop/fwd.h"

// The popups of all shops. Each field names a template until the screen has made the popup from it.
class ShopPopupScreen : public ScreenBase {
public:
  engine::Ref<::PaymentAlertPopup> PaymentAlertPopup;
  engine::Ref<::PaymentAgreementPopup> PaymentAgreementPopup;
  engine::Ref<::ShopConfirmPopup> ShopConfirmPopup;
  engine::Ref<::ShopPopup> ShopPopup;
  engine::Ref<::FloatShopPopup> FloatShopPopup;
  engine::Ref<::BellShopPopup> BellShopPopup;
  engine::Ref<::BellShopUpdatePopup> BellShopUpdatePopup;
  engine::Ref<::BellShopUnlockPopup> BellShopUnlockPopup;
  engine::Ref<PopUp> BellShopExplainPopup;
  engine::Ref<::PaymentBirthdayInputPopup> PaymentBirthdayInputPopup;

  void OnInitialization() override;

  // Asks for its goods; the popup appears when they have come.
  void ShowPopup(const std::string& id, Define::Shop::ShopKind kind);
  // Says that the player has too few of that currency.
  void ShowErrorPopup(const std::string& moukoKind);
  void OpenPointShopWithConfirm();

  // The player has left a shop.
  engine::Stream<> OnCancelAsObservable() const { return _onCancelSubject; }
  // A shop's popup has gone, in whatever way, and no other is open.
  engine::Stream<> OnShopGoneAsObservable() const { return _onShopGoneSubject; }

private:
  void WatchShops();

  engine::Subject<> _onCancelSubject;
  engine::Subject<> _onShopGoneSubject;
  FIELDS_ON(ScreenBase, PaymentAlertPopup, PaymentAgreementPopup, ShopConfirmPopup, ShopPopup, FloatShopPopup,
            BellShopPopup, BellShopUpdatePopup, BellShopUnlockPopup, BellShopExplainPopup, PaymentBirthdayInputPopup)
};
