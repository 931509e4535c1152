#include "game/gacha/pickup/GachaThumbnailCell.h"

REGISTER(GachaThumbnailCell);
