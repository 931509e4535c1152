#pragma once
#include "game/framework/window/ScreenBase.h"

class BoosterPanel;
class JewelPanel;

// The strip of small panels that show what the player owns. Each panel follows its own value.
class CommonHeaderScreen : public ScreenBase {
public:
  enum class ComponentKind {
    Bell,
    Card,
    CardContainer,
    Jewel,
    PvpStamina,
    PvpPt,
    QuestStamina,
    Rune,
    UserStatus,
    EventScore,
    Booster,
    TeamRaidStamina,
    TeamPt,
    BoxGachaEventItemGachaTicket,
    BoxGachaEventBossTicket,
    EpisodeReleaseKey
  };

  // None while the header shows no such panel.
  engine::Ref<::JewelPanel> JewelPanel;
  engine::Ref<::BoosterPanel> BoosterPanel;

  using ScreenBase::Hide;
  using ScreenBase::Show;
  void OnInitialization() override;
  void OnShow() override;
  void Show() override;
  void Hide() override;

  // Closes the present panels and makes new ones in that order, from left to right.
  CommonHeaderScreen& SetPanelKindList(const std::vector<ComponentKind>& kindList);
  CommonHeaderScreen& SetDefault();
  // The next Show uses the place of the home screen.
  void SetIsHome() { _isHome = true; }
  // Without the slide.
  void ForceShow();
  void ForceHide();
  void ForceSetVisible(bool visible);
  // None without a template.
  engine::Ref<SimplePanel> GeneratePanelWithKind(ComponentKind kind);
  engine::Ref<engine::Canvas> Canvas();

private:
  void Slide(float target, engine::Action end);
  void Place(float y);

  // Templates. One that the layout does not name is looked for under its kind: Prefab/edge/pvp_pt_panel.
  engine::Ref<SimplePanel> _bellPanelPrefab;
  engine::Ref<SimplePanel> _cardCountPanelPrefab;
  engine::Ref<SimplePanel> _cardContainerCountPanelPrefab;
  engine::Ref<SimplePanel> _jewelPanelPrefab;
  engine::Ref<SimplePanel> _pvpPtPanelPrefab;
  engine::Ref<SimplePanel> _pvpStaminaPanelPrefab;
  engine::Ref<SimplePanel> _questStaminaPanelPrefab;
  engine::Ref<SimplePanel> _runePanelPrefab;
  engine::Ref<SimplePanel> _statusPanelPrefab;
  engine::Ref<SimplePanel> _eventScorePanelPrefab;
  engine::Ref<SimplePanel> _boosterPanelPrefab;
  engine::Ref<SimplePanel> _boxGachaItemGachaTicketPanelPrefab;
  engine::Ref<SimplePanel> _boxGachaBossTicketPanelPrefab;
  engine::Ref<SimplePanel> _teamRaidStaminaPanelPrefab;
  engine::Ref<SimplePanel> _teamPtPanelPrefab;
  engine::Ref<SimplePanel> _episodeReleaseKeyPanelPrefab;
  float _animationTime = 0.2f;  // seconds
  float _hideTitleY = 24;
  float _showTitleY = -47;
  engine::Vec2 _defaultPosition;  // with y 0
  engine::SubscriptionSlot _disposable;
  bool _isHome = false;
  float _homePosY = -32;
  std::vector<engine::Ref<SimplePanel>> _panelList;
  bool _hasPanelList = false;  // also an empty one
  engine::Ref<engine::Canvas> _canvas;
  FIELDS_ON(ScreenBase, _bellPanelPrefab, _cardCountPanelPrefab, _cardContainerCountPanelPrefab, _jewelPanelPrefab,
            _pvpPtPanelPrefab, _pvpStaminaPanelPrefab, _questStaminaPanelPrefab, _runePanelPrefab, _statusPanelPrefab,
            _eventScorePanelPrefab, _boosterPanelPrefab, _boxGachaItemGachaTicketPanelPrefab,
            _boxGachaBossTicketPanelPrefab, _teamRaidStaminaPanelPrefab, _teamPtPanelPrefab,
            _episodeReleaseKeyPanelPrefab, _animationTime, _hideTitleY, _showTitleY, _homePosY)
};
ENUM_NAMES(CommonHeaderScreen::ComponentKind, Bell, Card, CardContainer, Jewel, PvpStamina, PvpPt, QuestStamina, Rune,
           UserStatus, EventScore, Booster, TeamRaidStamina, TeamPt, BoxGachaEventItemGachaTicket,
           BoxGachaEventBossTicket, EpisodeReleaseKey)
