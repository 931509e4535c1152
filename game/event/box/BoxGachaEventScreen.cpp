/*
 * Runs the event's top screen: it asks for the top answer, fills one of three panels from it or
 * from the boss and gacha answers, and sets the character into a 3D scene. Two values drive the
 * panels: the wanted kind in the event data, and _filledPanelKind, which follows it once the data
 * has arrived. A change of the wanted kind clears the second, so the old panel slides out;
 * ShowPanel sets it again and the new one slides in. SlidePanels does both in one running loop.
 */
#include "game/event/box/BoxGachaEventScreen.h"

#include "engine/ui/Image.h"
#include "game/core/define/Window.h"
#include "game/event/box/BoxGachaEventCharacterController.h"
#include "game/event/box/BoxGachaEventNavigationPanel.h"
#include "game/event/box/draw/BoxGachaEventItemGachaPanel.h"
#include "game/event/box/stages/BoxGachaEventQuestListScrollerPanel.h"
#include "game/framework/Common.h"
#include "game/framework/guide/CommonMessagePanel.h"
#include "game/net/records/Episodes.h"
#include "game/puppet/assets/OutGame3dController.h"
#include "game/stage/CameraManager.h"
#include "game/widgets/picture/ImageLoader.h"

REGISTER(BoxGachaEventScreen);

void BoxGachaEventScreen::OnInitialization() {
  _scene = Window().OutGame3dController();
  // After a failure the player has read why, and can go back.
  EventController().GetBoxGachaEventTop().OnFailed(*this, [this] { SetIsReady(true); });
  SetParentAndRootAndInitializationUis(
      *this, {_boxGachaEventNavigationPanel, _questListPanel, _bossListPanel, _gachaPanel, _messagePanel, _bgImage});
  HideUis({_questListPanel, _bossListPanel, _gachaPanel, _messagePanel, _bgImage});
  _scene->SetMessagePanel(_messagePanel);
  _scene->IsReadyAsObservable().Subscribe(*this, [this] { SetIsReady(true); });
  SubscribeAnswers();
}

void BoxGachaEventScreen::SubscribeAnswers() {
  // Clearing the filled kind lets the old panel leave at once, before the answer for the new one
  // is here.
  EventData().CurrentPanelKind.Changes().Subscribe(*this, [this] {
    _filledPanelKind = PanelKind::None;
    engine::Start(*this, SlidePanels());
  });
  EventData().BossBattleListResponse.Changes().Subscribe(*this, [this](const auto& bosses) {
    _boxGachaEventNavigationPanel->SetNextActionText(bosses->NextCondition);
    _bossListPanel->SetData(bosses->StageList, bosses->SpecialEffectAppealInfo);
    ShowPanel(PanelKind::Boss);
  });
  EventData().GachaDetailResponse.Changes().Subscribe(*this, [this](const auto& detail) {
    _gachaPanel->SetData(*detail);
    ShowPanel(PanelKind::Gacha);
  });
}

void BoxGachaEventScreen::OnShow() {
  using enum CommonHeaderScreen::ComponentKind;
  _scene->SetBackgroundVisible(true);
  _boxGachaEventNavigationPanel->Show();
  EventWindowBase::ShowEdge(
      Define::WindowTitle::BoxGachaEvent, EventData().GetGuideCsvName(),
      {BoxGachaEventItemGachaTicket, BoxGachaEventBossTicket, Booster, QuestStamina, Jewel, UserStatus});
  _scene->CreateWorld();  // with its camera
}

void BoxGachaEventScreen::OnHide() {
  // The counterpart of CreateWorld in OnShow, which brought the camera. Closing comes through here
  // too.
  Common::Camera().DeleteCamera(Define::BoxGachaEvent::Camera::CameraName);
  _scene->SetBackgroundVisible(false);
}

// Returns early when an episode is due, and then neither panels nor scene are filled. The opening
// needs a first visit and an asset name, the ending just the name.
void BoxGachaEventScreen::SetData(const engine::Rec<CorvaneServer::BoxGachaEventTopResponse>& data) {
  if (const auto& opening = data->OpeningEpisode; data->IsFirstTime && !opening->EpisodeAssetName.empty()) {
    return Window().PlayUnreadEpisode(opening->EpisodeAssetName, opening->EpisodeId, "/opening");
  }
  if (const auto& ending = data->EndingEpisode; !ending->EpisodeAssetName.empty()) {
    return Window().PlayUnreadEpisode(ending->EpisodeAssetName, ending->EpisodeId);
  }
  _boxGachaEventNavigationPanel->SetData(*data);
  bool isInPeriod = data->ScheduleKind == CorvaneServer::QuestSelectorQuestScheduleKind::InPeriod;
  // Outside the period the gacha panel is taken whatever was wanted. Within it, a wanted boss
  // panel that is not enabled gives way to the quests.
  PanelKind wanted = isInPeriod ? EventData().CurrentPanelKind.Value() : PanelKind::Gacha;
  if (wanted == PanelKind::Boss && !data->IsBossEnabled) wanted = PanelKind::Quest;
  if (wanted == PanelKind::Quest) {
    // Set before ShowPanel, which drops a kind that differs from the wanted one.
    EventData().CurrentPanelKind.Set(wanted);
    _questListPanel->SetData(data->StageList, data->SpecialEffectAppealInfo);
    ShowPanel(wanted);
  } else {
    _boxGachaEventNavigationPanel->Choose(wanted);
  }
  if (data->BgAssetName.empty()) return ShowScene(*data);
  // The lambda holds the answer itself, as the picture may arrive after this method has returned.
  // ShowScene takes the sprite from the loader, so it has to wait for it.
  _bgImage->Load(data->BgAssetName, {*this, [this, data] { ShowScene(*data); }});
}

void BoxGachaEventScreen::ShowScene(const CorvaneServer::BoxGachaEventTopResponse& top) {
  _scene->SetBackgroundSprite(_bgImage->Image()->Sprite()).SetBackgroundVisible(true);
  Window().BoxGachaEventCharacterController()->SetupCharacter(top);
}

void BoxGachaEventScreen::ShowPanel(PanelKind kind) {
  // A late answer for a tab the player has already left fills its panel but does not bring it in.
  if (kind != EventData().CurrentPanelKind.Value()) return;
  _filledPanelKind = kind;
  engine::Start(*this, SlidePanels());
}

engine::Routine BoxGachaEventScreen::SlidePanels() {
  if (_isChangingPanel) co_return;
  // A second call ends at the check above; the loop already running sees the new kind when it
  // tests its condition again.
  Hold changing = Hold::Flag(*this, _isChangingPanel);
  while (_displayedPanelKind != _filledPanelKind) {
    // The displayed kind becomes None here, so the next round takes the other branch or, with
    // nothing filled yet, ends the loop.
    if (auto leaving = PanelOf(std::exchange(_displayedPanelKind, PanelKind::None))) {
      // The next one does not wait for it.
      engine::Run slide = engine::Start(*leaving, leaving->HideAnimation());
      // From Quest to Boss, say: the quest panel slides out while the filled kind is None. If the
      // bosses arrive halfway, the wait ends, the quest panel is hidden and the boss panel comes
      // in the next round.
      co_await engine::Until([&] { return !slide.IsRunning() || _filledPanelKind != PanelKind::None; });
      leaving->Hide();
    } else {
      _displayedPanelKind = _filledPanelKind;
      engine::Ref<TransitionFadePanelBase> coming = PanelOf(_displayedPanelKind);
      coming->ForceHide();
      coming->Show();
      co_await coming->FirstAnimation();
    }
  }
}

engine::Ref<TransitionFadePanelBase> BoxGachaEventScreen::PanelOf(PanelKind kind) const {
  if (kind == PanelKind::Quest) return _questListPanel;
  if (kind == PanelKind::Boss) return _bossListPanel;
  if (kind == PanelKind::Gacha) return _gachaPanel;
  return {};
}
