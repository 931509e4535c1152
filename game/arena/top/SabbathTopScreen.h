#pragma once
#include "game/arena/SabbathScreenBase.h"

// The player's standing, her defence deck, and the ways to all else.
class SabbathTopScreen : public SabbathScreenBase {
public:
  void OnInitialization() override;
  void OnShow() override;

  void SetData(const engine::Rec<CorvaneServer::SabbathTopResponse>& data);
  // Counts down to it.
  void SetEndTime(const std::string& endTime);

private:
  Parts Buttons() const;
  void OpenDefenseDeck();
  void OpenShop();

  engine::Ref<SimpleButton> _opponentListButton, _defenseDeckButton, _rankingButton, _rankingRewardButton,
      _historyButton, _sabbathShopButton;
  engine::Ref<engine::TextGraphic> _rankNameText, _rankingText, _scoreText, _deadlineText, _dailyBonusBadgeText;
  engine::Ref<ImageLoader> _rankIconLoader;
  engine::Ref<engine::SceneObject> _dailyBonusBadge;
  std::vector<engine::Ref<engine::RectTransform>> _unitPlaceList;  // of the defenders in a tall window
  engine::SubscriptionSlot _countdown;

  FIELDS_ON(SabbathScreenBase, _opponentListButton, _defenseDeckButton, _rankingButton, _rankingRewardButton,
            _historyButton, _sabbathShopButton, _rankNameText, _rankingText, _scoreText, _deadlineText,
            _dailyBonusBadgeText, _rankIconLoader, _dailyBonusBadge, _unitPlaceList)
};
