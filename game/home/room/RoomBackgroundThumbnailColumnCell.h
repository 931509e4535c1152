/*
 * Declares one cell of the background grid and the data it is filled with. The cell does not act
 * on taps; it offers its toggle and a slot for the grid to listen through.
 */
#pragma once
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

struct RoomBackgroundThumbnailCellData {
  // The place of the entry in the whole list, not in its row.
  int DataIndex = 0;
  bool Enable = false;  // the player owns it
  bool Selected = false;
  engine::Rec<CorvaneServer::RoomBackground2dResponse> Data;
};

class RoomBackgroundThumbnailColumnCell : public CorvaneBehaviour {
public:
  // Copied from the entry, so that a tap can be traced back to it.
  int DataIndex = 0;
  engine::SubscriptionSlot ButtonDisposable;  // for whoever listens to its taps

  void OnInitialization() override;
  void OnShow() override;
  // Blank for null.
  void SetData(const RoomBackgroundThumbnailCellData* cellData);
  const engine::Ref<ToggleButton>& Toggle() const { return _toggleButton; }

private:
  engine::Ref<ImageLoader> _thumbnailImage;
  engine::Ref<engine::SceneObject> _container, _glayMask;
  engine::Ref<engine::TextGraphic> _disableInfoText;
  engine::Ref<ToggleButton> _toggleButton;

  FIELDS_ON(CorvaneBehaviour, _thumbnailImage, _container, _glayMask, _disableInfoText, _toggleButton)
};
