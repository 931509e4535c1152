#pragma once
#include <deque>
#include <map>
#include <string>
#include <vector>

#include "engine/object/SceneObject.h"
#include "engine/stream/Subject.h"

// A graph of states as a layout: <StateMachine> holds a <State name="…"> for each, which carries its behaviours:
// <State name="begin"><BeginBehaviour here="1" _next="turn"/></State>. The first state begins.
namespace engine {

class StateMachine;

// Names the state to go to; in files the name itself. Settable at run time.
class Link {
public:
  const std::string& Target() const { return _target; }
  void SetTarget(std::string state) { _target = std::move(state); }
  bool FromText(std::string_view text) {
    _target = text;
    return true;
  }
  bool operator==(const Link&) const = default;

private:
  std::string _target;
};

class State : public Component {
public:
  const std::string& Name() const { return SceneObject()->Name(); }
  template <class T>
  Ref<T> Behaviour() const {
    return SceneObject()->Get<T>();
  }
  FIELDS()
};

// What happens in a state.
class StateBehaviour : public Component {
public:
  // Once, before the first begin.
  virtual void OnStateAwake() {}
  virtual void OnStateBegin() {}
  virtual void OnStateEnd() {}
  Ref<StateMachine> Machine() const;

private:
  friend class StateMachine;
  bool _isAwake = false;
};

class StateMachine : public Component {
public:
  // In its start phase, never inside the call that shows it.
  bool PlayOnStart() const { return _playOnStart; }
  void SetPlayOnStart(bool plays) { _playOnStart = plays; }
  State* Current() const { return _current.Get(); }
  int Count() const { return static_cast<int>(States().size()); }
  // The name of the state that has begun.
  Stream<std::string> Changed() const { return _changed; }

  // Begins the first state.
  void Play();
  State* Find(std::string_view name) const;
  State* At(int index) const;
  // Asked for inside a hook or a notice it waits until that is over. A none state or an unset link does nothing.
  void Go(State* state);
  void Go(const Link& link) { Go(Find(link.Target())); }

  void OnStart() override;
  FIELDS(AS(PlayOnStart, _playOnStart))

private:
  std::vector<State*> States() const;
  void Change(State& next);

  bool _playOnStart = true;
  Ref<State> _current;
  Subject<std::string> _changed;
  std::deque<Ref<State>> _waiting;
  bool _isChanging = false;
};

// Flags that states leave for each other.
class Parameters : public Component {
public:
  // Missing = false.
  bool GetBool(const std::string& name) const {
    auto found = _flags.find(name);
    return found != _flags.end() && found->second;
  }
  void SetBool(const std::string& name, bool value) { _flags[name] = value; }
  FIELDS(AS(Flags, _flags))

private:
  std::map<std::string, bool> _flags;
};

}  // namespace engine
