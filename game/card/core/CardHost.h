#pragma once
#include "game/card/fwd.h"
#include "game/core/define/Window.h"

// What a part may ask about the window that it stands in.
namespace CardHost {

bool IsKind(const engine::Ref<WindowBase>& window, Define::Window::WindowKind kind);
inline bool IsCardList(const engine::Ref<WindowBase>& window) {
  return IsKind(window, Define::Window::WindowKind::Card);
}

// None in a window that lists no cards.
engine::Ref<CardController> Controller(const engine::Ref<WindowBase>& window);
engine::Ref<ICardListData> ListData(const engine::Ref<WindowBase>& window);
// None outside of the card list's window.
engine::Ref<CardData> GrowthData(const engine::Ref<WindowBase>& window);

}  // namespace CardHost
