/*
 * Pairs a grid of cards with the filter that narrows it, as one panel for the drawer.
 */
#pragma once
#include "game/framework/component/SimplePanel.h"

class CardFilter;
class RoomCardSelectGridScroller;

class RoomCardSelectPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Ref<RoomCardSelectGridScroller> _cardGrid;
  engine::Ref<CardFilter> _cardFilter;

  FIELDS_ON(SimplePanel, _cardGrid, _cardFilter)
};
