/*
 * Puts user interface canvases before their cameras or over the screen and enters them in the draw
 * lists. Activation adds a canvas to a shared list, and frame steps call Place on all in it; only
 * a root outside World mode then gets position, rotation, scale and size. Scale comes from the
 * root's scaler or, in World mode, from how large the camera sees one unit. Collect decides per
 * view whether an entry canvas is seen, and Prepare and Draw pass on to its painter.
 * IsInteractable asks the groups above a control.
 */
#include "engine/ui/Canvas.h"

#include "engine/app/Frame.h"
#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "engine/ui/CanvasPainter.h"
#include "engine/ui/CanvasRoles.h"

namespace engine {

REGISTER(Canvas);
REGISTER(CanvasScaler);
REGISTER(CanvasGroup);
REGISTER(Raycaster);

namespace {

// How far before its camera a canvas stands. Effects on it may stand nearer.
constexpr float PlaneDistance = 100;

// The list holds raw pointers without owning them: OnActivate adds one and OnDeactivate erases it.
std::vector<Canvas*> liveCanvases;

void PlaceAll() {
  // The loop runs over a copy, so a canvas that enters or leaves the list meanwhile does not break
  // the iteration.
  for (Canvas* canvas : std::vector(liveCanvases)) canvas->Place();
}

// So that layouts and the frame's texts know their sizes; once more before drawing, for cameras that still moved.
const detail::FrameStep placing(detail::Moment::CameraBrains, PlaceAll);

// A resized window: whoever fits something to a canvas in this frame finds its new size.
const detail::FrameStep resizing(detail::Moment::Pointer, [] {
  static std::pair<int, int> size;
  std::pair<int, int> now{Screen::Width(), Screen::Height()};
  if (std::exchange(size, now) != now) PlaceAll();
});

Vec3 AxisLengths(const Mat4& matrix) {
  return {Length(matrix.Direction({1, 0, 0})), Length(matrix.Direction({0, 1, 0})),
          Length(matrix.Direction({0, 0, 1}))};
}

bool IsNear(Vec3 a, Vec3 b) { return Length(a - b) <= 1e-6f * (1 + Length(b)); }

// Writes only what differs: a canvas that stands still is not drawn anew.
void PutAt(RectTransform& rect, Vec3 position, Quat rotation, float scale, Vec2 size) {
  constexpr Vec2 middle{0.5f, 0.5f};
  if (rect.Pivot() != middle) rect.SetPivot(middle);
  if (rect.AnchorMin() != middle) rect.SetAnchorMin(middle);
  if (rect.AnchorMax() != middle) rect.SetAnchorMax(middle);
  rect.SetSize(size);
  Transform* parent = rect.ParentPointer();
  Vec3 above = parent ? AxisLengths(parent->WorldMatrix()) : Vec3{1, 1, 1};
  // The parent's scale is divided out: for a wanted world scale of 2 below a parent of 4 the local
  // one is 0.5. A parent axis of length 0 would divide by zero and is left out.
  auto share = [&](float length) { return length > 0 ? scale / length : scale; };
  Vec3 wanted{share(above.x), share(above.y), share(above.z)};
  if (!IsNear(rect.LocalScale(), wanted)) rect.SetLocalScale(wanted);
  // A quaternion and its negative turn the same way, hence the absolute value of the dot product.
  if (std::abs(Dot(rect.Rotation(), rotation)) < 0.9999999f) rect.SetRotation(rotation);
  if (!IsNear(rect.Position(), position)) rect.SetPosition(position);
}

}  // namespace

Canvas::Canvas() = default;
Canvas::~Canvas() = default;

const std::vector<Canvas*>& Canvas::Live() { return liveCanvases; }

void Canvas::OnActivate() {
  liveCanvases.push_back(this);
  EnterScenery();
  SceneObject()->MarkChanged();
  Place();
}

void Canvas::OnDeactivate() {
  std::erase(liveCanvases, this);
  LeaveScenery();
  SceneObject()->MarkChanged();
  _painter = nullptr;  // hidden windows keep no vertices and no textures
}

void Canvas::OnFieldsSet() {
  if (IsLive()) Place();
}

void Canvas::SetCamera(const Ref<engine::Camera>& camera) {
  _camera = camera;
  OnFieldsSet();
}

void Canvas::SetMode(CanvasMode mode) {
  _mode = mode;
  OnFieldsSet();
}

void Canvas::SetOwnOrder(bool own) {
  if (std::exchange(_ownOrder, own) != own && SceneObject()) SceneObject()->MarkChanged();
}

// The walk goes on to the top of the tree and the last canvas found wins, disabled ones included.
// Without one above, the canvas is its own root.
const Canvas& Canvas::Root() const {
  const Canvas* root = this;
  for (auto object = SceneObject().Get(); object; object = object->ParentObject()) {
    if (auto* canvas = detail::FindRole<Canvas>(*object)) root = canvas;
  }
  return *root;
}

// A disabled canvas hides all that lies on it.
bool Canvas::IsHidden() const {
  for (auto object = SceneObject().Get(); object; object = object->ParentObject()) {
    auto* canvas = detail::FindRole<Canvas>(*object);
    if (canvas && !canvas->Enabled()) return true;
  }
  return false;
}

bool Canvas::IsOverlay() const { return _mode == CanvasMode::Overlay || (_mode == CanvasMode::Screen && !_camera); }

float Canvas::Scale() const {
  const Canvas& root = Root();
  if (root._mode != CanvasMode::World) {
    auto scaler = root.SceneObject() ? root.SceneObject()->Get<CanvasScaler>() : Ref<CanvasScaler>();
    Vec2 pixels =
        root.IsOverlay() ? Vec2{float(Screen::Width()), float(Screen::Height())} : root._camera->PixelRect().Size();
    return scaler && scaler->Enabled() ? scaler->ScaleFor(pixels) : 1;
  }
  Ref<engine::Camera> camera = root._camera ? root._camera : engine::Camera::Main();
  if (!camera) return 1;
  const Mat4& matrix = root.Transform()->WorldMatrix();
  Vec3 middle = matrix.Translation(), beside = middle + camera->Transform()->Up();
  float pixels = Distance(camera->WorldToScreen(middle).XY(), camera->WorldToScreen(beside).XY());
  // Pixels per world unit times world units per canvas unit. With half steps of the exponent 3
  // becomes 2^1.5, about 2.83, and a scale of 0, which has no logarithm, becomes 1.
  float scale = pixels * Length(matrix.Direction({0, 1, 0}));
  // In steps, so that a camera's slow approach does not draw every letter anew in each frame.
  return scale > 0 ? std::exp2(std::round(std::log2(scale) * 2) / 2) : 1;
}

void Canvas::Place() {
  Ref<engine::RectTransform> rect = RectTransform();
  if (_mode == CanvasMode::World || !rect || &Root() != this) return;
  float scale = Scale();
  if (IsOverlay()) {
    Vec2 pixels{static_cast<float>(Screen::Width()), static_cast<float>(Screen::Height())};
    // On an overlay one world unit is one pixel. At 1920 × 1080 and a scale of 1.5 the canvas is
    // 1280 × 720 units large, centred at (960, 540).
    return PutAt(*rect, Vec3(pixels / 2), {}, scale, pixels / scale);
  }
  Vec2 pixels = _camera->PixelRect().Size();
  if (pixels.y <= 0) return;
  // On the far plane itself, rounding would cut parts of it away.
  float distance = std::min(std::max(PlaneDistance, _camera->Near()), Lerp(_camera->Near(), _camera->Far(), 0.99f));
  // The height the camera sees at that distance, in world units: with a field of view of 60
  // degrees at 100 it is 2 · 100 · tan 30°, about 115.5.
  float height = 2 * (_camera->Orthographic() ? _camera->OrthographicSize()
                                              : distance * std::tan(_camera->FieldOfView() * DegreesToRadians / 2));
  PutAt(*rect, _camera->ScreenToWorld(_camera->PixelRect().Center(), distance), _camera->Transform()->Rotation(),
        height / pixels.y * scale, pixels / scale);
}

CanvasPainter& Canvas::Painter() {
  if (!_painter) _painter = std::make_unique<CanvasPainter>(*this);
  return *_painter;
}

void Canvas::Collect(const detail::View& view, detail::DrawList& list) {
  if (!IsEntry() || IsHidden()) return;
  const Canvas& root = Root();
  // A view without a camera is the pass for overlays. A World canvas is shown to each camera whose
  // mask has the layer of its object, a Screen canvas to its root's camera alone.
  bool isSeen = root.IsOverlay()                  ? !view.Camera
                : root._mode == CanvasMode::World ? view.Camera && (view.Mask >> SceneObject()->Layer() & 1)
                                                  : view.Camera == root._camera.Get();
  if (!isSeen) return;
  detail::DrawEntry entry;
  entry.Source = this;
  entry.Layer = _layer;
  entry.Order = _order;
  entry.Distance = view.Camera ? Dot(root.Transform()->Position() - view.Position, view.Forward) : 0;
  entry.Canvas = this;
  entry.IsBoard = root._mode == CanvasMode::World;
  list.push_back(entry);
}

void Canvas::Prepare(const detail::DrawEntry&, detail::Look& look) { Painter().Prepare(look); }
void Canvas::Draw(const detail::View& view, const detail::DrawEntry&) { Painter().Draw(view); }

void CanvasScaler::SetScaleWithScreen(bool scales) {
  _scaleWithScreen = scales;
  Refresh();
}

void CanvasScaler::SetReference(Vec2 size) {
  _reference = size;
  Refresh();
}

void CanvasScaler::SetMatch(float match) {
  _match = match;
  Refresh();
}

void CanvasScaler::Refresh() {
  Ref<Canvas> canvas = SceneObject() ? SceneObject()->Get<Canvas>() : Ref<Canvas>();
  if (canvas && canvas->IsLive()) canvas->Place();
}

// Between the two fits in steps of equal ratio.
float CanvasScaler::ScaleFor(Vec2 pixels) const {
  if (!_scaleWithScreen || _reference.x <= 0 || _reference.y <= 0) return 1;
  // Equal ratios are equal steps in logarithms: twice the reference width at the same height gives
  // 1 and 0, and a match of 0.5 then 2^0.5, about 1.41, not 1.5.
  float width = std::log2(pixels.x / _reference.x), height = std::log2(pixels.y / _reference.y);
  return std::exp2(Lerp(width, height, _match));
}

void CanvasGroup::MarkChanged() {
  if (SceneObject()) SceneObject()->MarkChanged();
}

void CanvasGroup::SetAlpha(float alpha) {
  if (std::exchange(_alpha, alpha) != alpha) MarkChanged();
}

void CanvasGroup::SetMagnification(float magnification) {
  if (std::exchange(_magnification, magnification) != magnification) MarkChanged();
}

void CanvasGroup::SetIgnoresParents(bool ignores) {
  if (std::exchange(_ignoresParents, ignores) != ignores) MarkChanged();
}

// The nearest enabled group is asked first. One that is not interactable settles it with false,
// and one that ignores its parents ends the walk with true before any group above is asked.
bool IsInteractable(const Component& control) {
  for (auto object = control.SceneObject().Get(); object; object = object->ParentObject()) {
    for (auto& component : object->Components()) {
      auto* group = dynamic_cast<CanvasGroup*>(component.get());
      if (!group || !group->Enabled()) continue;
      if (!group->Interactable()) return false;
      if (group->IgnoresParents()) return true;
    }
  }
  return true;
}

}  // namespace engine
