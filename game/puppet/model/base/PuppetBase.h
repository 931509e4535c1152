#pragma once
#include "game/puppet/model/base/IPuppet.h"
#include "game/puppet/model/body/BoneSet.h"
#include "game/puppet/model/body/CollisionController.h"

namespace Corvane::Core3d {

class PartChoice;
class PuppetToolsBase;

// What humanoids and creatures have in common: motions, attachments, fades, outline, shadow and touches.
class PuppetBase : public IPuppet {
public:
  Ref<FootShadowBase> FootShadow;  // may be none
  CollisionController Collision;
  // Those of the present costume or skin.
  std::vector<Ref<AttachmentSet>> AttachmentParts;
  // Who waits for a costume or a skin. Each is called once, by the next load that ends.
  NoticeList<const std::string&> CompleteNotifications;

  void OnCreate() override;
  void OnRemove() override;
  void OnContact(engine::Collider& other) override;
  void Show() override { SetShown(true); }
  void Hide() override { SetShown(false); }

  PuppetKind Kind() const override { return PuppetKind::Unknown; }
  bool IsMetamorphosing() const override { return _metamorphosis != nullptr; }
  MaterialList Materials() override { return BuiltMaterials(MaterialSources()); }
  float Speed() override;
  // The clip player of the body.
  engine::ClipPlayer& Animation();

  void ChangeSpeed(float speed) override;
  void ChangeOutlineWidth(float width) override;
  void StartOutlineBlink(const MaterialList& materials, engine::Color color, float startWidth, float widthMin,
                         float widthMax, float speed) override;
  void EndOutlineBlink() override;
  void EndBreakOutlineBlink() { EndOutlineBlink(); }
  void ChangeUpdateWhenOffscreen(bool value) override;

  void InitializationForFootShadow() override;
  void InitializationForMotion() override;
  void InitializationForMotion(int) override {}
  void InitializationForMotion(const std::string&) override {}
  void InitializationForSwingBone() override { InitializationForSwingBone(InstanceId()); }
  void InitializationForSwingBone(int id) override;
  void InitializationForLookAt(const std::string&) override {}
  void InitializationForCollision() override;

  void SetBreakdown(bool flag) override;
  void AddAnimationClip(const Ref<engine::Clip>& clip, const std::string& tagName, AnimationWrapMode wrapMode) override;
  void PlayIdle(engine::Callback callback = {}, bool crossFade = false, float normalizeTimeOffset = 0) final;
  void PlayIdle(const Ref<engine::Clip>& clip, engine::Callback callback = {}, bool crossFade = false,
                float normalizeTimeOffset = 0) final;
  void PlayArts(engine::Callback callback = {}, bool crossFade = false, float normalizeTimeOffset = 0) final;
  void PlayMagic(engine::Callback callback = {}, bool crossFade = false, float normalizeTimeOffset = 0) final;
  void PlaySupport(engine::Callback callback = {}, bool crossFade = false, float normalizeTimeOffset = 0) final;
  void PlayDamage(engine::Callback callback = {}, bool crossFade = false, float normalizeTimeOffset = 0) final;
  void PlayDeath(engine::Callback callback = {}, bool crossFade = false, float normalizeTimeOffset = 0) final;
  void PlayOneShotMotion(const Ref<engine::Clip>& clip, engine::Callback callback = {}, bool crossFade = false,
                         AnimationWrapMode wrapMode = AnimationWrapMode::Default, float normalizeTimeOffset = 0,
                         float fadeLength = DefaultFadeLength) final;
  void PlaySequentialMotion(const Sequence& sequence, engine::Callback callback = {}) final;
  void SequentialLoopNext() final;
  void PlaySequentialSyncMotion(const Sequence& sequence, float time) final;
  void PauseAnimation() final;
  void RestartAnimation() final;

  void AttachmentPartsShow(int index) final;
  void AttachmentPartsShow(const std::string& key) final;
  void AttachmentPartsShowAll() final;
  void AttachmentPartsHide(int index) final;
  void AttachmentPartsHide(const std::string& key) final;
  void AttachmentPartsHideAll() final;
  void PlayMotionGroupAnimation(const std::string& motionGroupTag, bool crossFade, float fadeLength) final;
  void PlaySyncMotionGroupAnimation(const std::string& motionGroupTag, float clipTime, bool crossFade,
                                    float fadeLength) final;
  // Every attachment that has a clip of its own plays it.
  void PlayAttachmentParts();

  Ref<engine::SceneObject> GetEffectAttachObject(const Ref<engine::SceneObject>& joint) final;

protected:
  using Loader = std::function<void(ErrorCallback)>;

  static Core3d::Dresser& Dresser() { return Reference::Dresser(); }
  virtual BodyMotionController& GetMotion() = 0;
  virtual PuppetToolsBase& GetTools() = 0;
  virtual const BoneSet& GetBones() const = 0;
  virtual const char* EffectAttachName() const { return "EffectAttach"; }
  virtual void SetShown(bool isShown);

  void Complete(const std::string& error) { CompleteNotifications.CallOnce(error); }
  // A copy of the attachment below the parent, at the end of AttachmentParts.
  void SetAttachmentParts(const Ref<AttachmentSet>& set, const Ref<engine::Transform>& parent, MaterialList materials);
  void RemoveAttachmentParts();
  // From full white back to its colours.
  void WhiteIn(engine::Callback done = {});
  // Fades to white, lets `load` fetch the new look while the old one stays, and builds that.
  void MetamorphoseBy(Loader load, ErrorCallback action);

  Ref<PuppetMetamorphosis> _metamorphosis;

private:
  // Null for a kind that does not fight.
  SimpleMotionController* BattleMotion();
  void FinishMetamorphosis(const std::string& error, const ErrorCallback& action);
  virtual void ShowNewLook() { Build(true); }

  Ref<OutlineChanger> _outlineChanger;
  std::map<std::string, Ref<engine::SceneObject>> _attachObjects;  // by the name of the joint
  FIELDS_ON(IPuppet, FootShadow)
};

}  // namespace Corvane::Core3d
