#pragma once
#include "game/framework/popup/PopUp.h"

// The terms of purchases for money. All of it is its layout.
class PaymentAgreementPopup : public PopUp {
public:
  FIELDS_ON(PopUp)
};
