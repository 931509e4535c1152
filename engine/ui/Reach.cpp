/*
 * Finds a point at which a touch would land on an object by putting the question to the UI's own
 * hit test. The object's own area is tried first, then the areas of the live, touch-taking
 * graphics below it. The same answer decides whether a key may stand in for a tap.
 */
#include "engine/ui/Reach.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/PixelArea.h"

namespace engine {

namespace {

std::optional<Vec2> FreeMiddle(const SceneObject& part, const SceneObject& whole) {
  std::optional<detail::PixelArea> area = detail::AreaOf(part);
  if (!area) return {};
  detail::PixelArea shown = area->Cut(detail::OpeningOf(part)).Cut(detail::WholeScreen());
  if (shown.IsNothing()) return {};
  std::optional<UiHit> hit = HitUi(shown.Middle());
  // A hit on something below the whole counts too. Only this one point is tried, so a part whose
  // visible middle is covered gives none.
  return hit && IsWithin(*hit->Graphic->ObjectPointer(), whole) ? std::optional(shown.Middle()) : std::nullopt;
}

}  // namespace

bool IsWithin(const SceneObject& object, const SceneObject& tree) {
  return &object == &tree || object.TransformPointer()->IsBelow(*tree.TransformPointer());
}

std::optional<Vec2> TouchPlaceOf(const SceneObject& object) {
  if (!object.IsActive()) return {};
  if (std::optional<Vec2> place = FreeMiddle(object, object)) return place;
  for (auto& graphic : object.GetBelow<Graphic>()) {
    if (!graphic->IsLive() || !graphic->TakesTouches()) continue;
    if (std::optional<Vec2> place = FreeMiddle(*graphic->ObjectPointer(), object)) return place;
  }
  return {};
}

bool IsInReach(const SceneObject& object) {
  Ref<EventSystem> system = EventSystem::Current();
  return system && system->IsLive() && TouchPlaceOf(object).has_value();
}

bool IsTappedByKey(const SceneObject& object, Key key) {
  // The key is taken last, so it stays there for others when the object is out of reach.
  return Input::KeyDown(key) && IsInReach(object) && Input::TakeKey(key);
}

}  // namespace engine
