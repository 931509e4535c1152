#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/Cards.h"

// A card's role as a coloured tag, a sign, or both. What has no entry for a role stays as it is.
class RoleIcon : public ComponentUiBase {
public:
  void SetRole(CorvaneServer::CardRoleKind role);

private:
  engine::Ref<engine::Image> _roleImage;
  std::vector<engine::Color> _colors;  // each list from Hp on
  engine::Ref<engine::TextGraphic> _roleText;
  std::vector<std::string> _texts;
  engine::Ref<engine::Image> _signImage;
  std::vector<engine::Ref<engine::Sprite>> _signs;
  FIELDS_ON(ComponentUiBase, _roleImage, _colors, _roleText, _texts, _signImage, _signs)
};
