#pragma once
#include <typeindex>

#include "engine/object/SceneObject.h"

namespace Corvane::BackgroundCore3d {

// What is sent to a stage. Its sender keeps it and fills it anew each time; receivers must not keep it.
struct IStageEventParam {
  virtual ~IStageEventParam() = default;
  // Back to its neutral values.
  virtual void Clear() = 0;
};

// A part of a stage that reacts to events. They go by the kind named at the call, never to the handler of a base kind.
class StageEventReceiver : public engine::Component {
public:
  // From OnCreate. The first handler of a kind stays.
  template <class T>
  void BindReceive(std::function<void(T&)> handler) {
    Bind(typeid(T), [handler = std::move(handler)](IStageEventParam& param) { handler(static_cast<T&>(param)); });
  }
  template <class T>
  void UnBindReceive() {
    _handlers.erase(typeid(T));
  }
  template <class T>
  void Receive(T& param) {
    Deliver(typeid(T), param);
  }
  virtual void Deliver(std::type_index kind, IStageEventParam& param);

protected:
  // A list that the layout leaves empty stands for all on and below this object.
  template <class T>
  void FillFromBelow(std::vector<engine::Ref<T>>& list) {
    if (list.empty()) list = SceneObject()->GetBelow<T>(true);
    std::erase(list, nullptr);
  }

private:
  using Handler = std::function<void(IStageEventParam&)>;
  void Bind(std::type_index kind, Handler handler);

  std::map<std::type_index, Handler> _handlers;
  FIELDS()
};

}  // namespace Corvane::BackgroundCore3d
