/*
 * Declares the panel that lists the opponents, with its buttons for rewards, streak and update.
 * SetData supplies the one record that the rows, the badge and the streak display are drawn from.
 */
#pragma once
#include "game/arena/SabbathPart.h"
#include "game/framework/component/SimplePanel.h"

class SabbathListScroller;
class SabbathOpponentCellView;

// Whom to attack, what a win brings, and the way to another list.
class SabbathOpponentListPanel : public SabbathPart<SimplePanel> {
public:
  void OnInitialization() override;
  void OnShow() override;

  void SetData(const OpponentListRecord& data);
  // Dereferences _data, which is empty until SetData, so this and IsConsecutive need a list first.
  int ConsecutiveCount() const { return _data->ConsecutiveWinsCount; }
  // A single win is no streak yet: a count of 1 gives false, 2 gives true.
  bool IsConsecutive() const { return ConsecutiveCount() > 1; }

private:
  Parts Controls() const;
  void FillOpponent(SabbathOpponentCellView& cell, const SabbathUserRecord& opponent);
  void Challenge(const SabbathUserRecord& opponent);
  void ShowStreak();
  engine::Routine OfferRefresh();

  engine::Ref<SabbathListScroller> _sabbathOpponentListScroller;
  engine::Ref<SimpleButton> _victoryPointButton, _updateListButton, _dailyBonusButton, _statusBoostButton;
  engine::Ref<ImageLoader> _sabbathPImage, _dailyBonusImage, _statusBoostImage;
  engine::Color _statusBoostDefaultColor, _statusBoostActiveColor;
  engine::Ref<engine::TextGraphic> _statusBoostText, _dailyBonusBadgeText;
  engine::Ref<engine::SceneObject> _dailyBonusBadge;
  std::vector<engine::Ref<engine::SceneObject>> _statusBoostObjects;  // seen while a streak is at work
  // The last list given to SetData. It is absent from FIELDS_ON, unlike the widgets and colours,
  // as it comes at run time.
  OpponentListRecord _data;

  FIELDS_ON(SimplePanel, _sabbathOpponentListScroller, _victoryPointButton, _updateListButton, _dailyBonusButton,
            _statusBoostButton, _sabbathPImage, _dailyBonusImage, _statusBoostImage, _statusBoostDefaultColor,
            _statusBoostActiveColor, _statusBoostText, _dailyBonusBadgeText, _dailyBonusBadge, _statusBoostObjects)
};
