/*
 * Answers how long motions blend, from two tables: fade-ins are found by motion, fade-outs by the
 * exact pair of fading and next motion. A missing row gives DefaultLength, so callers who must
 * tell a default from a real row ask the Contains methods.
 */
#include "game/battle/direction/puppet/BattleMotionFadeMaster.h"

#include "engine/math/Numbers.h"
#include "game/battle/direction/DirectionUtility.h"

REGISTER(BattleMotionFadeMaster);

float BattleMotionFadeMaster::GetFadeInLength(const std::string& motion) const {
  const auto* row = DirectionUtility::FirstRow(_motionFadeInList, &BattleMotionFadeIn::Motion, motion);
  return row ? row->FadeLength : DefaultLength;
}

bool BattleMotionFadeMaster::ContainsFadeInList(const std::string& motion) const {
  return DirectionUtility::FirstRow(_motionFadeInList, &BattleMotionFadeIn::Motion, motion);
}

const BattleMotionFadeMaster::BattleMotionFadeOut* BattleMotionFadeMaster::FindFadeOut(
    const std::string& fadeMotion, const std::string& nextMotion) const {
  return DirectionUtility::FirstRow(_motionFadeOutList, [&](const auto& row) {
    return row.FadeMotion == fadeMotion && row.NextMotion == nextMotion;
  });
}

bool BattleMotionFadeMaster::ContainsFadeOutList(const std::string& fadeMotion, const std::string& nextMotion) const {
  return FindFadeOut(fadeMotion, nextMotion);
}

float BattleMotionFadeMaster::GetFadeOutStart(const std::string& fadeMotion, const std::string& nextMotion) const {
  const BattleMotionFadeOut* row = FindFadeOut(fadeMotion, nextMotion);
  return row ? row->FadeStart : DefaultLength;
}

float BattleMotionFadeMaster::GetFadeOutLength(const std::string& fadeMotion, const std::string& nextMotion,
                                               float normalizedTime) const {
  const BattleMotionFadeOut* row = FindFadeOut(fadeMotion, nextMotion);
  if (!row) return DefaultLength;
  // Keeps a progress of zero out of the division below.
  if (normalizedTime <= 0 || row->FadeLength <= 0) return row->FadeLength;
  // The time is in the same unit as FadeLength, in spite of its name. With a row of 0.4, a time of
  // 0.1 gives progress 0.25; a curve value of 0.5 there returns 0.4 * 0.5 / 0.25 = 0.8, while a
  // straight curve returns 0.4.
  float progress = std::min(normalizedTime / row->FadeLength, 1.0f);
  return row->FadeLength * engine::Clamp(row->FadeCurve.At(progress), 0.0f, 1.0f) / progress;
}
