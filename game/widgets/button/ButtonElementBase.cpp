/*
 * Turns the pointer's state into one colour of a palette and puts it on a graphic, an image or the
 * markup of a label. ColorOf makes the choice for all of them, so a new pointer state is added
 * there.
 */
#include "game/widgets/button/ButtonElementBase.h"

#include "engine/text/Utf16.h"
#include "engine/ui/Image.h"

void ButtonElementBase::SwitchPointerColor(engine::Graphic& graphic, const PointerPallet& pallet) {
  graphic.SetColor(ColorOf(pallet));
}

void ButtonElementBase::SwitchImagePointerColor(engine::Image& image, const ImagePointerPallet& pallet) {
  SwitchPointerColor(image, pallet);
  image.SetSprite(pallet.PointerSprite);
}

engine::Color ButtonElementBase::ColorOf(const PointerPallet& pallet) const {
  switch (Pointer()) {
    case PointerState::Press:
      return pallet.OnPressColor;
    case PointerState::Hover:
      return pallet.OnHoverColor;
    case PointerState::Default:
      break;
  }
  return pallet.DefaultColor;
}

std::string ButtonElementBase::GetRichText(const std::string& text, const InitialPointerPallet& pallet) const {
  // An empty text gets no tags, so it stays empty for whoever tests it.
  if (text.empty()) return text;
  // The order has to be that of PointerPallet: default, hover, press.
  const PointerPallet initial{pallet.DefaultInitialColor, pallet.OnHoverInitialColor, pallet.OnPressInitialColor};
  auto paint = [this](const std::string& part, const PointerPallet& colors) {
    return "<color=#" + engine::ColorHex(ColorOf(colors)) + ">" + part + "</color>";
  };
  std::string head = engine::Utf16Cut(text, 1);
  if (head.empty()) head = engine::Utf16Cut(text, 2);  // a character of two units stays whole
  // For "星あかり" the head is the three bytes of "星", and the rest starts at byte 3.
  return paint(head, initial) + paint(text.substr(head.size()), pallet);
}
