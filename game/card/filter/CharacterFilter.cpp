/*
 * Lets through the cards of the characters chosen in a popup, and shows either a default text or
 * the number chosen. On OK the text is renewed before the change is signalled.
 */
#include "game/card/filter/CharacterFilter.h"

#include "engine/text/TextGraphic.h"
#include "game/card/filter/CharacterFilterPopup.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(CharacterFilter);

void CharacterFilter::OnInitialization() {
  _popup = AddCorvaneBehaviour(_popupPrefab, RootWindow->Transform());
  _popup->Serve(*this, _openPopupButton, [this] {
    ShowCount();
    _filterChanged.Next();
  });
  ShowCount();
}

void CharacterFilter::ShowCount() {
  int count = _popup->GetSelectedCharacterCount();
  // No choice counts as all, so with 20 holders both 0 and 20 chosen show the default text, while
  // 3 chosen show "3人選択中".
  bool isAll = count == _popup->GetSelectabeCharacterCount();
  _defaultText->SceneObject()->SetActive(isAll);
  _filteringText->SceneObject()->SetActive(!isAll);
  _filteringText->SetText(std::to_string(count) + "人選択中");
}

CardFilterBase::Condition CharacterFilter::CurrentCondition() const {
  return [choice = _popup->Choice()](const CorvaneServer::CardUserCardResponse& card) {
    return choice.Allows(card.CharacterKind);
  };
}
