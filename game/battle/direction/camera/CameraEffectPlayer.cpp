/*
 * Hides the critical line at the start and shows it on demand.
 */
#include "game/battle/direction/camera/CameraEffectPlayer.h"

REGISTER(CameraEffectPlayer);

void CameraEffectPlayer::OnInitialization() { _criticalLine->SetActive(false); }
void CameraEffectPlayer::PlayCriticalLine() { _criticalLine->SetActive(true); }
