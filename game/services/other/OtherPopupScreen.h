/*
 * Holds the popups of the Other window, one field for each, so that code under that window reaches
 * them through its screen, as InviteCampaignPopup does to open the friend list.
 */
#pragma once
#include "game/framework/window/ScreenBase.h"

class InviteCampaignPopup;
class InviteFriendListPopup;
class PaymentJewelHistoryPopup;
class SerialCodePopup;
class TitleContactPopup;

// Each field names a template until the screen has made the popup from it.
class OtherPopupScreen : public ScreenBase {
public:
  // The leading :: is needed because each field bears the name of its own class and hides it in
  // here.
  engine::Ref<::SerialCodePopup> SerialCodePopup;
  engine::Ref<::TitleContactPopup> TitleContactPopup;
  engine::Ref<::InviteCampaignPopup> InviteCampaignPopup;
  engine::Ref<::InviteFriendListPopup> InviteFriendListPopup;
  engine::Ref<::PaymentJewelHistoryPopup> PaymentJewelHistoryPopup;

  void OnInitialization() override;
  FIELDS_ON(ScreenBase, SerialCodePopup, TitleContactPopup, InviteCampaignPopup, InviteFriendListPopup,
            PaymentJewelHistoryPopup)
};
