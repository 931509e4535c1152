#pragma once
#include "game/card/deck/fwd.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/net/records/Decks.h"

// The row of what can be done to a whole deck. It asks the player; its host passes the wishes on to the controller.
class DeckFunctionButtons : public ComponentUiBase {
public:
  void OnInitialization() override;
  void OnShow() override;

  DeckFunctionButtons& SetBaseDeck(const DeckRecord& deck);
  // Those that may be copied.
  DeckFunctionButtons& SetDeckList(const DeckRecords& deckList);
  // Of the save button; it holds for later showings too.
  void SetUnitSelectButtonVisible(bool isVisible);
  void RefreshUi();
  const engine::Ref<SimpleButton>& SaveButton() const { return _saveButton; }

  engine::Stream<std::string> OnEditDeckNameObservable() const { return _onEditDeckName; }
  // The number of the original.
  engine::Stream<int> OnExecuteDeckCopyObservable() const { return _onExecuteDeckCopy; }
  engine::Stream<> OnExecuteSetRecommendedObservable() const { return _onExecuteSetRecommended; }
  engine::Stream<> OnExecuteSaveObservable() const { return _onExecuteSave; }
  engine::Stream<bool> OnParameterModeChangedObservable() const { return _onParameterModeChanged; }

private:
  void SubscribeControls();
  void OpenNameEdit();
  void OpenCopy(std::optional<CorvaneServer::DeckKind> kind, const std::string& header);
  void AskToRemoveAll();
  void AskToRecommend();

  engine::Ref<SimpleButton> _changeNameButton, _copyButton, _teamRaidCopyButton, _defenseDeckCopyButton,
      _removeAllButton, _setRecommendedButton, _saveButton;
  engine::Ref<engine::SceneObject> _unsavedBadge;
  engine::Ref<ToggleButton> _parameterModeToggle;

  engine::Ref<IDeckWindow> _deckWindow;
  engine::Ref<DeckData> _deckData;
  DeckRecord _baseDeck;
  DeckRecords _deckList;
  bool _isSaveVisible = true;
  engine::SubscriptionSlot _popUpDisposable;  // to the popup that it opened last: a window may have two such rows
  engine::Subject<std::string> _onEditDeckName;
  engine::Subject<int> _onExecuteDeckCopy;
  engine::Subject<> _onExecuteSetRecommended, _onExecuteSave;
  engine::Subject<bool> _onParameterModeChanged;
  FIELDS_ON(ComponentUiBase, _changeNameButton, _copyButton, _teamRaidCopyButton, _defenseDeckCopyButton,
            _removeAllButton, _setRecommendedButton, _saveButton, _unsavedBadge, _parameterModeToggle)
};
