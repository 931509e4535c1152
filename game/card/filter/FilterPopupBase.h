#pragma once
#include "game/card/fwd.h"
#include "game/framework/popup/PopUp.h"
#include "game/net/records/Kinds.h"
#include "game/widgets/button/StateButtonElement.h"

// A popup of toggles: OK keeps what the player has chosen, a cancel puts back how they stood when it opened.
class FilterPopupBase : public PopUp {
public:
  struct CharacterButtonHolder {
    engine::Ref<ToggleButton> Button;
    engine::Ref<engine::TextGraphic> NameText;
    CorvaneServer::CharacterKind Character{};
    engine::Ref<ImageLoader> Thumbnail;

    void ShowCharacter();
    FIELDS(Button, NameText, Character, Thumbnail)
  };

  engine::Ref<SimpleButton> OkButton;

  void OnInitialization() override;
  void OnShow() override { BackUpButtonState(); }

  void BackUpButtonState();
  void UndoButtonState();
  // Binds the button that opens it, and the filter's signal to its OK.
  void Serve(engine::Component& filter, const engine::Ref<SimpleButton>& openButton, engine::Action onOk);

private:
  std::vector<engine::Ref<ToggleButton>> _toggles;  // all that it holds
  std::vector<ToggleButtonState> _recordedStates;
  FIELDS_ON(PopUp, OkButton)
};
