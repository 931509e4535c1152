#pragma once
#include "engine/fwd.h"
#include "engine/object/Component.h"
#include "engine/stream/Stream.h"
#include "engine/text/TextGraphic.h"

namespace engine {

struct StoreProduct;

// The store's own question before a purchase. Its layout lies above all that a game shows.
class StoreDialogue : public Component {
public:
  // None without the layout.
  static Ref<StoreDialogue> Open(const StoreProduct& product);

  // Once, and then it is gone. The back key and the end of its scene say no.
  Stream<bool> Answer();

private:
  Ref<TextGraphic> _titleText, _priceText;
  Ref<Button> _buyButton, _cancelButton;
  FIELDS(_titleText, _priceText, _buyButton, _cancelButton)
};

}  // namespace engine
