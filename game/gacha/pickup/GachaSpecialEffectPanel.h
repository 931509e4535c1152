/*
 * Declares a panel with two effect lines, each with its own background, inside one container that
 * is shown or hidden as a whole.
 */
#pragma once
#include "game/card/fwd.h"
#include "game/framework/component/SimplePanel.h"

// What a pickup earns in an event.
class GachaSpecialEffectPanel : public SimplePanel {
public:
  // Nothing shows without a first description.
  void SetData(const engine::Rec<CorvaneServer::CardSpecialEffectCardResponse>& effect);

private:
  engine::Ref<engine::SceneObject> _container, _effect1Bg, _effect2Bg;
  engine::Ref<SpecialEffectCardIcon> _icon;
  engine::Ref<engine::TextGraphic> _eventIconText, _eventNameText, _effect1Text, _effect2Text;
  // Colour parts run from 0 to 1, so 234 of 255 is about 0.92 and 2 of 255 about 0.01.
  engine::Color _goldTextColor{234 / 255.f, 1, 2 / 255.f, 1};
  FIELDS_ON(SimplePanel, _container, _effect1Bg, _effect2Bg, _icon, _eventIconText, _eventNameText, _effect1Text,
            _effect2Text, _goldTextColor)
};
