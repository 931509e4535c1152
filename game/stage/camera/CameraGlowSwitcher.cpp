/*
 * Follows the quality stream for as long as the component lives, and does nothing without a glow.
 */
#include "game/stage/camera/CameraGlowSwitcher.h"

#include "engine/render/Glow.h"
#include "game/stage/EffectQuality.h"

REGISTER(CameraGlowSwitcher);

void CameraGlowSwitcher::OnInitialization() {
  EffectQuality().Subscribe(*this, [this](const GameQualityTable::EffectQualitySetting& quality) {
    if (_glow) _glow->SetEnabled(quality.UseMKGlow);
  });
}
