#pragma once
#include "game/card/fwd.h"
#include "game/framework/popup/PopUp.h"

class ArousalAnimationController;
class ArousalMaterialCardPanel;
class ArousalMaterialItemPanel;
class ArousalMaterialKindSelectPanel;
class ArousalPopupCardPanel;

// Breaks a card's limit with a copy of it and bells, or with items alone. After the result it goes on with its estimate
// of the raised card.
class ArousalPopup : public PopUp {
public:
  enum class ExecuteButtonState {
    MaxArousalError,
    NoMaterialError,
    ExecuteWithOverArousal,
    ExecuteWithCard,
    ExecuteWithItem,
    NoBell
  };

  engine::Ref<ArousalPopupCardPanel> BaseCardPanel;
  engine::Ref<ArousalMaterialCardPanel> MaterialCardPanel;
  engine::Ref<ArousalMaterialItemPanel> MaterialItemPanel;
  engine::Ref<ArousalMaterialKindSelectPanel> MaterialKindSelectPanel;

  void OnInitialization() override;

  // Without a material. It ends a result that still plays.
  void SetBaseCard(const CardRecord& card);
  // An absent one takes any material away.
  void SetMaterialCard(const CardRecord& card);
  void SetMaterialItem(const ItemRecords& items);
  void ExecuteAnimation(const CardRecord& resultCard);
  void SkipAnimation();

private:
  void ShowBaseCard(const CardRecord& card);
  void AskForMaterials();
  void ShowMaterial();
  int MaterialItemAmount() const;
  int GetConsumeBellFromArousalInfo(int count) const;
  ExecuteButtonState CurrentButtonState() const;
  void OnClickExecute();
  engine::Routine Execute(const char* questionKey);
  engine::Routine PlayResult();
  void FlashThumbnail();
  void OnEndAnimation();

  engine::Ref<SimpleButton> _executeButton;
  engine::Ref<ConsumeInfoPanel> _bellInfoPanel;
  engine::Ref<engine::SceneObject> _freeBellInfo;  // in its place: items cost no bells
  engine::Ref<engine::Animator> _cardUseAnimation, _itemUseAnimation;
  engine::Ref<engine::SceneObject> _usedMaterial;  // comes over the material, which is gone once it was used
  engine::Ref<ArousalAnimationController> _arousalAnimationController;
  engine::Ref<engine::SceneObject> _clickBlocker;  // from the request to the end of the result
  engine::Ref<SimpleButton> _skipButton;
  CardRecord _baseCard;
  CardRecord _materialCard;
  ItemRecords _materialItemList;
  CardRecord _resultCard;  // the server's
  engine::Run _animation;
  engine::SubscriptionSlot _skillResult;
  FIELDS_ON(PopUp, BaseCardPanel, MaterialCardPanel, MaterialItemPanel, MaterialKindSelectPanel, _executeButton,
            _bellInfoPanel, _freeBellInfo, _cardUseAnimation, _itemUseAnimation, _usedMaterial,
            _arousalAnimationController, _clickBlocker, _skipButton)
};
