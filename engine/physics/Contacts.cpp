/*
 * Tells components of contacts that begin and of the mouse resting on a collider. Two frame steps
 * drive it: ReportContacts compares the live colliders pair by pair and remembers the touching
 * ones for the next time, while ReportMouse follows the mouse events and sends a ray through the
 * last known place. Both pass their result to Tell, which reaches the components on the collider's
 * object and on that of its body.
 */
#include <set>

#include "engine/animation/LiveList.h"
#include "engine/app/Frame.h"
#include "engine/input/InputQueue.h"
#include "engine/physics/Body.h"
#include "engine/physics/Collider.h"
#include "engine/physics/Solid.h"
#include "engine/render/Camera.h"
#include "engine/stream/Link.h"
#include "engine/ui/Canvas.h"

namespace engine {

namespace {

struct Part {
  Ref<engine::Collider> Collider;
  Ref<engine::Body> Body;
  detail::Solid Shape;
};

std::set<std::pair<int, int>> touching;  // ids of colliders, since the last fixed step
std::optional<Vec2> mouse;               // none while it is outside the window

// The body that is found decides: when it is not live the collider has none, and the search does
// not go on further up.
Ref<Body> BodyOf(const Collider& collider) {
  Ref<Body> body = collider.SceneObject()->GetAbove<Body>();
  return body && body->IsLive() ? body : nullptr;
}

// Calls the live components beside the collider, then those beside its body.
template <class F>
void Tell(const Ref<Collider>& collider, F hook) {
  if (!collider) return;
  // Collected before the calls, since a hook may add or destroy components. Those gone by their
  // turn are skipped.
  std::vector<Ref<Component>> listeners;
  auto add = [&](const SceneObject& object) {
    for (auto& component : object.Components()) listeners.push_back(component.get());
  };
  add(*collider->SceneObject());
  Ref<Body> body = BodyOf(*collider);
  if (body && body->SceneObject() != collider->SceneObject()) add(*body->SceneObject());
  for (auto& listener : listeners) {
    if (!listener || !listener->IsLive()) continue;
    // One failing listener must not keep the others from being told.
    try {
      hook(*listener);
    } catch (...) {
      detail::ReportException(listener.Get());
    }
  }
}

void TellContact(const Ref<Collider>& collider, const Ref<Collider>& other) {
  Tell(collider, [&](Component& listener) {
    // An earlier listener may have destroyed the other collider.
    if (other) listener.OnContact(*other);
  });
}

// Two colliders without a body compare equal here, so they do not meet either.
bool CanMeet(const Part& a, const Part& b) {
  return (a.Collider->IsTrigger() || b.Collider->IsTrigger()) && a.Body != b.Body;
}

// Most of the time nothing is a trigger, and nobody has to look further.
std::vector<Part> PartsToMeet() {
  std::vector<Part> parts;
  bool hasTrigger = false;
  detail::LiveColliders().ForEach([&](Collider& collider) { hasTrigger |= collider.IsTrigger(); });
  if (!hasTrigger) return parts;
  detail::LiveColliders().ForEach([&](Collider& collider) {
    parts.push_back({collider, BodyOf(collider), collider.Shape()});
  });
  return parts;
}

void ReportContacts() {
  std::vector<Part> parts = PartsToMeet();
  // Pairs that no longer touch drop out here, so a later touch counts as begun again.
  std::set<std::pair<int, int>> before = std::exchange(touching, {});
  // The calls wait until the loops are done, since a hook may destroy a collider that the loops
  // still use.
  std::vector<std::pair<Ref<Collider>, Ref<Collider>>> begun;
  for (size_t i = 0; i < parts.size(); i++) {
    for (size_t j = i + 1; j < parts.size(); j++) {
      if (!CanMeet(parts[i], parts[j]) || !detail::Touch(parts[i].Shape, parts[j].Shape)) continue;
      // The smaller id goes first, so a pair is found again whichever of the two the list holds
      // first.
      auto ids = std::minmax({IdOf(parts[i].Collider), IdOf(parts[j].Collider)});
      touching.insert(ids);
      if (!before.contains(ids)) begun.emplace_back(parts[i].Collider, parts[j].Collider);
    }
  }
  for (auto& [one, other] : begun) {
    TellContact(one, other);
    TellContact(other, one);
  }
}

void FollowMouse() {
  using detail::InputKind;
  for (const detail::InputEvent& event : detail::InputOfFrame()) {
    if (!event.IsMouse) continue;
    if (event.Kind == InputKind::Move || event.Kind == InputKind::Press) mouse = event.Position;
    if (event.Kind == InputKind::Cancel) mouse.reset();
  }
}

void ReportMouse() {
  // Comes before the checks, so that the place stays current while there is no camera.
  FollowMouse();
  Ref<Camera> camera = Camera::Main();
  if (!mouse || !camera || camera->Target() || !camera->PixelRect().Contains(*mouse)) return;
  std::optional<Hit> hit = Raycast(camera->ScreenRay(*mouse));
  if (hit && !HitUi(*mouse)) Tell(hit->Collider, [](Component& listener) { listener.OnMouseOver(); });
}

const detail::FrameStep contacts(detail::Moment::Contacts, ReportContacts);
const detail::FrameStep mouseOver(detail::Moment::Pointer, ReportMouse);
// Ids and the place of the mouse must not carry over into the next start.
const App::OnShutdown resetContacts([] {
  touching.clear();
  mouse.reset();
});

}  // namespace

}  // namespace engine
