#pragma once
#include <optional>

#include "game/framework/component/ControllerBase.h"
#include "game/framework/component/DataBase.h"
#include "game/framework/window/ScreenBase.h"
#include "game/framework/window/TransitionCode.h"

// What navigation opens and closes. It makes its data objects, controllers and screens from its templates, in this
// order: at once before its own OnInitialization, or one a frame when it is lazy.
class WindowBase : public ScreenBase {
public:
  Shelf<DataBase, WindowBase> DataShelf;
  Shelf<ControllerBase, WindowBase> ControllerShelf;
  // Off while a step must not be left.
  bool EnableBackKey = true;

  using ScreenBase::Close;
  void Initialization() override;
  void Close() override;

  // By the name of its object, else of its class. None, with an error line, when there is no such template.
  engine::Ref<DataBase> GetData(const std::string& dataName);
  template <class T>
  engine::Ref<T> GetData() {
    return GetData<T>(engine::SimpleName<T>());
  }
  template <class T>
  engine::Ref<T> GetData(const std::string& dataName) {
    return engine::As<T>(GetData(dataName));
  }
  engine::Ref<ControllerBase> GetController(const std::string& controllerName);
  template <class T>
  engine::Ref<T> GetController() {
    return GetController<T>(engine::SimpleName<T>());
  }
  template <class T>
  engine::Ref<T> GetController(const std::string& controllerName) {
    return engine::As<T>(GetController(controllerName));
  }

  // The code that opened the window, if any: after its initialisation and before it is shown, but for the first window
  // of a scene, which is shown first.
  virtual void SetTransitionCode(const std::optional<TransitionCode>&) {}
  // Leaves for the place that lies behind this window. There is no history.
  virtual void Return() {}
  // Whatever way out the player takes: goes on at once, or when she agrees to lose what is not saved.
  virtual void ConfirmLeaving(engine::Callback leave) { leave(); }
  // The server's day has turned while the window is open. Whatever it shows of a day is asked for anew here.
  virtual void OnNewDay() {}
  // What it shows has come to its end, so it cannot be opened again.
  virtual bool HasEnded() { return false; }
  // From now on the back button and the back key return.
  void SetReturn();
  void SetAndroidBackKey();

private:
  BehaviourListDictionary<ControllerBase> _controllerDict;
  BehaviourListDictionary<DataBase> _dataDict;
  std::vector<engine::Ref<ControllerBase>> _controllerHolder;
  std::vector<engine::Ref<DataBase>> _dataHolder;
  FIELDS_ON(ScreenBase, EnableBackKey, _controllerHolder, _dataHolder)
};
