#pragma once
#include "game/framework/window/ScreenBase.h"

class BoxGachaEventAllLineupPopup;
class BoxGachaEventCurrentLineupPopup;
class BoxGachaEventGachaResultPopup;
class BoxGachaEventSpecialEffectCardInfoPopup;
class QuestEventCautionPopup;

class BoxGachaEventPopupScreen : public ScreenBase {
public:
  // Templates, until they have been made.
  engine::Ref<::BoxGachaEventGachaResultPopup> BoxGachaEventGachaResultPopup;
  engine::Ref<::QuestEventCautionPopup> QuestEventCautionPopup;
  engine::Ref<::BoxGachaEventCurrentLineupPopup> BoxGachaEventCurrentLineupPopup;
  engine::Ref<::BoxGachaEventAllLineupPopup> BoxGachaEventAllLineupPopup;
  engine::Ref<::BoxGachaEventSpecialEffectCardInfoPopup> BoxGachaEventSpecialEffectCardInfoPopup;

  void OnInitialization() override;
  // With the current lineup, which may lie over it.
  void HideResultPopup();
  // Of the stored draw. Ends when all is uncovered.
  engine::Routine ShowResultPopup();

  FIELDS_ON(ScreenBase, BoxGachaEventGachaResultPopup, QuestEventCautionPopup, BoxGachaEventCurrentLineupPopup,
            BoxGachaEventAllLineupPopup, BoxGachaEventSpecialEffectCardInfoPopup)
};
