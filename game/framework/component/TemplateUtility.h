#pragma once
#include "engine/files/Resources.h"
#include "engine/fwd.h"
#include "engine/math/Vectors.h"
#include "engine/object/Clone.h"
#include "engine/stream/Sources.h"
#include "game/framework/fwd.h"

// Templates and assets from the built-in resources, at path + name.
namespace TemplateUtility {

// A copy that bears the name. Throws NullReference when there is no such template.
engine::Ref<engine::SceneObject> LoadTemplate(const std::string& path, const std::string& name);
engine::Ref<engine::SceneObject> LoadTemplate(const std::string& path, const std::string& name, engine::Vec3 position,
                                              engine::Quat rotation);

// A copy of any kind: of an object or the object of a component at the origin, or of a data asset. Throws as above.
template <class T = engine::SceneObject>
engine::Ref<T> LoadObject(const std::string& path, const std::string& name) {
  engine::Ref<T> source = engine::Resources::Load<T>(path + name);
  if (!source) throw engine::NullReference("there is no resource " + path + name);
  if constexpr (std::is_base_of_v<engine::DataAsset, T>) {
    engine::Ref<T> copy = new T();
    for (const engine::FieldInfo& field : engine::DescribeRecord<T>().Fields) {
      engine::detail::DeepCopyValue(*field.Type, field.In(copy.Get()), field.In(source.Get()));
    }
    copy->OnLoaded();
    return copy;
  } else {
    return engine::Clone(source, engine::Vec3{}, engine::Quat{});
  }
}
// How templates spell the name of a class or kind: "QuestSelect" → "quest_select".
std::string FileNameOf(std::string_view name);

// The asset itself, none when it is missing or of another kind.
template <class T>
engine::Ref<T> LoadDataAsset(const std::string& path, const std::string& name) {
  return engine::Resources::Load<T>(path + name);
}
engine::Ref<engine::Texture> LoadTexture2D(const std::string& path, const std::string& name);
engine::Ref<engine::Texture> LoadTexture(const std::string& path, const std::string& name);

// Loads at each subscription. Fails with a NullReference when the asset is missing or of another kind; never ends.
template <class T = engine::SceneObject>
engine::Stream<engine::Ref<T>> LoadAsyncAsset(const std::string& path) {
  return engine::Create<engine::Ref<T>>([path](const engine::detail::ObserverPtr<engine::Ref<T>>& down) {
    engine::Load<T> load = engine::Resources::LoadAsync<T>(path);
    auto step = engine::detail::EachFrame([=] {
      if (!load.IsDone()) return !down->IsDisposed();
      if (load.Result()) {
        down->Next(load.Result());
      } else {
        down->Fail(std::make_exception_ptr(engine::NullReference("there is no resource " + path)));
      }
      return false;
    });
    down->OnDispose([weak = std::weak_ptr(step)] { engine::Subscription(weak).Dispose(); });
  });
}

}  // namespace TemplateUtility
