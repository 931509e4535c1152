/*
 * Carries the three texts of a stamp from the server's answer through the grid to the sending.
 */
#pragma once
#include <string>

struct ChatStampScrollerData {
  std::string StampMoukoId, StampMoukoKind, StampAssetName;
};
