#pragma once
#include "game/rune/grid/RuneGridScroller.h"

// The runes that the workshop takes: those of SR and UR, worn or not.
class RuneCraftGridScroller : public RuneGridScroller {
  RuneRecords LoadData() const override;
  FIELDS_ON(RuneGridScroller)
};
