#pragma once
#include <string>

#include "engine/object/Ref.h"

namespace engine {

// What a Ref can hold: scene objects, components and assets.
class Object {
public:
  Object(const Object&) = delete;
  Object& operator=(const Object&) = delete;
  virtual ~Object();
  int InstanceId() const { return _handle->Id; }

protected:
  Object();

private:
  friend detail::Handle* detail::HandleOf(const Object*);
  detail::Handle* _handle;
};

// Pictures, clips, fonts, data assets: they live as long as somebody refers to them.
class Asset : public Object {
public:
  const std::string& Name() const { return _name; }
  void SetName(std::string name) { _name = std::move(name); }

protected:
  Asset();
  std::string _name;
};

inline detail::Handle* detail::HandleOf(const Object* object) { return object ? object->_handle : nullptr; }

// Removes a scene object with its children, or a component, at the end of the frame. None or a second call: nothing.
// An asset ends at once for all its holders.
void Destroy(const Ref<Object>& object);
// The same removal inside the call: hooks run, references are null, searches miss it.
void DestroyNow(const Ref<Object>& object);

}  // namespace engine
