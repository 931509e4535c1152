/*
 * Holds one card of the sample answer, read through its FIELDS.
 */
#pragma once
#include <string>

#include "engine/reflect/Fields.h"

struct SampleCardModel {
  int cardId = 0;
  int level = 0;
  std::string name;
  int element = 0;
  FIELDS(cardId, level, name, element)
};
