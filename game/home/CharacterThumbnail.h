#pragma once
#include "game/net/records/Kinds.h"
#include "game/widgets/fwd.h"

// Puts her bust into a picture, such as that of a "Prefab/home/character_toggle".
void LoadCharacterThumbnail(ImageLoader& thumbnail, CorvaneServer::CharacterKind character);
