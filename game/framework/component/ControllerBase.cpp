/*
 * Closes the shelf of controllers first, then the UI and 3D parts, and itself last.
 */
#include "game/framework/component/ControllerBase.h"

void ControllerBase::Initialization() {
  if (Initialized) return;
  ControllerShelf.Parent = *this;
  LazyBehaviour::Initialization();
}

void ControllerBase::Close() {
  ControllerShelf.CloseAllBook();
  ComponentUiBase::CloseUis(ComponentUis);
  // Loops over a copy, as a closing part may change the list.
  for (auto& part : std::vector(Component3Ds)) {
    if (part) part->Close();
  }
  LazyBehaviour::Close();
}
