#include "game/battle/hud/bars/BattleOverScreen.h"

#include "engine/text/RichText.h"
#include "engine/ui/Button.h"
#include "game/core/define/Battle.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"

REGISTER(BattleOverScreen);

void BattleOverScreen::OnInitialization() {
  _autoText->OnClick().Subscribe(*this, [] { Common::Data().SetIsAutoQuest(false); });
  SetVisibleAutoText(false);
  _mainCaption->SetText(Define::Battle::TextContent::AutoQuestMainCaption);
  _subCaption->SetText(Define::Battle::TextContent::AutoQuestSubCaptionMobile);
}

void BattleOverScreen::SetVisibleAutoText(bool visible) { _autoText->SceneObject()->SetActive(visible); }
