#pragma once
#include "game/framework/popup/PopUp.h"

class DataLinkageController;
class DataLinkagePopupScreen;

// One step of moving an account, with the way to the others.
class DataLinkagePopupBase : public PopUp {
public:
  // Shows it on top of all others.
  void Open();

protected:
  DataLinkagePopupScreen& Screen() const;
  DataLinkageController& Controller() const;
  // Hides itself and then opens that one.
  void GiveWayTo(const engine::Ref<DataLinkagePopupBase>& next);
  void OnTap(SimpleButton& button, engine::Action action);
  FIELDS_ON(PopUp)
};
