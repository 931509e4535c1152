/*
 * Declares the window through which features reach the shared popups. The controllers are only
 * named here, so including this header does not pull in theirs.
 */
#pragma once
#include "game/framework/window/WindowBase.h"

class CardPopupController;
class ProfilePopupController;
class RuneController;

// Holds the popups that every feature shares.
class PopUpWindow : public WindowBase {
public:
  void OnShow() override;

  engine::Ref<::CommonPopUpScreen> CommonPopUpScreen();
  engine::Ref<::CardPopupController> CardPopupController();
  engine::Ref<::ProfilePopupController> ProfilePopupController();
  engine::Ref<::RuneController> RuneController();
  FIELDS_ON(WindowBase)
};
