/*
 * Lets code ask for a button by a plain call in each frame, on top of real controls that are kept
 * and reused. A call takes the next slot, dresses its button and returns whether that slot was
 * clicked; the end of the frame hides the slots that no call took and starts the count again. A
 * click is noted in the slot until then, so a call learns of it only if it comes after the click
 * in the same frame.
 */
#include "engine/ui/DebugButton.h"

#include "engine/app/App.h"
#include "engine/object/SceneObject.h"
#include "engine/object/Transform.h"
#include "engine/text/Label.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"

namespace engine {
namespace {

// Keeps a real button for each call of the last frame.
class DebugButtonCanvas : public Component {
public:
  static DebugButtonCanvas& Get() {
    constexpr int topmostOrder = 32000;
    static Ref<DebugButtonCanvas> instance;
    if (instance) return *instance;
    Ref<engine::SceneObject> object = engine::SceneObject::NewRect("debug_buttons");
    KeepAcrossScenes(object);
    Canvas& canvas = object->Add<Canvas>();
    canvas.SetMode(CanvasMode::Overlay);
    canvas.SetOrder(topmostOrder);
    object->Add<Raycaster>();
    instance = object->Add<DebugButtonCanvas>();
    return *instance;
  }

  bool Show(Rect rect, const std::string& label, bool isEnabled, Color color) {
    if (_used == _slots.size()) AddSlot();
    // Taken only after AddSlot, as growing the vector would leave an earlier reference dangling.
    Slot& slot = _slots[_used++];
    slot.Button->SceneObject()->SetActive(true);
    // Anchor and pivot are the top left corner and y points up on the canvas, so 20 pixels down
    // become -20.
    slot.Button->RectTransform()->SetAnchoredPosition({rect.X, -rect.Y});
    slot.Button->RectTransform()->SetSize(rect.Size());
    slot.Button->SetInteractable(isEnabled);
    slot.Face->SetColor(color);
    slot.Text->SetText(label);
    return slot.IsClicked;
  }

  void OnLate() override {
    // Must come before _used is reset, as it tells which slots were asked for in this frame.
    for (size_t i = _used; i < _slots.size(); i++) _slots[i].Button->SceneObject()->SetActive(false);
    for (Slot& slot : _slots) slot.IsClicked = false;
    _used = 0;
  }

private:
  struct Slot {
    Ref<engine::Button> Button;
    Ref<Image> Face;
    Ref<Label> Text;
    bool IsClicked = false;
  };

  void AddSlot() {
    constexpr int fontSize = 18;
    Ref<engine::SceneObject> face = engine::SceneObject::NewRect("debug_button", Transform());
    face->RectTransform()->SetAnchorMin({0, 1});
    face->RectTransform()->SetAnchorMax({0, 1});
    face->RectTransform()->SetPivot({0, 1});
    Ref<engine::SceneObject> text = engine::SceneObject::NewRect("label", face->Transform());
    text->RectTransform()->SetAnchorMin({0, 0});
    text->RectTransform()->SetAnchorMax({1, 1});
    // With the anchors at opposite corners, no extra size means that the label is as large as the
    // face.
    text->RectTransform()->SetSize({});
    Slot slot{.Face = face->Add<Image>(), .Text = text->Add<Label>()};
    slot.Button = face->Add<Button>();
    slot.Text->SetFontSize(fontSize);
    slot.Text->SetAlign(TextAlign::MiddleCenter);
    slot.Text->SetColor({0, 0, 0});
    // Captures the index the new slot is about to get, not its address, which changes when the
    // vector grows.
    slot.Button->OnClick().Subscribe(*this, [this, index = _slots.size()] { _slots[index].IsClicked = true; });
    _slots.push_back(slot);
  }

  std::vector<Slot> _slots;
  size_t _used = 0;  // in this frame
  FIELDS()
};

}  // namespace

bool DebugButton(Rect rect, const std::string& label, bool isEnabled, Color color) {
  return DebugButtonCanvas::Get().Show(rect, label, isEnabled, color);
}

}  // namespace engine
