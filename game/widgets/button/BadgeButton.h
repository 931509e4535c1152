/*
 * Declares a menu entry made of a button, a mark and a transition code, which SetData fills from
 * one server record.
 */
#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

// A menu button that the server opens, marks and sends somewhere.
class BadgeButton : public ComponentUiBase {
public:
  engine::Ref<SimpleButton> Button;
  // Overwritten by each SetData; it is not among the fields that the layout gives.
  std::string TransitionCode;

  using ComponentUiBase::Show;
  void Initialization() override;
  void Show() override;

  void SetData(const engine::Rec<CorvaneServer::CommonButtonResponse>& data);
  void SetBadgeText(const std::string& text);

private:
  engine::Ref<engine::SceneObject> _badgeObject;
  engine::Ref<engine::TextGraphic> _badgeText;
  FIELDS_ON(ComponentUiBase, Button, _badgeObject, _badgeText)
};
