#pragma once
#include "game/boot/linkage/DataLinkageFormPopupBase.h"

// A new password, typed twice.
class DataLinkagePasswordIssueInputPopup : public DataLinkageFormPopupBase {
  const char* FirstPattern() const override;
  bool Agree(const std::string& password, const std::string& repeated) const override { return password == repeated; }
  engine::Routine Send(std::string password, std::string) override;
  FIELDS_ON(DataLinkageFormPopupBase)
};
