/*
 * Fills up to two draw buttons from the gacha detail and sends the count of the tapped one to the
 * controller. The counts are kept beside the buttons, by the same index, and are read at the tap,
 * so one subscription serves every later detail.
 */
#include "game/event/box/draw/BoxGachaEventGachaExecuteButtonPanel.h"

#include "engine/text/TextGraphic.h"
#include "game/net/records/Gacha.h"
#include "game/widgets/button/SimpleButton.h"

REGISTER(BoxGachaEventGachaExecuteButtonPanel);

void BoxGachaEventGachaExecuteButtonPanel::OnInitialization() {
  for (size_t i = 0; i < _drawCounts.size(); i++) {
    Holders()[i]->Initialization();
    Holders()[i]->Button->OnEnabledClickAsObservable().Subscribe(
        *this, [this, i] { EventController().ExecuteGacha(_drawCounts[i]); });
  }
}

void BoxGachaEventGachaExecuteButtonPanel::SetData(const CorvaneServer::BoxGachaEventGetGachaDetailResponse& detail) {
  const auto& buttons = detail.GachaButtonList;
  for (size_t i = 0; i < _drawCounts.size(); i++) {
    Holders()[i]->Button->SetVisible(i < buttons.size());
    if (i < buttons.size()) SetButtonData(i, *buttons[i]);
  }
  int remainCount = BoxGachaEventData::RemainCountOf(detail.CurrentLineup);
  bool isLastBox = !detail.AllLineup.empty() && detail.CurrentLineup->BoxCount >= detail.AllLineup.back()->BoxCount;
  // This has to follow the loop, which would overwrite the first button. With 7 items left and 30
  // tickets, the first button draws 7 for 7; with 5 tickets it keeps its usual count.
  if (isLastBox && buttons.front()->OwnAmount >= remainCount) SetBoxDrawButton(*buttons.front(), remainCount);
}

void BoxGachaEventGachaExecuteButtonPanel::SetButtonData(size_t index, const CorvaneServer::GachaButtonResponse& data) {
  Holders()[index]->SetData(data);
  _drawCounts[index] = data.DrawCount;
}

void BoxGachaEventGachaExecuteButtonPanel::SetBoxDrawButton(CorvaneServer::GachaButtonResponse data, int remainCount) {
  data.DrawCount = data.ConsumeAmount = remainCount;
  // An empty last box still reads as one box, but its button is disabled.
  data.IsEnabled = data.IsEnabled && remainCount > 0;
  SetButtonData(0, data);
  for (auto& text : {_executeButton1.DrawCountText, _executeButton1.DrawCountAppealText}) text->SetText("1箱");
}
