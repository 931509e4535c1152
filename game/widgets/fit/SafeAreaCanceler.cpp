#include "game/widgets/fit/SafeAreaCanceler.h"

#include "game/core/CorvaneTransformUtility.h"

void SafeAreaCanceler::OnStart() {
  engine::Ref<engine::RectTransform> place = RectTransform();
  if (!place) return;
  float side = CorvaneTransformUtility::SafeAreaSide();
  float bottom = CorvaneTransformUtility::SafeAreaBottom();
  place->SetOffsetMin(place->OffsetMin() - engine::Vec2{_isLeft ? side : 0, _isBottom ? bottom : 0});
  place->SetOffsetMax(place->OffsetMax() + engine::Vec2{_isRight ? side : 0, 0});
}

REGISTER(SafeAreaCanceler);
