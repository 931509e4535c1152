/*
 * Keeps the character known to the server apart from the one picked here, so that the pick can
 * change freely until it is saved.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/Kinds.h"
#include "game/net/records/fwd.h"

class HomeCharacterSelectionPopup : public PopUp {
public:
  // Ties a toggle to the one character it stands for; the kind decides its picture, its state and
  // what it picks.
  struct CharacterToggle {
    engine::Ref<ToggleButton> Body;
    CorvaneServer::CharacterKind CharacterKind{};
    engine::Ref<ImageLoader> Thumbnail;
    engine::Ref<engine::SceneObject> LockIconObject;
    FIELDS(Body, CharacterKind, Thumbnail, LockIconObject)
  };

  void OnInitialization() override;
  void OnShow() override;

  // Returns the popup itself, so that Show can follow in the same chain.
  HomeCharacterSelectionPopup& SetData(const CorvaneServer::CharacterSelectionGetDataResponse& data);

private:
  void RefreshUi();
  void Select(CorvaneServer::CharacterKind character);
  void Save();

  engine::Ref<SimpleButton> _saveButton;
  engine::Ref<engine::TextGraphic> _headerText, _infoText, _deadlineText;
  std::vector<CharacterToggle> _characterToggles;
  // If this is empty, all toggles but the current character's are disabled.
  std::vector<CorvaneServer::CharacterKind> _selectableCharacterList;
  CorvaneServer::CharacterKind _currentCharacter{};   // as the server has it
  CorvaneServer::CharacterKind _selectedCharacter{};  // in the popup
  FIELDS_ON(PopUp, _saveButton, _headerText, _infoText, _deadlineText, _characterToggles)
};
