/*
 * Registers the graphic elements and lets an image be read and set by texture, although the image
 * itself holds a sprite.
 */
#include "game/script/ui/UIGraphics.h"

namespace ScriptEngine {

REGISTER(UIImage);
REGISTER(UIRawImage);
REGISTER(UIText);
REGISTER(UiNovelText);

engine::Ref<engine::Texture> UIImage::GetTexture() const {
  // An image without a sprite gives null.
  return Target().Sprite() ? Target().Sprite()->Texture() : nullptr;
}

void UIImage::SetTexture(const engine::Ref<engine::Texture>& texture) {
  // A 256 by 128 texture gives the rectangle 0, 0, 256, 128. The texture must not be null, as its
  // size is read here.
  engine::Rect whole{0, 0, static_cast<float>(texture->Width()), static_cast<float>(texture->Height())};
  Target().SetSprite(engine::Sprite::New(texture, whole, {0, 0}));
}

}  // namespace ScriptEngine
