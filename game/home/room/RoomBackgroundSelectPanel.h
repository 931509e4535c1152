/*
 * Declares the panel for choosing a background, which turns the room's data into entries for its
 * scroller.
 */
#pragma once
#include "game/framework/component/SimplePanel.h"

class RoomBackgroundGridScroller;
class RoomData;

class RoomBackgroundSelectPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;
  // Only while its tab is shown.
  void Refresh() override;

private:
  engine::Ref<RoomBackgroundGridScroller> _backGroundSelectScroller;
  engine::Ref<RoomData> _data;

  FIELDS_ON(SimplePanel, _backGroundSelectScroller)
};
