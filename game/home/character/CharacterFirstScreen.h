#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/net/records/Kinds.h"
#include "game/widgets/fwd.h"

// A button for each character.
class CharacterFirstScreen : public ScreenBase {
public:
  struct CharacterButtonHolder {
    engine::Ref<SimpleButton> Button;
    engine::Ref<ImageLoader> Thumbnail;
    CorvaneServer::CharacterKind Character{};
    FIELDS(Button, Thumbnail)
  };

  void OnInitialization() override;

private:
  std::vector<CharacterButtonHolder> _holders;  // in the order of their kinds

  FIELDS_ON(ScreenBase, _holders)
};
