/*
 * Plays the flash and the recovered amount together, and returns to a hidden rest state when the
 * flash is over.
 */
#include "game/services/item/ItemStaminaAnimation.h"

#include "engine/animation/ClipPlayer.h"
#include "engine/stream/Sources.h"
#include "engine/text/TextGraphic.h"
#include "engine/ui/Image.h"

REGISTER(ItemStaminaAnimation);

void ItemStaminaAnimation::OnInitialization() {
  // Read before Rest, which writes this colour back to the image.
  _gaugeColor = _staminaGaugeImage->Color();
  Rest();
}

void ItemStaminaAnimation::Play(int healValue) {
  _valueText->SetText("+" + std::to_string(healValue));
  _staminaGaugeImage->SetColor(engine::Color::White());
  for (auto& player : {_gaugeFlash, _valuePopup}) {
    player->SceneObject()->SetActive(true);
    player->Stop();
    player->Play();
  }
  // The length of the flash's clip alone sets the end; the amount is hidden then too.
  _end.Subscribe(engine::Timer(_gaugeFlash->DefaultClip()->Length()), *this, [this] { Rest(); });
}

void ItemStaminaAnimation::Rest() {
  _gaugeFlash->SceneObject()->SetActive(false);
  _valuePopup->SceneObject()->SetActive(false);
  _staminaGaugeImage->SetColor(_gaugeColor);
}
