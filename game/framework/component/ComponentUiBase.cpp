/*
 * Runs one operation over a list of parts in list order, skipping null entries, and reaches the
 * object above a part. The list functions are static and work on just the parts they are given, so
 * the caller decides which parts belong together.
 */
#include "game/framework/component/ComponentUiBase.h"

namespace {

template <class F>
void ForEachLiving(const ComponentUiBase::Parts& components, F action) {
  for (auto& component : components) {
    if (component) action(*component);
  }
}

}  // namespace

engine::Ref<engine::SceneObject> ComponentUiBase::ParentObject() {
  // Needs a parent at the first call. The result is kept, so a later move under another parent
  // goes unnoticed.
  if (!_parentObject) _parentObject = Transform()->Parent()->SceneObject();
  return _parentObject;
}

// Switches the whole object above, so everything else below that object appears or vanishes too.
void ComponentUiBase::SetParentVisible(bool visible) { ParentObject()->SetActive(visible); }

void ComponentUiBase::InitializationUis(const Parts& components) {
  ForEachLiving(components, [](ComponentUiBase& part) { part.Initialization(); });
}

void ComponentUiBase::ShowUis(const Parts& components) {
  ForEachLiving(components, [](ComponentUiBase& part) { part.Show(); });
}

void ComponentUiBase::HideUis(const Parts& components) {
  ForEachLiving(components, [](ComponentUiBase& part) { part.Hide(); });
}

// Taken by value: a closing part may remove itself from the owner's list, which would upset a loop
// over that list itself.
void ComponentUiBase::CloseUis(Parts components) {
  ForEachLiving(components, [](ComponentUiBase& part) { part.Close(); });
}

void ComponentUiBase::SetParentAndRootUis(const engine::Ref<CorvaneBehaviour>& parent, const Parts& components) {
  ForEachLiving(components, [&](ComponentUiBase& part) { part.SetParentAndRoot(parent); });
}

void ComponentUiBase::SetParentAndRootAndInitializationUis(const engine::Ref<CorvaneBehaviour>& parent,
                                                           const Parts& components) {
  ForEachLiving(components, [&](ComponentUiBase& part) {
    // Owner and roots come first, since the part's initialization hook may already use them.
    part.SetParentAndRoot(parent);
    part.Initialization();
  });
}
