/*
 * Reward tab of a character: a header, a portrait and a scroller, filled together from the
 * window's CharacterData.
 */
#pragma once
#include "game/framework/component/SimplePanel.h"
#include "game/net/records/fwd.h"
#include "game/widgets/fwd.h"

class CharacterData;
class KizunaRewardScroller;

// Asks anew whenever a character is chosen.
class CharacterKizunaRewardPanel : public SimplePanel {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  void ShowKizunaRewardList(const CorvaneServer::CharacterGetKizunaRewardListResponse& rewards);

  engine::Ref<engine::TextGraphic> _headerText;
  engine::Ref<ImageLoader> _portrait;
  engine::Ref<KizunaRewardScroller> _kizunaRewardScroller;
  // Taken from the root window in OnInitialization, so it is not in the field list below.
  engine::Ref<CharacterData> _characterData;

  FIELDS_ON(SimplePanel, _headerText, _portrait, _kizunaRewardScroller)
};
