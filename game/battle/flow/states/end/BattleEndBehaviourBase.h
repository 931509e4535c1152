#pragma once
#include "game/battle/flow/states/BattleStateBase.h"

class BattleDefeatDirectionController;

// The steps that all endings share. None of them leads to another state: the result window takes over.
class BattleEndBehaviourBase : public BattleStateBase {
public:
  void OnStateBegin() override;

protected:
  // Auto mode and speed are kept for the next battle; after an auto quest the player's own are put back.
  engine::Routine SaveSettingsExcludeAutoQuest() { return SaveSettings(/*keepsForcedAutoMode=*/false); }
  engine::Routine SaveSettings(bool keepsForcedAutoMode);
  // Normal speed, the music of that place, and no HUD.
  void CloseField(const char* bgmLocation);
  const char* LoseBgm() const;
  void RecordClearTime();
  // Whoever has withdrawn does not see the winning blow any more, but it counts.
  void CountUnseenVictory();
  // Gives the battle up, unless the server has closed it already.
  engine::Routine Retire();

  engine::Routine PlayVictory();
  engine::Routine PlayCaption(engine::Ref<BattleDefeatDirectionController> direction);
  template <class Kind>
  void PlayResultReward(Kind resultKind) {
    HandOver(static_cast<int>(resultKind));
  }

private:
  // The player may have given up in the middle of an opening or a skill.
  void StopField();
  void HandOver(int resultKind);
  // A slow machine takes a while to show the result. Until then the caption stays, or the field would light up.
  engine::Routine LeaveCaptionTo(engine::Ref<engine::SceneObject> result);

  engine::Ref<BattleDefeatDirectionController> _caption;
  FIELDS_ON(BattleStateBase)
};
