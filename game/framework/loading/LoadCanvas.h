#pragma once
#include "game/framework/component/CanvasBase.h"
#include "game/framework/loading/TransitionLoadingWindow.h"

// The canvas of the loading scene: from its show to its end the loading window covers the screen.
class LoadCanvas : public CanvasBase {
public:
  LoadCanvas& SetTips(const TransitionLoadingWindow::Tips& tipsList);
  void OnShow() override;
  void OnRemove() override;

private:
  bool _isCovering = false;  // else that of another change may cover the screen
  FIELDS_ON(CanvasBase)
};
