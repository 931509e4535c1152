#pragma once
#include "game/puppet/assets/CostumeColorParameter.h"
#include "game/puppet/model/base/IPuppetGroup.h"
#include "game/puppet/model/material/MaterialSource.h"
#include "game/puppet/model/motion/MotionController.h"

namespace Corvane::Core3d {

// What a puppet of any kind can do; what its kind has no use for does nothing. It is the component on the root of the
// model. An ErrorCallback gets an empty text after a success.
class IPuppet : public engine::Component, public IPuppetGroup {
public:
  enum class PuppetKind {
    Unknown = 0,
    Simple = 10000,
    Burst = 11000,
    Facial = 12000,
    Siren = 20000,
    Arachne = 21000,
    Drake = 22000,
    Bit = 23000,
    Omnis = 30000,
    Awabi = 31000
  };
  // Where props and effects can hang.
  enum class AttachJoint {
    HeadTop,
    RightHand,
    LeftHand,
    RightShoulder,
    LeftShoulder,
    Chest,
    RightAnkle,
    LeftAnkle,
    Glass,
    HeadCenter
  };
  using AnimationWrapMode = MotionController::AnimationWrapMode;
  using Sequence = std::vector<SequentialMotionHolder>;
  using ColorSet = engine::Rec<CostumeColorParameter>;

  static constexpr float DefaultFadeLength = MotionController::DefaultFadeLength;

  virtual PuppetKind Kind() const = 0;
  // It fades to white or back.
  virtual bool IsMetamorphosing() const = 0;
  // Of the body.
  virtual std::vector<Ref<engine::SkinnedRenderer>> SkinnedMeshRenderers() const = 0;
  virtual MaterialList Materials() = 0;
  virtual SourceList MaterialSources() = 0;
  virtual float Speed() = 0;

  // Without a set, the one that it has. An unknown key changes nothing.
  virtual void ChangeColor(const ColorSet& parameter) = 0;
  virtual void ChangeColor(const std::string& key) = 0;
  virtual void ChangeSpeed(float speed) = 0;
  virtual void ChangeOutlineWidth(float width) = 0;
  // Ignored while a blink runs. The speed is the share of the swing that a frame takes.
  virtual void StartOutlineBlink(const MaterialList& materials, engine::Color color, float startWidth, float widthMin,
                                 float widthMax, float speed) = 0;
  virtual void EndOutlineBlink() = 0;
  virtual void ChangeUpdateWhenOffscreen(bool value) = 0;

  // Puts on what has been loaded, within the call.
  virtual void Build(bool whiteIn) = 0;
  // Into the costume or skin of that name, behind white. Success is told as the new look begins to fade in; set up
  // motion and swing bones anew then. A failure is told once the old look is back.
  virtual void Metamorphosis(const std::string& key, ErrorCallback action) = 0;

  virtual void InitializationForFootShadow() = 0;
  // With the motion group of its character set, or that of an index or a name. Download its clips first.
  virtual void InitializationForMotion() = 0;
  virtual void InitializationForMotion(int id) = 0;
  virtual void InitializationForMotion(const std::string& key) = 0;
  // In a swing group of its own, or in that of the id.
  virtual void InitializationForSwingBone() = 0;
  virtual void InitializationForSwingBone(int id) = 0;
  virtual void InitializationForLookAt(const std::string& dataName) = 0;
  virtual void InitializationForCollision() = 0;

  // See BodyMotionController and SimpleMotionController. The callback of what does not play never comes.
  virtual void SetBreakdown(bool flag) = 0;
  virtual void AddAnimationClip(const Ref<engine::Clip>& clip, const std::string& tagName,
                                AnimationWrapMode wrapMode) = 0;
  virtual void PlayIdle(engine::Callback callback = {}, bool crossFade = false, float normalizeTimeOffset = 0) = 0;
  virtual void PlayIdle(const Ref<engine::Clip>& clip, engine::Callback callback = {}, bool crossFade = false,
                        float normalizeTimeOffset = 0) = 0;
  virtual void PlayArts(engine::Callback callback = {}, bool crossFade = false, float normalizeTimeOffset = 0) = 0;
  virtual void PlayMagic(engine::Callback callback = {}, bool crossFade = false, float normalizeTimeOffset = 0) = 0;
  virtual void PlaySupport(engine::Callback callback = {}, bool crossFade = false, float normalizeTimeOffset = 0) = 0;
  virtual void PlayDamage(engine::Callback callback = {}, bool crossFade = false, float normalizeTimeOffset = 0) = 0;
  virtual void PlayDeath(engine::Callback callback = {}, bool crossFade = false, float normalizeTimeOffset = 0) = 0;
  virtual void PlayOneShotMotion(const Ref<engine::Clip>& clip, engine::Callback callback = {}, bool crossFade = false,
                                 AnimationWrapMode wrapMode = AnimationWrapMode::Default, float normalizeTimeOffset = 0,
                                 float fadeLength = DefaultFadeLength) = 0;
  virtual void PlaySequentialMotion(const Sequence& sequence, engine::Callback callback = {}) = 0;
  virtual void SequentialLoopNext() = 0;
  virtual void PlaySequentialSyncMotion(const Sequence& sequence, float time) = 0;
  virtual void PauseAnimation() = 0;
  virtual void RestartAnimation() = 0;

  // One that is hidden stays so when the puppet is shown.
  virtual void AttachmentPartsShow(int index) = 0;
  virtual void AttachmentPartsShow(const std::string& key) = 0;
  virtual void AttachmentPartsShowAll() = 0;
  virtual void AttachmentPartsHide(int index) = 0;
  virtual void AttachmentPartsHide(const std::string& key) = 0;
  virtual void AttachmentPartsHideAll() = 0;
  // On the attachments; see AttachmentSet.
  virtual void PlayMotionGroupAnimation(const std::string& motionGroupTag, bool crossFade, float fadeLength) = 0;
  virtual void PlaySyncMotionGroupAnimation(const std::string& motionGroupTag, float clipTime, bool crossFade,
                                            float fadeLength) = 0;

  // A child of the joint that is active while the puppet is shown; without a joint the puppet's own.
  virtual Ref<engine::SceneObject> GetEffectAttachObject(const Ref<engine::SceneObject>& joint) = 0;
  virtual Ref<engine::SceneObject> GetAttachObject(AttachJoint joint) = 0;

  FIELDS()
};
ENUM_NAMES(IPuppet::PuppetKind, Unknown, Simple, Burst, Facial, Siren, Arachne, Drake, Bit, Omnis, Awabi)
ENUM_NAMES(IPuppet::AttachJoint, HeadTop, RightHand, LeftHand, RightShoulder, LeftShoulder, Chest, RightAnkle,
           LeftAnkle, Glass, HeadCenter)

}  // namespace Corvane::Core3d
