/*
 * Turns the input events of a frame into calls on the controls under each finger or the mouse.
 * Once a frame DispatchAll drops the pointers that have left, sends the events in order to their
 * Pointer, and lets the remaining ones look again at what lies under them. A Pointer finds the
 * object hit, searches upwards for the nearest one with live targets, and remembers per button
 * what was pressed and what may be dragged until the release. The maps of pointers and watchers
 * and the list of systems are shared by the whole file and emptied at shutdown.
 */
#include "engine/ui/EventSystem.h"

#include <array>
#include <map>

#include "engine/app/Frame.h"
#include "engine/app/Time.h"
#include "engine/input/InputQueue.h"
#include "engine/render/Camera.h"
#include "engine/stream/Subject.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/InputField.h"
#include "engine/ui/PointerEvent.h"
#include "engine/ui/QuickTaps.h"

namespace engine {

REGISTER(EventSystem);

namespace {

using detail::InputEvent;
using detail::InputKind;

constexpr float WorldDragDistance = 10;  // pixels, as most controls have it

std::vector<Ref<EventSystem>> systems;  // the oldest first

struct Watchers {
  Subject<PointerEvent> Entered, Left;
};
std::map<int, Watchers> watchers;  // by the id of the object

Watchers& Watch(const Ref<SceneObject>& object) {
  auto [place, isNew] = watchers.try_emplace(IdOf(object));
  // Subscribed once per object, when its entry is new. Without it the entries of removed objects
  // would pile up.
  if (isNew) WhenRemoved(object).Subscribe(App::Owner(), [id = IdOf(object)] { watchers.erase(id); });
  return place->second;
}

// Handlers are foreign code: an earlier one may have removed or disabled this component, and then
// the answer is R(), false for a bool. An exception is reported and ends here, so the remaining
// targets are still told.
template <class T, class R>
R Tell(const Ref<Component>& component, R (T::*handler)(const PointerEvent*), const PointerEvent& event) {
  if (!component || !component->IsLive()) return R();
  try {
    return (dynamic_cast<T&>(*component).*handler)(&event);
  } catch (...) {
    detail::ReportException(component.Get());
    return R();
  }
}

// Returns a list of its own, so that handlers may add or remove components while the caller walks
// through it.
template <class T>
std::vector<Ref<Component>> LiveTargets(const SceneObject& object) {
  std::vector<Ref<Component>> targets;
  for (auto& component : object.Components()) {
    if (component->IsLive() && dynamic_cast<T*>(component.get())) targets.push_back(component.get());
  }
  return targets;
}

// The nearest object from here up that has live ones.
template <class T>
std::vector<Ref<Component>> NearestTargets(const Ref<SceneObject>& from) {
  for (const SceneObject* object = from.Get(); object; object = object->ParentObject()) {
    if (auto targets = LiveTargets<T>(*object); !targets.empty()) return targets;
  }
  return {};
}

Ref<SceneObject> ObjectAt(Vec2 pixels) {
  std::optional<UiHit> hit = HitUi(pixels);
  return hit ? hit->Graphic->SceneObject() : nullptr;
}

Ref<SceneObject> ObjectOf(const std::vector<Ref<Component>>& targets) {
  return targets.empty() || !targets.front() ? Ref<SceneObject>() : targets.front()->SceneObject();
}

// One finger, or the mouse with its buttons.
class Pointer {
public:
  Pointer(int finger, bool isMouse, Vec2 position) : _finger(finger), _isMouse(isMouse), _position(position) {}

  void Move(Vec2 position) {
    // Has to be taken before GoTo, which overwrites _position.
    Vec2 delta = position - _position;
    GoTo(position);
    // Cleared for good until the next press: a finger that moves 10 pixels away and comes back
    // makes no tap.
    if (Distance(position, _pressedAt) >= WorldDragDistance) _mayTapWorld = false;
    for (int button = 0; button < ButtonCount; button++) Drag(button, delta);
  }

  void Press(int button, Vec2 position) {
    GoTo(position);
    _isAtRest = false;
    _shrunk = {};
    _pressedAt = position;
    _mayTapWorld = button == 0 && !_hit;
    InputField::LeaveUnlessIn(_hit);
    Hold& hold = _holds[button] = {};
    hold.From = position;
    hold.IsDown = true;
    auto draggable = NearestTargets<DragTarget>(_hit);
    if (!draggable.empty()) hold.Dragged = draggable.front();
    // A drag target that answers true keeps the whole press. Nothing gets OnPointerDown, so no
    // click can follow, but the drag may still begin.
    if (Tell(hold.Dragged, &DragTarget::OnDragReady, Event(button))) return;
    hold.Pressed = NearestTargets<PointerTarget>(_hit);
    hold.MayTap = button == 0;
    // A press that does not count as a tap loses its targets but keeps Dragged, so a quick hand
    // can still scroll.
    if (hold.MayTap && !detail::CountsAsTap(position, _hit, hold.Pressed)) {
      hold.Pressed.clear();
      _mayTapWorld = false;
    }
    hold.PressedObject = ObjectOf(hold.Pressed);
    for (auto& target : hold.Pressed) Tell(target, &PointerTarget::OnPointerDown, Event(button));
    // The handlers above may have shrunk the object. Then both it and what now lies at this place
    // are remembered, for Hover to compare.
    if (_hit && !IsIn(*_hit)) _shrunk = {_hit, ObjectAt(_position)};
  }

  void Release(int button) {
    // The click is judged by what lies under the pointer now, not by what the last event found.
    Hover();
    _hasTappedWorld = std::exchange(_mayTapWorld, false) && !_hit;
    // Tells OnPointerUp and OnDragEnd, so both come before the click.
    Hold hold = LetGo(button);
    if (hold.MayTap) detail::EndTap(hold.IsDragging);
    // Clicks only where the nearest target is on the same object as at the press. A press on one
    // button released over another clicks neither.
    if (hold.PressedObject && hold.PressedObject == ObjectOf(NearestTargets<PointerTarget>(_hit))) {
      for (auto& target : hold.Pressed) Tell(target, &PointerTarget::OnPointerClick, Event(button));
    }
    if (!_isMouse) Leave();
  }

  // What was pressed is let go of without a click.
  void Cancel() {
    for (int button = 0; button < ButtonCount; button++) LetGo(button);
    _shrunk = {};
    _mayTapWorld = false;
    Enter(nullptr);
  }
  // The pointer stays in the map, with _hit as it was, until the next DispatchAll erases it. So
  // IsOver and HasTappedWorld can still answer for a touch that ended in this frame.
  void Leave() {
    Cancel();
    _hasLeft = true;
  }

  // What lies under it may have changed although it rests.
  void Hover() {
    _hit = ObjectAt(_position);
    // The object has grown back under the pointer and no button is down, so it needs no special
    // treatment any more.
    if (_hit == _shrunk.Object && !IsDown()) _shrunk = {};
    bool isNear = Distance(_position, _pressedAt) < WorldDragDistance;
    // Holds on to the shrunken object only while what was behind it is still what is hit. If
    // something else has come in between, that counts instead.
    if (_shrunk.Object && _shrunk.Object->IsActive() && _hit == _shrunk.Behind && isNear) _hit = _shrunk.Object;
    Enter(_hit.Get());
  }

  bool IsMouse() const { return _isMouse; }
  Ref<SceneObject> Innermost() const { return _entered.empty() ? Ref<SceneObject>() : _entered.front(); }
  bool HasLeft() const { return _hasLeft; }
  // Also in the frame in which a touch ended.
  bool IsOver() const { return _hit != nullptr; }
  bool HasTappedWorld() const { return _hasTappedWorld; }
  bool IsAtRest() const { return _isAtRest; }
  void BeginFrame() {
    _hasTappedWorld = false;
    // Assumed until an event says otherwise. A pointer made during the frame starts with false, so
    // one that has just come is not at rest.
    _isAtRest = true;
  }

private:
  static constexpr int ButtonCount = 3;
  // What one button holds between its press and its release. PressedObject is kept apart from
  // Pressed as the place where a release makes a click; a drag that takes over clears both.
  struct Hold {
    Vec2 From;
    std::vector<Ref<Component>> Pressed;
    Ref<SceneObject> PressedObject;
    Ref<Component> Dragged;
    bool IsDown = false;
    bool IsDragging = false;
    bool MayTap = false;
  };

  // Shrank under the press and so left the pointer at its edge. While that stays near, it still counts as on it,
  // and while it rests also after the release, until the object has grown back.
  struct Shrunk {
    Ref<SceneObject> Object, Behind;
  };

  void GoTo(Vec2 position) {
    if (std::exchange(_position, position) != position) {
      _isAtRest = false;
      // Once the pointer moves with no button down, the shrunken object is judged by its real
      // rectangle again.
      if (!IsDown()) _shrunk = {};
    }
    Hover();
  }
  bool IsIn(const SceneObject& object) const {
    const RectTransform* rect = object.RectPointer();
    std::optional<Vec2> place = rect ? PointerIn(*rect, _position) : std::nullopt;
    return place && rect->Rect().Contains(*place);
  }

  bool IsDown() const {
    return std::ranges::any_of(_holds, [](const Hold& hold) { return hold.IsDown; });
  }
  PointerEvent Event(int button, Vec2 delta = {}) const { return {button, _finger, _position, delta, _hit}; }

  Hold LetGo(int button) {
    // The hold is emptied before the handlers run. For a button that was not down it is empty
    // already, so nothing is told.
    Hold hold = std::exchange(_holds[button], {});
    for (auto& target : hold.Pressed) Tell(target, &PointerTarget::OnPointerUp, Event(button));
    if (hold.IsDragging) Tell(hold.Dragged, &DragTarget::OnDragEnd, Event(button));
    return hold;
  }

  // The distance is measured from the place of the press, not from the last move, so slow moves
  // add up to a drag. The move that reaches it tells both OnDragBegin and OnDrag.
  void Drag(int button, Vec2 delta) {
    Hold& hold = _holds[button];
    if (!hold.IsDown || !hold.Dragged) return;
    if (!hold.IsDragging) {
      if (Distance(_position, hold.From) < dynamic_cast<DragTarget&>(*hold.Dragged).DragDistance()) return;
      hold.IsDragging = true;
      Tell(hold.Dragged, &DragTarget::OnDragBegin, Event(button, delta));
      // Dragged is checked again, as OnDragBegin may have removed it. If another object was
      // pressed, such as a row in a list, it is let go of here and gets no click. A control that
      // is dragged itself keeps its press.
      if (hold.Dragged && hold.PressedObject != hold.Dragged->SceneObject()) {
        hold.PressedObject = {};
        _shrunk = {};
        for (auto& target : std::exchange(hold.Pressed, {})) {
          Tell(target, &PointerTarget::OnPointerUp, Event(button, delta));
        }
      }
    }
    Tell(hold.Dragged, &DragTarget::OnDrag, Event(button, delta));
  }

  // Exits from the old objects and enters the new ones, each from the inside to the root.
  void Enter(SceneObject* innermost) {
    std::vector<Ref<SceneObject>> now;
    for (SceneObject* object = innermost; object; object = object->ParentObject()) now.push_back(object);
    if (now == _entered) return;
    // _entered is already up to date when the handlers run, and the old list is kept aside to
    // compare with.
    std::vector<Ref<SceneObject>> before = std::exchange(_entered, now);
    auto isIn = [](auto& list, auto& object) { return std::find(list.begin(), list.end(), object) != list.end(); };
    for (auto& object : before) {
      if (object && !isIn(now, object)) Notify(object, &PointerTarget::OnPointerExit, &Watchers::Left);
    }
    for (auto& object : now) {
      if (object && !isIn(before, object)) Notify(object, &PointerTarget::OnPointerEnter, &Watchers::Entered);
    }
  }

  void Notify(const Ref<SceneObject>& object, void (PointerTarget::*handler)(const PointerEvent*),
              Subject<PointerEvent> Watchers::*stream) {
    PointerEvent event = Event(0);
    for (auto& target : LiveTargets<PointerTarget>(*object)) Tell(target, handler, event);
    // Looked up only after the targets were told, since they may have removed the object and with
    // it the entry.
    auto watched = watchers.find(IdOf(object));
    if (watched == watchers.end() || !object->IsActive()) return;
    // Copied, because a subscriber may remove the object, which erases the entry while Next is
    // still running.
    Subject<PointerEvent> subject = watched->second.*stream;
    subject.Next(event);
  }

  int _finger;
  bool _isMouse;
  bool _hasLeft = false, _isAtRest = false;
  bool _mayTapWorld = false, _hasTappedWorld = false;
  Vec2 _position, _pressedAt;
  Ref<SceneObject> _hit;
  Shrunk _shrunk;
  std::vector<Ref<SceneObject>> _entered;  // from the one hit up to the root
  std::array<Hold, ButtonCount> _holds;
};

std::map<int, Pointer> pointers;  // by finger

// The mouse and a touch can share a number, and a finger may return in the frame in which it left.
// In both cases the old pointer is let go of and a new one takes its place.
Pointer& PointerOf(const InputEvent& event) {
  auto known = pointers.find(event.Finger);
  if (known != pointers.end() && (known->second.IsMouse() != event.IsMouse || known->second.HasLeft())) {
    known->second.Leave();
    pointers.erase(known);
  }
  return pointers.try_emplace(event.Finger, event.Finger, event.IsMouse, event.Position).first->second;
}

// The notches travel as the y of the delta. Only the first drag target of the nearest object that
// has one is told.
void Scroll(float notches) {
  std::optional<UiHit> hit = HitUi(Input::PointerPosition());
  if (!hit) return;
  PointerEvent event{0, 0, Input::PointerPosition(), {0, notches}, hit->Graphic->SceneObject()};
  auto targets = NearestTargets<DragTarget>(event.Hit);
  if (!targets.empty()) Tell(targets.front(), &DragTarget::OnScroll, event);
}

void Dispatch(const InputEvent& event) {
  auto known = pointers.find(event.Finger);
  switch (event.Kind) {
    case InputKind::Press:
      return PointerOf(event).Press(event.Button, event.Position);
    case InputKind::Move:
      return PointerOf(event).Move(event.Position);
    case InputKind::Release:
      // A release without a known pointer is ignored.
      if (known != pointers.end()) known->second.Release(event.Button);
      return;
    case InputKind::Cancel:
      if (known != pointers.end()) known->second.Leave();
      return;
    case InputKind::Wheel:
      return Scroll(event.Notches);
    default:
      return InputField::TakeInput(event);
  }
}

// Nothing is told of it, but a quick hand goes on.
void Miss(const InputEvent& event) {
  if (event.Button != 0) return;
  if (event.Kind == InputKind::Press) detail::MissTap(event.Position);
  if (event.Kind == InputKind::Release) detail::EndTap(false);
}

// A mouse is there again when the events come back, a finger has to press anew.
void LetGoOfAll() {
  for (auto& [finger, pointer] : pointers) pointer.Cancel();
  std::erase_if(pointers, [](auto& entry) { return !entry.second.IsMouse(); });
}

void DispatchAll() {
  std::erase_if(pointers, [](auto& entry) { return entry.second.HasLeft(); });
  for (auto& [finger, pointer] : pointers) pointer.BeginFrame();
  auto isOn = [] {
    Ref<EventSystem> system = EventSystem::Current();
    return system && system->IsLive();
  };
  // Asked anew for each event, as a handler may disable or remove the system halfway through the
  // frame.
  for (const InputEvent& event : detail::InputOfFrame()) {
    isOn() ? Dispatch(event) : Miss(event);
  }
  if (!isOn()) return LetGoOfAll();
  for (auto& [finger, pointer] : pointers) {
    if (!pointer.HasLeft()) pointer.Hover();
  }
}

const detail::FrameStep pointerEvents(detail::Moment::Pointer, DispatchAll);
// These statics refer to objects of the running app and must not outlive it.
const App::OnShutdown resetPointers([] {
  pointers.clear();
  watchers.clear();
  systems.clear();
});

}  // namespace

void EventSystem::OnCreate() { systems.push_back(*this); }
void EventSystem::OnRemove() { std::erase(systems, Ref<EventSystem>(*this)); }
// The oldest counts even while it is disabled; a younger one takes over only when it is removed.
Ref<EventSystem> EventSystem::Current() { return systems.empty() ? Ref<EventSystem>() : systems.front(); }

bool EventSystem::IsPointerOver(int finger) const {
  auto pointer = pointers.find(finger);
  return IsLive() && Current() == this && pointer != pointers.end() && pointer->second.IsOver();
}

Ref<engine::SceneObject> EventSystem::UnderMouse() {
  auto mouse = pointers.find(0);
  // Number 0 may also belong to a finger, hence the second check.
  if (mouse == pointers.end() || !mouse->second.IsMouse()) return {};
  return mouse->second.Innermost();
}

bool EventSystem::IsMouseAtRest() {
  auto mouse = pointers.find(0);
  return mouse != pointers.end() && mouse->second.IsMouse() && mouse->second.IsAtRest();
}

bool EventSystem::HasTappedWorld(int finger) const {
  auto pointer = pointers.find(finger);
  return IsLive() && Current() == this && pointer != pointers.end() && pointer->second.HasTappedWorld();
}

bool detail::WouldTakeTap(Vec2 pixels) {
  Ref<SceneObject> object = ObjectAt(pixels);
  return WouldCountAsTap(pixels, object, NearestTargets<PointerTarget>(object));
}

// True for any live PointerTarget at or above the object hit, not just for a Button.
bool detail::HasButton(Vec2 pixels) { return !NearestTargets<PointerTarget>(ObjectAt(pixels)).empty(); }

Stream<PointerEvent> PointerEnterOf(const Ref<SceneObject>& object) { return Watch(object).Entered; }
Stream<PointerEvent> PointerExitOf(const Ref<SceneObject>& object) { return Watch(object).Left; }

// An overlay is measured without a camera. Any other canvas uses its root's camera, or the main
// one if it has none.
std::optional<Vec2> PointerIn(const RectTransform& rectangle, Vec2 pixels) {
  Ref<Canvas> canvas = rectangle.SceneObject()->GetAbove<Canvas>();
  if (!canvas || canvas->Root().IsOverlay()) return rectangle.ScreenToLocal(pixels, {});
  Ref<Camera> camera = canvas->Root().Camera();
  return rectangle.ScreenToLocal(pixels, camera ? camera : Camera::Main());
}

}  // namespace engine
