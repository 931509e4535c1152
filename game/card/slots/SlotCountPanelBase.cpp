/*
 * Follows a count chosen by the subclass and wires the plus button to its popup.
 */
#include "game/card/slots/SlotCountPanelBase.h"

#include "engine/text/TextGraphic.h"
#include "game/widgets/button/SimpleButton.h"

void SlotCountPanelBase::OnInitialization() {
  // Comes before the early return, so the count also works without a button.
  FollowCount();
  if (!_plusButton) return;
  _plusButton->Initialization();
  _plusButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { OpenExtension(); });
}

void SlotCountPanelBase::ShowCount(int count, int limit) {
  _text->SetText(std::to_string(count) + " / " + std::to_string(limit));
}
