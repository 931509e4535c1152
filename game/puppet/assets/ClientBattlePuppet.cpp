/*
 * Forwards the calls of a screen to the puppet it wraps, and does nothing once that puppet is
 * gone. Motions are named by the battle motion group fetched at construction, resolved to clips
 * through the motion rack, and started at once or on the first frame the object is active.
 */
#include "game/puppet/assets/ClientBattlePuppet.h"

#include "engine/math/Random.h"
#include "engine/stream/Sources.h"
#include "game/framework/Common.h"
#include "game/puppet/assets/MotionFactory.h"
#include "game/puppet/assets/MotionRack.h"
#include "game/puppet/model/creature/UniquePuppet.h"
#include "game/puppet/model/humanoid/SimplePuppet.h"

template <class T>
ClientBattlePuppet<T>::ClientBattlePuppet(const std::string& unifiedName, const engine::Ref<T>& puppet)
    : Puppet(puppet), Motion(Common::Master().Motion->GetBattleMotion(unifiedName)) {
  Puppet->Show();
}

template <class T>
ClientBattlePuppet<T>::~ClientBattlePuppet() {
  // Close is final, so the destructor runs exactly what a caller of Close would get.
  Close();
}

template <class T>
void ClientBattlePuppet<T>::Show() {
  if (Puppet) Puppet->Show();
}

template <class T>
void ClientBattlePuppet<T>::Hide() {
  if (Puppet) Puppet->Hide();
}

template <class T>
void ClientBattlePuppet<T>::Close() {
  if (Puppet) engine::Destroy(Puppet->SceneObject());
}

template <class T>
void ClientBattlePuppet<T>::PlayIdle(engine::Callback callback, bool crossFade) {
  constexpr float fadeLength = 0.3f;
  // The random offset between 0 and 1 keeps several puppets with the same idle from moving in
  // step.
  PlayOneShotMotion(Motion->Idle, std::move(callback), crossFade, MotionController::AnimationWrapMode::Loop,
                    engine::Random::Float(0, 1), fadeLength);
}

template <class T>
void ClientBattlePuppet<T>::PlayOneShotMotion(const std::string& motionName, engine::Callback callback, bool crossFade,
                                              MotionController::AnimationWrapMode wrapMode, float normalizeTimeOffset,
                                              float fadeLength) {
  engine::Ref<engine::Clip> clip = Reference::Dresser().Motion().PickUp(motionName);
  // The clip is looked up now, not when the wait below ends. Without one the request is dropped
  // and its callback is not called.
  if (!Puppet || !clip) return;
  auto isActive = [puppet = Puppet] { return puppet->SceneObject()->IsActive(); };
  auto play = [=, puppet = Puppet] {
    puppet->PlayOneShotMotion(clip, callback, crossFade, wrapMode, normalizeTimeOffset, fadeLength);
  };
  if (isActive()) return play();
  // A puppet hidden at the call starts its clip on the first frame that finds it active.
  engine::EveryFrame().Where(isActive).First().Subscribe(*Puppet, play);
}

template <class T>
void ClientBattlePuppet<T>::SetParent(const engine::Ref<engine::Transform>& parent) {
  if (Puppet) Puppet->Transform()->SetParent(parent, true);
}

template <class T>
void ClientBattlePuppet<T>::SetPosition(engine::Vec3 position) {
  if (Puppet) Puppet->Transform()->SetLocalPosition(position);
}

template <class T>
void ClientBattlePuppet<T>::SetAngle(engine::Vec3 angle) {
  if (Puppet) Puppet->Transform()->SetLocalEuler(angle);
}

// The template's bodies are in this source file, so a further puppet type needs its own line here
// to link.
template class ClientBattlePuppet<SimplePuppet>;
template class ClientBattlePuppet<UniquePuppet>;
