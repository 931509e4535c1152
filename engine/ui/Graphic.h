#pragma once
#include "engine/math/Color.h"
#include "engine/object/SceneObject.h"
#include "engine/ui/UiMesh.h"

namespace engine {

class Material;
namespace detail {
struct FrameStep;
}

// A component beside a graphic that changes the material it is drawn with, asked whenever the graphic rebuilds it.
class MaterialModifier {
public:
  virtual ~MaterialModifier() = default;
  virtual Ref<Material> GetModifiedMaterial(const Ref<Material>& base) = 0;
};

// Something visible on a canvas.
class Graphic : public Component {
public:
  static constexpr bool IsRectangular = true;

  engine::Color Color() const { return _color; }
  void SetColor(engine::Color color);
  // Keeps the colour.
  void SetAlpha(float alpha) { SetColor(_color.WithAlpha(alpha)); }
  const Ref<engine::Material>& Material() const { return _material; }
  void SetMaterial(const Ref<engine::Material>& material);
  bool TakesTouches() const { return _takesTouches; }
  void SetTakesTouches(bool takes) { _takesTouches = takes; }
  // Shown = tint × colour.
  engine::Color Tint() const { return _tint; }
  void FadeTint(engine::Color tint, float seconds);
  void SetMaterialDirty();
  // What BuildMesh makes has changed.
  void SetMeshDirty();

  // An empty mesh still takes touches. The colour is part of the mesh, the tint is not.
  virtual void BuildMesh(UiMesh& mesh) { static_cast<void>(mesh); }
  // The mesh depends on more than its fields and the rectangle, and that has changed. Asked at each painting.
  virtual bool IsMeshOutdated() const { return false; }

  void OnActivate() override;
  void OnDeactivate() override;
  void OnFieldsSet() override;
  FIELDS(AS(Color, _color), AS(Material, _material), AS(TakesTouches, _takesTouches), AS(Tint, _tint))

protected:
  // Pixels of one unit, where the mesh is shown.
  float MeshScale() const { return _meshScale; }

private:
  friend class CanvasPainter;
  void SetTint(engine::Color tint);
  static void StepFades();
  static const detail::FrameStep fading;

  engine::Color _color;
  engine::Color _tint;
  Ref<engine::Material> _material;
  bool _takesTouches = true;

  // Kept by the painter.
  UiMesh _mesh;
  engine::Rect _meshRect;
  float _meshScale = 1;
  Vec2 _paintedAt;
  bool _wasPainted = false;
  Ref<engine::Material> _shownMaterial;
  bool _isMeshDirty = true;
  bool _isMaterialDirty = true;
};

}  // namespace engine
