#pragma once
#include "game/battle/hud/bars/BattleScreenBase.h"
#include "game/widgets/fwd.h"

class BattleEventPointScreen;
class BattlePanelBase;
class BattleRemainTurnPanel;
class BattleTowerInfoPanel;

// The player's controls of a battle, and the panels of special battles above them. It changes the running game only;
// the settings are stored when the battle ends.
class BattleFooterScreen : public BattleScreenBase {
public:
  enum class SpeedState { Normal, Mid, High };
  // Only that of the present speed is seen.
  struct ChangeSpeedComponent {
    SpeedState State{};
    engine::Ref<SimpleButton> Button;
    FIELDS(State, Button)
  };

  engine::Ref<ToggleButton> AutoQuestButton, AutoButton;
  engine::Ref<SimpleButton> MenuButton;
  bool IsVisible = false;

  using BattleScreenBase::Hide;
  void OnInitialization() override;
  void OnShow() override;
  // It is gone when its buttons have slid out.
  void Hide() override;
  void OnClose() override;

  engine::Ref<BattleEventPointScreen> PointScreen();
  engine::Ref<BattleTowerInfoPanel> TowerPanel();
  engine::Ref<BattleRemainTurnPanel> RemainTurnPanel();
  engine::Ref<BattleEventPointScreen> TotalDamagePanel();
  // Those that this kind of battle has. With none the callback never comes.
  BattleFooterScreen& ShowEventPanel(engine::Callback callback = {});
  BattleFooterScreen& HideEventPanel(engine::Callback callback = {});

  bool IsAutoMode() const;
  bool IsDisableAutoQuest() const;
  bool IsAutoQuest() const;
  static SpeedState CurrentSpeedState();

  BattleFooterScreen& SetAutoAndSpeed(bool isAuto, float speed);
  // With the back key, as the next one.
  void SetAvailableButtons(bool available);
  void SetAvailableMenuButton(bool available);
  // Only the menu can be used from now on.
  void SetTutorialFooterButtons();

  void PlayAutoButtonAnimation();
  void StopAutoButtonAnimation();
  BattleFooterScreen& PlayAutoQuestButtonAnimation();
  void StopAutoQuestButtonAnimation();

private:
  void SwitchAutoMode();
  // Only the over screen and the back key end it.
  void StartAutoQuest();
  void ShowAutoQuestPopup();
  void AdvanceSpeed();

  void UpdateSpeedComponent();
  void UpdateAutoButton(bool available);
  void UpdateAutoQuestButton(bool available);
  void UpdateFreeButton();
  // One after another; the callback comes with the end of the last.
  void SlideButtons(const std::vector<std::string>& tags, bool isShow, engine::Callback callback);
  std::vector<engine::Ref<BattlePanelBase>> EventPanels();
  void PlayEventPanels(const std::vector<engine::Ref<BattlePanelBase>>& panels, bool isShow, engine::Callback callback);

  float _animAutoQuestAnglePerFrame = 0;
  std::vector<ChangeSpeedComponent> _changeSpeedComponents;
  std::string _autoQuestButtonTag, _autoButtonTag, _menuButtonTag, _changeSpeedButtonTag;
  float _delay = 0;  // real seconds between two buttons
  engine::Ref<engine::Transform> _animAutoQuestTransform;
  engine::Ref<engine::RectTransform> _animRectTransform;  // runs through the auto button
  float _animDistance = 0, _animDuration = 0;
  EasingUtility::EasingKind _animEasingKind{};
  engine::Ref<ToggleButton> _freeButton;
  std::string _freeButtonTag;
  engine::Ref<engine::SceneObject> _tutorialFooterButtonTouchArea;

  engine::Subscription _animDisposable;
  engine::SubscriptionSlot _animAutoQuestDisposable;
  engine::Subscriptions _slideDelays;
  bool _isTutorial = false;
  FIELDS_ON(BattleScreenBase, AutoQuestButton, _animAutoQuestAnglePerFrame, AutoButton, MenuButton,
            _changeSpeedComponents, _autoQuestButtonTag, _autoButtonTag, _menuButtonTag, _changeSpeedButtonTag, _delay,
            _animAutoQuestTransform, _animRectTransform, _animDistance, _animDuration, _animEasingKind, _freeButton,
            _freeButtonTag, _tutorialFooterButtonTouchArea)
};
ENUM_NAMES(BattleFooterScreen::SpeedState, Normal, Mid, High)
