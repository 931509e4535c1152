#pragma once
#include "game/card/growth/MaterialSlot.h"
#include "game/framework/popup/PopUp.h"
#include "game/net/records/Runes.h"
#include "game/rune/fwd.h"

class RuneCraftMainEnhanceAnimationPanel;

// One rune, the materials that can raise its main effect, and the price of an attempt with the chosen one.
class RuneCraftMainEnhancePopup : public PopUp {
public:
  enum class ExecuteButtonState { Default, MaxParameter, NoItemsSelected, NoBell };
  using Material = engine::Rec<CorvaneServer::RuneCraftEnhanceMainItemResponse>;
  using Result = engine::Rec<CorvaneServer::RuneCraftEnhanceMainResponse>;

  struct EnhanceItemHolder : MaterialSlot {
    engine::Ref<ToggleButton> Toggle;  // all in one group
    Material EnhanceItem;              // absent in an empty slot

    // It is not chosen, and cannot be while the player has too few.
    void SetMaterial(const Material& material);
    FIELDS_ON(MaterialSlot, Toggle)
  };

  void OnInitialization() override;

  // Asks the server what it takes.
  RuneCraftMainEnhancePopup& SetData(const RuneRecord& userRune);
  engine::Routine PlayEnhancementAnimation(Result resultData);
  // The rune after that attempt, with no material chosen.
  void RefreshUi(const Result& result);

private:
  void ShowInfo(const engine::Rec<CorvaneServer::RuneCraftGetEnhanceMainInfoResponse>& info);
  Material SelectedMaterial() const;
  void RefreshExecuteButtonState();
  void ExplainDisabled();
  engine::Routine Execute();

  engine::Ref<RuneInfoPanel> _runeInfoPanel;
  engine::Ref<ConsumeInfoPanel> _consumeInfoPanel;
  engine::Ref<SimpleButton> _executeButton;
  std::vector<EnhanceItemHolder> _itemHolders;
  engine::Ref<RuneCraftMainEnhanceAnimationPanel> _animationPanel;
  engine::Ref<engine::SceneObject> _blocker;  // active during an attempt
  engine::Ref<engine::SceneObject> _confirmText, _maxAlertText;
  RuneRecord _baseRuneData;
  bool _isMax = false;
  ExecuteButtonState _currentButtonState{};
  FIELDS_ON(PopUp, _runeInfoPanel, _consumeInfoPanel, _executeButton, _itemHolders, _animationPanel, _blocker,
            _confirmText, _maxAlertText)
};
