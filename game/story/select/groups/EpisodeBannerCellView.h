/*
 * Declares the banner cell with the members that EpisodeGroupScroller expects of its cell type.
 */
#pragma once
#include "engine/ui/ListView.h"
#include "game/story/select/groups/EpisodeGroupCellData.h"
#include "game/widgets/fwd.h"

class EpisodeBannerCellView : public engine::ListCell {
public:
  using Row = EpisodeBannerCellData;

  engine::Ref<ToggleButton> SelectBannerButton;
  /* Shared with the scroller, which changes IsSelected in place; RefreshCellView then reads the
     new value without another SetData. */
  std::shared_ptr<Row> CellData;
  engine::SubscriptionSlot OnClickDisposable;

  const engine::Ref<ToggleButton>& Toggle() const { return SelectBannerButton; }
  void SetData(const std::shared_ptr<Row>& data);
  void RefreshCellView() override;

private:
  engine::Ref<ImageLoader> _picture;
  engine::Ref<engine::SceneObject> _badgeObject;
  FIELDS_ON(ListCell, SelectBannerButton, _picture, _badgeObject)
};
