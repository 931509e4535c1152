/*
 * One cell of the banner list, with its picture and button.
 */
#pragma once
#include "engine/ui/ListView.h"
#include "game/widgets/fwd.h"

struct HomeBannerCellData;

class HomeBannerCellView : public engine::ListCell {
public:
  engine::Ref<SimpleButton> BannerButton;
  /* Kept with the cell, because HomeBannerScroller subscribes anew whenever it fills it. */
  engine::SubscriptionSlot BannerButtonDisposable;

  void SetData(const HomeBannerCellData& data);

private:
  engine::Ref<engine::Image> _bannerImage;
  FIELDS_ON(ListCell, _bannerImage, BannerButton)
};
