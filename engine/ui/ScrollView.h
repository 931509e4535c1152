#pragma once
#include <vector>

#include "engine/reflect/Enum.h"
#include "engine/stream/Subject.h"
#include "engine/ui/PointerEvent.h"

namespace engine {

class Scrollbar;

// Clamped stops at the ends, Elastic lets itself be pulled beyond them and springs back, Free knows no ends.
enum class ScrollMovement { Clamped, Elastic, Free };
ENUM_NAMES(ScrollMovement, Clamped, Elastic, Free)

// A window on a longer content that fingers, the wheel and scroll bars move. Runs on unscaled time.
class ScrollView : public Component, public PointerTarget, public DragTarget {
public:
  static constexpr bool IsRectangular = true;

  Ref<engine::RectTransform> Content() const { return _content; }
  void SetContent(const Ref<engine::RectTransform>& content) { _content = content; }
  // The window; the view's own rectangle unless another is given.
  Ref<engine::RectTransform> Viewport() const { return _viewport ? _viewport : RectTransform(); }
  const Ref<Scrollbar>& VerticalScrollbar() const { return _verticalScrollbar; }

  // Whether drags and the wheel move it that way.
  bool Horizontal() const { return _horizontal; }
  void SetHorizontal(bool moves) { _horizontal = moves; }
  bool Vertical() const { return _vertical; }
  ScrollMovement Movement() const { return _movement; }
  void SetMovement(ScrollMovement movement) { _movement = movement; }
  // For the wheel: at 40 a notch moves it by 100 units, a usual row of a list.
  void SetWheelSensitivity(float sensitivity) { _wheelSensitivity = sensitivity; }

  // 1 = top, 0 = bottom; 1 when all fits.
  float VerticalPosition() const;
  void SetVerticalPosition(float position);
  // 0 = left, 1 = right; 0 when all fits.
  float HorizontalPosition() const;
  void SetHorizontalPosition(float position);
  // Units a second.
  Vec2 Velocity() const { return _velocity; }
  void SetVelocity(Vec2 velocity) { _velocity = velocity; }
  bool IsDragging() const { return _isDragging; }
  // Puts the content there now and tells OnMoved.
  void MoveContent(Vec2 anchoredPosition);

  // The normalised position.
  Stream<Vec2> OnMoved() const { return _onMoved; }
  Stream<> OnDragEnded() const { return _onDragEnded; }

  void OnCreate() override;
  void OnUpdate() override;
  void OnDeactivate() override;
  bool OnDragReady(const PointerEvent* event) override;
  void OnDragBegin(const PointerEvent* event) override;
  void OnDrag(const PointerEvent* event) override;
  void OnDragEnd(const PointerEvent* event) override;
  void OnScroll(const PointerEvent* event) override;
  FIELDS(AS(Content, _content), AS(Viewport, _viewport), AS(HorizontalScrollbar, _horizontalScrollbar),
         AS(VerticalScrollbar, _verticalScrollbar), AS(Horizontal, _horizontal), AS(Vertical, _vertical),
         AS(Movement, _movement), AS(WheelSensitivity, _wheelSensitivity))

private:
  // How far the content may go from where it is, along one axis.
  struct Room {
    float Back = 0;
    float Ahead = 0;
    float Length() const { return Ahead - Back; }
    float Share() const;
  };
  struct Sample {
    double Time;
    Vec2 Travel;
  };

  Room RoomAlong(float Vec2::*axis) const;
  bool Moves(float Vec2::*axis) const { return axis == &Vec2::x ? _horizontal : _vertical; }
  void SetPosition(float Vec2::*axis, float share);
  float Coast(float Vec2::*axis, float seconds);
  void Move(Vec2 movement);
  Vec2 SpeedOfDrag() const;
  void TellMoved();
  void ShowInBars();

  Subject<Vec2> _onMoved;
  Subject<> _onDragEnded;
  Ref<engine::RectTransform> _content;
  Ref<engine::RectTransform> _viewport;
  Ref<Scrollbar> _horizontalScrollbar;
  Ref<Scrollbar> _verticalScrollbar;
  bool _horizontal = false;
  bool _vertical = true;
  ScrollMovement _movement = ScrollMovement::Elastic;
  float _wheelSensitivity = 40;

  Vec2 _velocity;
  std::optional<engine::Rect> _told;  // the content, when OnMoved last spoke
  bool _isDragging = false;
  bool _isShowingBars = false;
  Vec2 _finger;  // in the viewport, at the last drag event
  Vec2 _travel;  // of the content by this drag
  std::vector<Sample> _path;
};

}  // namespace engine
