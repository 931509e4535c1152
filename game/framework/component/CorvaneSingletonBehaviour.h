#pragma once
#include "game/framework/component/CorvaneBehaviour.h"
#include "game/framework/component/Readiness.h"

// What a manager is apart from its type.
class SingletonBehaviour : public CorvaneBehaviour, public Readiness {
public:
  // Once, and never on a second copy, which removes itself.
  void Initialization() override;

protected:
  // The living manager of that class, else a new one: a copy of the template path + name, by default "Managers/" and
  // the class name, or a bare one when there is no such template. None while the app quits.
  static engine::Ref<engine::Component> Provide(const std::string& className, const std::string& path = "",
                                                const std::string& name = "");
  static engine::Ref<SingletonBehaviour> Find(const std::string& className);
  void Enter(const std::string& className);

  bool _isDontDestroyOnLoad = true;  // lives on when scenes change

private:
  bool _isDuplicate = false;
  FIELDS_ON(CorvaneBehaviour, _isDontDestroyOnLoad)
};

// The base of every manager: class T : public CorvaneSingletonBehaviour<T>, with REGISTER(T) in its source. There is
// one of each, made at first use and kept across scenes. It is initialised and shown in its first frame; a manager that
// must be ready for its first caller overrides OnCreate: the base's, then Initialization().
template <class T>
class CorvaneSingletonBehaviour : public SingletonBehaviour {
public:
  // Throws NullReference while the app quits.
  static T& Instance() {
    static engine::Ref<T> instance;  // spares the search
    if (!instance) instance = engine::As<T>(Provide(engine::SimpleName<T>()));
    return *instance;
  }
  // The same, but a new one is copied from the template path + name.
  static T& Load(const std::string& path, const std::string& name) {
    return *engine::As<T>(Provide(engine::SimpleName<T>(), path, name));
  }
  // Closes the living one. It still answers until the end of the frame; after that the next use makes a new one.
  static void Clean() {
    if (engine::Ref<SingletonBehaviour> instance = Find(engine::SimpleName<T>())) instance->Close();
  }

  void OnCreate() override { Enter(engine::SimpleName<T>()); }
};
