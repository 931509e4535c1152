/*
 * Lets a finger move a handle along its track. Places, sizes and the grip are shares of the
 * track's length, so a press, a drag and the drawing of the handle use the same measure. A press
 * notes where on the handle the finger sits, drags subtract that, and the release is told once.
 */
#include "engine/ui/HandleControl.h"

#include "engine/ui/Canvas.h"

namespace engine {

std::optional<float> HandleControl::PlaceOf(const PointerEvent& event) const {
  Ref<engine::RectTransform> track = _handle ? As<engine::RectTransform>(_handle->Parent()) : RectTransform();
  std::optional<Vec2> place = track ? PointerIn(*track, event.Position) : std::nullopt;
  if (!place) return {};
  engine::Rect rect = track->Rect();
  float length = _isHorizontal ? rect.Width : rect.Height;
  float along = _isHorizontal ? place->x - rect.X : place->y - rect.Y;
  return length > 0 ? along / length : 0;
}

// On the handle the finger keeps its place on it; beside it the middle of the handle jumps to the finger.
void HandleControl::OnPointerDown(const PointerEvent* event) {
  if (!event || event->Button != 0 || !_interactable || !IsInteractable(*this)) return;
  std::optional<float> place = PlaceOf(*event);
  if (!place) return;
  _isHeld = true;
  float size = HandleSize();
  // With a size of 0.3 and a share of 0.5 the handle starts at 0.35, so a press at 0.4 has a grip
  // of 0.05.
  _grip = *place - Share() * (1 - size);
  if (_grip < 0 || _grip > size) _grip = size / 2;
  OnDrag(event);
}

// Its press was not told if it came too quickly for a tap.
void HandleControl::OnDragBegin(const PointerEvent* event) {
  if (!_isHeld) OnPointerDown(event);
}

void HandleControl::OnDrag(const PointerEvent* event) {
  if (!event || event->Button != 0 || !_isHeld) return;
  // A handle that fills the track has nowhere to go, and dividing by its free way would fail.
  float free = 1 - HandleSize();
  std::optional<float> place = PlaceOf(*event);
  if (place && free > 0) MoveTo(std::max(0.0f, std::min(1.0f, (*place - _grip) / free)));
}

void HandleControl::OnPointerUp(const PointerEvent* event) {
  if (event && event->Button != 0) return;
  // The exchange makes a second release silent.
  if (std::exchange(_isHeld, false)) _onRelease.Next(ReleasedValue());
}

void HandleControl::PlaceHandle() {
  if (!_handle) return;
  // A size of 0.3 at a share of 0.5 gives anchors from 0.35 to 0.65.
  float size = HandleSize(), start = Share() * (1 - size);
  Vec2 min = _handle->AnchorMin(), max = _handle->AnchorMax();
  (_isHorizontal ? min.x : min.y) = start;
  (_isHorizontal ? max.x : max.y) = start + size;
  _handle->SetAnchorMin(min);
  _handle->SetAnchorMax(max);
}

}  // namespace engine
