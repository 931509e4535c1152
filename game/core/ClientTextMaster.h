#pragma once
#include "engine/reflect/Fields.h"

// A row of a text table.
class ClientTextMaster {
public:
  const std::string& Key() const { return _key; }
  const std::string& Text() const { return _text; }

private:
  std::string _key;
  std::string _text;
  FIELDS(_key, _text)
};
