#pragma once
#include "game/card/fwd.h"
#include "game/framework/popup/PopUp.h"
#include "game/net/ApiCall.h"

class JewelPanel;
class SlotCountPanelBase;

// Sells more places for jewels, one step at a time.
class SlotExtensionPopupBase : public PopUp {
public:
  struct Offer {
    ItemRecord UserItem;  // what pays
    int ConsumeAmount = 0;
    int AfterMaxAmount = 0;
    int AddMaxAmount = 0;

    template <class Answer>
    static Offer Of(const engine::Rec<Answer>& answer) {
      return {answer->UserItem, answer->ConsumeAmount, answer->AfterMaxAmount, answer->AddMaxAmount};
    }
  };

  using PopUp::Show;
  void OnInitialization() override;
  // Asks the server first, and stays away when nothing more is sold.
  void Show() override;

protected:
  virtual engine::Stream<Offer> RequestOffer() const = 0;
  virtual ApiCall<> RequestExtension() const = 0;

private:
  engine::Routine GetInformation();
  void SetData(const Offer& offer);
  void Confirm();
  engine::Routine ExecuteRequest();

  engine::Ref<JewelPanel> _currentJewelPanel;
  engine::Ref<SlotCountPanelBase> _currentCountPanel;
  engine::Ref<engine::TextGraphic> _infoText;
  engine::Ref<SimpleButton> _okButton;
  std::string _slotName;       // "所持ドレス枠"
  std::string _shortSlotName;  // in questions
  Offer _data;
  FIELDS_ON(PopUp, _currentJewelPanel, _currentCountPanel, _infoText, _okButton, _slotName, _shortSlotName)
};
