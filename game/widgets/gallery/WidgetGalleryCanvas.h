#pragma once
#include "game/framework/window/MainCanvas.h"

// The canvas of a scene that has no windows but the one of what appears beside the pointer.
class WidgetGalleryCanvas : public MainCanvas {
public:
  void OnInitialization() override;
  void OnShow() override {}
  FIELDS_ON(MainCanvas)
};
