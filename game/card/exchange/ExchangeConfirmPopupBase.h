#pragma once
#include "game/card/fwd.h"
#include "game/framework/popup/PopUp.h"
#include "game/net/records/Common.h"
#include "game/net/records/Kinds.h"

// What the dismantling of cards and of runes have in common: the things that go, counted by rarity, the items that they
// give, and the animation that turns the one into the other. Prefab/card/exchange/confirm_shell has all its parts.
class ExchangeConfirmPopupBase : public PopUp {
public:
  struct CountHolder {
    CorvaneServer::RarityKind Rarity{};
    engine::Ref<engine::TextGraphic> CountText;
    engine::Ref<engine::SceneObject> RarityIcon;  // there while some go
    engine::Ref<engine::Animator> MaterialAnimation;
    FIELDS(Rarity, CountText, RarityIcon, MaterialAnimation)
  };

  void OnInitialization() override;
  // Once the server has agreed: the animation, then the list of what was received.
  void CompleteExecute();

  // Ordered by their ids as texts, equal things added up. The given records stay as they are.
  static ItemRecords MergeItems(ItemRecords items);

protected:
  // A rarity for each thing that goes, and all their items, not yet merged.
  void SetPreview(const std::vector<CorvaneServer::RarityKind>& rarities, const ItemRecords& items);
  // For after the answer, since the animation only begins in the next frame.
  void Lock();
  // Whether a rarity of which none goes has its effect too.
  virtual bool FlashesEmptyRarities() const { return true; }
  // The list of what was received is open.
  virtual void OnCompleted() {}

  engine::Ref<SimpleButton> _executeButton;

private:
  engine::Routine PlayAnimation();
  void Flash(const CountHolder& holder);

  std::vector<CountHolder> _countHolders;
  engine::Ref<ClientMoukoListPanel> _resultItemPanel;
  engine::Ref<engine::SceneObject> _clickBlocker;
  float _flashInterval = 0.1f, _materialVanishTime = 1.2f;  // seconds
  std::string _resultHeader;
  ItemRecords _resultItems;
  FIELDS_ON(PopUp, _executeButton, _countHolders, _resultItemPanel, _clickBlocker, _flashInterval, _materialVanishTime,
            _resultHeader)
};
