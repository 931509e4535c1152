/*
 * Finds the graphic under a screen point by searching from front to back. HitUi asks the overlay
 * first and then the cameras, HitView goes backwards through the canvases of one view, and a
 * HitSearch descends the objects of one canvas. The first hit ends the whole search, so the order
 * of each loop decides what covers what.
 */
#include "engine/render/Camera.h"
#include "engine/render/Scenery.h"
#include "engine/ui/CanvasRoles.h"

namespace engine {

using detail::FindRole;

namespace {

// Searches what lies on one canvas, front to back.
class HitSearch {
public:
  HitSearch(const Canvas& canvas, Vec2 pixels, const Ref<Camera>& camera)
      : _canvas(canvas), _pixels(pixels), _camera(camera) {}

  Graphic* Search() const {
    SceneObject* start = _canvas.ObjectPointer();
    bool blocks = true;
    // Groups and masks of the canvases above count here too.
    for (SceneObject* above = start->ParentObject(); above; above = above->ParentObject()) {
      // A mask shuts the canvas out even from above a group that ignores its parents, hence a loop
      // of its own without the break below.
      if (!LetsIn(*above)) return nullptr;
    }
    for (SceneObject* above = start->ParentObject(); above; above = above->ParentObject()) {
      auto* group = FindRole<CanvasGroup>(*above);
      if (!group || !group->Enabled()) continue;
      blocks &= group->BlocksTouches();
      if (group->IgnoresParents()) break;
    }
    return Below(*start, blocks, false);
  }

private:
  bool IsIn(const SceneObject& object) const {
    const RectTransform* rect = object.RectPointer();
    std::optional<Vec2> place = rect ? rect->ScreenToLocal(_pixels, _camera) : std::nullopt;
    return place && rect->Rect().Contains(*place);
  }

  bool LetsIn(const SceneObject& object) const {
    auto* mask = FindRole<Mask>(object);
    return !mask || !mask->Enabled() || IsIn(object);
  }

  Graphic* Below(SceneObject& object, bool blocks, bool canHit) const {
    if (auto* canvas = FindRole<Canvas>(object)) {
      // Another canvas that is an entry or disabled ends the descent; any other nested one is
      // searched here, under its own Raycaster.
      if (canvas != &_canvas && (canvas->IsEntry() || !canvas->Enabled())) return nullptr;
      Ref<Raycaster> raycaster = object.Get<Raycaster>();
      canHit = raycaster && raycaster->IsLive();
    }
    if (auto* group = FindRole<CanvasGroup>(object); group && group->Enabled()) {
      // With blocks false from above, a group that blocks and ignores its parents makes it true
      // again. One that does not block makes it false in either case.
      blocks = group->BlocksTouches() && (blocks || group->IgnoresParents());
    }
    if (LetsIn(object)) {
      auto& children = object.TransformPointer()->Children();
      // Later siblings lie in front, and children in front of their parent.
      for (size_t i = children.size(); i-- > 0;) {
        SceneObject& child = *children[i]->ObjectPointer();
        if (!child.IsActiveSelf()) continue;
        if (Graphic* hit = Below(child, blocks, canHit)) return hit;
      }
    }
    // Asked only after the children, as a nested canvas or group may have turned these on again
    // for itself.
    if (!canHit || !blocks) return nullptr;
    for (auto& component : object.Components()) {
      Graphic* graphic = detail::AsGraphic(*component);
      if (graphic && graphic->IsLive() && graphic->TakesTouches() && IsIn(object)) return graphic;
    }
    return nullptr;
  }

  const Canvas& _canvas;
  Vec2 _pixels;
  Ref<Camera> _camera;
};

// A canvas in the world may be seen by several cameras.
bool TakesTouchesFrom(const Canvas& canvas, const Ref<Camera>& camera) {
  const Canvas& root = canvas.Root();
  // A world canvas without a camera of its own belongs to the main one.
  return root.Mode() != CanvasMode::World || (root.Camera() ? root.Camera() : Camera::Main()) == camera;
}

std::optional<UiHit> HitView(const detail::View& view, Vec2 pixels, const Ref<Camera>& camera) {
  detail::DrawList list = detail::CollectCanvases(view);
  for (size_t i = list.size(); i-- > 0;) {
    if (!TakesTouchesFrom(*list[i].Canvas, camera)) continue;
    if (Graphic* hit = HitSearch(*list[i].Canvas, pixels, camera).Search()) return UiHit{hit, camera};
  }
  return {};
}

}  // namespace

std::optional<UiHit> HitUi(Vec2 pixels) {
  if (auto hit = HitView(detail::OverlayView(), pixels, {})) return hit;
  std::vector<Camera*> cameras = detail::CamerasInOrder();
  for (size_t i = cameras.size(); i-- > 0;) {
    if (cameras[i]->Target() || !cameras[i]->PixelRect().Contains(pixels)) continue;
    if (auto hit = HitView(detail::ViewOf(*cameras[i]), pixels, cameras[i])) return hit;
  }
  return {};
}

}  // namespace engine
