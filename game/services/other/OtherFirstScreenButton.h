/*
 * Declares a menu button that is filled from one server record and keeps the transition code and
 * the kind that goes with it. GetButtonKind is static, so a code can be sorted into a kind before
 * there is a button. Two of the click handlers are routines and can wait in the middle; the other
 * two run straight through.
 */
#pragma once
#include "engine/stream/Routine.h"
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

class OtherWindow;

// One button of the menu. Its object bears the name of its kind.
class OtherFirstScreenButton : public CorvaneBehaviour {
public:
  enum class OtherButtonKind {
    BackToTitle,
    CustomerSupport,
    DataLinkage,
    InviteCampaign,
    ItemInventory,
    Lottery,
    MyProfile,
    PaymentJewelHistory,
    SerialCode,
    Undefined
  };

  static OtherButtonKind GetButtonKind(const std::string& code);

  void OnInitialization() override;
  // Once.
  void SetData(const CorvaneServer::OtherFirstScreenInformationResponse& data);

private:
  ::OtherWindow& OtherWindow() const;
  void SubscribeLotteryButton();
  void OnClick();
  void OnClickDataLinkageButton();
  engine::Routine OnClickBackToTitleButton();
  engine::Routine OnClickInviteCampaignButton();

  engine::Ref<FirstScreenButton> _body;
  engine::Ref<ImageLoader> _bannerImage;
  std::string _transitionCode;
  // Undefined stands until a code has been sorted, so an unfilled button passes for no real kind.
  OtherButtonKind _buttonKind = OtherButtonKind::Undefined;
  FIELDS_ON(CorvaneBehaviour, _body, _bannerImage)
};
// Repeats the enumerators so that they can be had as text; a new kind must be added in both
// places.
ENUM_NAMES(OtherFirstScreenButton::OtherButtonKind, BackToTitle, CustomerSupport, DataLinkage, InviteCampaign,
           ItemInventory, Lottery, MyProfile, PaymentJewelHistory, SerialCode, Undefined)
