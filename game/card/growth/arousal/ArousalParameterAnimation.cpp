/*
 * Sets the level and the three parameters before and after a limit break side by side, then shows
 * them with a clip. SetData returns the object, so the showing can be chained to it.
 */
#include "game/card/growth/arousal/ArousalParameterAnimation.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/text/TextGraphic.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Common.h"

REGISTER(ArousalParameterAnimation);

ArousalParameterAnimation& ArousalParameterAnimation::SetData(const CardRecord& baseCard,
                                                              const CardRecord& resultCard) {
  _currentLevelText->SetText(std::to_string(baseCard->Lv->Lv));
  _afterLevelText->SetText(std::to_string(resultCard->Lv->Lv));
  _maxLevelText->SetText(std::to_string(baseCard->Lv->MaxLv));
  _currentTextHolder.SetValue({baseCard->Mhp, baseCard->Atk, baseCard->Def});
  _afterTextHolder.SetValue({resultCard->Mhp, resultCard->Atk, resultCard->Def});
  return *this;
}

void ArousalParameterAnimation::ShowWithAnimation() {
  Show();
  // Stopped first, so that a clip still running starts over.
  _animation->Stop();
  _animation->Play();
}
