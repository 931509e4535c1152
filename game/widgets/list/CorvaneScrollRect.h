#pragma once
#include "engine/ui/ScrollView.h"

// Scrolls by the wheel and by code, not by drags.
class CorvaneScrollRect : public engine::ScrollView {
public:
  void OnDragBegin(const engine::PointerEvent*) override {}
  void OnDrag(const engine::PointerEvent*) override {}
  void OnDragEnd(const engine::PointerEvent*) override {}
  FIELDS_ON(ScrollView)
};
