/*
 * Switches a list of elements so that the current one is visible, with the index as the only
 * state.
 */
#include "game/script/ui/UISprite.h"

namespace ScriptEngine {

REGISTER(UISprite);

void UISprite::SetCurrent(int index) {
  if (TargetList.empty()) return;
  // With three elements, 5 becomes 2 and -4 becomes 0.
  _index = std::clamp(index, 0, Count() - 1);
  for (const engine::Ref<UIElement>& target : TargetList) {
    if (target) target->SetVisible(false);
  }
  // Shown after the hiding loop, which also hides the current element.
  if (GetCurrent()) GetCurrent()->SetVisible(true);
}

void UISprite::SetCurrent(std::string_view id) {
  // The first match wins; an unknown id changes nothing.
  for (int i = 0; i < Count(); i++) {
    if (TargetList[i] && TargetList[i]->Id() == id) return SetCurrent(i);
  }
}

void UISprite::Turn(int pages) {
  // With three elements, Prev at 0 turns by 2 and lands on 2.
  if (!TargetList.empty()) SetCurrent((_index + pages) % Count());
}

}  // namespace ScriptEngine
