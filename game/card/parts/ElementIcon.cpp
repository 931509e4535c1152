/*
 * Picks an element's picture by its number.
 */
#include "game/card/parts/ElementIcon.h"

#include "engine/render/Texture.h"
#include "engine/ui/Image.h"

REGISTER(ElementIcon);

void ElementIcon::SetElement(CorvaneServer::ElementKind element) {
  // Value 1 takes the first picture; 0 wraps to a huge index that the check rejects.
  size_t index = static_cast<size_t>(element) - 1;
  if (index < _sprites.size()) _icon->SetSprite(_sprites[index]);
  Initialization();
  SetVisible(element != CorvaneServer::ElementKind::All);
}
