#pragma once
#include "game/framework/component/AnimationUiBase.h"

// An animated panel that owns the parts it adds.
class SimplePanel : public AnimationUiBase {
public:
  // Parts that close leave the list.
  Parts ComponentUis;

  using AnimationUiBase::Close;
  void Close() override;

  // At the root of the scene; the caller moves it.
  template <class T>
  engine::Ref<T> AddComponentUi(const engine::Ref<T>& source) {
    engine::Ref<T> part = AddCorvaneBehaviour(source);
    Keep(part);
    return part;
  }

private:
  void Keep(const engine::Ref<ComponentUiBase>& part);
  FIELDS_ON(AnimationUiBase)
};
