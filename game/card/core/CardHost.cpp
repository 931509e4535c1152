/*
 * Answers a part's questions about its window by casting it to the ICardWindow role or asking the
 * main canvas for its kind. A missing window or role gives a null or false answer.
 */
#include "game/card/core/CardHost.h"

#include "game/card/core/CardController.h"
#include "game/card/core/CardData.h"
#include "game/card/core/ICardListData.h"
#include "game/card/core/ICardWindow.h"
#include "game/core/define/Window.h"
#include "game/framework/Common.h"
#include "game/framework/window/MainCanvas.h"
#include "game/framework/window/WindowBase.h"

namespace CardHost {

bool IsKind(const engine::Ref<WindowBase>& window, Define::Window::WindowKind kind) {
  // The order matters: the canvas is asked only once both it and the window are known to exist.
  return window && Common::HasMainCanvas() && Common::MainCanvas().GetWindowKind(window) == kind;
}

engine::Ref<CardController> Controller(const engine::Ref<WindowBase>& window) {
  auto cards = engine::As<ICardWindow>(window);
  return cards ? cards->CardController() : nullptr;
}

engine::Ref<ICardListData> ListData(const engine::Ref<WindowBase>& window) {
  auto cards = engine::As<ICardWindow>(window);
  return cards ? cards->CardListData() : nullptr;
}

engine::Ref<CardData> GrowthData(const engine::Ref<WindowBase>& window) {
  // The cast also gives none if the window supplies a list data object other than CardData.
  return IsCardList(window) ? engine::As<CardData>(ListData(window)) : nullptr;
}

}  // namespace CardHost
