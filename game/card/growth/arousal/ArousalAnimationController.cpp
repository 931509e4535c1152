/*
 * Picks one of four animators by the rarity and limit breaks of the result card, fills the name
 * panels below it and shows it for most of its clip.
 */
#include "game/card/growth/arousal/ArousalAnimationController.h"

#include "engine/animation/Animator.h"
#include "game/card/detail/CardDetailNamePanel.h"
#include "game/core/define/Card.h"
#include "game/framework/component/Hold.h"
#include "game/net/records/Cards.h"
#include "game/net/records/Kinds.h"

REGISTER(ArousalAnimationController);

engine::Routine ArousalAnimationController::Play(CardRecord resultCard) {
  bool isMax = resultCard->ArousalCount == Define::Card::ArousalMax;
  bool isUr = resultCard->Rarity == CorvaneServer::RarityKind::UR;
  engine::Ref<engine::Animator> animator =
      isUr ? (isMax ? _urArousalMax : _urArousal) : (isMax ? _normalArousalMax : _normalArousal);
  // The panels are filled before the object is activated, so the former card does not appear.
  for (auto& card : animator->SceneObject()->GetBelow<CardDetailNamePanel>(true)) {
    card->Initialization();
    card->SetData(resultCard);
  }
  Hold shown = Hold::Active(animator->SceneObject());
  animator->Restart();
  // A clip of 3.5 seconds is awaited for 2.5; one shorter than a second is not awaited at all,
  // rather than for a negative time.
  co_await engine::Seconds(std::max(animator->FirstClipLength() - 1, 0.0f));
}

void ArousalAnimationController::HideAllAnimators() {
  for (auto& animator : {_normalArousal, _normalArousalMax, _urArousal, _urArousalMax})
    animator->SceneObject()->SetActive(false);
}
