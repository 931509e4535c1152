#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// Gives every renderer below it one drawing layer and order.
class LayerOverride : public CorvaneBehaviour {
public:
  using Renderers = std::vector<engine::Ref<engine::Renderer>>;

  // Only collects the renderers: it neither switches itself off nor shows itself.
  void OnStart() override;
  void OnRemove() override;

  // Inactive objects included.
  const Renderers& RendererList();
  int SortingLayerId() const { return _sortingLayerId; }
  // Applies always; the other two only when the value is new.
  void SetSortingLayerId(int id);
  std::string SortingLayerName() const;
  void SetSortingLayerName(const std::string& name);
  int SortingOrder() const { return _sortingOrder; }
  void SetSortingOrder(int order);

  void Apply();
  // Also for renderers that have come since.
  void Refresh();

private:
  int _sortingLayerId = 0;
  int _sortingOrder = 0;
  Renderers _rendererList;
  FIELDS_ON(CorvaneBehaviour, _sortingLayerId, _sortingOrder)
};
