#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/Readiness.h"
#include "game/framework/component/SimplePanel.h"

// All about one card, beside a grid: parameters, skills, the character herself with her voice, and in the card list the
// ways to raise it. It follows the selection of a window that lists cards; others call SetData.
class CardRichDetailPanel : public SimplePanel {
public:
  engine::Rx<bool> Is3DViewMode;  // the character alone, and large

  void OnInitialization() override;
  void OnShow() override;
  void OnClose() override;

  void SetData(const CardRecord& card);
  CardRichDetailPanel& SetIsCatalog(bool isCatalog);
  void SetEnableDragRotation(bool isEnabled);
  void SetSkillEnhanceButton(bool isVisible);
  // False darkens the character and takes the large view away: for a card that the player has never had.
  void SetUnlockedUi(bool isUnlocked);
  // One true: the first character stands or cannot be made, or the window has no card to show.
  engine::Stream<bool> IsReadyAsObservable() const { return _readiness.IsReadyAsObservable(); }

private:
  void SubscribeButtons();
  void SubscribeData();
  void ShowSelectedCard();
  void LoadPuppets();
  void SetButtonState();
  void SetViewMode(bool is3D);
  void Speak();

  engine::Ref<SkillDetailPanel> _skillDetailPanel;
  engine::Ref<CardDetailParameterPanel> _cardDetailPanel;
  engine::Ref<CardStatePanelBase> _exchangeStatePanel;
  engine::Ref<engine::TextGraphic> _flavorText;
  engine::Ref<ToggleButton> _3DViewModeToggle;
  engine::Ref<PuppetViewer> _puppetViewSmall, _puppetViewLarge;
  engine::Ref<SimpleButton> _voiceButton, _cardLevelUpButton, _arousalButton, _skillLevelupButton;
  engine::Ref<engine::SceneObject> _hiddenObjectWhen3dView;
  engine::Ref<engine::SceneObject> _emptyObject;  // covers all while there is no card
  engine::Ref<ICardListData> _cardData;
  Readiness _readiness;
  CardRecord _baseCard;
  FIELDS_ON(SimplePanel, _skillDetailPanel, _cardDetailPanel, _exchangeStatePanel, _flavorText, _3DViewModeToggle,
            _puppetViewSmall, _puppetViewLarge, _voiceButton, _cardLevelUpButton, _arousalButton, _skillLevelupButton,
            _hiddenObjectWhen3dView, _emptyObject)
};
