/*
 * Count panel for the user's cards.
 */
#pragma once
#include "game/card/slots/SlotCountPanelBase.h"

class CardCountPanel : public SlotCountPanelBase {
protected:
  void FollowCount() override;
  void OpenExtension() override;

  FIELDS_ON(SlotCountPanelBase)
};
