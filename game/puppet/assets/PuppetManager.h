#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/puppet/assets/fwd.h"

// Makes and removes the 3D characters. Stands in until there are any: ready as soon as it is started.
class PuppetManager : public CorvaneSingletonBehaviour<PuppetManager> {
public:
  // Loads what all characters need; ready when it is there.
  void StartUp();
  void UnloadAllPuppets() {}
  FIELDS_ON(SingletonBehaviour)
};
