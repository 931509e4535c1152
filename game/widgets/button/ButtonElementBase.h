#pragma once
#include "engine/math/Color.h"
#include "game/framework/component/ComponentUiBase.h"
#include "game/widgets/fwd.h"

// A part of a button that is painted by what the pointer does.
class ButtonElementBase : public ComponentUiBase {
public:
  enum class PointerState { Default, Hover, Press };

  struct PointerPallet {
    engine::Color DefaultColor, OnHoverColor, OnPressColor;
    FIELDS(DefaultColor, OnHoverColor, OnPressColor)
  };
  // With those of a label's first character.
  struct InitialPointerPallet : PointerPallet {
    engine::Color DefaultInitialColor, OnHoverInitialColor, OnPressInitialColor;
    FIELDS_ON(PointerPallet, DefaultInitialColor, OnHoverInitialColor, OnPressInitialColor)
  };
  struct ImagePointerPallet : PointerPallet {
    engine::Ref<engine::Sprite> PointerSprite;
    FIELDS_ON(PointerPallet, PointerSprite)
  };

  bool IsAnimation = true;  // colours fade
  engine::Rx<PointerState> PointerProperty;

  PointerState Pointer() const { return PointerProperty.Value(); }
  void SetPointer(PointerState pointer) { PointerProperty.Set(pointer); }

  // At once.
  virtual void SwitchPointerColor(engine::Graphic& graphic, const PointerPallet& pallet);
  void SwitchImagePointerColor(engine::Image& image, const ImagePointerPallet& pallet);
  // The text with markup: its first character in one colour, the rest in another.
  std::string GetRichText(const std::string& text, const InitialPointerPallet& pallet) const;

protected:
  engine::Color ColorOf(const PointerPallet& pallet) const;

private:
  FIELDS_ON(ComponentUiBase, IsAnimation)
};
ENUM_NAMES(ButtonElementBase::PointerState, Default, Hover, Press)
