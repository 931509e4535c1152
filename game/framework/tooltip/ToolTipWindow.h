/*
 * Declares the window that holds the tooltip screen and hands it out by way of its shelf.
 */
#pragma once
#include "game/framework/window/WindowBase.h"

class ToolTipWindow : public WindowBase {
public:
  struct Holder {
    engine::Ref<::ToolTipScreen> ToolTipScreen;
    FIELDS(ToolTipScreen)
  };

  void Initialization() override;
  engine::Ref<::ToolTipScreen> ToolTipScreen();

private:
  Holder _holder;
  FIELDS_ON(WindowBase, _holder)
};
