/*
 * The inside of the jewel tooltip. JewelToolTip packs a record into JewelToolTipData, and SetData
 * here unpacks it into the texts.
 */
#pragma once
#include "game/framework/tooltip/ToolTipBase.h"
#include "game/framework/tooltip/ToolTipComponentBase.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

class JewelToolTipComponent : public ToolTipComponentBase {
public:
  // The base passes only ToolTipDataBase around; this carries the jewel record through it, and a
  // dynamic_cast in SetData gets it back.
  struct JewelToolTipData : ToolTipDataBase {
    engine::Rec<CorvaneServer::CommonHeaderJewelResponse> JewelData;
  };

  void OnInitialization() override;
  // Other data leave the texts as they are.
  JewelToolTipComponent& SetData(const ToolTipDataBase* toolTipData) override;

private:
  engine::Ref<engine::TextGraphic> _paymentJewelText;
  engine::Ref<engine::TextGraphic> _freeJewelText;
  engine::Ref<engine::TextGraphic> _totalJewelText;
  engine::Ref<engine::TextGraphic> _descriptionText;
  FIELDS_ON(ToolTipComponentBase, _paymentJewelText, _freeJewelText, _totalJewelText, _descriptionText)
};
