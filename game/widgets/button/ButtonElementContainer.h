#pragma once
#include "game/widgets/button/ButtonElementBase.h"

// Passes the states of a button on to its parts. It lies beside the button.
template <class TElement>
class ButtonElementContainer : public TElement {
public:
  using ButtonState = typename TElement::ButtonState;
  using PointerState = ButtonElementBase::PointerState;

  std::vector<engine::Ref<TElement>> StateUiList;

  using TElement::Hide;
  using TElement::Show;
  void Initialization() override;
  void Show() override;
  void Hide() override;
  void Refresh() override;

  void ChangeButtonState(ButtonState state);
  void ChangePointerState(PointerState pointerState);
  FIELDS_ON(TElement, StateUiList)
};
