#include "engine/services/StoreDialogue.h"

#include <cmath>

#include "engine/files/Resources.h"
#include "engine/object/Clone.h"
#include "engine/services/Store.h"
#include "engine/stream/Sources.h"
#include "engine/ui/Button.h"
#include "engine/ui/QuickTaps.h"
#include "engine/ui/Reach.h"

namespace engine {

REGISTER(StoreDialogue);

Ref<StoreDialogue> StoreDialogue::Open(const StoreProduct& product) {
  Ref<StoreDialogue> source = Resources::Load<StoreDialogue>("Store/dialogue");
  if (!source) return {};
  Ref<StoreDialogue> dialogue = Clone(source);
  dialogue->_titleText->SetText(product.Title);
  dialogue->_priceText->SetText(std::to_string(std::lround(product.Price)));
  QuickTaps::HasCome(dialogue->SceneObject());
  return dialogue;
}

Stream<bool> StoreDialogue::Answer() {
  Ref<engine::SceneObject> object = SceneObject();
  Stream<> backKey = EveryFrame().Where([this] { return IsTappedByKey(*_cancelButton->SceneObject()); });
  Stream<> no = Merge(_cancelButton->OnClick(), backKey, WhenRemoved(object));
  return Merge(_buyButton->OnClick().Select([] { return true; }), no.Select([] { return false; }))
      .First()
      .Finally([object] {
        if (object) Destroy(object);
      });
}

}  // namespace engine
