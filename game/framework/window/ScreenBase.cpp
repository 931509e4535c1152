/*
 * Files the templates of child screens once, has the shelf make them, and closes the children
 * before the screen itself.
 */
#include "game/framework/window/ScreenBase.h"

void ScreenBase::Initialization() {
  if (Initialized) return;
  ScreenShelf.Parent = *this;
  FileTemplates(_screenHolder, _screenDict, ScreenShelf);
  ComponentUiBase::Initialization();
}

void ScreenBase::Close() {
  ScreenShelf.CloseAllBook();
  CloseUis(ComponentUis);
  ComponentUiBase::Close();
}

engine::Ref<ScreenBase> ScreenBase::GetScreen(const std::string& screenName) {
  return FindChild(screenName, _screenDict, ScreenShelf);
}
