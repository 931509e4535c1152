#pragma once
#include "game/framework/component/CanvasBase.h"
#include "game/framework/loading/TransitionLoadingWindow.h"

// The canvas of the loading scene: while it lives, the loading window covers the screen.
class LoadCanvas : public CanvasBase {
public:
  LoadCanvas& SetTips(const TransitionLoadingWindow::Tips& tipsList);
  void OnShow() override;
  void OnRemove() override;
  FIELDS_ON(CanvasBase)
};
