/*
 * Widens a rectangle's offsets by the safe area on the flagged sides, and again after each change
 * of window size. The upper edge keeps its offset.
 */
#include "game/widgets/fit/SafeAreaCanceler.h"

#include "game/core/CorvaneTransformUtility.h"
#include "game/widgets/fit/FollowScreen.h"

void SafeAreaCanceler::OnStart() {
  engine::Ref<engine::RectTransform> place = RectTransform();
  if (!place) return;
  // Each run begins from the offsets captured at the start, so the margins do not pile up.
  FollowScreen(*this, [this, place, offsetMin = place->OffsetMin(), offsetMax = place->OffsetMax()] {
    float side = CorvaneTransformUtility::SafeAreaSide();
    float bottom = CorvaneTransformUtility::SafeAreaBottom();
    place->SetOffsetMin(offsetMin - engine::Vec2{_isLeft ? side : 0, _isBottom ? bottom : 0});
    place->SetOffsetMax(offsetMax + engine::Vec2{_isRight ? side : 0, 0});
  });
}

REGISTER(SafeAreaCanceler);
