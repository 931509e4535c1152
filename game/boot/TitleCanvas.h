#pragma once
#include "game/framework/window/MainCanvas.h"

// The canvas of the Title scene.
class TitleCanvas : public MainCanvas {
public:
  using MainCanvas::Show;
  void OnInitialization() override;
  void OnShow() override;
  FIELDS_ON(MainCanvas)
};
