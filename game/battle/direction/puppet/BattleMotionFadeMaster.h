#pragma once
#include "engine/files/Resources.h"
#include "engine/math/Curve.h"

// How the motions of skills fade in, and back to the idle. Seconds; DefaultLength where there is no row.
class BattleMotionFadeMaster : public engine::DataAsset {
public:
  static constexpr float DefaultLength = 0.3f;

  struct BattleMotionFadeIn {
    std::string Motion;
    float FadeLength = DefaultLength;
    FIELDS(Motion, FadeLength)
  };
  struct BattleMotionFadeOut {
    std::string FadeMotion, NextMotion;
    float FadeStart = DefaultLength;  // before the end
    float FadeLength = DefaultLength;
    engine::Curve FadeCurve = engine::Curve::Linear(0, 0, 1, 1);
    FIELDS(FadeMotion, NextMotion, FadeStart, FadeLength, FadeCurve)
  };

  float GetFadeInLength(const std::string& motion) const;
  float GetFadeOutStart(const std::string& fadeMotion, const std::string& nextMotion) const;
  // At that time of the fade: longer than the row's where its curve lies above the diagonal.
  float GetFadeOutLength(const std::string& fadeMotion, const std::string& nextMotion, float normalizedTime) const;
  bool ContainsFadeInList(const std::string& motion) const;
  bool ContainsFadeOutList(const std::string& fadeMotion, const std::string& nextMotion) const;

private:
  const BattleMotionFadeOut* FindFadeOut(const std::string& fadeMotion, const std::string& nextMotion) const;

  std::vector<BattleMotionFadeIn> _motionFadeInList;
  std::vector<BattleMotionFadeOut> _motionFadeOutList;
  FIELDS(_motionFadeInList, _motionFadeOutList)
};
