/*
 * Loads a character's picture, without animation, under a name built from a prefix, the
 * character's enum number and a suffix.
 */
#include "game/home/CharacterThumbnail.h"

#include "game/core/define/Name.h"
#include "game/widgets/picture/ImageLoader.h"

void LoadCharacterThumbnail(ImageLoader& thumbnail, CorvaneServer::CharacterKind character) {
  namespace Icon = Define::Name::Master::Filter;
  thumbnail.Initialization();
  thumbnail.SetAnimation(false).Load(Icon::Prefix + std::to_string(static_cast<int>(character)) + Icon::Suffix);
}
