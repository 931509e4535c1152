#pragma once
#include "engine/reflect/Fields.h"

// A word that texts of players must not hold, when its level says "ng".
class NgWordMaster {
public:
  const std::string& Id() const { return _id; }
  const std::string& Keyword() const { return _keyword; }
  const std::string& Read() const { return _read; }
  const std::string& Level() const { return _level; }

private:
  std::string _id;
  std::string _keyword;
  std::string _read;
  std::string _level;
  FIELDS(_id, _keyword, _read, _level)
};
