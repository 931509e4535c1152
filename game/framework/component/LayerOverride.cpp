/*
 * Writes one layer and order to a cached list of renderers. The list is collected at the start or
 * at first use, and only Refresh looks for newcomers.
 */
#include "game/framework/component/LayerOverride.h"

#include "engine/render/Renderer.h"

REGISTER(LayerOverride);

void LayerOverride::OnStart() { RendererList(); }
void LayerOverride::OnRemove() { _rendererList.clear(); }

const LayerOverride::Renderers& LayerOverride::RendererList() {
  // An empty result is not remembered, so with no renderers below, each call searches again.
  if (_rendererList.empty()) _rendererList = SceneObject()->GetBelow<engine::Renderer>(true);
  return _rendererList;
}

void LayerOverride::SetSortingLayerId(int id) {
  _sortingLayerId = id;
  Apply();
}

std::string LayerOverride::SortingLayerName() const { return engine::SortingLayerName(_sortingLayerId); }

void LayerOverride::SetSortingLayerName(const std::string& name) {
  int id = engine::SortingLayerId(name);
  if (id != _sortingLayerId) SetSortingLayerId(id);
}

void LayerOverride::SetSortingOrder(int order) {
  // The stored value decides, not the renderers': setting 7 after 7 leaves one that was changed
  // directly as it is.
  if (std::exchange(_sortingOrder, order) != order) Apply();
}

void LayerOverride::Apply() {
  for (auto& renderer : RendererList()) {
    if (!renderer) continue;
    renderer->SetSortingLayer(_sortingLayerId);
    renderer->SetOrder(_sortingOrder);
  }
}

void LayerOverride::Refresh() {
  _rendererList.clear();
  Apply();
}
