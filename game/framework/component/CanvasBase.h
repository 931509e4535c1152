#pragma once
#include <optional>

#include "game/framework/component/LazyBehaviour.h"
#include "game/framework/component/Readiness.h"
#include "game/framework/component/Shelf.h"

// The root of a scene's user interface.
class CanvasBase : public LazyBehaviour, public Readiness {
public:
  Shelf<WindowBase, CanvasBase> WindowShelf;
  static constexpr const char* EventSystemName = "EventSystem";
  engine::Ref<engine::EventSystem> EventSystem;

  using LazyBehaviour::Close;
  void Initialization() override;
  void Close() override;

  // The one that brings touches to all canvases. Made when there is none, and kept across scenes.
  static engine::Ref<engine::EventSystem> ProvideEventSystem();

  engine::Ref<engine::Canvas> Canvas();
  virtual void SetUiCamera(const engine::Ref<engine::Camera>& uiCamera);
  // The code with which the scene was entered, if any: the canvas opens its first window.
  virtual void SetTransitionCode(const std::optional<TransitionCode>&) {}

private:
  engine::Ref<engine::Canvas> _canvas;
  FIELDS_ON(LazyBehaviour, EventSystem)
};
