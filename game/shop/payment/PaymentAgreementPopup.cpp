/*
 * Registers the popup's type and adds no behaviour to PopUp.
 */
#include "game/shop/payment/PaymentAgreementPopup.h"

REGISTER(PaymentAgreementPopup);
