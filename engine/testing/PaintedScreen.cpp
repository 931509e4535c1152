#include "engine/testing/PaintedScreen.h"

#include <algorithm>

#include "engine/render/Camera.h"
#include "engine/render/Scenery.h"
#include "engine/render/Screen.h"
#include "engine/ui/CanvasRoles.h"

namespace engine::detail {

namespace {

constexpr PixelArea Boundless{{-1e30f, -1e30f}, {1e30f, 1e30f}};

// `camera` is none for an overlay.
PixelArea Project(const RectTransform& rect, const Rect& local, const Camera* camera) {
  PixelArea area{Boundless.Max, Boundless.Min};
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

// Goes through one canvas as its painter does.
class CanvasWalk {
public:
  CanvasWalk(const Canvas& canvas, const Camera* camera, std::vector<PaintedGraphic>& found)
      : _canvas(canvas), _camera(camera), _found(found) {}

  void Walk() { Walk(*_canvas.ObjectPointer(), Above(*_canvas.ObjectPointer())); }

private:
  struct Inherited {
    PixelArea Opening = Boundless;
    float Alpha = 1;
    bool Blocks = true, HasRaycaster = false;
  };

  Inherited Above(const SceneObject& object) const {
    const SceneObject* parent = object.ParentObject();
    return parent ? Below(*parent, Above(*parent)) : Inherited();
  }

  Inherited Below(const SceneObject& object, Inherited state) const {
    if (auto* group = FindRole<CanvasGroup>(object); group && group->Enabled()) {
      state.Alpha = group->Alpha() * (group->IgnoresParents() ? 1 : state.Alpha);
      state.Blocks = group->BlocksTouches() && (state.Blocks || group->IgnoresParents());
    }
    const RectTransform* rect = object.RectPointer();
    if (auto* mask = FindRole<Mask>(object); mask && mask->Enabled() && rect) {
      state.Opening = state.Opening.Cut(Project(*rect, rect->Rect(), _camera));
    }
    return state;
  }

  void Walk(const SceneObject& object, const Inherited& above) {
    Inherited state = Below(object, above);
    if (auto* canvas = FindRole<Canvas>(object)) {
      if (canvas != &_canvas && (canvas->IsEntry() || !canvas->Enabled())) return;
      Ref<Raycaster> raycaster = object.Get<Raycaster>();
      state.HasRaycaster = raycaster && raycaster->IsLive();
    }
    const RectTransform* rect = object.RectPointer();
    const Camera* offstage = _camera && _camera->Target() ? _camera : nullptr;
    for (auto& component : object.Components()) {
      Graphic* graphic = AsGraphic(*component);
      if (!graphic || !graphic->IsLive() || !rect) continue;
      bool takesTouches = graphic->TakesTouches() && state.Blocks && state.HasRaycaster && !offstage;
      _found.push_back(
          {graphic, offstage, Project(*rect, rect->Rect(), _camera), above.Opening, state.Alpha, takesTouches});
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

bool PixelArea::Meets(const PixelArea& other) const {
  return Min.x < other.Max.x && other.Min.x < Max.x && Min.y < other.Max.y && other.Min.y < Max.y;
}

PixelArea PixelArea::Cut(const PixelArea& other) const {
  return {{std::max(Min.x, other.Min.x), std::max(Min.y, other.Min.y)},
          {std::min(Max.x, other.Max.x), std::min(Max.y, other.Max.y)}};
}

PixelArea WholeScreen() {
  return {{0, 0}, {static_cast<float>(Screen::Width()), static_cast<float>(Screen::Height())}};
}

std::optional<PixelArea> AreaOf(const SceneObject& object, const Rect& local) {
  Ref<Canvas> canvas = object.GetAbove<Canvas>();
  if (!canvas || !object.RectPointer()) return {};
  const Canvas& root = canvas->Root();
  if (root.IsOverlay()) return Project(*object.RectPointer(), local, nullptr);
  Ref<Camera> camera = root.Camera() ? root.Camera() : Camera::Main();
  return camera ? std::optional(Project(*object.RectPointer(), local, camera.Get())) : std::nullopt;
}

std::optional<PixelArea> AreaOf(const SceneObject& object) {
  return object.RectPointer() ? AreaOf(object, object.RectPointer()->Rect()) : std::nullopt;
}

PixelArea OpeningOf(const SceneObject& object) {
  PixelArea opening = Boundless;
  for (const SceneObject* above = object.ParentObject(); above; above = above->ParentObject()) {
    Ref<Mask> mask = above->Get<Mask>();
    if (mask && mask->Enabled()) opening = opening.Cut(AreaOf(*above).value_or(Boundless));
  }
  return opening;
}

const SceneObject& PaintedGraphic::Object() const { return *Graphic->ObjectPointer(); }
float PaintedGraphic::Alpha() const { return GroupAlpha * Graphic->Color().A * Graphic->Tint().A; }

PixelArea PaintedGraphic::Shown() const {
  PixelArea picture = Offstage ? PixelArea{Offstage->PixelRect().Min(), Offstage->PixelRect().Max()} : WholeScreen();
  return Area.Cut(Opening).Cut(picture);
}

bool PaintedGraphic::IsVisible() const {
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

}  // namespace engine::detail
