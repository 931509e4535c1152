#pragma once
#include "game/framework/window/ScreenBase.h"

class GiftAllReceivePopup;
class GiftPopup;
class SingleMoukoPopup;

// Each field names a template until the screen has made the popup from it.
class GiftPopUpScreen : public ScreenBase {
public:
  engine::Ref<::GiftPopup> GiftPopup;
  engine::Ref<SingleMoukoPopup> GiftSingleReceivePopup;
  engine::Ref<::GiftAllReceivePopup> GiftAllReceivePopup;

  void OnInitialization() override;
  FIELDS_ON(ScreenBase, GiftPopup, GiftSingleReceivePopup, GiftAllReceivePopup)
};
