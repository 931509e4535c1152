#pragma once
#include "engine/object/Transform.h"
#include "engine/stream/Stream.h"
#include "game/battle/direction/BattleMotionGroup.h"
#include "game/puppet/model/fwd.h"
#include "game/puppet/model/motion/MotionController.h"

// An enemy as screens outside of battles show it.
class IClientPuppet {
public:
  virtual ~IClientPuppet() = default;
  virtual void Show() = 0;
  virtual void Hide() = 0;
  virtual void Close() = 0;
  // From a random moment of it.
  virtual void PlayIdle(engine::Callback callback = {}, bool crossFade = false) = 0;
  // It stays where it is in the world.
  virtual void SetParent(const engine::Ref<engine::Transform>& parent) = 0;
  // These two are local.
  virtual void SetPosition(engine::Vec3 position) = 0;
  virtual void SetAngle(engine::Vec3 angle) = 0;
};

// Owns its puppet: letting go of the wrapper closes it. Once the puppet is gone nothing has any effect.
template <class T>
class ClientBattlePuppet : public IClientPuppet {
public:
  const engine::Ref<T> Puppet;
  // The factory's own group; absent when it has none of that name.
  engine::Rec<BattleMotionGroup> Motion;

  ClientBattlePuppet(const std::string& unifiedName, const engine::Ref<T>& puppet);
  ClientBattlePuppet(const ClientBattlePuppet&) = delete;
  ~ClientBattlePuppet() override;

  void Show() override;
  void Hide() override;
  void Close() final;
  void PlayIdle(engine::Callback callback = {}, bool crossFade = false) override;
  void SetParent(const engine::Ref<engine::Transform>& parent) override;
  void SetPosition(engine::Vec3 position) override;
  void SetAngle(engine::Vec3 angle) override;
  // As soon as its object is active; never for a clip that has not been downloaded.
  void PlayOneShotMotion(const std::string& motionName, engine::Callback callback, bool crossFade,
                         MotionController::AnimationWrapMode wrapMode, float normalizeTimeOffset, float fadeLength);
};

class ClientSimplePuppet : public ClientBattlePuppet<SimplePuppet> {
public:
  using ClientBattlePuppet::ClientBattlePuppet;
};

class ClientUniquePuppet : public ClientBattlePuppet<UniquePuppet> {
public:
  using ClientBattlePuppet::ClientBattlePuppet;
};
