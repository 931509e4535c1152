/*
 * Carries a part through initialization, showing, hiding and closing. Each step changes the flags,
 * informs subscribers and runs a hook through Call, which keeps an exception in the hook from
 * stopping the step. OnStart catches parts that no owner has initialised by then: it switches them
 * off, or starts them itself if they have ShowOnStart and no Parent.
 */
#include "game/framework/component/CorvaneBehaviour.h"

#include "engine/stream/Sources.h"
#include "game/core/LogUtility.h"

namespace {

constexpr float LongestInitialization = 3;  // seconds; a lazy owner takes some frames for all its parts

void ReportForgotten(const CorvaneBehaviour& part) {
  const engine::SceneObject* object = part.ObjectPointer();
  // The path grows to the left while climbing: first "lost", then "popup/lost".
  std::string path = object->Name();
  while ((object = object->ParentObject())) path = object->Name() + "/" + path;
  LogUtility::LogError(part.ClassName() + " is switched off, since nobody has initialised it: " + path);
}

}  // namespace

void CorvaneBehaviour::SetDisable(bool disable) {
  // Set before Show is called below, which returns early as long as the flag is true.
  _disable = disable;
  if (disable) {
    Hide();
  } else if (_isShow) {
    Show();
  }
}

void CorvaneBehaviour::OnStart() {
  // Comes before the ShowOnStart case, where Show switches the object on again.
  if (!Initialized) SceneObject()->SetActive(false);
  if (ShowOnStart && !Parent) {
    Initialization();
    Show();
  }
  // A canvas waits for its scene.
  if (Initialized || !engine::App::IsDevelopment() || !ObjectPointer()->ParentObject()) return;
  // Unscaled time, so a paused or slowed game does not delay the report.
  engine::Timer(LongestInitialization, engine::Clock::Unscaled).Subscribe(*this, [this] {
    if (!Initialized) ReportForgotten(*this);
  });
}

void CorvaneBehaviour::Call(void (CorvaneBehaviour::*hook)()) {
  try {
    (this->*hook)();
  } catch (...) {
    // Gets only the object, so it has to be called while the exception is still being handled.
    engine::detail::ReportException(this);
  }
}

void CorvaneBehaviour::Initialization() {
  if (Initialized) return;
  // Set before the hook, so a nested call returns at once and the hook may already call Show. It
  // stays true even if the hook throws.
  Initialized = true;
  Call(&CorvaneBehaviour::OnInitialization);
}

void CorvaneBehaviour::Show() {
  // Noted even while disabled: after SetDisable(true) and Show(), SetDisable(false) finds the wish
  // and shows the part.
  _isShow = true;
  if (_disable) return;
  if (!Initialized) return LogUtility::LogWarning("Show after initialization", "uninitialized");
  // Subscribers hear of it while the object may still be inactive; OnShow runs once it has been
  // switched on.
  _showSubject.Next();
  SceneObject()->SetActive(true);
  Call(&CorvaneBehaviour::OnShow);
}

void CorvaneBehaviour::Hide() {
  _isShow = false;
  _hideSubject.Next();
  SceneObject()->SetActive(false);
  Call(&CorvaneBehaviour::OnHide);
}

void CorvaneBehaviour::Close() {
  _closeSubject.Next();
  Call(&CorvaneBehaviour::OnClose);
  // Comes last, so that subscribers and OnClose still find the object. It is reached even when
  // OnClose throws.
  engine::Destroy(SceneObject());
}

void CorvaneBehaviour::Show(engine::Callback callback) {
  Show();
  callback();
}

void CorvaneBehaviour::Hide(engine::Callback callback) {
  Hide();
  callback();
}

void CorvaneBehaviour::Close(engine::Callback callback) {
  Close();
  callback();
}

void CorvaneBehaviour::SetVisible(bool visible) {
  if (visible) {
    Show();
  } else {
    Hide();
  }
}

void CorvaneBehaviour::SetVisible(bool visible, engine::Callback callback) {
  if (visible) {
    Show(std::move(callback));
  } else {
    Hide(std::move(callback));
  }
}

void CorvaneBehaviour::SetParentAndRoot(const engine::Ref<CorvaneBehaviour>& parent, const std::string& instanceName) {
  Parent = parent;
  SetRoot(parent, instanceName);
}

// Leaves Parent alone. The roots are copied, so a later change of the parent's roots does not
// reach this part.
void CorvaneBehaviour::SetRoot(const engine::Ref<CorvaneBehaviour>& parent, const std::string& instanceName) {
  if (!instanceName.empty()) SceneObject()->SetName(instanceName);
  RootWindow = parent->RootWindow;
  RootCanvas = parent->RootCanvas;
}

void CorvaneBehaviour::ForgetInitialization(CorvaneBehaviour& copy) {
  // Initialized is a field that the clone takes over from the live part; left true, it would make
  // Initialization return at once.
  copy.Initialized = false;
  for (auto& part : copy.SceneObject()->GetBelow<CorvaneBehaviour>()) part->Initialized = false;
}
