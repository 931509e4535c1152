#pragma once
#include "game/framework/component/Hold.h"

// No control takes a touch for as long as the hold lives.
Hold BlockInput();
