#pragma once
#include "game/widgets/list/FilledScroller.h"

// Each list of the arena.
class SabbathListScroller : public FilledScroller {
  FIELDS_ON(FilledScroller)
};
