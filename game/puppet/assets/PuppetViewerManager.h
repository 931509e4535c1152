#pragma once
#include "game/framework/component/CorvaneSingletonBehaviour.h"
#include "game/puppet/assets/fwd.h"

// Draws 3D characters into the user interface. Stands in until there are any.
class PuppetViewerManager : public CorvaneSingletonBehaviour<PuppetViewerManager> {
public:
  void OnInitialization() override;
  void UnloadPuppetViewerWorld() {}
  FIELDS_ON(SingletonBehaviour)
};
