#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "engine/object/Component.h"
#include "engine/render/DrawList.h"
#include "engine/render/Material.h"

namespace engine {

namespace detail {
class QuadBuffer;
}

// What is drawn in the world. Sorts among canvases and all others by layer and order.
class Renderer : public Component, public detail::DrawSource {
public:
  // Shared with others that were given the same.
  const std::vector<Ref<engine::Material>>& SharedMaterials() const { return _materials; }
  void SetSharedMaterials(std::vector<Ref<engine::Material>> materials);
  // This renderer's own: the first call copies the shared ones, and who calls it destroys them in the end.
  const std::vector<Ref<engine::Material>>& Materials();
  void SetMaterials(std::vector<Ref<engine::Material>> materials);
  // The first of them.
  Ref<engine::Material> Material();

  void SetSortingLayer(int layer) { _sortingLayer = layer; }
  int Order() const { return _order; }
  void SetOrder(int order) { _order = order; }
  // In the world.
  virtual engine::Bounds Bounds() const;

  // What this renderer shows otherwise than its materials say.
  bool HasProperties() const { return !_properties.IsEmpty(); }
  const PropertyBlock& Properties() const { return _properties; }
  void SetProperties(PropertyBlock block) {
    _properties = std::move(block);
    _propertiesVersion++;
  }

  // For drawing code.
  bool IsShownIn(const detail::View& view) const;
  detail::DrawEntry EntryFor(const detail::View& view);
  void Collect(const detail::View& view, detail::DrawList& list) override;
  void Prepare(const detail::DrawEntry& entry, detail::Look& look) override;
  void OnActivate() override { EnterScenery(); }
  void OnDeactivate() override { LeaveScenery(); }
  FIELDS(AS(SharedMaterials, _materials), AS(SortingLayer, _sortingLayer), AS(Order, _order))

protected:
  // Whether it is drawn with the depth of what is before and behind it.
  virtual bool IsSolid() const { return false; }
  // Shared or not; may be none.
  Ref<engine::Material> FirstMaterial() const;
  // That many corners, with the first material and this renderer's properties. Texture 0 = the material's, else white.
  void DrawQuads(const detail::View& view, unsigned texture, const detail::QuadBuffer& quads, size_t count) const;

private:
  std::vector<Ref<engine::Material>> _materials;
  bool _ownsMaterials = false;
  int _sortingLayer = 0;
  int _order = 0;
  PropertyBlock _properties;
  int _propertiesVersion = 0;
};

// "Default" is 0. An unknown name gives 0, an unknown number "".
int SortingLayerId(std::string_view name);
const std::string& SortingLayerName(int id);

}  // namespace engine
