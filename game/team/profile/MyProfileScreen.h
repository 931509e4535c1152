/*
 * Declares the screen that holds the own profile's panel and loads its data.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/team/profile/fwd.h"

class MyProfileScreen : public ScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  engine::Ref<MyProfilePanel> _myProfilePanel;
  FIELDS_ON(ScreenBase, _myProfilePanel)
};
