/*
 * Fits a panel into a share of its parent while the window is tall, and gives it back its usual
 * place otherwise. Each run restores the usual place, measures the room, works out a scale and
 * then places the panel relative to the parent's middle. A panel below another has that one fitted
 * first, so a chain of _above must end somewhere.
 */
#include "game/widgets/fit/TallPlace.h"

#include <algorithm>

#include "game/widgets/fit/FollowScreen.h"

REGISTER(TallPlace);

void TallPlace::OnStart() {
  FollowScreen(*this, [this] { Fit(); });
}

void TallPlace::Fit() {
  engine::RectTransform& rect = *RectTransform();
  // Recorded on the first run only, as later the rectangle may hold its tall place.
  if (!_usual) _usual = {rect.AnchorMin(), rect.AnchorMax(), rect.Pivot(), rect.AnchoredPosition(), rect.Size()};
  // Must come before the measuring: without a _size, the panel's own size is read below.
  Take(*_usual, 1);
  engine::Ref<engine::Transform> parent = Transform()->Parent();
  if (!IsTallWindow() || !parent || !parent->RectTransform()) return;
  // Room reads the position and scale of the panel above, which may not have run for this window
  // size yet.
  if (_above) _above->Fit();
  engine::Rect whole = parent->RectTransform()->Rect(), room = Room(whole);
  engine::Vec2 size = _size.x > 0 ? _size : rect.Rect().Size();
  float scale = room.Width / size.x;
  if (size.y > 0) {
    scale = std::min(scale, room.Height / size.y);
  } else {
    // In a squat window the layout gets wider instead of lower. For a width of 350 in a room of
    // 800 at ratio 1, the scale falls from 2.286 to 1.633 and the layout becomes 490 wide.
    scale /= SquatnessOfTallWindow();
    size = {room.Width / scale, room.Height / scale};
  }
  engine::Vec2 middle = room.Center();
  if (_hangs) middle.y = room.Top() - size.y * scale / 2;
  if (_stands) middle.y = room.Y + size.y * scale / 2;
  // A hanging panel keeps to the side that its share touches; one with the full width stays in the
  // middle.
  if (_hangs && _share.X > 0 && _share.Right() == 1) middle.x = room.Right() - size.x * scale / 2;
  if (_hangs && _share.X == 0 && _share.Right() < 1) middle.x = room.X + size.x * scale / 2;
  constexpr engine::Vec2 half{0.5f, 0.5f};
  Take({half, half, half, middle - whole.Center(), size}, scale);
}

engine::Rect TallPlace::Room(const engine::Rect& whole) const {
  constexpr float gap = 12;
  engine::Vec2 min = whole.Min() + engine::Vec2{_share.X * whole.Width, _share.Y * whole.Height};
  engine::Vec2 max = min + engine::Vec2{_share.Width * whole.Width, _share.Height * whole.Height};
  if (_above) {
    const engine::RectTransform& above = *_above->RectTransform();
    // The lower edge of the panel above, with its scale. Both need the same parent, since local
    // coordinates are compared.
    max.y = above.LocalPosition().y + above.Rect().Y * above.LocalScale().y - gap;
  } else if (_share.Top() < 1) {
    // Neighbours give up half of the gap each, 6 + 6 units.
    max.y -= gap / 2;
  }
  if (_share.Y > 0) min.y += gap / 2;
  if (_share.X > 0 && _share.X < 1) min.x += gap / 2;
  if (_share.Right() < 1) max.x -= gap / 2;
  return {min.x, min.y, max.x - min.x, max.y - min.y};
}

void TallPlace::Take(const Place& place, float scale) {
  engine::RectTransform& rect = *RectTransform();
  rect.SetAnchorMin(place.AnchorMin);
  rect.SetAnchorMax(place.AnchorMax);
  rect.SetPivot(place.Pivot);
  rect.SetAnchoredPosition(place.Position);
  rect.SetSize(place.Size);
  rect.SetLocalScale({scale, scale, 1});
  // Leaves the scale where MagnificationOf finds it; the usual place sets it back to 1.
  SetMagnification(*SceneObject(), scale);
}
