#pragma once
#include "game/framework/window/WindowBase.h"
#include "game/shop/fwd.h"

// "shop" is a window of its own with the list of shops. "shop/kind/id" is that shop's popup over any window.
class ShopWindow : public WindowBase {
public:
  // The one that the part was made in.
  static ShopWindow& Of(const CorvaneBehaviour& part) { return *engine::As<ShopWindow>(part.RootWindow); }

  void OnInitialization() override;
  void OnShow() override;
  // Also on the living window, any number of times.
  void SetTransitionCode(const std::optional<TransitionCode>& code) override;
  void Return() override;
  void OnNewDay() override;

  ::ShopData& ShopData();
  ::ShopController& ShopController();
  ::PaymentController& PaymentController();
  ::ShopFirstScreen& ShopFirstScreen();
  ::ShopPopupScreen& ShopPopupScreen();

private:
  void OpenShop(const TransitionCode& code);
  void SetFirstScreen();
  void OnNoShopOpen();

  engine::SubscriptionSlot _isReadyDisposable;
  bool _hasFirstScreen = false;
  bool _hasShop = false;  // open, or about to be
  FIELDS_ON(WindowBase)
};
