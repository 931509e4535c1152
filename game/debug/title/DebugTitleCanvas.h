#pragma once
#include "game/framework/window/MainCanvas.h"

// A main canvas, since the server's messages need its popups.
class DebugTitleCanvas : public MainCanvas {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Ref<WindowBase> _firstWindow;  // a template
  FIELDS_ON(MainCanvas, _firstWindow)
};
