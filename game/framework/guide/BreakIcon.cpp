#include "game/framework/guide/BreakIcon.h"

#include "game/framework/guide/CommonMessageScreen.h"
#include "game/script/tween/Tween.h"

REGISTER(BreakIcon);

void BreakIcon::OnInitialization() {
  constexpr float height = 8, moveTime = 0.24f, restTime = 0.3f;  // units, seconds
  auto move = [this](const engine::Vec2& place) { RectTransform()->SetAnchoredPosition(place); };
  _tween = _messageScreen->Tween()
               .Chain<engine::Vec2>(RectTransform()->AnchoredPosition(), {*this, move})
               ->By({0, -height}, moveTime)
               ->By({0, height}, moveTime)
               ->Delay(restTime)
               ->Loop();
}

void BreakIcon::OnShow() { _tween->Play(); }

void BreakIcon::Rest() {
  if (_tween) _tween->Stop();
}
