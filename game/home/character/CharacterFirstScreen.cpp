/*
 * Gives each button its character, then lets a click record the choice in CharacterData and move
 * the window on to the second screen.
 */
#include "game/home/character/CharacterFirstScreen.h"

#include "game/home/CharacterThumbnail.h"
#include "game/home/character/CharacterData.h"
#include "game/home/character/CharacterWindow.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(CharacterFirstScreen);

void CharacterFirstScreen::OnInitialization() {
  // Kinds are numbered from 1 by place in the list: the third holder gets kind 3. Reordering the
  // holders therefore changes whom they stand for.
  for (int number = 1; CharacterButtonHolder & holder : _holders) {
    holder.Character = static_cast<CorvaneServer::CharacterKind>(number++);
    holder.Button->Initialization();
    LoadCharacterThumbnail(*holder.Thumbnail, holder.Character);
    holder.Button->OnEnabledClickAsObservable().Subscribe(*this, [this, kind = holder.Character] {
      RootWindow->GetData<CharacterData>()->CurrentCharacterKind.SetForced(kind);
      engine::As<CharacterWindow>(RootWindow)->Next();
    });
  }
  SetIsReady(true);
}
