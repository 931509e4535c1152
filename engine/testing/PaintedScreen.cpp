/*
 * Works out what the cameras and the overlay paint, and how much of it can be seen or touched.
 * PaintedGraphics walks through the canvases of each view from parent to child, and hands opacity,
 * mask openings and touch blocking down on the way. Each graphic found keeps these values, from
 * which Shown and IsVisible are computed. ScreenPose boils the visible ones down to parts that can
 * be compared between two moments.
 */
#include "engine/testing/PaintedScreen.h"

#include <algorithm>

#include "engine/render/Camera.h"
#include "engine/render/Material.h"
#include "engine/render/Scenery.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/CanvasRoles.h"

namespace engine::detail {

namespace {

// Goes through one canvas as its painter does.
class CanvasWalk {
public:
  CanvasWalk(const Canvas& canvas, const Camera* camera, std::vector<PaintedGraphic>& found)
      : _canvas(canvas), _camera(camera), _found(found) {}

  // The canvas may itself lie within groups and masks, so the walk starts with what its parents
  // hand down.
  void Walk() { Walk(*_canvas.ObjectPointer(), Above(*_canvas.ObjectPointer())); }

private:
  struct Inherited {
    PixelArea Opening = PixelArea::Boundless();
    float Alpha = 1;
    bool Blocks = true, HasRaycaster = false;
  };

  Inherited Above(const SceneObject& object) const {
    const SceneObject* parent = object.ParentObject();
    return parent ? Below(*parent, Above(*parent)) : Inherited();
  }

  Inherited Below(const SceneObject& object, Inherited state) const {
    if (auto* group = FindRole<CanvasGroup>(object); group && group->Enabled()) {
      // A group of 0.5 within another of 0.5 gives 0.25, or 0.5 when it ignores its parents.
      state.Alpha = group->Alpha() * (group->IgnoresParents() ? 1 : state.Alpha);
      state.Blocks = group->BlocksTouches() && (state.Blocks || group->IgnoresParents());
    }
    const RectTransform* rect = object.RectPointer();
    if (auto* mask = FindRole<Mask>(object); mask && mask->Enabled() && rect) {
      // Cutting can only narrow the opening, so nested masks show what lies within all of them.
      state.Opening = state.Opening.Cut(AreaThrough(_camera, *rect, rect->Rect()));
    }
    return state;
  }

  void Walk(const SceneObject& object, const Inherited& above) {
    Inherited state = Below(object, above);
    if (auto* canvas = FindRole<Canvas>(object)) {
      // Ends the walk at a nested canvas that is an entry or disabled, along with all below it.
      // The canvas where the walk began is exempt.
      if (canvas != &_canvas && (canvas->IsEntry() || !canvas->Enabled())) return;
      Ref<Raycaster> raycaster = object.Get<Raycaster>();
      // Replaces the inherited value: a nested canvas without a live raycaster takes no touches,
      // even if the outer one has one.
      state.HasRaycaster = raycaster && raycaster->IsLive();
    }
    const RectTransform* rect = object.RectPointer();
    const Camera* offstage = _camera && _camera->Target() ? _camera : nullptr;
    for (auto& component : object.Components()) {
      Graphic* graphic = AsGraphic(*component);
      if (!graphic || !graphic->IsLive() || !rect) continue;
      bool takesTouches = graphic->TakesTouches() && state.Blocks && state.HasRaycaster && !offstage;
      // The opening is the one from above, since an object's own mask cuts its children and not
      // its own graphic. The alpha does include its own group.
      _found.push_back(
          {graphic, offstage, AreaThrough(_camera, *rect, rect->Rect()), above.Opening, state.Alpha, takesTouches});
    }
    for (Transform* child : object.TransformPointer()->Children()) {
      if (child->ObjectPointer()->IsActiveSelf()) Walk(*child->ObjectPointer(), state);
    }
  }

  const Canvas& _canvas;
  const Camera* _camera;
  std::vector<PaintedGraphic>& _found;
};

}  // namespace

const SceneObject& PaintedGraphic::Object() const { return *Graphic->ObjectPointer(); }
float PaintedGraphic::Alpha() const { return GroupAlpha * Graphic->Color().A * Graphic->Tint().A; }

PixelArea PaintedGraphic::Shown() const {
  PixelArea picture = Offstage ? PixelArea{Offstage->PixelRect().Min(), Offstage->PixelRect().Max()} : WholeScreen();
  return Area.Cut(Opening).Cut(picture);
}

bool PaintedGraphic::IsVisible() const {
  // Scaled down to nothing: the rect has a size, but its area on the screen has none. A rect
  // without a size of its own is not meant.
  bool isSqueezed = Area.Size() == Vec2() && Object().RectPointer()->Rect().Size() != Vec2();
  return Alpha() > 0.01f && !isSqueezed && Area.Meets(Opening) && !Shown().IsNothing();
}

std::vector<PaintedGraphic> PaintedGraphics() {
  std::vector<PaintedGraphic> found;
  auto add = [&](const View& view) {
    for (const DrawEntry& entry : CollectCanvases(view)) CanvasWalk(*entry.Canvas, view.Camera, found).Walk();
  };
  for (Camera* camera : CamerasInOrder()) add(ViewOf(*camera));
  add(OverlayView());
  return found;
}

ScreenPose ScreenPose::Now() {
  static const int range = PropertyId("_Range");  // of both transitions
  ScreenPose pose;
  for (const PaintedGraphic& painted : PaintedGraphics()) {
    if (painted.Offstage || !painted.IsVisible()) continue;
    const Ref<Material>& material = painted.Graphic->Material();
    const PropertyValues::Value* covered = material ? material->Find(range) : nullptr;
    // Only texts and graphics whose material has the property count. Others can change without
    // changing the pose.
    if (!covered && !dynamic_cast<const TextGraphic*>(painted.Graphic)) continue;
    pose._parts.push_back({painted.Area.Min, painted.Area.Max, covered ? covered->Vector.x : painted.Alpha()});
  }
  return pose;
}

bool ScreenPose::IsNear(const ScreenPose& other) const {
  auto isNear = [](const Part& a, const Part& b) {
    return Distance(a.From, b.From) < 0.5f && Distance(a.To, b.To) < 0.5f && std::abs(a.Shown - b.Shown) < 0.01f;
  };
  // Compares pair by pair in the order of painting, so one part more or less makes the poses
  // differ.
  return std::ranges::equal(_parts, other._parts, isNear);
}

}  // namespace engine::detail
