/*
 * Writes the lap number on the banner, then runs its clip and its sound as two separate routines.
 */
#include "game/raid/top/TeamRaidTopLapPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/core/define/Sound.h"
#include "game/raid/top/TeamRaidEffects.h"

REGISTER(TeamRaidTopLapPanel);

void TeamRaidTopLapPanel::SetData(int lap) { _lapText->SetText(std::to_string(lap) + "周目"); }

void TeamRaidTopLapPanel::PlayAnimationOnce(float delaySec) {
  // The caller's delay is added to the panel's own two, so clip and sound keep their distance.
  engine::Start(*this, PlayLapPanelAnimation(_delaySecLapPanelAnimation + delaySec));
  engine::Start(*this, TeamRaidEffects::PlaySe(*this, Define::Se::Animation::TeamRaidContinuousShockwaveL1,
                                               _delaySecSe + delaySec));
}

engine::Routine TeamRaidTopLapPanel::PlayLapPanelAnimation(float delaySec) {
  co_await TeamRaidEffects::PlayClip(*this, Animation(), AnimationName(), delaySec);
  Hide();
}
