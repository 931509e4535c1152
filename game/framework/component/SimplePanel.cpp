/*
 * Closes the parts it added before itself, and forgets a part that closes earlier.
 */
#include "game/framework/component/SimplePanel.h"

REGISTER(SimplePanel);

void SimplePanel::Close() {
  CloseUis(ComponentUis);
  AnimationUiBase::Close();
}

void SimplePanel::Keep(const engine::Ref<ComponentUiBase>& part) {
  ComponentUis.push_back(part);
  part->CloseObservable().Subscribe(*this, [this, part] { std::erase(ComponentUis, part); });
}
