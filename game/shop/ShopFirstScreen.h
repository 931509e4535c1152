/*
 * The shop's entrance, where the player picks a shop or goes to the inventory. RefreshUi asks for
 * the list, and SetButtonListData builds the buttons from it.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/shop/fwd.h"
#include "game/widgets/fwd.h"

class BackgroundImageLoader;

// The shops that run now: standing ones on the layout's buttons, limited ones as banners.
class ShopFirstScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;

  void SetButtonListData(const CorvaneServer::ShopFirstScreenResponse& response);
  void RefreshUi();

private:
  // Part of the layout and used again for each list.
  std::vector<engine::Ref<ShopFirstScreenButton>> _regularShopButtons;
  engine::Ref<engine::Transform> _bannerButtonRoot;
  // Copied under _bannerButtonRoot for each limited shop.
  engine::Ref<ShopFirstScreenButton> _bannerButtonTemplate;
  engine::Ref<BackgroundImageLoader> _background;
  engine::Ref<SimpleButton> _showInventoryButton;
  // Made at run time and closed with the next list, so it is not among the fields below.
  std::vector<engine::Ref<ShopFirstScreenButton>> _bannerButtons;
  engine::SubscriptionSlot _timeUpDisposable;
  FIELDS_ON(ScreenBase, _regularShopButtons, _bannerButtonRoot, _bannerButtonTemplate, _background,
            _showInventoryButton)
};
