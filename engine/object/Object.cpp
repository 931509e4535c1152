#include "engine/object/Object.h"

#include "engine/object/World.h"

namespace engine {

namespace {

// Handles are small and come and go with every object.
class HandlePool {
public:
  detail::Handle* Take() {
    if (_free.empty()) {
      auto& block = _blocks.emplace_back(std::make_unique<detail::Handle[]>(BlockSize));
      for (int i = BlockSize - 1; i >= 0; i--) _free.push_back(&block[i]);
    }
    detail::Handle* handle = _free.back();
    _free.pop_back();
    *handle = {};
    return handle;
  }
  void Return(detail::Handle* handle) { _free.push_back(handle); }

private:
  static constexpr int BlockSize = 1024;
  std::vector<std::unique_ptr<detail::Handle[]>> _blocks;
  std::vector<detail::Handle*> _free;
};

HandlePool& Handles() {
  static HandlePool* pool = new HandlePool();  // outlives every static object
  return *pool;
}

int lastId = 0;

}  // namespace

Object::Object() : _handle(Handles().Take()) {
  _handle->Target = this;
  _handle->Id = ++lastId;
  _handle->References = 1;  // the object's own
}

Object::~Object() {
  _handle->IsRemoved = true;
  _handle->Target = nullptr;
  if (!_handle->IsAsset) _handle->References--;
  if (_handle->References == 0) Handles().Return(_handle);
}

Asset::Asset() {
  detail::Handle* handle = detail::HandleOf(this);
  handle->IsAsset = true;
  handle->References = 0;  // lives as long as others refer to it
}

namespace detail {

void Release(Handle* handle) {
  if (!handle->Target) return Handles().Return(handle);
  if (!handle->IsAsset) return;
  handle->IsRemoved = true;
  handle->References++;  // so that one which its destructor makes does not lead here again
  delete handle->Target;
  if (--handle->References == 0) Handles().Return(handle);
}

void ThrowNull(std::string_view type) {
  throw NullReference("call through a reference to a missing " + std::string(type));
}

}  // namespace detail

void Destroy(const Ref<Object>& object) {
  if (object) detail::World::Get().Destroy(*object);
}

void DestroyNow(const Ref<Object>& object) {
  if (object) detail::World::Get().RemoveNow(*object);
}

}  // namespace engine
