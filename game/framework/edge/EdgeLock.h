#pragma once
#include "game/framework/component/Hold.h"

// For as long as it lives header and strip take no touch, and so the back key does nothing.
Hold LockEdge();
