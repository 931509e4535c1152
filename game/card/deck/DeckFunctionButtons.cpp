/*
 * Turns taps on the deck's buttons into requests, after asking the player where a popup is needed.
 * The host supplies the base deck and the list to copy from, and listens to the subjects for the
 * answers; removing all cards is the exception and goes straight to the controller. The deck data
 * drives the other direction: each publication of the deck list decides again which buttons can be
 * pressed, and HasEdited shows or hides the badge. The base deck must be set before the name or
 * copy popup can open.
 */
#include "game/card/deck/DeckFunctionButtons.h"

#include "game/card/deck/DeckController.h"
#include "game/card/deck/DeckCopyPopup.h"
#include "game/card/deck/DeckData.h"
#include "game/card/deck/DeckPopupScreen.h"
#include "game/card/deck/DeckQuery.h"
#include "game/card/deck/IDeckWindow.h"
#include "game/core/TextManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InputTextPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/framework/popup/SelectPopUp.h"
#include "game/framework/window/WindowBase.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(DeckFunctionButtons);

namespace {

constexpr int DeckNameFieldLength = 20, DeckNameLength = 12;

std::string DeckText(std::string_view key) { return Corvane::Framework::TextManager::Get("deck", key).value_or(""); }

}  // namespace

void DeckFunctionButtons::OnInitialization() {
  InitializationUis({_changeNameButton, _copyButton, _teamRaidCopyButton, _defenseDeckCopyButton, _removeAllButton,
                     _setRecommendedButton, _saveButton, _parameterModeToggle});
  // The window comes first, as the deck data is taken from it and the subscriptions below need
  // that data.
  _deckWindow = engine::As<IDeckWindow>(RootWindow);
  _deckData = _deckWindow->DeckData();
  _deckData->DeckGetDeckListResponse.Subscribe(*this, [this] { RefreshUi(); });
  _deckData->EditData.HasEdited.Subscribe(*this, [this](bool hasEdited) { _unsavedBadge->SetActive(hasEdited); });
  // The stored view is put on the toggle before this row listens to it, so restoring it is not
  // taken for a tap by the player.
  if (Common::PlayerPrefs().DeckParameterView()) _parameterModeToggle->SetState(ToggleButtonState::Selected);
  SubscribeControls();
}

void DeckFunctionButtons::SubscribeControls() {
  using CorvaneServer::DeckKind;
  // The action runs only for clicks on an enabled button, so what RefreshUi switches off needs no
  // second check in the handlers.
  auto onTap = [this](const engine::Ref<SimpleButton>& button, engine::Action action) {
    button->OnEnabledClickAsObservable().Subscribe(*this, std::move(action));
  };
  onTap(_changeNameButton, [this] { OpenNameEdit(); });
  onTap(_copyButton, [this] { OpenCopy({}, "デッキコピー"); });
  onTap(_defenseDeckCopyButton, [this] { OpenCopy(DeckKind::Default, "通常デッキからコピー"); });
  onTap(_teamRaidCopyButton, [this] { OpenCopy(DeckKind::TeamRaid, "darirevuデッキからコピー"); });
  onTap(_removeAllButton, [this] { AskToRemoveAll(); });
  onTap(_setRecommendedButton, [this] { AskToRecommend(); });
  onTap(_saveButton, [this] { _onExecuteSave.Next(); });
  _parameterModeToggle->OnStateChangedAsObservable().Subscribe(
      *this, [this](ToggleButtonState state) { _onParameterModeChanged.Next(state == ToggleButtonState::Selected); });
}

void DeckFunctionButtons::OnShow() {
  // An ordinary deck gets the plain copy button alone. A team raid deck gets both special ones
  // instead, and a defence deck only the one that copies from default decks; a defence deck cannot
  // be renamed either.
  bool isOrdinary = !_deckData->IsSabbathDefenseDeck && !_deckData->IsTeamRaidDeck;
  ShowUis({_removeAllButton, _setRecommendedButton, _parameterModeToggle});
  _saveButton->SetVisible(_isSaveVisible);
  _changeNameButton->SetVisible(!_deckData->IsSabbathDefenseDeck);
  _copyButton->SetVisible(isOrdinary);
  _defenseDeckCopyButton->SetVisible(!isOrdinary);
  _teamRaidCopyButton->SetVisible(_deckData->IsTeamRaidDeck);
}

DeckFunctionButtons& DeckFunctionButtons::SetBaseDeck(const DeckRecord& deck) {
  _baseDeck = deck;
  return *this;
}

DeckFunctionButtons& DeckFunctionButtons::SetDeckList(const DeckRecords& deckList) {
  _deckList = deckList;
  return *this;
}

void DeckFunctionButtons::SetUnitSelectButtonVisible(bool isVisible) {
  // Kept as well as applied, because OnShow sets the button's visibility again from this field.
  _isSaveVisible = isVisible;
  _saveButton->SetVisible(isVisible);
}

void DeckFunctionButtons::RefreshUi() {
  // Before the first load the deck is absent and reads as empty, so both buttons are off. A deck
  // with cards only in sub slots can be cleared but not saved, since saving asks for at least one
  // main card.
  _removeAllButton->SetInteractable(DeckQuery::CardCount(_deckData->CurrentDeck()) > 0);
  _saveButton->SetInteractable(_deckData->HasAnyMainCardInCurrentDeck());
}

void DeckFunctionButtons::OpenNameEdit() {
  engine::Ref<InputTextPopUp> popUp = _deckWindow->DeckPopupScreen()->DeckNameEditPopup;
  // The popup is null until the popup screen has made it, and without a base deck there is no name
  // to start from.
  if (!popUp || !_baseDeck.Has()) return;
  // The slot holds one subscription, so opening again replaces the last one and a name is not
  // passed on twice. IsLive keeps a hidden row from answering for a popup that another row of the
  // window has opened since.
  _popUpDisposable.Subscribe(popUp->EditTextObservable(), *this, [this](const std::string& name) {
    if (IsLive()) _onEditDeckName.Next(name);
  });
  Common::PopUp()
      .Custom(popUp)
      .SetHeaderText(DeckText("Popup_DeckNameEdit_1"))
      .SetOverValidation(DeckNameFieldLength, DeckNameLength, "EditInputLengthOver")
      .SetDefaultValue(_baseDeck->DeckName)
      .Build()
      .Show();
}

void DeckFunctionButtons::OpenCopy(std::optional<CorvaneServer::DeckKind> kind, const std::string& header) {
  engine::Ref<DeckCopyPopup> popUp = _deckWindow->DeckPopupScreen()->DeckCopyPopup;
  if (!popUp || !_baseDeck.Has()) return;
  // Same arrangement as for the name: one subscription at a time, and only a live row passes the
  // number on.
  _popUpDisposable.Subscribe(popUp->OnExecuteCopyDeck(), *this, [this](int deckNumber) {
    if (IsLive()) _onExecuteDeckCopy.Next(deckNumber);
  });
  // Without a kind, as from the plain copy button, the popup is given an empty optional and not a
  // default kind.
  Common::PopUp()
      .Custom(popUp)
      .SetDeckKind(kind)
      .SetBaseDeckData(_baseDeck)
      .SetHeader(header)
      .SetDeckList(_deckList)
      .Show();
}

void DeckFunctionButtons::AskToRemoveAll() {
  Common::PopUp()
      .Select(DeckText("Popup_RemoveAllCard_1"),
              {*this, [this] { _deckWindow->DeckController()->ExecuteRemoveAllCard(); }})
      .Show();
}

void DeckFunctionButtons::AskToRecommend() {
  std::string question = DeckText("Popup_RecommendDeck_1") +
                         "\n<size=14><color=#999999ff>※既にセットされているドレスは保持されます。</color></size>";
  // The decks are not touched here; the host hears the wish and has it carried out.
  Common::PopUp().Select(question, {*this, [this] { _onExecuteSetRecommended.Next(); }}).Show();
}
