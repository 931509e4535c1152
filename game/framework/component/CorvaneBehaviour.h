#pragma once
#include "engine/files/Resources.h"
#include "engine/fwd.h"
#include "engine/object/Clone.h"
#include "engine/stream/Subject.h"
#include "game/framework/fwd.h"

// The base of every part of the game: managers, canvases, windows, screens, panels, controllers. Its owner drives it:
// Initialization once, then Show and Hide any number of times, Close at last. Beside an override of one form of Show,
// Hide, Close or SetVisible write `using Base::Show;`, else the other form is hidden from callers.
class CorvaneBehaviour : public engine::Component {
public:
  // Initialises and shows itself when the engine starts it, unless it has a Parent by then.
  bool ShowOnStart = false;
  bool Initialized = false;
  // Factor of its animations, which the battle's game speed sets.
  float Speed = 1;
  // Its owner, not always the parent of its transform.
  engine::Ref<CorvaneBehaviour> Parent;
  engine::Ref<WindowBase> RootWindow;
  engine::Ref<CanvasBase> RootCanvas;

  // True hides it and forgets that it was to be shown; false shows it when Show was called meanwhile.
  bool Disable() const { return _disable; }
  void SetDisable(bool disable);

  engine::Stream<> CloseObservable() const { return _closeSubject; }
  engine::Stream<> ShowObservable() const { return _showSubject; }
  engine::Stream<> HideObservable() const { return _hideSubject; }

  // One that nobody has initialised until its first frame is switched off there. Development builds log an error when
  // it never comes; a part that may wait for longer has active="false" in its layout.
  void OnStart() override;
  virtual void OnInitialization() {}
  virtual void OnShow() {}
  virtual void OnHide() {}
  virtual void OnClose() {}

  virtual void Initialization();
  virtual void Show();
  virtual void Hide();
  // Removes its object.
  virtual void Close();
  // These call back at once, whatever the operation did; popups call back after their animation.
  virtual void Show(engine::Callback callback);
  virtual void Hide(engine::Callback callback);
  virtual void Close(engine::Callback callback);
  virtual void NotifyChangeSpeed(float) {}
  virtual void SetVisible(bool visible);
  virtual void SetVisible(bool visible, engine::Callback callback);

  // Takes the owner and its roots. An empty name keeps the present one.
  void SetParentAndRoot(const engine::Ref<CorvaneBehaviour>& parent, const std::string& instanceName = "");
  void SetRoot(const engine::Ref<CorvaneBehaviour>& parent, const std::string& instanceName = "");

  // Copies a template, owns the copy and initialises it. It bears the template's name. Without a parent it stands at
  // the root of the scene.
  template <class T>
  engine::Ref<T> AddCorvaneBehaviour(const engine::Ref<T>& source, const engine::Ref<engine::Transform>& parent = {},
                                     bool keepsWorld = false) {
    return Own(engine::Clone(source, parent, keepsWorld), source->SceneObject()->Name());
  }
  template <class T>
  engine::Ref<T> AddCorvaneBehaviour(const engine::Ref<T>& source, engine::Vec3 position, engine::Quat rotation,
                                     const engine::Ref<engine::Transform>& parent = {}) {
    return Own(engine::Clone(source, position, rotation, parent), source->SceneObject()->Name());
  }
  // The parent component becomes the owner in place of this one.
  template <class T>
  engine::Ref<T> AddCorvaneBehaviour(const engine::Ref<T>& source, const engine::Ref<CorvaneBehaviour>& parent,
                                     bool keepsWorld = false) {
    return parent->AddCorvaneBehaviour(source, parent->Transform(), keepsWorld);
  }
  template <class T>
  engine::Ref<T> AddCorvaneBehaviour(const engine::Ref<T>& source, engine::Vec3 position, engine::Quat rotation,
                                     const engine::Ref<CorvaneBehaviour>& parent) {
    return parent->AddCorvaneBehaviour(source, position, rotation, parent->Transform());
  }
  // The same with the path of the template and a place as above. Throws NullReference when there is no such template.
  template <class T, class... Place>
  engine::Ref<T> AddCorvaneBehaviour(const std::string& path, const Place&... place) {
    engine::Ref<T> source = engine::Resources::Load<T>(path);
    if (!source) throw engine::NullReference("there is no template " + path);
    return AddCorvaneBehaviour(source, place...);
  }

  // Copies a live part, which starts anew: the copy and all active parts below are to be initialised again.
  template <class T>
  engine::Ref<T> CloneCorvaneBehaviour(const engine::Ref<T>& component, const engine::Ref<engine::Transform>& parent) {
    engine::Ref<T> copy = engine::Clone(component, parent);
    ForgetInitialization(*copy);
    return Own(copy, component->SceneObject()->Name());
  }

private:
  template <class T>
  engine::Ref<T> Own(const engine::Ref<T>& copy, const std::string& name) {
    copy->SetParentAndRoot(*this, name);
    copy->Initialization();
    return copy;
  }
  static void ForgetInitialization(CorvaneBehaviour& copy);
  // An error in a hook is logged with the object's name; the others still run, and a window with one broken panel opens.
  void Call(void (CorvaneBehaviour::*hook)());

  bool _disable = false;
  bool _isShow = false;  // as last asked for
  engine::Subject<> _closeSubject;
  engine::Subject<> _showSubject;
  engine::Subject<> _hideSubject;
  FIELDS(ShowOnStart, Initialized, Speed, Parent, RootWindow, RootCanvas, AS(Disable, _disable), AS(IsShow, _isShow))
};
