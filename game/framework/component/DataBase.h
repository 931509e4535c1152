#pragma once
#include "game/framework/component/CorvaneBehaviour.h"

// What the screens of a window show: reactive values and lists that its controllers fill.
class DataBase : public CorvaneBehaviour {
public:
  // Off: the window makes it only when somebody asks for it.
  bool IsInitializationBubbling = true;
  FIELDS_ON(CorvaneBehaviour, IsInitializationBubbling)
};
