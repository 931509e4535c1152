#include "game/widgets/fit/TallPlace.h"

#include <algorithm>

#include "engine/ui/Canvas.h"
#include "game/core/CorvaneTransformUtility.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(TallPlace);

void TallPlace::OnStart() {
  FollowScreen(*this, [this, usual = Present()] { Fit(usual); });
}

TallPlace::Place TallPlace::Present() const {
  const engine::RectTransform& rect = *RectTransform();
  return {rect.AnchorMin(), rect.AnchorMax(), rect.Pivot(), rect.AnchoredPosition(), rect.Size()};
}

void TallPlace::Take(const Place& place, float scale) {
  engine::RectTransform& rect = *RectTransform();
  rect.SetAnchorMin(place.AnchorMin);
  rect.SetAnchorMax(place.AnchorMax);
  rect.SetPivot(place.Pivot);
  rect.SetAnchoredPosition(place.Position);
  rect.SetSize(place.Size);
  rect.SetLocalScale({scale, scale, 1});
  auto group = SceneObject()->Get<engine::CanvasGroup>();
  if (!group) group = SceneObject()->Add<engine::CanvasGroup>();
  group->SetMagnification(scale);
}

void TallPlace::Fit(const Place& usual) {
  constexpr float gap = 12;
  Take(usual, 1);
  engine::Ref<engine::Transform> parent = Transform()->Parent();
  if (!IsTallWindow() || !parent || !parent->RectTransform()) return;
  engine::Vec2 whole = parent->RectTransform()->Rect().Size(), size = RectTransform()->Rect().Size();
  engine::Vec2 min{_share.X > 0 ? gap / 2 : 0, _share.Y > 0 ? gap / 2 : 0};
  engine::Vec2 max{_share.X + _share.Width < 1 ? gap / 2 : 0, _share.Y + _share.Height < 1 ? gap / 2 : 0};
  engine::Vec2 room{whole.x * _share.Width - min.x - max.x, whole.y * _share.Height - min.y - max.y};
  float scale = _width > 0 ? room.x / _width : std::min(room.x / size.x, room.y / size.y);
  engine::Vec2 middle{_share.X + _share.Width / 2, _share.Y + _share.Height / 2};
  Take({middle, middle, {0.5f, 0.5f}, (min - max) / 2, _width > 0 ? room / scale : size}, scale);
}
