/*
 * Declares the event's top screen, which SetData fills from the server's response. Apart from its
 * widgets it keeps a count of finished images, which decides the readiness, and the running change
 * of the background.
 */
#pragma once
#include "game/framework/fwd.h"
#include "game/framework/window/ScreenBase.h"
#include "game/net/records/fwd.h"
#include "game/quest/QuestPart.h"
#include "game/widgets/fwd.h"

class QuestEventCautionPopup;
class RuneEventFragmentToolTip;
class RuneEventListPanel;
class RuneEventWindow;

// The top screen. Ready when its banner and its chapter's background have come.
class RuneEventScreen : public QuestPart<ScreenBase, RuneEventWindow> {
public:
  void OnInitialization() override;
  void OnShow() override;
  // Leaves for the opening at the first visit.
  void SetData(const CorvaneServer::RuneEventTopResponse& top);

private:
  // Must equal the number of LoadImage calls in SetData; with a higher number the screen would
  // never become ready by its images.
  static constexpr int LoadImageComplete = 2;

  void SubscribeButtons();
  void LoadImage(const engine::Ref<ImageLoader>& image, const std::string& assetName);
  engine::Routine ChangeBackground(std::string assetName);

  engine::Ref<SimpleButton> _moveGenerateScreenButton, _opEpisodeButton, _cautionButton;
  engine::Ref<BadgeButton> _missionBadgeButton;
  engine::Ref<engine::TextGraphic> _deadlineText, _fragmentAmountText;
  engine::Ref<ImageLoader> _bannerImage, _bgImage;
  engine::Ref<TransitionFadePanelBase> _bgFade;
  engine::Ref<RuneEventListPanel> _runeEventListPanel;
  engine::Ref<RuneEventFragmentToolTip> _fragmentToolTip;
  // Only the template comes from the layout; the other is made from it at initialization and is
  // therefore not in FIELDS_ON.
  engine::Ref<QuestEventCautionPopup> _questEventCautionPopupTemplate, _questEventCautionPopup;
  int _loadedImageCount = 0;
  // Kept so that a newer choice of chapter can stop it.
  engine::Run _backgroundChange;

  FIELDS_ON(ScreenBase, _moveGenerateScreenButton, _opEpisodeButton, _cautionButton, _missionBadgeButton, _deadlineText,
            _fragmentAmountText, _bannerImage, _bgImage, _bgFade, _runeEventListPanel, _fragmentToolTip,
            _questEventCautionPopupTemplate)
};
