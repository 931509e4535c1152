/*
 * Carries out what puppets share by passing each request on to the motion controller, bones, tools
 * and materials that a derived class supplies through virtual getters. Attachments are copies
 * owned by the puppet, and calls to them go over the living ones only. A change of look runs as a
 * chain of callbacks: fade to white, load, then either show the new look or fade back to the old
 * one. The field _metamorphosis marks that chain as running and blocks a second one.
 */
#include "game/puppet/model/base/PuppetBase.h"

#include "engine/render/SkinnedRenderer.h"
#include "game/puppet/model/base/Pieces.h"
#include "game/puppet/model/base/PuppetToolsBase.h"
#include "game/puppet/model/body/FootShadowBase.h"
#include "game/puppet/model/material/OutlineChanger.h"
#include "game/puppet/model/material/PuppetMetamorphosis.h"
#include "game/puppet/model/motion/SimpleMotionController.h"
#include "game/puppet/model/parts/AttachmentSet.h"

namespace Corvane::Core3d {

// The derived class must have its motion controller in place by now, because GetMotion gives a
// reference.
void PuppetBase::OnCreate() { GetMotion().Parent = this; }

void PuppetBase::OnRemove() {
  // Those still waiting for a costume or skin are dropped without being called.
  CompleteNotifications.Clear();
  GetMotion().Clear();
  Collision.Clear();
}

void PuppetBase::OnContact(engine::Collider& other) {
  // Contacts that come before Collision is ready are ignored.
  if (Collision.IsReady()) Collision.Notice(other);
}

// Switches the pieces one by one and leaves the puppet's own object active. A new kind of visible
// piece must be added here, or it would stay visible after Hide.
void PuppetBase::SetShown(bool isShown) {
  if (FootShadow) isShown ? FootShadow->Show() : FootShadow->Hide();
  for (auto& [joint, anchor] : _attachObjects) {
    // An entry can outlive its anchor, hence the test; GetEffectAttachObject makes a new one when
    // it is next asked.
    if (anchor) anchor->SetActive(isShown);
  }
  if (auto& anchor = GetBones().EffectAttach) anchor->SetActive(isShown);
  for (auto& renderer : SkinnedMeshRenderers()) renderer->SetEnabled(isShown);
  for (auto& part : Living(AttachmentParts)) isShown ? part->Show() : part->Hide();
}

float PuppetBase::Speed() { return GetMotion().Speed(); }

engine::ClipPlayer& PuppetBase::Animation() { return GetMotion().Animation(); }

void PuppetBase::ChangeSpeed(float speed) { GetMotion().ChangeSpeed(speed); }

void PuppetBase::ChangeOutlineWidth(float width) {
  for (MaterialSource* source : MaterialSources()) source->OutlineWidth(width);
}

void PuppetBase::StartOutlineBlink(const MaterialList& materials, engine::Color color, float startWidth, float widthMin,
                                   float widthMax, float speed) {
  // A blink that is already running keeps its colour and widths. To change them, call
  // EndOutlineBlink first.
  if (_outlineChanger) return;
  _outlineChanger = SceneObject()->Add<OutlineChanger>();
  _outlineChanger->StartBlink(materials, color, startWidth, widthMin, widthMax, speed);
}

void PuppetBase::EndOutlineBlink() {
  // The field is emptied before the blink ends, so a later start adds a fresh changer and a second
  // end does nothing.
  if (auto changer = std::exchange(_outlineChanger, {})) changer->EndBlink();
}

void PuppetBase::ChangeUpdateWhenOffscreen(bool value) {
  for (auto& renderer : SkinnedMeshRenderers()) renderer->SetDrawOffscreen(value);
}

void PuppetBase::InitializationForFootShadow() {
  if (FootShadow) FootShadow->Initialization();
}

void PuppetBase::InitializationForMotion() { PlayAttachmentParts(); }

void PuppetBase::InitializationForSwingBone(int) {
  for (auto& part : Living(AttachmentParts)) part->InitializationForSwingBone();
}

void PuppetBase::InitializationForCollision() { Collision.Initialization(SceneObject(), GetTools().Colliders); }

// The battle motions below need this type of controller. With another they do nothing, and their
// callback is not called.
SimpleMotionController* PuppetBase::BattleMotion() { return dynamic_cast<SimpleMotionController*>(&GetMotion()); }

void PuppetBase::SetBreakdown(bool flag) {
  if (auto* motion = BattleMotion()) motion->SetBreakdown(flag);
}

void PuppetBase::AddAnimationClip(const Ref<engine::Clip>& clip, const std::string& tagName,
                                  AnimationWrapMode wrapMode) {
  GetMotion().AddClip(clip, tagName, wrapMode);
}

void PuppetBase::PlayIdle(engine::Callback callback, bool crossFade, float normalizeTimeOffset) {
  if (auto* motion = BattleMotion()) motion->PlayIdle(std::move(callback), crossFade, normalizeTimeOffset);
}

// Takes its clip from the caller, so unlike the overload above it works with every kind of motion
// controller.
void PuppetBase::PlayIdle(const Ref<engine::Clip>& clip, engine::Callback callback, bool crossFade,
                          float normalizeTimeOffset) {
  GetMotion().PlayIdle(clip, std::move(callback), crossFade, normalizeTimeOffset);
}

void PuppetBase::PlayArts(engine::Callback callback, bool crossFade, float normalizeTimeOffset) {
  if (auto* motion = BattleMotion()) motion->PlayArts(std::move(callback), crossFade, normalizeTimeOffset);
}

void PuppetBase::PlayMagic(engine::Callback callback, bool crossFade, float normalizeTimeOffset) {
  if (auto* motion = BattleMotion()) motion->PlayMagic(std::move(callback), crossFade, normalizeTimeOffset);
}

void PuppetBase::PlaySupport(engine::Callback callback, bool crossFade, float normalizeTimeOffset) {
  if (auto* motion = BattleMotion()) motion->PlaySupport(std::move(callback), crossFade, normalizeTimeOffset);
}

void PuppetBase::PlayDamage(engine::Callback callback, bool crossFade, float normalizeTimeOffset) {
  if (auto* motion = BattleMotion()) motion->PlayDamage(std::move(callback), crossFade, normalizeTimeOffset);
}

void PuppetBase::PlayDeath(engine::Callback callback, bool crossFade, float normalizeTimeOffset) {
  if (auto* motion = BattleMotion()) motion->PlayDeath(std::move(callback), crossFade, normalizeTimeOffset);
}

void PuppetBase::PlayOneShotMotion(const Ref<engine::Clip>& clip, engine::Callback callback, bool crossFade,
                                   AnimationWrapMode wrapMode, float normalizeTimeOffset, float fadeLength) {
  GetMotion().PlayOneShot(clip, std::move(callback), crossFade, wrapMode, normalizeTimeOffset, fadeLength);
}

void PuppetBase::PlaySequentialMotion(const Sequence& sequence, engine::Callback callback) {
  GetMotion().PlaySequential(sequence, std::move(callback));
}

void PuppetBase::SequentialLoopNext() { GetMotion().SequentialLoopNext(); }

void PuppetBase::PlaySequentialSyncMotion(const Sequence& sequence, float time) {
  GetMotion().PlaySequentialSyncMotion(sequence, time);
}

void PuppetBase::PauseAnimation() { GetMotion().PauseAnimation(); }

void PuppetBase::RestartAnimation() { GetMotion().RestartAnimation(); }

void PuppetBase::AttachmentPartsShow(int index) { PartChoice(index).SetDisplay(AttachmentParts, true); }

void PuppetBase::AttachmentPartsShow(const std::string& key) { PartChoice(key).SetDisplay(AttachmentParts, true); }

// A PartChoice without index or key stands for all the parts.
void PuppetBase::AttachmentPartsShowAll() { PartChoice().SetDisplay(AttachmentParts, true); }

void PuppetBase::AttachmentPartsHide(int index) { PartChoice(index).SetDisplay(AttachmentParts, false); }

void PuppetBase::AttachmentPartsHide(const std::string& key) { PartChoice(key).SetDisplay(AttachmentParts, false); }

void PuppetBase::AttachmentPartsHideAll() { PartChoice().SetDisplay(AttachmentParts, false); }

void PuppetBase::PlayMotionGroupAnimation(const std::string& motionGroupTag, bool crossFade, float fadeLength) {
  for (auto& part : Living(AttachmentParts)) part->PlayMotionGroupAnimation(motionGroupTag, crossFade, fadeLength);
}

void PuppetBase::PlaySyncMotionGroupAnimation(const std::string& motionGroupTag, float clipTime, bool crossFade,
                                              float fadeLength) {
  for (auto& part : Living(AttachmentParts))
    part->PlaySyncMotionGroupAnimation(motionGroupTag, clipTime, crossFade, fadeLength);
}

void PuppetBase::PlayAttachmentParts() {
  for (auto& part : Living(AttachmentParts)) part->PlayAnimation();
}

void PuppetBase::SetAttachmentParts(const Ref<AttachmentSet>& set, const Ref<engine::Transform>& parent,
                                    MaterialList materials) {
  if (!set) return;
  // A missing parent is only logged. The copy is still made and listed, so RemoveAttachmentParts
  // removes it with the others.
  if (!parent) engine::Log::Error(SceneObject()->Name() + " has no place for " + set->SceneObject()->Name());
  AttachmentParts.push_back(CopyPiece(set, parent));
  // The materials go to the copy, not to the template in set.
  AttachmentParts.back()->SetMaterials(std::move(materials));
}

void PuppetBase::RemoveAttachmentParts() { RemovePieces(AttachmentParts); }

Ref<engine::SceneObject> PuppetBase::GetEffectAttachObject(const Ref<engine::SceneObject>& joint) {
  const Ref<engine::SceneObject>& own = GetBones().EffectAttach;
  if (!joint) return own;
  // One anchor is kept per joint name and reused, so effects on the same joint share it. Joints
  // with equal names share it too.
  Ref<engine::SceneObject>& anchor = _attachObjects[joint->Name()];
  if (!anchor) {
    anchor = engine::SceneObject::New(EffectAttachName(), joint->Transform());
    // A new anchor takes over the state of the puppet's own one, so that an effect attached while
    // the puppet is hidden stays hidden. Without an own anchor it starts active.
    anchor->SetActive(!own || own->IsActiveSelf());
  }
  return anchor;
}

void PuppetBase::WhiteIn(engine::Callback done) {
  // After a fade to white the component is still there and is used again; otherwise the puppet
  // starts from white with a new one.
  if (!_metamorphosis) _metamorphosis = SceneObject()->Add<PuppetMetamorphosis>();
  auto end = [this, done] {
    // The field is emptied before done runs, so done already finds IsMetamorphosing false and may
    // start the next change. If another fade is under way by then, the component stays.
    if (_metamorphosis && !_metamorphosis->IsFading()) engine::Destroy(std::exchange(_metamorphosis, {}));
    done();
  };
  _metamorphosis->From(1).Reverse(MaterialSources(), GetMotion().Speed(), {*this, end});
}

void PuppetBase::MetamorphoseBy(Loader load, ErrorCallback action) {
  // The refused caller hears the error at once, and the running change goes on undisturbed.
  if (IsMetamorphosing()) return action("Metamorphosis has not ended yet..");
  _metamorphosis = SceneObject()->Add<PuppetMetamorphosis>();
  auto behindWhite = [this, load, action] {
    // Comes before load, because a load that answers at once goes straight on to
    // FinishMetamorphosis, which may start the next fade on this same component.
    _metamorphosis->ClearNotification();
    load({*this, [this, action](const std::string& error) { FinishMetamorphosis(error, action); }});
  };
  _metamorphosis->Forward(MaterialSources(), Speed(), {*this, behindWhite});
}

void PuppetBase::FinishMetamorphosis(const std::string& error, const ErrorCallback& action) {
  // On failure the old look returns from white, and action hears the error only when that fade has
  // ended. On success action is called right after ShowNewLook.
  if (!error.empty()) return WhiteIn({*this, [=] { action(error); }});
  ShowNewLook();
  action("");
}

}  // namespace Corvane::Core3d
