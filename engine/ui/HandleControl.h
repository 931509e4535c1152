#pragma once
#include "engine/stream/Subject.h"
#include "engine/ui/PointerEvent.h"

namespace engine {

// A handle that a finger moves along its parent: what sliders and scroll bars share.
class HandleControl : public Component, public PointerTarget, public DragTarget {
public:
  static constexpr bool IsRectangular = true;

  bool Interactable() const override { return _interactable; }
  void SetInteractable(bool interactable) { _interactable = interactable; }
  const Ref<engine::RectTransform>& Handle() const { return _handle; }
  // Its value when the finger lets go.
  Stream<float> OnRelease() const { return _onRelease; }

  void OnActivate() override { PlaceHandle(); }
  void OnDeactivate() override { _isHeld = false; }
  void OnFieldsSet() override { PlaceHandle(); }
  void OnPointerDown(const PointerEvent* event) override;
  void OnPointerUp(const PointerEvent* event) override;
  // What was pressed too quickly for a tap must be meant to follow.
  float DragDistance() const override { return _isHeld ? 0 : DragTarget::DragDistance(); }
  void OnDragBegin(const PointerEvent* event) override;
  void OnDrag(const PointerEvent* event) override;
  void OnDragEnd(const PointerEvent* event) override { OnPointerUp(event); }
  FIELDS(AS(Interactable, _interactable), AS(Handle, _handle), AS(Horizontal, _isHorizontal))

protected:
  explicit HandleControl(bool isHorizontal) : _isHorizontal(isHorizontal) {}

  // 0 left or bottom, 1 right or top.
  virtual float Share() const = 0;
  virtual void MoveTo(float share) = 0;
  virtual float ReleasedValue() const = 0;
  // How much of the track the handle covers.
  virtual float HandleSize() const { return 0; }
  virtual void PlaceHandle();
  bool IsHorizontal() const { return _isHorizontal; }

private:
  std::optional<float> PlaceOf(const PointerEvent& event) const;

  Subject<float> _onRelease;
  Ref<engine::RectTransform> _handle;
  bool _interactable = true;
  bool _isHorizontal;
  bool _isHeld = false;
  float _grip = 0;  // from the start of the handle to the finger, as a share of the track
};

}  // namespace engine
