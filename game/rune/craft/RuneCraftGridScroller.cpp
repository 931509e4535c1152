/*
 * Takes the runes of the base scroller and drops those of a rarity below SR.
 */
#include "game/rune/craft/RuneCraftGridScroller.h"

REGISTER(RuneCraftGridScroller);

RuneRecords RuneCraftGridScroller::LoadData() const {
  RuneRecords runes = RuneGridScroller::LoadData();
  std::erase_if(runes, [](const RuneRecord& rune) { return rune->Rarity < CorvaneServer::RarityKind::SR; });
  return runes;
}
