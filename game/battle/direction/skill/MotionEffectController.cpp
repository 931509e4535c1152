/*
 * Places a copy of a timeline asset's motion effect under the acting puppet and hands it to the
 * control clip of the skill's timeline. SetPlayable finds the clip, GetMotionEffect clones the
 * template on first use and takes the stored copy after that, and ResetMotionEffect puts it under
 * the puppet of the moment. The copies live in one dictionary until OnClose destroys them.
 */
#include "game/battle/direction/skill/MotionEffectController.h"

#include "engine/timeline/ControlTrack.h"
#include "game/battle/direction/DirectionUtility.h"
#include "game/battle/direction/skill/BattleTimelineAsset.h"
#include "game/core/GenericUtility.h"

REGISTER(MotionEffectController);

void MotionEffectController::OnClose() {
  // The exchange empties the dictionary before the first Destroy, so it never holds a destroyed
  // object and a second OnClose finds nothing to do.
  for (const auto& [name, effect] : std::exchange(_motionEffectDict, {})) engine::Destroy(effect);
}

void MotionEffectController::SetPlayable(engine::Director& mainDirector, const BattleTimelineAsset& timelineAsset,
                                         const engine::Ref<engine::Transform>& puppet) {
  auto track = DirectionUtility::FindTrack(mainDirector, Define::Timeline::BindName::MotionEffectTrack);
  if (!track || track->Clips().empty()) return;
  auto control = engine::As<engine::ControlClip>(track->Clips().front().Asset());
  if (!control) return;
  const engine::Ref<engine::SceneObject>& source = timelineAsset.MotionEffect();
  // An asset without an effect sets an empty reference, so that the clip does not keep the effect
  // of an earlier skill.
  mainDirector.SetReference(control->Source().Name(), source ? GetMotionEffect(source, puppet) : source);
}

engine::Ref<engine::SceneObject> MotionEffectController::GetMotionEffect(const engine::Ref<engine::SceneObject>& source,
                                                                         const engine::Ref<engine::Transform>& parent) {
  // A new name inserts an empty reference here. As this is a reference into the map, the clone
  // assigned below is stored at once.
  engine::Ref<engine::SceneObject>& effect = _motionEffectDict[source->Name()];
  if (!effect) {
    effect = engine::Clone(source, parent);
    effect->SetName(source->Name());
    effect->SetActive(false);  // until its clip
  }
  // A stored copy may still hang below the unit that used it last, so the parent is set on each
  // call and not only after cloning.
  ResetMotionEffect(*effect, parent);
  return effect;
}

void MotionEffectController::ResetMotionEffect(engine::SceneObject& motionEffect,
                                               const engine::Ref<engine::Transform>& parent) {
  GenericUtility::SetParentInit(motionEffect.Transform(), parent);
}
