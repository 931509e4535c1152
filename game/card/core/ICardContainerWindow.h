#pragma once
#include "game/card/fwd.h"

// The role of the storage, which opens over a list of cards.
class ICardContainerWindow {
public:
  virtual ~ICardContainerWindow() = default;

  // The player has left its popup. May be asked for before the popup exists.
  virtual engine::Stream<> OnCancelAsObservable() const = 0;
};
