#pragma once
#include "game/card/core/ICardWindow.h"
#include "game/framework/window/WindowBase.h"

// Where the player changes what others see. It is ready when the profile has arrived.
class MyProfileWindow : public WindowBase, public ICardWindow {
public:
  void OnInitialization() override;
  void OnShow() override;
  void Return() override;

  engine::Ref<ICardListData> CardListData() override;
  FIELDS_ON(WindowBase)
};
