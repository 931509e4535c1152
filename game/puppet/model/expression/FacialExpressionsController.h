#pragma once
#include "game/puppet/model/expression/FacialExpressionsBlendShape.h"
#include "game/puppet/model/expression/FacialExpressionsEyes.h"
#include "game/puppet/model/expression/FacialExpressionsMotion.h"

namespace Corvane::Core3d {

// Brings a full face to life. It goes with the face: after a change of costume ask the puppet for the new one.
class FacialExpressionsController : public engine::Component {
public:
  using ChangeKind = BlendShapeChangerBase::ChangeKind;

  void OnCreate() override;
  const FacialExpressionsBlendShape::SkinnedMeshHolder& Meshes() const { return _blendShape.Holder(); }

  // Nothing for none, and no callback.
  void ChangeFacialExpression(const engine::Rec<FacialExpressionsBlendShape::FaceEntity>& faceEntity, float duration,
                              ChangeKind kind = ChangeKind::Linear, engine::Callback callback = {});
  void ResetFacialExpressions() { _blendShape.Reset(); }
  void StopFacialExpressions() { _blendShape.Stop(); }

  // A clip begins with a neutral face, and there is no blinking until it ends.
  void AddAnimationClip(const Ref<engine::Clip>& clip) { _motion.AddClip(clip); }
  void PlayAnimation(bool crossFade, engine::Callback callback) { _motion.Play(crossFade, std::move(callback)); }
  void PlayAnimation(const Ref<engine::Clip>& clip, bool crossFade, engine::Callback callback) {
    _motion.Play(clip, crossFade, std::move(callback));
  }

  void Blink() { _blendShape.Blink(); }
  void StopBlink() { _blendShape.StopBlink(); }
  bool IsBlink() const { return _blendShape.IsBlink(); }
  // Seconds between two blinks, and of one.
  void SetBlinkSetting(float closeIntervalMin, float closeIntervalMax, float time) {
    _blendShape.SetBlinkSetting({closeIntervalMin, closeIntervalMax, time});
  }
  // How she blinks; none while she does not.
  std::optional<FacialExpressionsBlendShape::BlinkPace> Blinking() const;
  void Blink(const FacialExpressionsBlendShape::BlinkPace& pace);

  void Speak() { _blendShape.Speak(); }
  void StopSpeak() { _blendShape.StopSpeak(); }
  bool IsSpeak() const { return _blendShape.IsSpeak(); }
  void SetSpeakSetting(float time) { _blendShape.SetSpeakSetting(time); }

  void HighlightQuake() { _eyes.HighlightQuake(); }
  void StopHighlightQuake() { _eyes.StopHighlightQuake(); }
  void IrisQuake() { _eyes.IrisQuake(); }
  void StopIrisQuake() { _eyes.StopIrisQuake(); }
  void LifelessEyes() { _eyes.LifelessEyes(); }
  void StopLifelessEyes() { _eyes.StopLifelessEyes(); }

private:
  void YieldToClip();

  FacialExpressionsBlendShape _blendShape;
  FacialExpressionsMotion _motion;
  FacialExpressionsEyes _eyes;
};

}  // namespace Corvane::Core3d
