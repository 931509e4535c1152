#pragma once
#include "game/battle/hud/bars/BattleScreenBase.h"
#include "game/battle/hud/select/BattleSkillSelectPanel.h"
#include "game/battle/hud/select/TargetKinds.h"

class BattleCharacterFacePanel;
class BattleSkillSelectController;
class SkillTargetSelector;
class TargetCircleComponent;

// Where the player chooses a skill and then a target: a panel for each ally, the row of portraits, the marks on the
// units. The camera drifts while no skill is chosen.
class BattleSkillSelectScreen : public BattleScreenBase {
public:
  enum class SelectStatus { None, ActiveTurn, SelectingSkill, SelectingTarget };
  // Of a puppet's outline.
  struct BlinkSettings {
    SelectStatus Status{};
    engine::Color Color;
    float StartWidth = 0, MinWidth = 0, MaxWidth = 0, Speed = 0;
    FIELDS(Status, Color, StartWidth, MinWidth, MaxWidth, Speed)
  };

  void OnInitialization() override;
  void OnShow() override;
  void OnHide() override;
  void OnClose() override;

  const engine::Ref<BattleCharacterFacePanel>& CharacterFacePanel() const { return _characterFacePanel; }
  engine::Ref<BattleSkillSelectController> SkillSelectController() const;
  // None for a rival.
  engine::Ref<BattleSkillSelectPanel> PanelOf(const BattlePawn& pawn) const;

  // The row of the targets; none while no skill is chosen.
  engine::Ref<engine::RectTransform> PortraitsInSight() const;

  // Once a battle, with the allies.
  BattleSkillSelectScreen& SelectorInitialization(const BattleRecords::Units& units);
  // Once a wave, with all its units.
  BattleSkillSelectScreen& SkillTargetUnitInitialization(const BattleRecords::Units& units);
  // Null closes the one that is open.
  BattleSkillSelectScreen& SetActivePanel(const BattlePawn& pawn);
  // For the tutorial: the acting ally can use only that skill.
  BattleSkillSelectScreen& ApplyLimit(int limitIndex);

  BattleSkillSelectScreen& ShowActionCircle(const BattlePawn& pawn);
  BattleSkillSelectScreen& HideActionCircle();
  BattleSkillSelectScreen& ShowTargetCircle(const BattlePawns& targets);
  BattleSkillSelectScreen& HideTargetCircle();
  BattleSkillSelectScreen& StartTargetBlink(SelectStatus status, const BattlePawns& targets);
  BattleSkillSelectScreen& StopTargetBlink();
  BattleSkillSelectScreen& StopTargetBlink(const BattlePawns& targets);
  // Whom the chosen skill may reach when this one is tapped.
  BattlePawns GetTargetUnit(const BattlePawn& currentTargetPawn) const;
  BattleSkillSelectScreen& HideTargetSelector();
  BattleSkillSelectScreen& HideTargetSelectorAndStopBlink();

  BattleSkillSelectScreen& StartSidereonMode();
  BattleSkillSelectScreen& StopSidereonMode();

private:
  struct UnitSelector {
    engine::Ref<BattleSkillSelectPanel> Panel;
    bool IsVisible = false;  // from the end of the opening slide until it is closed
  };

  void OpenPanel(const BattlePawn& pawn);
  void ClosePanels();
  void SlideOut();
  void OnSkillSelected(const BattleSkillSelectPanel& panel);
  BattlePawns CandidatesOf(TargetKinds::Kind targetKind) const;
  void SetTargetSelector(const BattleSkillSelectPanel& panel);
  void MarkTargets(int unitId);
  void ClearTargetMarks();
  void ChooseTarget(int unitId);
  void PutAway(const engine::Ref<TargetCircleComponent>& circle);

  engine::Ref<BattleSkillSelectPanel> _panelTemplate;
  engine::Ref<engine::RectTransform> _panelParent;
  engine::Ref<engine::RectTransform> _skillTargetBaseRect;  // stands over the chosen skill; the portraits grow from it
  engine::Ref<SkillTargetSelector> _skillTargetSelector;
  std::vector<BlinkSettings> _blinkSettingses;
  engine::Ref<TargetCircleComponent> _actionCircleTemplate, _targetCircleTemplate;
  engine::Ref<BattleCharacterFacePanel> _characterFacePanel;

  std::map<int, UnitSelector> _unitSelectorList;  // by unit
  BattlePawn _activePawn;
  engine::Ref<TargetCircleComponent> _actionCircle;
  std::vector<engine::Ref<TargetCircleComponent>> _targetCircles;
  BattlePawns _currentTargets;
  TargetKinds::Kind _currentTargetKind{};
  FIELDS_ON(BattleScreenBase, _panelTemplate, _panelParent, _skillTargetBaseRect, _skillTargetSelector,
            _blinkSettingses, _actionCircleTemplate, _targetCircleTemplate, _characterFacePanel)
};
ENUM_NAMES(BattleSkillSelectScreen::SelectStatus, None, ActiveTurn, SelectingSkill, SelectingTarget)
