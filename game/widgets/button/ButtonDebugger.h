#pragma once
#include "game/core/LogUtility.h"

// Keeps a button in the state that the layout says: for looking at states while a layout is drawn.
template <class TButton, class TState>
class ButtonDebugger : public engine::Component {
public:
  TState State{};

  void OnStart() override {
    _button = SceneObject()->template Get<TButton>();
    LogUtility::LogWarning(SceneObject()->Name() + "のデバッグ機能が動作中です。動作確認後、" + ClassName() +
                           "を外してください。");
  }
  void OnUpdate() override { _button->SetState(State); }

private:
  engine::Ref<TButton> _button;
  FIELDS(State)
};
