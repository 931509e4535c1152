#pragma once
#include <memory>
#include <optional>

#include "engine/object/SceneObject.h"
#include "engine/render/DrawList.h"

namespace engine {

class Camera;
class CanvasPainter;
class Graphic;

enum class CanvasMode { Screen, World, Overlay };

// The root of a part of the user interface. What one camera draws is sorted by (layer, order) across canvases, sprites
// and particles, then by tree order within a canvas. A nested canvas with OwnOrder sorts by its own order.
// A root canvas in the modes Screen and Overlay covers the view: the engine sets its placement and size.
class Canvas : public Component, public detail::DrawSource {
public:
  static constexpr bool IsRectangular = true;

  Canvas();
  ~Canvas() override;

  // Gone: drawn as overlay. Inactive: nothing is drawn, no touch taken.
  const Ref<engine::Camera>& Camera() const { return _camera; }
  void SetCamera(const Ref<engine::Camera>& camera);
  CanvasMode Mode() const { return _mode; }
  void SetMode(CanvasMode mode);
  int Order() const { return _order; }
  void SetOrder(int order) { _order = order; }
  int Layer() const { return _layer; }
  void SetLayer(int layer) { _layer = layer; }
  bool OwnOrder() const { return _ownOrder; }
  void SetOwnOrder(bool own);
  // Pixels for one unit.
  float Scale() const;

  // For engine code. The canvas that this one lies in, the outermost.
  const Canvas& Root() const;
  Canvas& Root() { return const_cast<Canvas&>(std::as_const(*this).Root()); }
  // Drawn by itself, not along with the canvas above.
  bool IsEntry() const { return _ownOrder || &Root() == this; }
  // Covers the screen without a camera.
  bool IsOverlay() const;
  // A root takes its place before the camera.
  void Place();
  CanvasPainter& Painter();
  // None when nothing was drawn since the canvas became live.
  CanvasPainter* KnownPainter() const { return _painter.get(); }
  void Collect(const detail::View& view, detail::DrawList& list) override;
  void Prepare(const detail::DrawEntry& entry, detail::Look& look) override;
  void Draw(const detail::View& view, const detail::DrawEntry& entry) override;
  static const std::vector<Canvas*>& Live();

  void OnActivate() override;
  void OnDeactivate() override;
  void OnFieldsSet() override;
  FIELDS(AS(Camera, _camera), AS(Mode, _mode), AS(Order, _order), AS(Layer, _layer), AS(OwnOrder, _ownOrder))

private:
  bool IsHidden() const;

  Ref<engine::Camera> _camera;
  CanvasMode _mode = CanvasMode::Screen;
  int _order = 0;
  int _layer = 0;
  bool _ownOrder = false;
  std::unique_ptr<CanvasPainter> _painter;
};
ENUM_NAMES(CanvasMode, Screen, World, Overlay)

// Beside a root canvas: how many pixels a unit has.
class CanvasScaler : public Component {
public:
  // Off: a unit is a pixel.
  bool ScaleWithScreen() const { return _scaleWithScreen; }
  void SetScaleWithScreen(bool scales);
  Vec2 Reference() const { return _reference; }
  void SetReference(Vec2 size);
  // 0 fits the width, 1 the height.
  float Match() const { return _match; }
  void SetMatch(float match);

  float ScaleFor(Vec2 pixels) const;

  void OnActivate() override { Refresh(); }
  void OnDeactivate() override { Refresh(); }
  void OnFieldsSet() override { Refresh(); }
  FIELDS(AS(ScaleWithScreen, _scaleWithScreen), AS(Reference, _reference), AS(Match, _match))

private:
  void Refresh();

  bool _scaleWithScreen = true;
  Vec2 _reference{1138, 640};
  float _match = 0;
};

// Alphas multiply down the tree.
class CanvasGroup : public Component {
public:
  static constexpr bool IsRectangular = true;

  float Alpha() const { return _alpha; }
  void SetAlpha(float alpha);
  bool Interactable() const { return _interactable; }
  void SetInteractable(bool interactable) { _interactable = interactable; }
  bool BlocksTouches() const { return _blocksTouches; }
  void SetBlocksTouches(bool blocks) { _blocksTouches = blocks; }
  bool IgnoresParents() const { return _ignoresParents; }
  void SetIgnoresParents(bool ignores);
  // How much larger than laid out it is shown for good. Letters are drawn for that size, where a scale alone stretches
  // them.
  float Magnification() const { return _magnification; }
  void SetMagnification(float magnification);

  void OnActivate() override { MarkChanged(); }
  void OnDeactivate() override { MarkChanged(); }
  void OnFieldsSet() override { MarkChanged(); }
  FIELDS(AS(Alpha, _alpha), AS(Interactable, _interactable), AS(BlocksTouches, _blocksTouches),
         AS(IgnoresParents, _ignoresParents), AS(Magnification, _magnification))

private:
  void MarkChanged();

  float _alpha = 1;
  bool _interactable = true;
  bool _blocksTouches = true;
  bool _ignoresParents = false;
  float _magnification = 1;
};

// Lets the graphics of its canvas take touches.
class Raycaster : public Component {
public:
  FIELDS()
};

// What a touch at that place of the screen (pixels from the bottom left) meets: the topmost graphic with TakesTouches
// on a canvas with an enabled raycaster, also when it is transparent.
struct UiHit {
  Ref<engine::Graphic> Graphic;
  Ref<engine::Camera> Camera;  // none on an overlay canvas
};
std::optional<UiHit> HitUi(Vec2 pixels);
// Whether the canvas groups above let a control react.
bool IsInteractable(const Component& control);

}  // namespace engine
