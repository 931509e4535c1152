#pragma once
#include "game/framework/window/WindowBase.h"

class GiftController;
class GiftData;
class GiftPopUpScreen;

// Each Show opens the gift box and fetches its three lists. The first one waits for a list before it opens.
class GiftWindow : public WindowBase {
public:
  void OnInitialization() override;
  void OnShow() override;

  // After each gift, or batch of them, that was received.
  engine::Stream<> OnReceivedAsObservable();

  engine::Ref<::GiftData> GiftData();
  engine::Ref<::GiftController> GiftController();
  engine::Ref<::GiftPopUpScreen> GiftPopUpScreen();

private:
  engine::SubscriptionSlot _opening;
  FIELDS_ON(WindowBase)
};
