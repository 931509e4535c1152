/*
 * Holds a value inside its range, rounded before it is clamped, and keeps handle and fill at the
 * same share.
 */
#include "engine/ui/Slider.h"

namespace engine {

REGISTER(Slider);

void Slider::SetValue(float value) {
  value = std::max(_min, std::min(_max, _isWhole ? std::round(value) : value));
  if (value == _value || std::isnan(value)) return;
  _value = value;
  PlaceHandle();
  _onValue.Next(_value);
}

// In a range of 2 to 10 a value of 4 gives 0.25; an empty range gives 0 instead of a division by
// zero.
float Slider::Share() const { return _max > _min ? (_value - _min) / (_max - _min) : 0; }

void Slider::PlaceHandle() {
  HandleControl::PlaceHandle();
  if (!_fill) return;
  Vec2 max = _fill->AnchorMax();
  (IsHorizontal() ? max.x : max.y) = Share();
  _fill->SetAnchorMax(max);
}

}  // namespace engine
