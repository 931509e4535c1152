#pragma once
#include "game/framework/component/LazyBehaviour.h"

// The base of everything that a window shows.
class ComponentUiBase : public LazyBehaviour {
public:
  using Parts = std::vector<engine::Ref<ComponentUiBase>>;

  // The object above its own.
  engine::Ref<engine::SceneObject> ParentObject();
  void SetParentVisible(bool visible);
  // Draws its data anew.
  virtual void Refresh() {}

  // For parts that stand in the owner's own layout. Missing ones are skipped.
  static void InitializationUis(const Parts& components);
  static void ShowUis(const Parts& components);
  static void HideUis(const Parts& components);
  // The list may change meanwhile.
  static void CloseUis(Parts components);
  static void SetParentAndRootUis(const engine::Ref<CorvaneBehaviour>& parent, const Parts& components);
  static void SetParentAndRootAndInitializationUis(const engine::Ref<CorvaneBehaviour>& parent,
                                                   const Parts& components);

private:
  engine::Ref<engine::SceneObject> _parentObject;
  FIELDS_ON(LazyBehaviour)
};
