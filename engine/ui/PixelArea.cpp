/*
 * Finds the upright box that a rectangle of the UI takes up on the screen, and the part of it that
 * masks leave open. AreaOf looks up the canvas and its camera and lets AreaThrough project the
 * corners; OpeningOf cuts the areas of the masks above an object with one another.
 */
#include "engine/ui/PixelArea.h"

#include <algorithm>

#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "engine/ui/CanvasRoles.h"

namespace engine::detail {

bool PixelArea::Meets(const PixelArea& other) const {
  // Areas that only share an edge don't meet.
  return Min.x < other.Max.x && other.Min.x < Max.x && Min.y < other.Max.y && other.Min.y < Max.y;
}

PixelArea PixelArea::Cut(const PixelArea& other) const {
  return {{std::max(Min.x, other.Min.x), std::max(Min.y, other.Min.y)},
          {std::min(Max.x, other.Max.x), std::min(Max.y, other.Max.y)}};
}

PixelArea WholeScreen() {
  return {{0, 0}, {static_cast<float>(Screen::Width()), static_cast<float>(Screen::Height())}};
}

PixelArea AreaThrough(const Camera* camera, const RectTransform& rect, const Rect& local) {
  // Starts inside out, so the first corner sets both ends. With all corners behind the camera it
  // stays that way.
  PixelArea area{PixelArea::Boundless().Max, PixelArea::Boundless().Min};
  for (float x : {local.X, local.Right()}) {
    for (float y : {local.Y, local.Top()}) {
      Vec3 corner = rect.ToWorld({x, y, 0});
      if (camera) corner = camera->WorldToScreen(corner);
      if (camera && corner.z < 0) continue;  // behind it
      area.Min = {std::min(area.Min.x, corner.x), std::min(area.Min.y, corner.y)};
      area.Max = {std::max(area.Max.x, corner.x), std::max(area.Max.y, corner.y)};
    }
  }
  return area;
}

std::optional<PixelArea> AreaOf(const SceneObject& object, const Rect& local) {
  Ref<Canvas> canvas = object.GetAbove<Canvas>();
  if (!canvas || !object.RectPointer()) return {};
  const Canvas& root = canvas->Root();
  // On an overlay canvas world units serve as pixels, so no camera is needed.
  if (root.IsOverlay()) return AreaThrough(nullptr, *object.RectPointer(), local);
  Ref<Camera> camera = root.Camera() ? root.Camera() : Camera::Main();
  return camera ? std::optional(AreaThrough(camera.Get(), *object.RectPointer(), local)) : std::nullopt;
}

std::optional<PixelArea> AreaOf(const SceneObject& object) {
  return object.RectPointer() ? AreaOf(object, object.RectPointer()->Rect()) : std::nullopt;
}

PixelArea OpeningOf(const SceneObject& object) {
  PixelArea opening = PixelArea::Boundless();
  for (const SceneObject* above = object.ParentObject(); above; above = above->ParentObject()) {
    Ref<Mask> mask = above->Get<Mask>();
    // Starting from the parent leaves out the object's own mask. A mask whose area can't be found
    // limits nothing.
    if (mask && mask->Enabled()) opening = opening.Cut(AreaOf(*above).value_or(PixelArea::Boundless()));
  }
  return opening;
}

}  // namespace engine::detail
