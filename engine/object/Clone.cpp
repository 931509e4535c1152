/*
 * Copies trees of scene objects, and separately plain values in depth. A tree goes through a
 * Cloner: Add makes unfilled twins and notes each pair on the source's handle, then Finish fills
 * the listed members and turns references inside the tree to the twins. Only afterwards are name
 * and placement set, and last the copy enters the world. DeepCopyValue takes another path: it
 * walks a value by its type and rebuilds shared records, but redirects no references to engine
 * objects.
 */
#include "engine/object/Clone.h"

#include <unordered_map>

#include "engine/object/Cloner.h"
#include "engine/object/World.h"

namespace engine::detail {

namespace {

// One stretch of a class's listed members.
struct CopyStep {
  uint32_t Offset;
  uint32_t Size;         // of plain bytes
  const TypeInfo* Type;  // none = plain bytes
};

// Worked out once for each class and looked up on later clones. The returned reference stays good
// when the map grows. The map has no lock, so cloning belongs to one thread.
const std::vector<CopyStep>& StepsOf(const ClassInfo& type) {
  static std::unordered_map<const ClassInfo*, std::vector<CopyStep>> known;
  auto [entry, isNew] = known.try_emplace(&type);
  if (!isNew) return entry->second;
  std::vector<CopyStep> steps;
  for (auto& field : type.Record().Fields) {
    // A plain value that holds references still needs Redirect, so copying its bytes alone will
    // not do.
    bool isPlain = field.Type->IsPlain && !field.Type->HoldsReferences();
    steps.push_back({field.Offset, field.Type->Size, isPlain ? nullptr : field.Type});
  }
  return entry->second = std::move(steps);
}

// A reference into the cloned tree points into the copy. Source and copy are of one class, so an interface pointer lies
// at the same distance from the object.
void PointIntoCopy(AnyRef& ref) {
  if (!ref.IsLive() || !ref.Link->Copy) return;
  Object* copy = ref.Link->Copy;
  // If the object lies at 1000 and the reference points to 1016, the distance is 16, and a copy at
  // 5000 gives 5016.
  ptrdiff_t distance = static_cast<char*>(ref.Pointer) - reinterpret_cast<char*>(ref.Link->Target);
  ref = AnyRef(reinterpret_cast<char*>(copy) + distance, HandleOf(copy));
}

void Redirect(const TypeInfo& type, void* value) {
  if (!type.HoldsReferences()) return;
  switch (type.Kind) {
    case ValueKind::Ref:
      return PointIntoCopy(*static_cast<AnyRef*>(value));
    case ValueKind::Record:
      for (auto& field : type.Record().Fields) Redirect(*field.Type, field.In(value));
      return;
    case ValueKind::List:
      for (size_t i = 0; i < type.Count(value); i++) Redirect(type.Element(), type.At(value, i));
      return;
    case ValueKind::Map: {
      auto each = [](void* context, const std::string&, const void* entry) {
        Redirect(static_cast<const TypeInfo*>(context)->Element(), const_cast<void*>(entry));
      };
      return type.ForEach(value, const_cast<TypeInfo*>(&type), each);
    }
    case ValueKind::Optional:
    case ValueKind::Reactive:
      // An empty value must stay empty, so Read is asked first: CopyDeep uses Edit to make a value
      // in an optional.
      if (type.Read(value)) Redirect(type.Element(), type.Edit(value));
      return;
    default:
      return;
  }
}

}  // namespace

SceneObject& Cloner::Add(SceneObject& source, Transform* parent, bool isTemplate) {
  size_t childCount = source._transform->Children().size();  // the copy may come to lie among them
  SceneObject& copy = World::Get().MakeObject(source._name, source._rectTransform != nullptr, parent, isTemplate);
  copy._tag = source._tag;
  copy._templatePath = source._templatePath;
  copy._layer = source._layer;
  copy._isActiveSelf = source._isActiveSelf;
  Pair(source, copy);
  Pair(*source._transform, *copy._transform);
  _components.push_back({source._transform, copy._transform});
  copy._components.reserve(source._components.size());
  // Entry 0 is the transform, which MakeObject has already made. The others keep their order,
  // since CloneComponent finds its copy by place.
  for (size_t i = 1; i < source._components.size(); i++) {
    Component& original = *source._components[i];
    auto* made = static_cast<Component*>(original._class->Create());
    made->_class = original._class;
    made->_object = &copy;
    made->_enabled = original._enabled;
    copy._components.emplace_back(made);
    Pair(original, *made);
    _components.push_back({&original, made});
  }
  for (size_t i = 0; i < childCount; i++) {
    Transform* child = source._transform->Children()[i];
    if (!child->_object->_isDestroyed) Add(*child->_object, copy._transform, isTemplate);
  }
  return copy;
}

// The mark lies on the handle that references to the source share, so PointIntoCopy finds the copy
// without a search. Finish must follow, or the mark would stay and mislead a later clone.
void Cloner::Pair(const Object& source, Object& copy) {
  Handle* handle = HandleOf(&source);
  handle->Copy = &copy;
  _paired.push_back(handle);
}

void Cloner::Finish() {
  // Runs once all trees are added, because a member may refer to an object that was paired later
  // than its holder.
  for (auto& [source, copy] : _components) {
    const ClassInfo& type = *source->_class;
    auto* from = static_cast<const char*>(type.Start(source));
    auto* to = static_cast<char*>(type.Start(copy));
    for (const CopyStep& step : StepsOf(type)) {
      if (!step.Type) {
        std::memcpy(to + step.Offset, from + step.Offset, step.Size);
      } else {
        if (step.Type->Copy) step.Type->Copy(to + step.Offset, from + step.Offset);
        Redirect(*step.Type, to + step.Offset);
      }
    }
  }
  // Cleared before the hooks run, since one of them may clone again. The hooks have a loop of
  // their own, so that each finds the whole copy filled.
  for (Handle* handle : _paired) handle->Copy = nullptr;
  for (auto& [source, copy] : _components) copy->OnFieldsSet();
}

namespace {

SceneObject& Copy(SceneObject& source, const Placement& placement) {
  Cloner cloner;
  SceneObject& copy = cloner.Add(source, placement.Parent, false);
  // Comes before the placement: it fills the transform's members too and could write over a
  // position set earlier.
  cloner.Finish();
  copy.SetName(source.Name() + "(Clone)");
  Transform& transform = *copy.TransformPointer();
  // Without a parent KeepsWorld changes nothing. A Position that is used needs a Rotation beside
  // it, as both are read.
  if (placement.KeepsWorld && placement.Parent) {
    transform.SetPosition(source.TransformPointer()->Position());
    transform.SetRotation(source.TransformPointer()->Rotation());
  } else if (placement.Position) {
    transform.SetPosition(*placement.Position);
    transform.SetRotation(*placement.Rotation);
  }
  return copy;
}

}  // namespace

SceneObject* CloneObject(SceneObject& source, const Placement& placement) {
  SceneObject& copy = Copy(source, placement);
  World::Get().Enter(copy);
  return &copy;
}

Component* CloneComponent(Component& source, const Placement& placement) {
  SceneObject& object = *source.SceneObject();
  auto& siblings = object.Components();
  size_t place =
      std::find_if(siblings.begin(), siblings.end(), [&](auto& c) { return c.get() == &source; }) - siblings.begin();
  SceneObject& copy = Copy(object, placement);
  // Taken before Enter, whose hooks may change the list of components.
  Component* component = copy.Components()[place].get();
  World::Get().Enter(copy);
  return component;
}

namespace {

using Copies = std::unordered_map<const void*, std::shared_ptr<void>>;

// Records that were shared in the source are shared in the copy too.
void CopyDeep(const TypeInfo& type, void* to, const void* from, Copies& copies) {
  switch (type.Kind) {
    case ValueKind::Record:
      for (auto& field : type.Record().Fields) CopyDeep(*field.Type, field.In(to), field.In(from), copies);
      return;
    case ValueKind::Shared: {
      const void* record = type.Read(from);
      type.Reset(to);
      if (!record) return;
      if (auto known = copies.find(record); known != copies.end()) return type.Adopt(to, known->second);
      void* made = type.Edit(to);
      // Noted before going deeper, so that a record which leads back to itself finds its copy
      // instead of running on for ever.
      copies[record] = type.Holder(to);
      return CopyDeep(type.Element(), made, record, copies);
    }
    case ValueKind::List: {
      type.Clear(to);
      size_t count = type.Count(from);
      type.Reserve(to, count);
      for (size_t i = 0; i < count; i++) {
        CopyDeep(type.Element(), type.Append(to), type.At(const_cast<void*>(from), i), copies);
      }
      return;
    }
    case ValueKind::Map: {
      struct Context {
        const TypeInfo& Type;
        void* To;
        Copies& Known;
      } context{type, to, copies};
      type.Clear(to);
      return type.ForEach(from, &context, [](void* c, const std::string& key, const void* entry) {
        auto& [map, target, known] = *static_cast<Context*>(c);
        CopyDeep(map.Element(), map.AppendKey(target, key), entry, known);
      });
    }
    case ValueKind::Optional:
      if (const void* value = type.Read(from)) {
        return CopyDeep(type.Element(), type.Edit(to), value, copies);
      }
      return type.Reset(to);
    default:
      // References end here too: they are copied as they are and not turned to a copy.
      if (type.Copy) type.Copy(to, from);
  }
}

}  // namespace

void DeepCopyValue(const TypeInfo& type, void* to, const void* from) {
  // Fresh for each call: sharing is kept inside one value, not between two calls.
  Copies copies;
  CopyDeep(type, to, from, copies);
}

}  // namespace engine::detail
