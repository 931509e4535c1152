/*
 * Declares a popup with one button for each kind of enquiry it offers. The buttons share one
 * handler and differ only in the kind they pass.
 */
#pragma once
#include "game/core/define/Contact.h"
#include "game/framework/popup/PopUp.h"

// The pages of the support site.
class TitleContactPopup : public PopUp {
public:
  using ContactTypeKind = Define::Contact::ContactTypeKind;

  void OnInitialization() override;
  // The popup stays open, so the player finds it again after the page.
  void OpenUrl(ContactTypeKind contactType) const;

private:
  engine::Ref<SimpleButton> _helpButton;
  engine::Ref<SimpleButton> _failureOrContactButton;
  engine::Ref<SimpleButton> _jemPurchaseButton;
  engine::Ref<SimpleButton> _dataLinkageButton;
  engine::Ref<SimpleButton> _opinionOrRequestButton;
  FIELDS_ON(PopUp, _helpButton, _failureOrContactButton, _jemPurchaseButton, _dataLinkageButton,
            _opinionOrRequestButton)
};
