/*
 * Shows the campaign's characters as toggles and sends the player's pick to the server. SetData
 * fills the popup and marks the current character, a change of toggle alters the local pick alone,
 * and the save button sends it through the home window's selection controller.
 */
#include "game/home/selection/HomeCharacterSelectionPopup.h"

#include "engine/text/TextGraphic.h"
#include "game/card/parts/DeadlineText.h"
#include "game/core/GenericUtility.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/home/CharacterThumbnail.h"
#include "game/home/HomeApiController.h"
#include "game/home/HomeWindow.h"
#include "game/home/selection/CharacterSelectionController.h"
#include "game/net/records/Characters.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(HomeCharacterSelectionPopup);

void HomeCharacterSelectionPopup::OnInitialization() {
  _saveButton->Initialization();
  _saveButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { Save(); });
  for (const CharacterToggle& toggle : _characterToggles) {
    toggle.Body->Initialization();
    // The kind is copied into the handler, which so does not depend on the vector's element
    // staying in place.
    toggle.Body->OnChangedSelectedAsObservable().Subscribe(*this,
                                                           [this, kind = toggle.CharacterKind] { Select(kind); });
    toggle.Body->OnDisabledClickAsObservable().Subscribe(
        *this, [] { Common::PopUp().Info("選択できないキャラクターです。").Show(); });
  }
}

void HomeCharacterSelectionPopup::OnShow() { _saveButton->Show(); }

HomeCharacterSelectionPopup& HomeCharacterSelectionPopup::SetData(
    const CorvaneServer::CharacterSelectionGetDataResponse& data) {
  _currentCharacter = data.CurrentCharacterKind;
  _selectableCharacterList = data.SelectableCharacterList;
  // The current character is the first pick, so saving without a change sends it again.
  Select(_currentCharacter);
  for (const CharacterToggle& toggle : _characterToggles) {
    LoadCharacterThumbnail(*toggle.Thumbnail, toggle.CharacterKind);
    toggle.Body->Show();
  }
  _headerText->SetText(data.Title);
  _infoText->SetText(GenericUtility::ConvertToNewline(data.Text));
  _deadlineText->SetText("選択可能期間 " + DeadlineText::Until(data.SelectionEndTime));
  RefreshUi();
  return *this;
}

void HomeCharacterSelectionPopup::RefreshUi() {
  using State = ToggleButton::ToggleButtonState;
  for (const CharacterToggle& toggle : _characterToggles) {
    // With character 1 current and 1 and 2 on offer, toggle 1 becomes Selected, 2 Default and 3
    // DefaultDisabled. The current one is Selected even when it is not on the list.
    bool isSelectable = std::ranges::count(_selectableCharacterList, toggle.CharacterKind) > 0;
    State other = isSelectable ? State::Default : State::DefaultDisabled;
    toggle.Body->SetState(toggle.CharacterKind == _currentCharacter ? State::Selected : other);
    // The lock follows what the toggle itself reports, so this must come after SetState.
    toggle.LockIconObject->SetActive(!toggle.Body->Interactable());
  }
}

// Before the first choice there is nobody to save.
void HomeCharacterSelectionPopup::Select(CorvaneServer::CharacterKind character) {
  _selectedCharacter = character;
  _saveButton->SetInteractable(character != CorvaneServer::CharacterKind{});
}

void HomeCharacterSelectionPopup::Save() {
  auto window = engine::As<HomeWindow>(RootWindow);
  engine::Ref<HomeApiController> api = window->HomeApiController();
  // The callback is bound to the API controller and not to this popup, which hides without waiting
  // for the answer. The buttons are fetched again only once the choice has been taken.
  window->CharacterSelectionController()->SetCharacter(_selectedCharacter,
                                                       {*api, [api] { api->GetInformationForButtons(); }});
  Hide();
}
