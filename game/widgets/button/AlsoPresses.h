#pragma once
#include "engine/ui/PointerEvent.h"
#include "engine/ui/ScrollView.h"
#include "game/widgets/button/ScalableButton.h"

// Beside what a button elsewhere changes, such as a picture or a field: what the pointer does there it does to that
// button. Drags keep their own target; that of a list is no click.
class AlsoPresses : public engine::Component, public engine::PointerTarget {
public:
  bool Interactable() const override { return _button->Interactable(); }
  bool IsSwitch() const override { return _button->IsSwitch(); }
  void OnPointerEnter(const engine::PointerEvent* event) override { _button->OnPointerEnter(event); }
  void OnPointerExit(const engine::PointerEvent* event) override { _button->OnPointerExit(event); }
  void OnPointerDown(const engine::PointerEvent* event) override { _button->OnPointerDown(event); }
  void OnPointerUp(const engine::PointerEvent* event) override {
    auto list = SceneObject()->Get<engine::ScrollView>();
    _wasDrag = list && list->IsDragging();
    _button->OnPointerUp(event);
  }
  void OnPointerClick(const engine::PointerEvent* event) override {
    if (!_wasDrag) _button->OnPointerClick(event);
  }

private:
  bool _wasDrag = false;
  engine::Ref<ScalableButton> _button;
  FIELDS(_button)
};
