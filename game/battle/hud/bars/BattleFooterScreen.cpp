/*
 * Runs the lower bar of a battle: the menu, auto, repeat and speed buttons, the free camera's
 * toggle and the panels of special battles. OnInitialization wires the clicks, OnShow slides the
 * buttons in and Hide slides them out in reverse order. The Update methods paint the buttons from
 * the game's state, so they have to run after a change of that state. The tutorial flag is set
 * once and never cleared here; from then on SetAutoAndSpeed and SetAvailableButtons return at
 * once.
 */
#include "game/battle/hud/bars/BattleFooterScreen.h"

#include "game/battle/direction/camera/BattleFreeCameraController.h"
#include "game/battle/flow/BattleTimeScaleController.h"
#include "game/battle/flow/BattleUtility.h"
#include "game/battle/flow/data/BattleQuery.h"
#include "game/battle/flow/session/BattleController.h"
#include "game/battle/flow/session/BattleStateController.h"
#include "game/battle/flow/session/BattleWindow.h"
#include "game/battle/hud/HudTween.h"
#include "game/battle/hud/panels/BattleEventPointScreen.h"
#include "game/battle/hud/panels/BattleRemainTurnPanel.h"
#include "game/battle/hud/panels/BattleTowerInfoPanel.h"
#include "game/data/DataManager.h"
#include "game/data/SettingManager.h"
#include "game/framework/Common.h"
#include "game/framework/popup/InfoPopUp.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/widgets/button/SimpleButton.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(BattleFooterScreen);

namespace {

constexpr float EventPanelDelay = 0.15f;  // seconds between two of them

// Keeps on and available apart: a forced auto mode, for example, is on but can't be changed, which
// gives SelectedDisabled.
void SetToggle(ToggleButton& toggle, bool isOn, bool isAvailable) {
  using enum ToggleButton::ToggleButtonState;
  toggle.SetState(isAvailable ? (isOn ? Selected : Default) : (isOn ? SelectedDisabled : DefaultDisabled));
}

}  // namespace

void BattleFooterScreen::OnInitialization() {
  InitializationUis({MenuButton, AutoButton, _freeButton, AutoQuestButton});
  _freeButton->Hide();
  InitializationUiAnimation();
  // The toggles show the game's state, and don't switch by themselves.
  AutoButton->FreezeInteraction = AutoQuestButton->FreezeInteraction = true;
  AutoButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { SwitchAutoMode(); });
  AutoQuestButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { StartAutoQuest(); });
  MenuButton->OnEnabledClickAsObservable().Subscribe(*this, [this] { BattleWindow()->ShowMenu(); });
  // There is a button for each speed, and all take the same step, as only the one of the present
  // speed is visible to be tapped.
  for (const ChangeSpeedComponent& speed : _changeSpeedComponents) {
    speed.Button->Initialization();
    speed.Button->OnEnabledClickAsObservable().Subscribe(*this, [this] { AdvanceSpeed(); });
  }
  UpdateSpeedComponent();
}

void BattleFooterScreen::OnShow() {
  // A second show while the bar is visible changes nothing; Hide lowers the flag again.
  if (std::exchange(IsVisible, true)) return;
  ShowUis({MenuButton, AutoButton, AutoQuestButton});
  UpdateAutoButton(true);
  UpdateAutoQuestButton(true);
  UpdateFreeButton();
  UpdateSpeedComponent();
  SlideButtons({_menuButtonTag, _autoQuestButtonTag, _autoButtonTag, _changeSpeedButtonTag}, true, {});
  BattleWindow()->EnableBackKey = true;
}

void BattleFooterScreen::Hide() {
  BattleWindow()->EnableBackKey = false;
  // Falls at once and not at the end of the slide, so an OnShow that comes in between still brings
  // the buttons back.
  IsVisible = false;
  SlideButtons({_changeSpeedButtonTag, _autoButtonTag, _autoQuestButtonTag, _menuButtonTag}, false,
               {*this, [this] { BattleScreenBase::Hide(); }});
}

void BattleFooterScreen::OnClose() {
  _animDisposable.Dispose();
  _animAutoQuestDisposable.Clear();
  _slideDelays.Clear();
  DisposeUiAnimation();
}

// Needs at least two tags: the first is played without a check for an empty list, and the callback
// hangs on the last one of the loop, which starts with the second.
void BattleFooterScreen::SlideButtons(const std::vector<std::string>& tags, bool isShow, engine::Callback callback) {
  // Drops what an earlier call still has waiting, or a Hide soon after OnShow would have later
  // buttons slide in again.
  _slideDelays.Clear();
  PlayUiAnimation(tags.front(), isShow);
  for (size_t i = 1; i < tags.size(); i++) {
    auto slide = [=, this, tag = tags[i], isLast = i + 1 == tags.size()] {
      PlayUiAnimation(tag, isShow, isLast ? callback : engine::Callback());
    };
    // With a _delay of 0.1 four buttons start at 0, 0.1, 0.2 and 0.3 seconds.
    _slideDelays.Add(BattleUtility::UnscaledDelayAction(_delay * i, slide, *this, false));
  }
}

bool BattleFooterScreen::IsAutoMode() const {
  // A forced auto wins over the player's choice, which stays stored in AutoMode.
  return Query()->IsForcedAutoSkill() || BattleStateController()->AutoMode.Value();
}

bool BattleFooterScreen::IsDisableAutoQuest() const { return Query()->IsNotAutoRound() || Query()->IsSabbath(); }

// The flag may be set in the shared data while this battle forbids the repetition; then it counts
// as off here.
bool BattleFooterScreen::IsAutoQuest() const { return !IsDisableAutoQuest() && Common::Data().IsAutoQuest(); }

// Sorts by range and not by exact value: with a normal speed of 1 and a high one of 3, a speed of
// 1.5 counts as Mid.
BattleFooterScreen::SpeedState BattleFooterScreen::CurrentSpeedState() {
  if (BattleUtility::GameSpeed() <= Define::Battle::Const::NormalSpeed) return SpeedState::Normal;
  return BattleUtility::GameSpeed() >= Define::Battle::Const::HighSpeed ? SpeedState::High : SpeedState::Mid;
}

void BattleFooterScreen::SwitchAutoMode() {
  // Inverts what the toggle shows. That equals AutoMode here, since a forced battle disables the
  // button and its click never arrives.
  BattleStateController()->AutoMode.Set(!AutoButton->IsSelected());
  UpdateAutoButton(true);
  // Battles with IsSabbath leave the setting alone, so a choice made there doesn't carry over to
  // the others.
  if (!Query()->IsSabbath()) Common::Setting().SettingData.BattleAutoMode = IsAutoMode();
}

void BattleFooterScreen::StartAutoQuest() {
  // The first time in such a battle the repetition begins only with the popup's OK; later taps go
  // straight to the flag.
  if (Query()->IsBoxGachaBossBattle() && !Common::Data().IsAlreadyAutoQuestInfo) return ShowAutoQuestPopup();
  Common::Data().SetIsAutoQuest(true);
}

void BattleFooterScreen::ShowAutoQuestPopup() {
  namespace Texts = Define::Battle::TextContent;
  BattleController()->BattleTimeScaleController()->Pause();
  // Marked when the popup opens, not when it is confirmed.
  Common::Data().IsAlreadyAutoQuestInfo = true;
  // Resumes the battle that was paused above; nothing else in this class does so.
  auto start = [this] {
    BattleController()->BattleTimeScaleController()->Resume();
    Common::Data().SetIsAutoQuest(true);
  };
  Common::PopUp().Info(Texts::Replace(Texts::BoxGachaAutoQuestInfo), {*this, start}, true).Show();
}

// While the player chooses, the others hear of the new speed only with the next state.
void BattleFooterScreen::AdvanceSpeed() {
  using namespace Define::Battle::Const;
  // Indexed by SpeedState, so the entries must follow the order of that enum: Mid has index 1 and
  // leads to HighSpeed, High has index 2 and leads back to NormalSpeed.
  constexpr float After[] = {MidSpeed, HighSpeed, NormalSpeed};
  bool isChoosing = BattleStateController()->IsIn(::BattleStateController::StateName::SkillSelect);
  BattleUtility::SetGameSpeed(After[static_cast<int>(CurrentSpeedState())],
                              {.CallNotifyChangeSpeedMethod = false, .ImmediatelyNotify = !isChoosing});
  UpdateSpeedComponent();
}

BattleFooterScreen& BattleFooterScreen::SetAutoAndSpeed(bool isAuto, float speed) {
  if (_isTutorial) return *this;
  BattleStateController()->AutoMode.Set(isAuto);
  UpdateAutoButton(true);
  // Notifies at once, even during the skill choice, unlike a tap on the speed button.
  BattleUtility::SetGameSpeed(speed, {.ImmediatelyNotify = true});
  UpdateSpeedComponent();
  return *this;
}

void BattleFooterScreen::SetAvailableButtons(bool available) {
  // The tutorial's lock stays as it is, and the menu can't be switched off through here either.
  if (_isTutorial) return;
  UpdateAutoButton(available);
  UpdateAutoQuestButton(available);
  for (const ChangeSpeedComponent& speed : _changeSpeedComponents) speed.Button->SetInteractable(available);
  SetAvailableMenuButton(available);
}

void BattleFooterScreen::SetAvailableMenuButton(bool available) {
  MenuButton->SetInteractable(available);
  BattleWindow()->EnableBackKey = available;
}

void BattleFooterScreen::SetTutorialFooterButtons() {
  // Must come before the Update calls below, which read it to disable their buttons.
  _isTutorial = true;
  _tutorialFooterButtonTouchArea->SetActive(true);
  MenuButton->SetInteractable(true);
  UpdateAutoButton(false);
  UpdateAutoQuestButton(false);
  UpdateSpeedComponent();
}

void BattleFooterScreen::UpdateSpeedComponent() {
  for (const ChangeSpeedComponent& speed : _changeSpeedComponents) {
    // Outside the tutorial this makes the speed buttons usable again, even after
    // SetAvailableButtons(false), so the order of the two calls matters.
    speed.Button->SetInteractable(!_isTutorial);
    speed.Button->SetVisible(speed.State == CurrentSpeedState());
  }
}

void BattleFooterScreen::UpdateAutoButton(bool available) {
  // Forced to auto or forced to manual, the player can't change it; only the first also shows the
  // toggle as on.
  bool isForced = Query()->IsForcedAutoSkill() || Query()->IsForcedManualSkill();
  SetToggle(*AutoButton, IsAutoMode() && !_isTutorial, available && !_isTutorial && !isForced);
}

void BattleFooterScreen::UpdateAutoQuestButton(bool available) {
  SetToggle(*AutoQuestButton, IsAutoQuest() && !_isTutorial, available && !_isTutorial && !IsDisableAutoQuest());
}

void BattleFooterScreen::UpdateFreeButton() {
  bool isStatic = BattleUtility::CameraMode() == Define::Battle::CameraMode::Static;
  engine::Ref<BattleFreeCameraController> camera = BattleController()->FreeCameraController();
  bool isFree = camera && camera->IsActive();
  // An active free camera keeps the toggle available in any camera mode, while an inactive one
  // needs the static mode.
  SetToggle(*_freeButton, isFree, isFree || isStatic);
  if (UiAnimation* entry = FindUiAnimation(_freeButtonTag)) {
    // Puts the button straight to one end of its slide, without playing it.
    entry->RectTransform->SetAnchoredPosition(isStatic ? entry->EndPosition : entry->StartPosition);
  }
}

// The end of each run calls this method again, so the effect loops until it is stopped. With a
// distance of 200 a share of 0.5 stands at x 100.
void BattleFooterScreen::PlayAutoButtonAnimation() {
  StopAutoButtonAnimation();
  if (!_animRectTransform) return;
  auto move = [this](float share) { _animRectTransform->SetAnchoredPosition({_animDistance * share, 0}); };
  // No clock is named, so it runs on the fixed steps and rests while the battle is paused.
  _animDisposable = HudTween{_animDuration, _animEasingKind}.Play(*this, move, [this] { PlayAutoButtonAnimation(); });
}

void BattleFooterScreen::StopAutoButtonAnimation() {
  _animDisposable.Dispose();
  if (_animRectTransform) _animRectTransform->SetAnchoredPosition({});
}

BattleFooterScreen& BattleFooterScreen::PlayAutoQuestButtonAnimation() {
  UpdateAutoQuestButton(true);
  if (!_animAutoQuestTransform) return *this;
  // Turns by a fixed angle per frame, so the pace follows the frame rate: 2 degrees make 120 in 60
  // frames. The slot holds one subscription, and a second call doesn't double the turn.
  _animAutoQuestDisposable.Subscribe(engine::EveryFrame(), *this, [this] {
    engine::Quat step = engine::Quat::FromEuler({0, 0, -_animAutoQuestAnglePerFrame});
    _animAutoQuestTransform->SetLocalRotation(_animAutoQuestTransform->LocalRotation() * step);
  });
  return *this;
}

void BattleFooterScreen::StopAutoQuestButtonAnimation() {
  _animAutoQuestDisposable.Clear();
  if (_animAutoQuestTransform) _animAutoQuestTransform->SetLocalRotation({});
  // Painted directly, because UpdateAutoQuestButton would show it as on while the flag in the data
  // is still set.
  SetToggle(*AutoQuestButton, false, !_isTutorial && !IsDisableAutoQuest());
}

engine::Ref<BattleEventPointScreen> BattleFooterScreen::PointScreen() { return GetScreen<BattleEventPointScreen>(); }

engine::Ref<BattleTowerInfoPanel> BattleFooterScreen::TowerPanel() { return GetScreen<BattleTowerInfoPanel>(); }

engine::Ref<BattleRemainTurnPanel> BattleFooterScreen::RemainTurnPanel() { return GetScreen<BattleRemainTurnPanel>(); }

// Shares its class with PointScreen, so it has to be asked for by name.
engine::Ref<BattleEventPointScreen> BattleFooterScreen::TotalDamagePanel() {
  return GetScreen<BattleEventPointScreen>("battle_total_damage_panel");
}

// The first matching kind decides. The order of the list is the order of showing, and
// HideEventPanel reverses it.
std::vector<engine::Ref<BattlePanelBase>> BattleFooterScreen::EventPanels() {
  const BattleQuery& battle = *Query();
  if (battle.IsNymphEvent()) return {PointScreen()};
  if (battle.IsTowerEvent()) return {TowerPanel()};
  if (battle.IsRaidBattle()) return {RemainTurnPanel(), TotalDamagePanel()};
  if (battle.IsBoxGachaBossBattle()) return {RemainTurnPanel()};
  return {};
}

BattleFooterScreen& BattleFooterScreen::ShowEventPanel(engine::Callback callback) {
  PlayEventPanels(EventPanels(), true, std::move(callback));
  return *this;
}

BattleFooterScreen& BattleFooterScreen::HideEventPanel(engine::Callback callback) {
  auto panels = EventPanels();
  std::ranges::reverse(panels);
  PlayEventPanels(panels, false, std::move(callback));
  return *this;
}

void BattleFooterScreen::PlayEventPanels(const std::vector<engine::Ref<BattlePanelBase>>& panels, bool isShow,
                                         engine::Callback callback) {
  for (size_t i = 0; i < panels.size(); i++) {
    // Copies all it needs, since later panels play after this call has returned. Only the last one
    // passes the end on to the callback.
    auto play = [=, panel = panels[i], isLast = i + 1 == panels.size()] {
      auto done = isShow ? panel->ShowEventPanel() : panel->HideEventPanel();
      if (isLast) done.Subscribe(*panel, [callback] { callback(); });
    };
    // The first panel starts within the call, the second 0.15 seconds later. An empty list never
    // gets here.
    if (i == 0) {
      play();
    } else {
      BattleUtility::DelayAction(EventPanelDelay * i, play, *panels[i], false);
    }
  }
}
