/*
 * Declares the screen that owns a deck window's popups, each as a pair: a template from the layout
 * and the popup made from it. Callers may use the public references directly but must check them
 * for null.
 */
#pragma once
#include "game/card/deck/fwd.h"
#include "game/framework/window/ScreenBase.h"

// The popups of a window that edits decks. It makes one a frame; until then each is null.
class DeckPopupScreen : public ScreenBase {
public:
  // The member hides the type of the same name inside the class, hence the leading colons.
  engine::Ref<::DeckUnitEditPopup> DeckUnitEditPopup;
  engine::Ref<::DeckCopyPopup> DeckCopyPopup;
  engine::Ref<InputTextPopUp> DeckNameEditPopup;
  engine::Ref<::CommonCardDetailPopup> CommonCardDetailPopup;
  engine::Ref<RuneSettingPopupBase> RuneSettingPopup;
  engine::Ref<PopUp> RuneSettingConfirmPopup, RuneRemoveConfirmPopup;

  void OnInitialization() override;

  // Does nothing while the popup is not made yet or when the current deck has no such unit.
  void OpenUnit(int unitNumber);
  // Nothing for an empty slot.
  void OpenCardDetail(const CardRecord& card);

private:
  // Defined in the source file, so it can only be used there.
  template <class T>
  void AddPopUpTask(engine::Ref<T>& popUp, const engine::Ref<T>& source);
  void FollowRuneChange();

  engine::Ref<::DeckUnitEditPopup> _unitEditTemplate;
  engine::Ref<::DeckCopyPopup> _copyTemplate;
  engine::Ref<InputTextPopUp> _nameEditTemplate;
  engine::Ref<::CommonCardDetailPopup> _cardDetailTemplate;
  engine::Ref<RuneSettingPopupBase> _runeSettingTemplate;
  engine::Ref<PopUp> _runeSettingConfirmTemplate, _runeRemoveConfirmTemplate;
  FIELDS_ON(ScreenBase, _unitEditTemplate, _copyTemplate, _nameEditTemplate, _cardDetailTemplate, _runeSettingTemplate,
            _runeSettingConfirmTemplate, _runeRemoveConfirmTemplate)
};
