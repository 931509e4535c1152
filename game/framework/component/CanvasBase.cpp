/*
 * Prepares a scene's canvas as the owner of its windows and sees that an event system exists.
 * Initialization sets event system, shelf parent and root before the base runs, so hooks called
 * from there find them in place. Close empties the shelf before the canvas itself goes.
 */
#include "game/framework/component/CanvasBase.h"

#include "engine/ui/Canvas.h"
#include "engine/ui/EventSystem.h"
#include "game/framework/Common.h"
#include "game/framework/window/UiManager.h"
#include "game/framework/window/WindowBase.h"

void CanvasBase::Initialization() {
  if (Initialized) return;
  if (!EventSystem) EventSystem = ProvideEventSystem();
  WindowShelf.Parent = *this;
  // The canvas is its own root; parts added to it copy this value in SetRoot.
  RootCanvas = *this;
  Common::Ui().CoverScene(false);
  LazyBehaviour::Initialization();
}

void CanvasBase::Close() {
  WindowShelf.CloseAllBook();
  LazyBehaviour::Close();
}

engine::Ref<engine::EventSystem> CanvasBase::ProvideEventSystem() {
  // Searched by name, so a canvas in a later scene finds the kept object instead of making a
  // second one.
  engine::Ref<engine::SceneObject> object = engine::Find(EventSystemName);
  if (!object) {
    object = engine::SceneObject::New(EventSystemName);
    object->Add<engine::EventSystem>();
    engine::KeepAcrossScenes(object);
  }
  return object->Get<engine::EventSystem>();
}

engine::Ref<engine::Canvas> CanvasBase::Canvas() {
  // Looked up on first use, so SetUiCamera does not depend on Initialization.
  if (!_canvas) _canvas = SceneObject()->Get<engine::Canvas>();
  return _canvas;
}

void CanvasBase::SetUiCamera(const engine::Ref<engine::Camera>& uiCamera) {
  Canvas()->SetMode(engine::CanvasMode::Screen);
  Canvas()->SetCamera(uiCamera);
}
