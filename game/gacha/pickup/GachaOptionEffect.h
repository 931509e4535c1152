#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// The effect in which a machine's pickups stand. The latest one asked for wins.
class GachaOptionEffect : public CorvaneBehaviour {
public:
  void OnClose() override { Release(); }

  // Without a name or a parent it only takes the last one away.
  void Set(const std::string& assetName, const engine::Ref<engine::Transform>& parent);
  void Release();

private:
  engine::Ref<engine::SceneObject> _prefabObject;
  engine::SubscriptionSlot _loading;
  FIELDS_ON(CorvaneBehaviour)
};
