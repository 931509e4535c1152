#pragma once
#include "game/card/core/ICardContainerWindow.h"
#include "game/framework/window/WindowBase.h"

// The storage, which opens over a list of cards. It hides with its popup, so that the list has the back key again.
class CardContainerWindow : public WindowBase, public ICardContainerWindow {
public:
  void SetTransitionCode(const std::optional<TransitionCode>&) override;
  engine::Stream<> OnCancelAsObservable() const override { return _onCancel; }

private:
  engine::Routine Visit();

  engine::Subject<> _onCancel;
  bool _isVisited = false;
  FIELDS_ON(WindowBase)
};
