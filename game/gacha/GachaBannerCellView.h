/*
 * Declares the list cell for one gacha banner, which shows what it is given and leaves the
 * handling of taps to its owner.
 */
#pragma once
#include "engine/ui/ListView.h"
#include "game/gacha/fwd.h"

class GachaBannerCellView : public engine::ListCell {
public:
  // Kept in the cell so that a listener who fills it again can replace the subscription for the
  // former banner.
  engine::SubscriptionSlot OnClickDisposable;  // for whoever listens to its taps

  void SetData(const CorvaneServer::GachaBannerResponse& banner);
  void SetToggleState(bool isSelected);
  const engine::Ref<ToggleButton>& SelectBannerButton() const { return _selectBannerButton; }

private:
  engine::Ref<ToggleButton> _selectBannerButton;
  engine::Ref<ImageLoader> _bannerImage;
  engine::Ref<engine::SceneObject> _badgeObject, _bannerObject, _soldOutObject;
  engine::Ref<engine::TextGraphic> _badgeText, _bannerText;
  FIELDS_ON(ListCell, _selectBannerButton, _bannerImage, _badgeObject, _bannerObject, _soldOutObject, _badgeText,
            _bannerText)
};
