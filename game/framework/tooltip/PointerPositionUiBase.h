#pragma once
#include "game/framework/component/ComponentUiBase.h"

// What appears beside the pointer.
class PointerPositionUiBase : public ComponentUiBase {
public:
  bool Followable = true;  // moves with the pointer
  bool Visible = false;    // has been placed and not hidden since

  bool IsFollow() const { return Followable && Visible; }

  using ComponentUiBase::Hide;
  void Hide() override;
  // In the world.
  virtual void SetPosition(engine::Vec3 position);
  FIELDS_ON(ComponentUiBase, Followable)
};
