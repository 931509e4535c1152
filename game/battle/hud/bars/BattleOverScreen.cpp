/*
 * Runs the layer that shows while quests repeat. At setup it ties two ways of stopping, a click on
 * the auto text and the Escape key, to one action that clears the auto quest flag in the shared
 * data. The auto text starts hidden, and other code shows it and moves or hides the sign.
 */
#include "game/battle/hud/bars/BattleOverScreen.h"

#include "engine/input/Input.h"
#include "engine/stream/Sources.h"
#include "engine/text/RichText.h"
#include "engine/ui/Button.h"
#include "engine/ui/Reach.h"
#include "game/core/define/Battle.h"
#include "game/data/DataManager.h"
#include "game/framework/Common.h"
#include "game/widgets/fit/FollowScreen.h"

REGISTER(BattleOverScreen);

void BattleOverScreen::OnInitialization() {
  auto stop = [] { Common::Data().SetIsAutoQuest(false); };
  _autoText->OnClick().Subscribe(*this, stop);
  // Polled every frame, so the key counts only while the auto text can be reached.
  auto isBackKey = [this] {
    return engine::Input::KeyDown(engine::Key::Escape) && engine::IsInReach(*_autoText->SceneObject());
  };
  engine::EveryFrame().Where(isBackKey).Subscribe(*this, stop);
  SetVisibleAutoText(false);
  _mainCaption->SetText(Define::Battle::TextContent::AutoQuestMainCaption);
  _subCaption->SetText(Define::Battle::TextContent::AutoQuestSubCaptionMobile);
}

void BattleOverScreen::SetVisibleAutoText(bool visible) { _autoText->SceneObject()->SetActive(visible); }

void BattleOverScreen::HideSign() { _sign->SceneObject()->SetActive(false); }

void BattleOverScreen::ShowSignInCorner() {
  constexpr float aboveTimes = 88, resultHeight = 1112;  // a tall result has its times below
  const float rest = std::max(RectTransform()->Rect().Height - resultHeight, 0.0f);  // half of it lies below the result
  // In a tall window 1312 high, rest is 200 and the sign sits at 88 + 100 = 188.
  _sign->SetAnchoredPosition({-8, IsTallWindow() ? aboveTimes + rest / 2 : 8});
  _sign->SceneObject()->SetActive(true);
}
