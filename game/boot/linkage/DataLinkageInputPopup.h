#pragma once
#include "game/boot/linkage/DataLinkageFormPopupBase.h"

// The user id and the password of the account to take over.
class DataLinkageInputPopup : public DataLinkageFormPopupBase {
  const char* FirstPattern() const override;
  engine::Routine Send(std::string userId, std::string password) override;
  FIELDS_ON(DataLinkageFormPopupBase)
};
