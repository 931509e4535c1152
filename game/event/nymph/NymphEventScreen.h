#pragma once
#include "game/framework/window/ScreenBase.h"
#include "game/net/records/fwd.h"
#include "game/quest/QuestPart.h"
#include "game/widgets/fwd.h"

class NymphEventListPanel;
class NymphEventWindow;

// The top screen. Ready when its background has come.
class NymphEventScreen : public QuestPart<ScreenBase, NymphEventWindow> {
public:
  void OnInitialization() override;
  void OnShow() override;
  // Leaves for the opening or the ending when the answer carries one.
  void SetData(const CorvaneServer::NymphEventTopResponse& top);

private:
  void SubscribeButtons();

  engine::Ref<BadgeButton> _eventShopButton, _missionBadgeButton;
  engine::Ref<SimpleButton> _rankingButton, _rankingRewardButton;
  engine::Ref<engine::TextGraphic> _deadlineText, _possessionNumText, _totalScoreText, _scoreNameText;
  engine::Ref<ImageLoader> _bannerImage, _scoreImage, _bgImage;
  engine::Ref<NymphEventListPanel> _nymphEventListPanel;

  FIELDS_ON(ScreenBase, _eventShopButton, _missionBadgeButton, _rankingButton, _rankingRewardButton, _deadlineText,
            _possessionNumText, _totalScoreText, _scoreNameText, _bannerImage, _scoreImage, _bgImage,
            _nymphEventListPanel)
};
