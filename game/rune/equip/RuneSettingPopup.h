#pragma once
#include "game/rune/RuneSettingPopupBase.h"
#include "game/rune/fwd.h"

// The selected card with its rune, a grid of the others, and what the card would be with the one that is tapped.
class RuneSettingPopup : public RuneSettingPopupBase {
public:
  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;

  RuneSettingPopup& SetBaseRune(const RuneRecord& rune) override;
  void RefreshUiBySelectingCard() override;
  engine::Ref<engine::Transform> BaseRunePlace() const override;

  // A copy of the card with the parameters that it would have.
  static CardRecord Preview(const CardRecord& card, const RuneRecord& rune);

private:
  CardRecord SelectingCard() const;
  void ShowChosenRune(const RuneRecord& rune);
  void OpenConfirmation();
  void OpenRemoval();

  engine::Ref<RuneThumbnailPanel> _runeThumbnailGridPanel;
  engine::Ref<RuneCardThumbnail> _baseCardThumbnail, _afterRuneCardThumbnail;
  engine::Ref<CardParameterPanel> _beforeCardParameterPanel, _afterCardParameterPanel;
  engine::Ref<RuneInfoPanel> _currentRunePanel, _afterRunePanel;
  engine::Ref<engine::SceneObject> _unselectInfoObject;  // in place of the parameters, while no rune is chosen
  engine::Ref<SimpleButton> _removeButton, _setButton;
  engine::Ref<engine::TextGraphic> _setButtonText;
  engine::Ref<IRuneListData> _runeListData;
  RuneRecord _baseRune;
  FIELDS_ON(RuneSettingPopupBase, _runeThumbnailGridPanel, _baseCardThumbnail, _afterRuneCardThumbnail,
            _beforeCardParameterPanel, _afterCardParameterPanel, _currentRunePanel, _afterRunePanel,
            _unselectInfoObject, _removeButton, _setButton, _setButtonText)
};
