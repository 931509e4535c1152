#pragma once
#include "engine/files/Resources.h"

// The characters that may be typed.
class JisCodeData : public engine::DataAsset {
public:
  // The code of each with a comma behind it.
  std::string CodeList;

  void OnLoaded() override;
  // The UTF-8 bytes in lower-case hexadecimal digits; "+" joins a character that is made of several.
  static std::string CodeOf(std::string_view character);

private:
  engine::Ref<engine::TextAsset> _characters;  // separated by spaces and line breaks
  FIELDS(CodeList, _characters)
};
