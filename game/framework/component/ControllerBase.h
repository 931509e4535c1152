#pragma once
#include "game/framework/component/Component3DBase.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/framework/component/Readiness.h"
#include "game/framework/component/Shelf.h"

// The part of a window that talks to the server and fills its data objects.
class ControllerBase : public LazyBehaviour, public Readiness {
public:
  Shelf<ControllerBase, ControllerBase> ControllerShelf;
  // What the two Add functions made; closes with the controller.
  ComponentUiBase::Parts ComponentUis;
  std::vector<engine::Ref<Component3DBase>> Component3Ds;
  // Off: the window makes it only when somebody asks for it.
  bool IsInitializationBubbling = true;

  using LazyBehaviour::Close;
  void Initialization() override;
  void Close() override;

  // Without a place, under a transform, or at a position and rotation.
  template <class T, class... Place>
  engine::Ref<T> AddComponentUi(const engine::Ref<T>& source, const Place&... place) {
    engine::Ref<T> part = AddCorvaneBehaviour(source, place...);
    ComponentUis.push_back(part);
    return part;
  }
  template <class T, class... Place>
  engine::Ref<T> AddComponent3D(const engine::Ref<T>& source, const Place&... place) {
    engine::Ref<T> part = AddCorvaneBehaviour(source, place...);
    Component3Ds.push_back(part);
    return part;
  }

private:
  FIELDS_ON(LazyBehaviour, IsInitializationBubbling)
};
