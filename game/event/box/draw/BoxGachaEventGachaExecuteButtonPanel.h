#pragma once
#include <array>

#include "game/event/box/BoxGachaEventPart.h"
#include "game/framework/component/SimplePanel.h"
#include "game/gacha/GachaExecuteButtonPanel.h"

// One or two draws. On the last box the first takes all that is left, when the tickets suffice.
class BoxGachaEventGachaExecuteButtonPanel : public BoxGachaEventPart<SimplePanel> {
public:
  void OnInitialization() override;
  // The detail has at least one button.
  void SetData(const CorvaneServer::BoxGachaEventGetGachaDetailResponse& detail);

private:
  std::array<GachaExecuteButtonPanel::ButtonHolder*, 2> Holders() { return {&_executeButton1, &_executeButton2}; }
  void SetButtonData(size_t index, const CorvaneServer::GachaButtonResponse& data);
  void SetBoxDrawButton(CorvaneServer::GachaButtonResponse data, int remainCount);

  GachaExecuteButtonPanel::ButtonHolder _executeButton1, _executeButton2;
  std::array<int, 2> _drawCounts{};

  FIELDS_ON(SimplePanel, _executeButton1, _executeButton2)
};
