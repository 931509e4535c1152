/*
 * Applies the colour, text and sign that belong to a role.
 */
#include "game/card/parts/RoleIcon.h"

#include "engine/render/Texture.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"

REGISTER(RoleIcon);

void RoleIcon::SetRole(CorvaneServer::CardRoleKind role) {
  // Role 1 gives entry 0; role 0 wraps to a huge index and so fails the three checks below.
  size_t index = static_cast<size_t>(role) - 1;
  if (index < _colors.size()) _roleImage->SetColor(_colors[index]);
  if (index < _texts.size()) _roleText->SetText(_texts[index]);
  if (index < _signs.size()) _signImage->SetSprite(_signs[index]);
  Initialization();
}
