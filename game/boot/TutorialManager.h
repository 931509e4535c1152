#pragma once
#include "game/framework/CorvaneSingletonBehaviour.h"

// Leads a new player through the first steps. Stands in until there is a tutorial: none is ever in progress.
class TutorialManager : public CorvaneSingletonBehaviour<TutorialManager> {
public:
  bool InProgress = false;

  void Execute(const TransitionCode& transitionCode);
  FIELDS_ON(SingletonBehaviour)
};
