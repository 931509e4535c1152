/*
 * Holds what drawable components have in common: materials, the place in the drawing order and
 * properties. Collect gives a view an entry for the renderer, Prepare then adds what its picture
 * depends on to the look, and DrawQuads draws corners with the first material. The materials stay
 * shared until Materials copies them or SetMaterials brings others.
 */
#include "engine/render/Renderer.h"

#include <array>

#include "engine/object/SceneObject.h"
#include "engine/render/QuadBuffer.h"
#include "engine/render/ShaderProgram.h"

namespace engine {

void Renderer::SetSharedMaterials(std::vector<Ref<engine::Material>> materials) {
  _materials = std::move(materials);
  _ownsMaterials = false;
}

const std::vector<Ref<engine::Material>>& Renderer::Materials() {
  // Copies at most once after each SetSharedMaterials, as the flag is set in the same step. Empty
  // slots stay empty.
  if (!std::exchange(_ownsMaterials, true)) {
    for (auto& material : _materials) {
      if (material) material = engine::Material::Copy(material);
    }
  }
  return _materials;
}

// Slot by slot: a shorter list leaves the others as they are.
void Renderer::SetMaterials(std::vector<Ref<engine::Material>> materials) {
  if (_materials.size() < materials.size()) _materials.resize(materials.size());
  std::move(materials.begin(), materials.end(), _materials.begin());
  _ownsMaterials = true;
}

Ref<Material> Renderer::Material() {
  const auto& materials = Materials();
  return materials.empty() ? Ref<engine::Material>() : materials.front();
}

Bounds Renderer::Bounds() const { return {Transform()->Position(), {}}; }

bool Renderer::IsShownIn(const detail::View& view) const {
  // Shifts before it masks: mask 4 shows layer 2, as 4 >> 2 & 1 is 1. Without a camera nothing is
  // shown.
  return view.Camera && view.Mask >> ObjectPointer()->Layer() & 1;
}

detail::DrawEntry Renderer::EntryFor(const detail::View& view) {
  detail::DrawEntry entry;
  entry.Source = this;
  entry.Layer = _sortingLayer;
  entry.Order = _order;
  // Measured along the view's direction, not straight to the object: moving sideways changes
  // nothing.
  entry.Distance = Dot(Transform()->Position() - view.Position, view.Forward);
  entry.Place = InstanceId();
  entry.ObjectLayer = ObjectPointer()->Layer();
  entry.NeedsDepth = IsSolid();
  return entry;
}

void Renderer::Collect(const detail::View& view, detail::DrawList& list) {
  if (IsShownIn(view)) list.push_back(EntryFor(view));
}

// What changes the picture has to be added here, or DrawFrame may find the look unchanged and keep
// the old picture.
void Renderer::Prepare(const detail::DrawEntry&, detail::Look& look) {
  look.Add(InstanceId());
  look.Add(Transform()->WorldMatrix());
  look.Add(_propertiesVersion);
  for (auto& material : _materials) {
    if (material) material->AddTo(look);
  }
}

Ref<Material> Renderer::FirstMaterial() const {
  return _materials.empty() ? Ref<engine::Material>() : _materials.front();
}

void Renderer::DrawQuads(const detail::View& view, unsigned texture, const detail::QuadBuffer& quads,
                         size_t count) const {
  if (!detail::UseMaterial(view, FirstMaterial(), texture, {}, HasProperties() ? &_properties : nullptr)) return;
  quads.Draw(0, count);
}

namespace {

const std::array<std::string, 2> layerNames{"Default", "UI"};

}  // namespace

int SortingLayerId(std::string_view name) {
  auto found = std::find(layerNames.begin(), layerNames.end(), name);
  return found == layerNames.end() ? 0 : static_cast<int>(found - layerNames.begin());
}

const std::string& SortingLayerName(int id) {
  // Returned by reference, so the empty name has to outlive the call.
  static const std::string none;
  return id >= 0 && id < static_cast<int>(layerNames.size()) ? layerNames[id] : none;
}

}  // namespace engine
