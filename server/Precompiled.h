#pragma once
// What most sources of the server need and what seldom changes. No source includes this file.
#include <filesystem>
#include <set>
#include <span>

#include "engine/files/Json.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"
