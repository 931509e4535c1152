/*
 * Declares the popup that sells a list update. SetData returns the popup itself, so a caller can
 * chain Show onto it.
 */
#pragma once
#include "game/arena/SabbathPart.h"
#include "game/framework/popup/PopUp.h"

class JewelPanel;

// A new list of opponents for jewels.
class SabbathOpponentUpdatePopup : public SabbathPart<PopUp> {
public:
  using UpdateKindRecord = engine::Rec<CorvaneServer::SabbathUpdateKindResponse>;

  void OnInitialization() override;
  void OnShow() override;

  // The price takes the place of "{0}" in the info.
  SabbathOpponentUpdatePopup& SetData(const std::vector<UpdateKindRecord>& updateKindList, const std::string& info,
                                      const std::string& contentAlert);

private:
  void Confirm();
  void Pay();

  engine::Ref<SimpleButton> _jewelButton;
  engine::Ref<engine::TextGraphic> _infoText, _alertText, _costText;
  engine::Ref<JewelPanel> _jewelPanel;
  // The chosen jewel entry, empty when there was none. Confirm takes the price from it, so it has
  // to outlive SetData.
  UpdateKindRecord _consumeData;

  FIELDS_ON(PopUp, _jewelButton, _infoText, _alertText, _costText, _jewelPanel)
};
