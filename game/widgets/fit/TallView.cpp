/*
 * Switches a camera between its own viewport, read once at the start, and the one for tall
 * windows.
 */
#include "game/widgets/fit/TallView.h"

#include "engine/render/Camera.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(TallView);

void TallView::OnStart() {
  auto camera = SceneObject()->Get<engine::Camera>();
  FollowScreen(*this, [camera, tall = _viewport, usual = camera->Viewport()] {
    camera->SetViewport(IsTallWindow() ? tall : usual);
  });
}
