#pragma once
#include "game/framework/component/ComponentUiBase.h"
#include "game/framework/component/ListDictionary.h"
#include "game/framework/component/Readiness.h"
#include "game/framework/component/Shelf.h"

// A part with child screens, which it makes from its templates: at once, or one a frame when it is lazy.
class ScreenBase : public ComponentUiBase, public Readiness {
public:
  Shelf<ScreenBase, ScreenBase> ScreenShelf;
  // What AddComponentUi made; closes with the screen.
  Parts ComponentUis;
  // Off: the owner makes it only when somebody asks for it.
  bool IsInitializationBubbling = true;

  using ComponentUiBase::Close;
  void Initialization() override;
  void Close() override;

  // By the name of its object, else of its class. None, with an error line, when there is no such template.
  engine::Ref<ScreenBase> GetScreen(const std::string& screenName);
  template <class T>
  engine::Ref<T> GetScreen() {
    return GetScreen<T>(engine::SimpleName<T>());
  }
  template <class T>
  engine::Ref<T> GetScreen(const std::string& screenName) {
    return engine::As<T>(GetScreen(screenName));
  }

  // Without a place, under a transform, or at a position and rotation.
  template <class T, class... Place>
  engine::Ref<T> AddComponentUi(const engine::Ref<T>& source, const Place&... place) {
    engine::Ref<T> part = AddCorvaneBehaviour(source, place...);
    ComponentUis.push_back(part);
    return part;
  }

protected:
  // Each field names a template until it holds the part that was made from it: at once, or as tasks for AddTaskList.
  template <class... T>
  void Make(engine::Ref<T>&... fields) {
    ((fields = AddCorvaneBehaviour(fields, Transform())), ...);
  }
  template <class... T>
  std::vector<engine::Callback> Making(engine::Ref<T>&... fields) {
    return {engine::Callback(*this, [this, &fields] { Make(fields); })...};
  }

  // Files the templates of its children and makes those that bubble, each as a task of its own.
  template <class T, class TParent>
  void FileTemplates(const std::vector<engine::Ref<T>>& holder, BehaviourListDictionary<T>& dictionary,
                     Shelf<T, TParent>& shelf) {
    for (auto& source : holder) {
      dictionary.Add(source);
      if (source->IsInitializationBubbling) AddTask({*this, [&shelf, source] { shelf.SetBook(source); }});
    }
  }
  template <class T, class TParent>
  static engine::Ref<T> FindChild(const std::string& name, const BehaviourListDictionary<T>& dictionary,
                                  Shelf<T, TParent>& shelf) {
    std::vector<engine::Ref<T>> sources = dictionary[name];
    if (!sources.empty()) return shelf.SetBook(sources.front());
    LogUtility::LogError("not found " + name, "not found");
    return {};
  }

private:
  std::vector<engine::Ref<ScreenBase>> _screenHolder;
  BehaviourListDictionary<ScreenBase> _screenDict;
  FIELDS_ON(ComponentUiBase, _screenHolder, IsInitializationBubbling)
};
