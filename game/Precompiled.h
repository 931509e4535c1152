#pragma once
// What most sources of the game need and what seldom changes: a change of any of these builds the whole game anew. No
// source includes this file; each names what it uses.
#include <array>
#include <set>

#include "engine/files/Json.h"
#include "engine/text/Label.h"
#include "engine/ui/Image.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
