#pragma once
#include "game/battle/flow/data/BattleStatus.h"
#include "game/framework/component/SimplePanel.h"

class BattleSkillSelectButton;

// The row of one ally's skills, kept for the whole battle.
class BattleSkillSelectPanel : public SimplePanel {
public:
  using SkillStates = std::vector<engine::Rec<CorvaneServer::BattleUnitSkillStateResponse>>;

  struct SkillData {
    BattleStatus::ActiveSkill SkillInfo;
    int RecastTurn = 0;  // until it can be used again
    engine::Ref<BattleSkillSelectButton> SkillButton;
    engine::Rx<bool> IsFullMask;  // sealed
  };
  // Null for none.
  using Skill = std::shared_ptr<SkillData>;

  engine::Subject<Skill> SelectingSkillSubject;
  std::vector<Skill> SkillDataList;
  Skill SelectingSkillInfo;
  int UnitId = 0;

  void OnInitialization() override { SetSelectedArrow(false, {}); }
  void OnClose() override;

  bool IsSelecting() const { return SelectingSkillInfo != nullptr; }
  engine::Vec2 ArrowAnchoredPosition() const;

  BattleSkillSelectPanel& SetSkillData(int unitId, const std::vector<BattleStatus::ActiveSkill>& activeSkillList);
  BattleSkillSelectPanel& UpdateSkillData(const SkillStates& skillStateList);
  // They rise from the first on and sink from the last on.
  BattleSkillSelectPanel& ShowSkills();
  BattleSkillSelectPanel& HideSkills(engine::Callback callback);

  // Seals the passive skill.
  BattleSkillSelectPanel& ApplyOblivion();
  // Seals the commands that have to cool down.
  BattleSkillSelectPanel& ApplySilence();
  BattleSkillSelectPanel& ApplyNormal();
  // Seals all but one.
  BattleSkillSelectPanel& ApplyLimit(int limitIndex);

  BattleSkillSelectPanel& SetSelecting(const Skill& skillData, bool isSelecting);
  BattleSkillSelectPanel& SetSelectedArrow(bool visible, engine::Vec2 position);

private:
  engine::Ref<BattleSkillSelectButton> _skillButtonTemplate;
  engine::Ref<engine::RectTransform> _parentRect;
  engine::Ref<engine::RectTransform> _selectedArrow;
  engine::Vec2 _selectedArrowOffset;
  engine::Vec2 _skillButtonSize;
  float _margin = 0;
  engine::Subscription _arrowDisposable;
  FIELDS_ON(SimplePanel, _skillButtonTemplate, _parentRect, _selectedArrow, _selectedArrowOffset, _skillButtonSize,
            _margin)
};
