#include "engine/ui/ScrollView.h"

#include "engine/app/Time.h"
#include "engine/ui/LayoutGroups.h"
#include "engine/ui/Scrollbar.h"

namespace engine {

REGISTER(ScrollView);

namespace {

constexpr float Friction = 2;         // a fling keeps 13 % of its speed after a second
constexpr float Stiffness = 14;       // of the spring beyond the ends, 1/s, critically damped
constexpr float Resistance = 0.55f;   // against a finger that pulls beyond the ends
constexpr float SlowestFling = 5;     // units a second
constexpr float UnitsOfNotch = 2.5f;  // times the sensitivity, but never more than half of the window
constexpr float Tolerance = 0.01f;    // units from an end that count as there
constexpr float FastFling = 200;
constexpr double FlingMemory = 0.1;   // seconds of the drag that make the speed of its fling
constexpr double LongestRest = 0.06;  // seconds without movement after which there is no fling

// How far the content follows a pull beyond its end, never further than the window is long, and back.
float Resist(float pull, float window) { return window * (1 - 1 / (pull * Resistance / window + 1)); }
float Unresist(float excess, float window) {
  float share = std::min(excess / window, 0.99f);
  return window / Resistance * (1 / (1 - share) - 1);
}

// What a finger's movement does to content that rests at 0 and has that room.
float Pull(float movement, float back, float ahead, float window) {
  float finger = ahead < 0 ? ahead + Unresist(-ahead, window) : back > 0 ? back - Unresist(back, window) : 0;
  finger += movement;
  if (finger > ahead) return ahead + Resist(finger - ahead, window);
  if (finger < back) return back - Resist(back - finger, window);
  return finger;
}

}  // namespace

void ScrollView::OnCreate() {
  auto follow = [this](const Ref<Scrollbar>& bar, void (ScrollView::*set)(float)) {
    if (!bar) return;
    bar->OnValue().Subscribe(*this, [this, set](float value) {
      if (_isShowingBars) return;
      _velocity = {};
      (this->*set)(value);
    });
  };
  follow(_horizontalScrollbar, &ScrollView::SetHorizontalPosition);
  follow(_verticalScrollbar, &ScrollView::SetVerticalPosition);
}

void ScrollView::OnDeactivate() {
  _velocity = {};
  _isDragging = false;
}

ScrollView::Room ScrollView::RoomAlong(float Vec2::*axis) const {
  Ref<engine::RectTransform> viewport = Viewport();
  if (!_content || !viewport) return {};
  engine::Rect window = viewport->Rect(), rect = _content->Rect();
  float start = viewport->ToLocal(_content->ToWorld(Vec3(rect.Min()))).XY().*axis;
  float end = viewport->ToLocal(_content->ToWorld(Vec3(rect.Max()))).XY().*axis;
  Room room{window.Max().*axis - end, window.Min().*axis - start};
  if (room.Length() > Tolerance) return room;
  float rest = axis == &Vec2::x ? room.Ahead : room.Back;  // all fits: it stays at the left or the top
  return {rest, rest};
}

// The ends are whole numbers, whatever rounding has left.
float ScrollView::Room::Share() const {
  if (std::abs(Ahead) < Tolerance) return 0;
  return std::abs(Back) < Tolerance ? 1 : Ahead / Length();
}

float ScrollView::VerticalPosition() const {
  Room room = RoomAlong(&Vec2::y);
  return room.Length() > 0 ? room.Share() : 1;
}

float ScrollView::HorizontalPosition() const {
  Room room = RoomAlong(&Vec2::x);
  return room.Length() > 0 ? room.Share() : 0;
}

void ScrollView::SetVerticalPosition(float position) { SetPosition(&Vec2::y, position); }
void ScrollView::SetHorizontalPosition(float position) { SetPosition(&Vec2::x, position); }

void ScrollView::SetPosition(float Vec2::*axis, float share) {
  if (!_content || std::isnan(share)) return;
  // What was put in a moment ago has to count already.
  if (auto group = _content->SceneObject()->Get<LayoutGroup>()) group->Rebuild();
  Room room = RoomAlong(axis);
  Vec2 movement;
  movement.*axis = room.Ahead - share * room.Length();
  Move(movement);
}

void ScrollView::MoveContent(Vec2 anchoredPosition) {
  if (!_content) return;
  _content->SetAnchoredPosition(anchoredPosition);
  TellMoved();
}

void ScrollView::Move(Vec2 movement) {
  if (movement != Vec2()) MoveContent(_content->AnchoredPosition() + movement);
}

void ScrollView::OnUpdate() {
  if (!_content) return;
  float seconds = Time::UnscaledDelta();
  if (!_isDragging && seconds > 0) Move({Coast(&Vec2::x, seconds), Coast(&Vec2::y, seconds)});
  TellMoved();  // code or a layout may have changed it
}

// The movement of a frame without a finger: the fling runs out, and what lies beyond an end comes back.
float ScrollView::Coast(float Vec2::*axis, float seconds) {
  float& speed = _velocity.*axis;
  if (!Moves(axis)) return speed = 0;
  Room room = RoomAlong(axis);
  bool isPastAhead = room.Ahead < -Tolerance || (room.Ahead <= Tolerance && speed > 0);
  bool isPastBack = room.Back > Tolerance || (room.Back >= -Tolerance && speed < 0);
  if (_movement == ScrollMovement::Free || (!isPastAhead && !isPastBack)) {
    if (speed == 0) return 0;  // a rounding error is no way to go, and to move is to be drawn again
    float kept = std::exp(-Friction * seconds);
    float movement = speed * (1 - kept) / Friction;
    speed = std::abs(speed * kept) < SlowestFling ? 0 : speed * kept;
    return _movement == ScrollMovement::Free ? movement : std::max(room.Back, std::min(room.Ahead, movement));
  }
  float end = isPastAhead ? room.Ahead : room.Back;
  if (_movement == ScrollMovement::Clamped) {
    speed = 0;
    return end;
  }
  float excess = -end, drive = speed + Stiffness * excess, kept = std::exp(-Stiffness * seconds);
  float next = (excess + drive * seconds) * kept;
  speed = (speed - Stiffness * drive * seconds) * kept;
  if (std::abs(next) < 0.25f && std::abs(speed) < SlowestFling) speed = next = 0;
  return next - excess;
}

// A touch holds what is still moving; the one that stops a fast fling is no tap on what flew by.
bool ScrollView::OnDragReady(const PointerEvent* event) {
  if (!event || event->Button != 0) return false;
  _path = {{Time::UnscaledNow(), {}}};
  _travel = {};
  return Length(std::exchange(_velocity, {})) > FastFling;
}

void ScrollView::OnDragBegin(const PointerEvent* event) {
  if (!event || event->Button != 0 || !_content) return;
  std::optional<Vec2> finger = PointerIn(*Viewport(), event->Position);
  if (!finger) return;
  _finger = *finger;
  _isDragging = true;
}

void ScrollView::OnDrag(const PointerEvent* event) {
  if (!event || event->Button != 0 || !_isDragging || !_content) return;
  std::optional<Vec2> finger = PointerIn(*Viewport(), event->Position);
  if (!finger) return;
  Vec2 pulled = *finger - std::exchange(_finger, *finger), movement;
  for (auto axis : {&Vec2::x, &Vec2::y}) {
    if (!Moves(axis)) continue;
    Room room = RoomAlong(axis);
    movement.*axis = pulled.*axis;
    if (_movement == ScrollMovement::Clamped) movement.*axis = std::max(room.Back, std::min(room.Ahead, pulled.*axis));
    float window = Viewport()->Rect().Size().*axis;
    if (_movement == ScrollMovement::Elastic && window > 0) {
      movement.*axis = Pull(pulled.*axis, room.Back, room.Ahead, window);
    }
  }
  _travel += movement;
  while (_path.size() > 2 && _path[1].Time < Time::UnscaledNow() - 2 * FlingMemory) _path.erase(_path.begin());
  _path.push_back({Time::UnscaledNow(), _travel});
  Move(movement);
}

void ScrollView::OnDragEnd(const PointerEvent* event) {
  if ((event && event->Button != 0) || !std::exchange(_isDragging, false)) return;
  _velocity = SpeedOfDrag();
  _onDragEnded.Next();
}

Vec2 ScrollView::SpeedOfDrag() const {
  if (_path.empty()) return {};
  const Sample& last = _path.back();
  double rest = Time::UnscaledNow() - last.Time, frame = Time::UnscaledDelta();
  auto first = std::find_if(_path.begin(), _path.end(), [&](auto& s) { return s.Time >= last.Time - FlingMemory; });
  if (first->Time >= last.Time || rest > std::max(LongestRest, frame * 1.5)) return {};
  return (last.Travel - first->Travel) / static_cast<float>(last.Time - first->Time);
}

void ScrollView::OnScroll(const PointerEvent* event) {
  if (!event || !_content) return;
  auto axis = _vertical ? &Vec2::y : &Vec2::x;
  float notch = std::min(_wheelSensitivity * UnitsOfNotch, Viewport()->Rect().Size().*axis / 2);
  float distance = event->Delta.y * notch;
  if (distance == 0 || !Moves(axis)) return;
  Room room = RoomAlong(axis);
  float wanted = _vertical ? -distance : distance;
  _velocity = {};
  Vec2 movement;
  movement.*axis = _movement == ScrollMovement::Free ? wanted : std::max(room.Back, std::min(room.Ahead, wanted));
  Move(movement);
}

void ScrollView::TellMoved() {
  Vec2 place = _content->AnchoredPosition();
  engine::Rect now(place.x, place.y, _content->Rect().Width, _content->Rect().Height);
  if (now == std::exchange(_told, now)) return;
  _onMoved.Next({HorizontalPosition(), VerticalPosition()});
  if (now == _told) ShowInBars();  // otherwise a handler moved it again, and that has been told
}

void ScrollView::ShowInBars() {
  bool wasShowing = std::exchange(_isShowingBars, true);
  auto show = [](const Ref<Scrollbar>& bar, float value, float window, float length) {
    if (!bar) return;
    bar->SetSize(length > 0 ? window / length : 1);
    bar->SetValue(value);
    bar->SceneObject()->SetActive(length > window);  // nothing to scroll, no bar
  };
  engine::Rect window = Viewport()->Rect(), content = _content->Rect();
  show(_horizontalScrollbar, HorizontalPosition(), window.Width, content.Width);
  show(_verticalScrollbar, VerticalPosition(), window.Height, content.Height);
  _isShowingBars = wasShowing;
}

}  // namespace engine
