#pragma once
#include "game/card/parts/ArousalIconHolder.h"

// A card's name, rarity, level and limit breaks inside another component. A layout may leave out any part.
class CardStatusHolder {
public:
  engine::Ref<engine::TextGraphic> CardName, Rarity, CurrentLevel, MaxLevel;
  engine::Ref<::ExpGauge> ExpGauge;
  engine::Ref<ActiveText> ExpPercent;

  // Without a card it stays as it is.
  void SetData(const CardRecord& card);
  void Clear();
  void SetArousalCountWithAnimation(engine::Component& owner, int count, engine::Callback callback = {}) {
    _asousalIcons.SetArousalCountWithAnimation(owner, count, std::move(callback));
  }

private:
  ArousalIconHolder _asousalIcons;
  engine::Ref<ElementIcon> _elementIcon;
  FIELDS(CardName, Rarity, CurrentLevel, MaxLevel, ExpGauge, ExpPercent, _asousalIcons, _elementIcon)
};
