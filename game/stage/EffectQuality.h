#pragma once
#include "engine/stream/Stream.h"
#include "game/data/GameQualityTable.h"

// What the player's quality setting allows of effects: now, as soon as it is known, and at each change.
engine::Stream<GameQualityTable::EffectQualitySetting> EffectQuality();
