/*
 * Keeps a bar's value and size within their limits and moves the handle when either changes; only
 * a new value is told to listeners.
 */
#include "engine/ui/Scrollbar.h"

namespace engine {

REGISTER(Scrollbar);

void Scrollbar::SetValue(float value) {
  value = std::max(0.0f, std::min(1.0f, value));
  if (value == _value || std::isnan(value)) return;
  _value = value;
  PlaceHandle();
  _onValue.Next(_value);
}

void Scrollbar::SetSize(float size) {
  constexpr float smallest = 0.08f;  // a finger still finds it
  size = std::max(smallest, std::min(1.0f, size));
  if (size == _size) return;
  _size = size;
  PlaceHandle();
}

}  // namespace engine
