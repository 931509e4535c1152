// What the BattleTimelinePlayer asks of the units' HUDs.
#include "game/battle/direction/BattleTimelinePlayer.h"
#include "game/battle/direction/skill/TimelineController.h"
#include "game/core/StandIn.h"

void BattleTimelinePlayer::SetPlayableHud(const BattlePawn&) { StandIn("the HUD of the acting unit"); }

void BattleTimelinePlayer::SetHudAlpha(const BattlePawn&, float) { StandIn("fading the HUDs of bystanders"); }
