/*
 * Declares the panel on which fragments are chosen for a generation. The widgets come from the
 * layout through the FIELDS lists, while the place and the running generation are kept by the
 * code. The choice is not stored here but in RuneEventData, so Refresh can rebuild the slots at
 * any time.
 */
#pragma once
#include "game/event/rune/RuneEventData.h"
#include "game/framework/component/SimplePanel.h"
#include "game/framework/fwd.h"
#include "game/quest/QuestPart.h"
#include "game/widgets/fwd.h"

class RuneEventFragmentPanel;
class RuneEventWindow;
class TextToolTip;

// The player's fragments, the three slots, the drug and the button that generates.
class RuneEventGeneratePanel : public QuestPart<SimplePanel, RuneEventWindow> {
public:
  // One slot with its widgets. Its methods are const because they change the widgets referred to,
  // not the holder itself.
  struct SelectedFragmentHolder {
    engine::Ref<SimpleButton> RemoveButton;
    engine::Ref<engine::TextGraphic> _nameText, _amountText, _slotAmountText, _effectText;
    engine::Ref<ClientMoukoCell> _moukoCell;
    engine::Ref<TextToolTip> _infoToolTip;  // of the empty slot
    // Set by the layout; it decides the hint of an empty slot and the text size of the effect.
    bool IsMainSlot = false;

    void Initialization() const;
    // Absent for an empty slot.
    void SetData(const RuneFragmentRecord& fragment, int requiredAmount, bool hasMain) const;
    FIELDS(RemoveButton, _nameText, _amountText, _slotAmountText, _effectText, _moukoCell, _infoToolTip, IsMainSlot)
  };

  void OnInitialization() override;
  // In its place.
  void OnShow() override;
  void SetData(const CorvaneServer::RuneEventGetRuneGenerateInfoResponse& info);
  // Out of sight, downwards.
  engine::Routine MoveWithAnimation();
  // The slots and the grid.
  void Refresh() override;

private:
  std::vector<engine::Ref<RuneEventFragmentPanel>> _fragments;
  SelectedFragmentHolder _selectedMainFragmentHolder;
  std::vector<SelectedFragmentHolder> _selectedSubFragmentHolderList;
  engine::Ref<engine::SceneObject> _strongDrugRow;
  engine::Ref<ToggleButton> _strongDrugButton;
  engine::Ref<ImageLoader> _strongDrugImage;
  engine::Ref<engine::TextGraphic> _strongDrugAmountText, _deadlineText;
  engine::Ref<SimpleButton> _executeButton;
  // A distance from _defaultPosition, not a position; negative is downwards.
  float _hidePosY = -1138;
  engine::Vec2 _defaultPosition;
  // Kept so that a second tap can see that the first is still running.
  engine::Run _generation;

  FIELDS_ON(SimplePanel, _fragments, _selectedMainFragmentHolder, _selectedSubFragmentHolderList, _strongDrugRow,
            _strongDrugButton, _strongDrugImage, _strongDrugAmountText, _deadlineText, _executeButton, _hidePosY)
};
