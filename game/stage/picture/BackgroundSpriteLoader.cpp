/*
 * Registers the loader and sets each sprite that arrives on the object's WorldSprite.
 */
#include "game/stage/picture/BackgroundSpriteLoader.h"

#include "engine/render/WorldSprite.h"

REGISTER(BackgroundSpriteLoader);

void BackgroundSpriteLoader::Put(const std::string&, const engine::Ref<engine::Sprite>& sprite) {
  SceneObject()->Get<engine::WorldSprite>()->SetSprite(sprite);
}
