#pragma once
#include <array>

#include "engine/ui/Image.h"
#include "game/widgets/button/StateButtonElement.h"

// An element that paints a picture or text, its own or the one beside it, in the colour set of the button's state.
template <class TElement, class TGraphic, class TPallet>
class ButtonElementGraphic : public TElement {
public:
  using ButtonState = typename TElement::ButtonState;
  using PointerState = ButtonElementBase::PointerState;

  void Initialization() override {
    if (this->Initialized) return;
    TElement::Initialization();
    this->StateProperty.Subscribe(*this, [this] {
      SwitchPallet();
      Paint();
    });
    PointerChanges().Subscribe(*this, [this] { this->SwitchPointerColor(*Graphic(), *_currentPallet); });
  }
  void Refresh() override {
    TElement::Refresh();
    Graphic()->SetColor(PalletOf(ButtonState::Default).DefaultColor);
  }
  // Takes the set of the state without painting.
  void SwitchPallet() { _currentPallet = &PalletOf(this->State()); }

protected:
  // With the sprite, if the set has one.
  void Paint() {
    if constexpr (std::is_same_v<TPallet, ButtonElementBase::ImagePointerPallet>) {
      this->SwitchImagePointerColor(*Graphic(), *_currentPallet);
    } else {
      this->SwitchPointerColor(*Graphic(), *_currentPallet);
    }
  }
  virtual engine::Stream<PointerState> PointerChanges() { return this->PointerProperty; }
  TPallet& PalletOf(ButtonState state) { return _pallets[static_cast<int>(state)]; }
  const engine::Ref<TGraphic>& Graphic() {
    if (!_graphic) _graphic = this->SceneObject()->template Get<TGraphic>();
    return _graphic;
  }

  engine::Ref<TGraphic> _graphic;
  std::array<TPallet, std::is_same_v<ButtonState, SimpleButtonState> ? 2 : 4> _pallets;

private:
  const TPallet* _currentPallet = &_pallets[0];
  FIELDS_ON(TElement)
};

// The same for pictures, which change their sprites too.
template <class TElement>
class ButtonElementImage : public ButtonElementGraphic<TElement, engine::Image, ButtonElementBase::ImagePointerPallet> {
  using Base = ButtonElementGraphic<TElement, engine::Image, ButtonElementBase::ImagePointerPallet>;

public:
  const engine::Ref<engine::Image>& Image() { return this->Graphic(); }
  // From now on it shows its present sprite in every state: for what has been loaded into a button.
  void ApplyAllPalletSprite() { SetAllSprites(Image()->Sprite()); }
  void OnRemove() override { SetAllSprites({}); }

private:
  void SetAllSprites(const engine::Ref<engine::Sprite>& sprite) {
    for (auto& pallet : this->_pallets) pallet.PointerSprite = sprite;
  }
  FIELDS_ON(Base)
};
