#pragma once
#include "engine/stream/Routine.h"
#include "game/framework/popup/PopUp.h"
#include "game/gacha/fwd.h"
#include "game/widgets/item/MoukoAmountOfChange.h"

// What was drawn, with the change of the exchange item and the button that draws again. Both kinds serve every draw of
// the window, so their layouts hide them on a cancel.
class GachaResultPopupBase : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;
  // The first one after the server has allowed a review asks for that, and leaves the popup open.
  void Cancel() override;

protected:
  // All but the cards. Fetches the banners anew.
  void Fill(const std::vector<GachaResultRecord>& results, const GachaExchangeItemRecord& ownItemExt);

private:
  void ShowExecuteButton(const CorvaneServer::GachaButtonResponse& button);

  engine::Ref<SimpleButton> _executeButton;
  engine::Ref<engine::TextGraphic> _titleText, _executeText, _costText, _exchangeMoukoNameText;
  engine::Ref<ImageLoader> _costIcon;
  engine::Ref<engine::SceneObject> _cautionTextObject;
  MoukoAmountOfChange _moukoAmountOfChange;
  std::string _executeFormat;  // {0}: the number of draws
  engine::Ref<GachaData> _gachaData;
  int _drawCount = 0;
  FIELDS_ON(PopUp, _executeButton, _titleText, _executeText, _costText, _exchangeMoukoNameText, _costIcon,
            _cautionTextObject, _moukoAmountOfChange, _executeFormat)
};
