/*
 * Declares a button whose single SimpleButtonState decides both whether it is interactable and
 * which of two click streams reports a click.
 */
#pragma once
#include "game/widgets/button/SimpleButtonElement.h"
#include "game/widgets/button/StateButtonBase.h"

namespace Corvane::Framework {

// The button of almost every screen. While disabled it still tells clicks, so that a screen can explain why.
class SimpleButton : public StateButtonBase {
public:
  using SimpleButtonState = SimpleButtonElement::SimpleButtonState;

  using StateButtonBase::Hide;
  using StateButtonBase::Show;
  // Has to run before changes of state or pointer can reach the container.
  void Initialization() override;
  void Show() override;
  void Hide() override;
  void Refresh() override;

  SimpleButtonState State() const { return _state.Value(); }
  void SetState(SimpleButtonState state) { _state.Set(state); }
  // Overrides the base's own flag, which this class neither reads nor sets.
  bool Interactable() const override { return State() == SimpleButtonState::Default; }
  void SetInteractable(bool interactable) override;
  // Null if the object has no container, so callers check it.
  engine::Ref<SimpleElementContainer> Container();

  engine::Stream<> OnEnabledClickAsObservable(int intervalMillisecound = TapInterval) const;
  engine::Stream<> OnDisabledClickAsObservable(int intervalMillisecound = TapInterval) const;

private:
  // Looked up on first use unless the field is already filled.
  engine::Ref<SimpleElementContainer> _container;
  engine::Rx<SimpleButtonState> _state;
  FIELDS_ON(StateButtonBase, _container)
};

}  // namespace Corvane::Framework
