#pragma once
#include "game/widgets/button/StateButtonBase.h"
#include "game/widgets/button/ToggleButtonElement.h"

namespace Corvane::Framework {

// Is on or off and changes at each click that is told. In a group it is one of several of which one is on: a click does
// not switch that one off. Clicks are told before the switch. Setting the state tells always, also the same one again.
class ToggleButton : public StateButtonBase {
public:
  using ToggleButtonState = ToggleButtonElement::ToggleButtonState;

  bool FreezeInteraction = false;  // clicks are told but switch nothing

  using StateButtonBase::Hide;
  using StateButtonBase::Show;
  // Ends switched off, whatever the layout shows.
  void Initialization() override;
  void Show() override;
  void Hide() override;
  void Refresh() override;
  void OnPointerClick(const engine::PointerEvent* eventData) override;

  ToggleButtonState State() const { return _state.Value(); }
  void SetState(ToggleButtonState state) { _state.SetForced(state); }
  bool IsSelected() const;
  bool Interactable() const override;
  bool IsSwitch() const override { return true; }
  engine::Ref<ToggleElementContainer> Container() const;

  engine::Ref<ToggleButtonGroup> Group() const { return _group; }
  // For rows that are used again and again: a different group that it had keeps it, and in this one it moves to the
  // end.
  void SetGroup(const engine::Ref<ToggleButtonGroup>& group);
  // Leaves the old group. When it is on, the others of the new one go off.
  void SetToggleGroup(const engine::Ref<ToggleButtonGroup>& newGroup);
  // What a click does.
  void SwitchToggleState();

  // At most one click in 100 ms.
  engine::Stream<> OnEnabledClickAsObservable() const;
  // While it is off and disabled.
  engine::Stream<> OnDisabledClickAsObservable(int intervalMillisecound = TapInterval) const;
  engine::Stream<ToggleButtonState> OnStateChangedAsObservable() const { return _onStateChanged; }
  engine::Stream<ToggleButtonState> OnChangedSelectedAsObservable() const { return _onSelected; }

private:
  void TellState(ToggleButtonState state);

  engine::Ref<ToggleButtonGroup> _group;
  engine::Rx<ToggleButtonState> _state;
  mutable engine::Ref<ToggleElementContainer> _container;
  engine::Subject<> _takenClick;
  engine::Subject<ToggleButtonState> _onSelected;
  engine::Subject<ToggleButtonState> _onStateChanged;
  FIELDS_ON(StateButtonBase, _group, _container, FreezeInteraction)
};

}  // namespace Corvane::Framework
