/*
 * Declares the header strip, which is put together from a list of kinds. SetPanelKindList replaces
 * the panels as a whole, each kind having its own prefab among the fields, and the made panels are
 * kept in one list. Show and Hide move the strip between set heights, while the Force methods do
 * without the slide. SetIsHome has to come before the Show that it is meant for.
 */
#pragma once
#include "game/framework/ScreenBase.h"

class BellPanel;
class BoosterPanel;
class BoxGachaEventBossTicketPanel;
class BoxGachaEventItemGachaTicketPanel;
class CardContainerCountPanel;
class CardCountPanel;
class EpisodeReleaseKeyPanel;
class EventScorePanel;
class JewelPanel;
class PvpPtPanel;
class PvpStaminaPanel;
class QuestStaminaPanel;
class RunePanel;
class TeamPtPanel;
class TeamRaidStaminaPanel;
class UserStatusPanel;

// The strip of small panels that show what the player owns. Each panel follows its own value.
class CommonHeaderScreen : public ScreenBase {
public:
  // Each of these kinds has a prefab field below. A new kind needs an enumerator, a prefab that is
  // also listed in FIELDS_ON, and its name in ENUM_NAMES at the end.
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
  // Can be empty, like JewelPanel, so test it before use.
  engine::Ref<::BoosterPanel> BoosterPanel;

  using ScreenBase::Hide;
  using ScreenBase::Show;
  void OnInitialization() override;
  void OnShow() override;
  // This and Hide would conceal the base class's overloads of the same names; the using lines
  // above keep those callable.
  void Show() override;
  void Hide() override;

  // Closes the present panels and makes new ones in that order.
  CommonHeaderScreen& SetPanelKindList(const std::vector<ComponentKind>& kindList);
  // Returns the screen, as SetPanelKindList does, so calls can be chained.
  CommonHeaderScreen& SetDefault();
  // The next Show uses the place of the home screen.
  void SetIsHome() { _isHome = true; }
  // Without the slide.
  void ForceShow();
  void ForceHide();
  void ForceSetVisible(bool visible);
  engine::Ref<SimplePanel> GeneratePanelWithKind(ComponentKind kind);
  engine::Ref<engine::Canvas> Canvas();

private:
  engine::Ref<BellPanel> _bellPanelPrefab;
  engine::Ref<CardCountPanel> _cardCountPanelPrefab;
  engine::Ref<CardContainerCountPanel> _cardContainerCountPanelPrefab;
  engine::Ref<::JewelPanel> _jewelPanelPrefab;
  engine::Ref<PvpPtPanel> _pvpPtPanelPrefab;
  engine::Ref<PvpStaminaPanel> _pvpStaminaPanelPrefab;
  engine::Ref<QuestStaminaPanel> _questStaminaPanelPrefab;
  engine::Ref<RunePanel> _runePanelPrefab;
  engine::Ref<UserStatusPanel> _statusPanelPrefab;
  engine::Ref<EventScorePanel> _eventScorePanelPrefab;
  engine::Ref<::BoosterPanel> _boosterPanelPrefab;
  engine::Ref<BoxGachaEventItemGachaTicketPanel> _boxGachaItemGachaTicketPanelPrefab;
  engine::Ref<BoxGachaEventBossTicketPanel> _boxGachaBossTicketPanelPrefab;
  engine::Ref<TeamRaidStaminaPanel> _teamRaidStaminaPanelPrefab;
  engine::Ref<TeamPtPanel> _teamPtPanelPrefab;
  engine::Ref<EpisodeReleaseKeyPanel> _episodeReleaseKeyPanelPrefab;
  float _animationTime = 0.2f;  // seconds
  // With these defaults the way from hidden to shown is 71 units, from 24 to -47.
  float _hideTitleY = 24;
  float _showTitleY = -47;
  engine::Vec2 _defaultPosition;  // with y 0
  engine::SubscriptionSlot _disposable;
  bool _isHome = false;
  // 15 units above _showTitleY, as -32 is to -47.
  float _homePosY = -32;
  // The panels made for the present kinds, in the order of the list that was given.
  std::vector<engine::Ref<SimplePanel>> _panelList;
  engine::Ref<engine::Canvas> _canvas;
  FIELDS_ON(ScreenBase, _bellPanelPrefab, _cardCountPanelPrefab, _cardContainerCountPanelPrefab, _jewelPanelPrefab,
            _pvpPtPanelPrefab, _pvpStaminaPanelPrefab, _questStaminaPanelPrefab, _runePanelPrefab, _statusPanelPrefab,
            _eventScorePanelPrefab, _boosterPanelPrefab, _boxGachaItemGachaTicketPanelPrefab,
            _boxGachaBossTicketPanelPrefab, _teamRaidStaminaPanelPrefab, _teamPtPanelPrefab,
            _episodeReleaseKeyPanelPrefab, _animationTime, _hideTitleY, _showTitleY, _homePosY)
};
// Repeats the enumerators in the order of their declaration; keep the two lists alike.
ENUM_NAMES(CommonHeaderScreen::ComponentKind, Bell, Card, CardContainer, Jewel, PvpStamina, PvpPt, QuestStamina, Rune,
           UserStatus, EventScore, Booster, TeamRaidStamina, TeamPt, BoxGachaEventItemGachaTicket,
           BoxGachaEventBossTicket, EpisodeReleaseKey)
