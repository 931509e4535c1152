/*
 * Switches off touches for the frame and gives back a Hold that switches them on again if the
 * frame still exists.
 */
#include "game/framework/edge/EdgeLock.h"

#include "engine/ui/Canvas.h"
#include "game/framework/Common.h"
#include "game/framework/edge/EdgeWindow.h"
#include "game/framework/window/MainCanvas.h"

Hold LockEdge() {
  auto edge = Common::MainCanvas().Edge()->SceneObject()->Get<engine::CanvasGroup>();
  edge->SetBlocksTouches(false);
  return Hold([edge] {
    if (edge) edge->SetBlocksTouches(true);
  });
}
