#pragma once
#include "game/framework/CorvaneSingletonBehaviour.h"
#include "game/puppet/assets/fwd.h"

// Makes and removes the 3D characters. Stands in until there are any: ready at once.
class PuppetManager : public CorvaneSingletonBehaviour<PuppetManager> {
public:
  void OnInitialization() override;
  void UnloadAllPuppets() {}
  FIELDS_ON(SingletonBehaviour)
};
