#pragma once
#include "game/boot/linkage/DataLinkagePopupBase.h"

class WebGlInputField;

// Two fields, each with its count, and an OK that waits until both are right. It is empty whenever it opens.
class DataLinkageFormPopupBase : public DataLinkagePopupBase {
public:
  struct CheckedField {
    engine::Ref<WebGlInputField> Input;
    engine::Ref<LengthCountText> Count;
    FIELDS(Input, Count)
  };

  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override { Clear(); }

private:
  // The second field is always a password.
  virtual const char* FirstPattern() const = 0;
  virtual bool Agree(const std::string&, const std::string&) const { return true; }
  virtual engine::Routine Send(std::string first, std::string second) = 0;

  engine::Routine SendOnce();
  void Clear();
  void Check();

  CheckedField _firstField, _secondField;
  engine::Ref<SimpleButton> _okButton;
  FIELDS_ON(DataLinkagePopupBase, _firstField, _secondField, _okButton)
};
