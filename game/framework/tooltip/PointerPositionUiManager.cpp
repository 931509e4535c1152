/*
 * Makes one body for each template name and lends it out repeatedly. PreLoad has to come before
 * Rent, which makes nothing itself. Return hides the body that is registered under its name and
 * destroys a different one.
 */
#include "game/framework/tooltip/PointerPositionUiManager.h"

#include "game/core/LogUtility.h"
#include "game/framework/tooltip/PointerPositionUiBase.h"

std::string PointerPositionUiManager::PreLoad(const engine::Ref<PointerPositionUiBase>& source,
                                              const engine::Ref<CorvaneBehaviour>& parent) {
  std::string name = source->SceneObject()->Name();
  // A new name gets an empty entry here, which is filled below just like one whose body is gone.
  engine::Ref<PointerPositionUiBase>& body = _componentDict[name];  // goes with its scene
  if (!body) {
    body = AddCorvaneBehaviour(source, parent);
    body->Hide();
  }
  return name;
}

engine::Ref<PointerPositionUiBase> PointerPositionUiManager::Rent(const std::string& componentName) {
  auto found = _componentDict.find(componentName);
  // An entry can outlive its body, so finding the name is not enough.
  if (found != _componentDict.end() && found->second) return found->second;
  LogUtility::LogError("component Not Found");
  return {};
}

void PointerPositionUiManager::Return(const engine::Ref<PointerPositionUiBase>& component) {
  auto found = _componentDict.find(component->SceneObject()->Name());
  // Compares the body too, as the entry may have been filled with a newer one since this one was
  // rented.
  if (found != _componentDict.end() && found->second == component) {
    component->Hide();
  } else {
    engine::Destroy(component->SceneObject());
  }
}

REGISTER(PointerPositionUiManager);
