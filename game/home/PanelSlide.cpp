/*
 * Moves a panel along x through EdgeSlide and keeps its height from the start.
 */
#include "game/home/PanelSlide.h"

#include "game/framework/edge/EdgeSlide.h"

void PanelSlide::Start(engine::Component& panel, float targetX, float seconds, engine::Callback arrived) {
  engine::Ref<engine::RectTransform> rect = panel.RectTransform();
  engine::Vec2 start = rect->AnchoredPosition();
  auto place = [=](float x) { rect->SetAnchoredPosition({x, start.y}); };
  _isMoving = true;
  EdgeSlide::Start(_slide, panel, start.x, targetX, seconds, place, [=, this] {
    // The exact target and the cleared flag come before the callback, which may therefore start
    // the next slide.
    place(targetX);
    _isMoving = false;
    arrived();
  });
}
