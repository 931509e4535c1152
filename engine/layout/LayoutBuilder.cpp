/*
 * Builds objects, components and data assets from the XML of a layout. Objects take two passes
 * over the same elements: Make creates them and notes each in _built by its offset in the text,
 * then Fill finds them there and sets their fields. That way a reference can point at an element
 * further down. _keys collects the named elements for "#key" references and, at the end, for the
 * file's own list of keys. A data asset skips the first pass and fills its fields directly.
 */
#include "engine/layout/LayoutBuilder.h"

#include <algorithm>
#include <pugixml.hpp>
#include <set>
#include <sstream>

#include "engine/layout/LayoutReferences.h"
#include "engine/layout/Look.h"
#include "engine/layout/ObjectAttributes.h"
#include "engine/layout/ValueText.h"
#include "engine/object/Cloner.h"
#include "engine/object/World.h"

namespace engine::detail {

namespace {

// MakeChildren treats these apart from the tags that stand for objects and components.
const std::set<std::string_view> formatTags{"Record", "Value", "Template", "Set"};

// What an id, a field path or an attribute can speak of.
struct Target {
  // Fields are reached by looking them up in Record and applying them to Start, so the two must
  // belong together. A Target without a Record means that nothing was found.
  void* Start = nullptr;
  const RecordInfo* Record = nullptr;
  Component* Owner = nullptr;  // none for records and data assets
};

Target TargetOf(Component& component) {
  return {component.Class().Start(&component), &component.Class().Record(), &component};
}

class Builder {
public:
  Builder(LayoutFile& file, const std::string& text) : _file(file), _text(text) {}

  void Build(const pugi::xml_document& document, bool isScene);
  void Fill(const pugi::xml_node& node, DataAsset& asset, const ClassInfo& type);

private:
  struct Built {
    SceneObject* Object = nullptr;
    // Null for a plain object; then ids and references mean the object itself.
    Component* Main = nullptr;
    const LayoutFile* Template = nullptr;  // that its object is a copy of
  };
  // The surroundings of an element while its fields are filled, linked from the inside out. The
  // scopes live on the stack of the Fill functions and are valid only during those calls.
  struct Scope {
    Target Self;
    SceneObject* Object = nullptr;  // its other components count too
    const Scope* Outer = nullptr;
  };

  void Problem(const pugi::xml_node& node, const std::string& text);

  // First the objects and their components …
  Built Make(const pugi::xml_node& node, Transform* parent);
  Built MakeUsed(const pugi::xml_node& node, Transform* parent);
  void MakeChildren(const pugi::xml_node& node, SceneObject& object);
  SceneObject& ParentFor(const pugi::xml_node& node, SceneObject& around);
  bool IsRectangle(const pugi::xml_node& node, const ClassInfo* type, const Transform* parent);
  void SetPlace(const pugi::xml_node& node, SceneObject& object);
  void KeepKey(const pugi::xml_node& node, const Built& built);

  // … then the fields, when all that they can refer to exists.
  void Fill(const pugi::xml_node& node, const Scope* outer);
  void FillChildren(const pugi::xml_node& node, const Scope* scope);
  void FillRecord(const pugi::xml_node& node, const Scope* outer);
  void FillValue(const pugi::xml_node& node, const Scope* outer);
  void SetPart(const pugi::xml_node& node, const Built& used);
  void SetFields(const pugi::xml_node& node, const Target& target);
  void SetField(const pugi::xml_node& node, const Target& target, const std::string& name, const std::string& text);
  void SetReference(const pugi::xml_node& node, AnyRef& ref, const TypeInfo& type, const std::string& text);
  void StoreId(const pugi::xml_node& node, Object* object, const Scope* outer);
  // The field of the nearest scope that lists it; a list gets a new entry.
  void* FindField(const pugi::xml_node& node, const Scope* outer, const TypeInfo*& type);
  Object* FindKey(const pugi::xml_node& node, std::string_view key);
  Object* FindKeyOfTemplates(const pugi::xml_node& node, std::string_view key);
  Target FollowPath(const Target& from, std::string_view path);

  LayoutFile& _file;
  const std::string& _text;
  SceneObject* _root = nullptr;
  std::map<size_t, Built> _built;  // by the element's place in the file
  std::map<std::string, Built, std::less<>> _keys;
};

// The element's offset lets the report point to its place in the text.
void Builder::Problem(const pugi::xml_node& node, const std::string& text) {
  ReportProblem(_file.Path, _text, node.offset_debug(), text);
}

// Runs both passes and then writes the results into the file. Root is set last, so it stays unset
// when the template's first element could not be made.
void Builder::Build(const pugi::xml_document& document, bool isScene) {
  pugi::xml_node first = document.first_child();
  while (first && first.type() != pugi::node_element) first = first.next_sibling();
  if (!first) return;
  const ClassInfo* type = FindClass(first.name());
  if (type && type->IsAsset && !isScene) {
    _file.Data = static_cast<DataAsset*>(type->Create());
    _file.DataType = type;
    return Fill(first, *_file.Data, *type);
  }
  if (isScene) {
    _root = &World::Get().MakeObject(_file.Path, false, nullptr, true);
    // A scene may wrap its objects in a Scene element or list them at the top of the document.
    // Both passes have to choose the same one.
    for (auto& node : std::string_view(first.name()) == "Scene" ? first.children() : document.children()) {
      if (node.type() == pugi::node_element) Make(node, _root->TransformPointer());
    }
    FillChildren(std::string_view(first.name()) == "Scene" ? first : document.root(), nullptr);
  } else {
    Built built = Make(first, nullptr);
    _root = built.Object;
    if (!_root) return;
    // The last part of the path serves as the name: "ui/Shop.xml" gives "Shop.xml". A path without
    // a slash is taken whole, as rfind gives npos and npos + 1 is 0.
    std::string name = _file.Path.substr(_file.Path.rfind('/') + 1);
    if (!first.attribute("name")) _root->SetName(name);
    _root->SetTemplatePath(_file.Path);
    Fill(first, nullptr);
    // Kept as a place relative to the root and not as a pointer, so that MakeUsed can find the
    // same component in each copy.
    _file.Main = PlaceOf(*_root, *built.Object, built.Main);
    if (built.Template) {  // a variant of another template has its keys too
      // Taken over before the file's own keys are added below, so that an own key replaces one of
      // the same name.
      _file.Keys = built.Template->Keys;
      _file.Used = built.Template->Used;
    }
  }
  for (auto& [key, built] : _keys) {
    // Prototypes from Template elements are made without a parent and so lie outside the root.
    // Their keys serve references within this file only.
    bool isInside = built.Object == _root || built.Object->TransformPointer()->IsBelow(*_root->TransformPointer());
    if (!isInside) continue;  // a prototype of its own
    Place place = PlaceOf(*_root, *built.Object, built.Main);
    _file.Keys[key] = place;
    if (built.Template) _file.Used[key] = {PlaceOf(*_root, *built.Object, nullptr), built.Template};
  }
  _file.Root = _root;
}

// Make has not run for an asset, so _built is empty: Record and Value children are filled, while
// elements that would need an object have no effect. OnLoaded comes after all fields are set.
void Builder::Fill(const pugi::xml_node& node, DataAsset& asset, const ClassInfo& type) {
  Scope self{{type.Start(&asset), &type.Record()}};
  SetFields(node, self.Self);
  FillChildren(node, &self);
  asset.OnLoaded();
}

bool Builder::IsRectangle(const pugi::xml_node& node, const ClassInfo* type, const Transform* parent) {
  // `plain` wins over all the reasons for a rectangle below.
  if (node.attribute("plain").as_bool()) return false;
  if (HasRectangle(node) || (type && type->IsRectangular) || dynamic_cast<const RectTransform*>(parent)) return true;
  for (auto& child : node.children()) {
    // A child with `here` puts its component on this very object, so the object must be a
    // rectangle from the start if that component's class needs one.
    const ClassInfo* here = child.attribute("here").as_bool() ? FindClass(child.name()) : nullptr;
    if (here && here->IsRectangular) return true;
  }
  return false;
}

// Makes the element's object, or takes its parent's, adds the component and goes on to the
// children. An unknown tag is reported but still gets an object, so that its children are built.
Builder::Built Builder::Make(const pugi::xml_node& node, Transform* parent) {
  std::string tag = node.name();
  Built built;
  if (tag == "Use") {
    built = MakeUsed(node, parent);
    if (!built.Object) return built;
  } else {
    const ClassInfo* type = tag == "Object" ? nullptr : FindClass(tag);
    if (!type && tag != "Object") Problem(node, "unknown tag " + tag);
    // A class tag with a template adds its component to the copy, and this becomes Main. With the
    // tag Object, the template's own main component stays Main.
    if (node.attribute("template")) {
      built = MakeUsed(node, parent);
      if (!built.Object) return built;
    } else if (node.attribute("here").as_bool() && parent) {
      // The component joins the parent's object. Without a parent there is nothing to join, and an
      // object is made after all.
      built.Object = parent->SceneObject().Get();
    } else {
      built.Object = &World::Get().MakeObject(tag, IsRectangle(node, type, parent), parent, true);
    }
    if (type) built.Main = &built.Object->AddComponent(*type);
  }
  // With `here` the object belongs to the parent element, whose placement must not be overwritten.
  if (!node.attribute("here").as_bool()) SetPlace(node, *built.Object);
  if (auto enabled = node.attribute("enabled"); enabled && built.Main) built.Main->SetEnabled(enabled.as_bool());
  // Noted before the children are made, because their `into` looks up the templates around them
  // here.
  _built[node.offset_debug()] = built;
  KeepKey(node, built);
  MakeChildren(node, *built.Object);
  return built;
}

void Builder::MakeChildren(const pugi::xml_node& node, SceneObject& object) {
  for (auto& child : node.children()) {
    if (child.type() != pugi::node_element) continue;
    std::string_view tag = child.name();
    if (tag == "Template") {
      pugi::xml_node prototype = child.first_child();
      // No parent: a prototype stands apart from the tree that it is written in.
      if (prototype) Make(prototype, nullptr);
    } else if (tag == "Record") {
      // A record is no object, so what is written inside it hangs under the object around it.
      MakeChildren(child, object);
    } else if (!formatTags.contains(tag)) {
      Make(child, ParentFor(child, object).TransformPointer());
    }
  }
}

// `into` puts a child into a part of the template that an element around it uses. "/list" and
// "list" mean the same. If the part is missing, the problem is reported and the child stays with
// the surrounding object.
SceneObject& Builder::ParentFor(const pugi::xml_node& node, SceneObject& around) {
  std::string key = node.attribute("into").value();
  if (key.empty()) return around;
  Object* part = FindKeyOfTemplates(node.parent(), std::string_view(key).substr(key.starts_with('/')));
  if (auto* component = dynamic_cast<Component*>(part)) return *component->SceneObject();
  if (!part) Problem(node, "no part " + key);
  return part ? static_cast<SceneObject&>(*part) : around;
}

Builder::Built Builder::MakeUsed(const pugi::xml_node& node, Transform* parent) {
  std::string path = node.attribute("template").value();
  const LayoutFile* used = LoadLayout(path);
  if (!used || !used->Root) {
    Problem(node, "no template " + path);
    return {};
  }
  // The template's root is only the pattern; the element works on a copy of it. The place of Main,
  // resolved in that copy, gives the copy's component.
  Cloner cloner;
  SceneObject& copy = cloner.Add(*used->Root, parent, true);
  cloner.Finish();
  return {&copy, dynamic_cast<Component*>(used->Main.In(copy)), used};
}

void Builder::KeepKey(const pugi::xml_node& node, const Built& built) {
  std::string key = node.attribute("key").value();
  if (key.empty()) return;
  // The first element keeps the key; later ones are reported and cannot be found by it.
  if (!_keys.try_emplace(key, built).second) Problem(node, "the key " + key + " is taken");
}

void Builder::SetPlace(const pugi::xml_node& node, SceneObject& object) {
  PlaceObject(node, object, [&](const std::string& text) { Problem(node, text); });
}

// The second pass for one element. First its own id is stored in a field around it, then come its
// styles and attributes, its Set parts and its children. OnFieldsSet is last, so the component
// sees its children filled.
void Builder::Fill(const pugi::xml_node& node, const Scope* outer) {
  auto found = _built.find(node.offset_debug());
  // Elements that Make gave up on have no entry, and their children are left out too.
  if (found == _built.end() || !found->second.Object) return;
  const Built& built = found->second;
  StoreId(node, built.Main ? static_cast<Object*>(built.Main) : built.Object, outer);
  Scope self{{}, built.Object, outer};
  if (built.Main) self.Self = TargetOf(*built.Main);
  SetFields(node, self.Self);
  for (auto& child : node.children()) {
    // Before the children, so that what they store by id comes after the template's changed parts.
    if (std::string_view(child.name()) == "Set") SetPart(child, built);
  }
  FillChildren(node, &self);
  if (built.Main) built.Main->OnFieldsSet();
}

// A null scope means that no field lies around the children, so an id on one of them is reported.
void Builder::FillChildren(const pugi::xml_node& node, const Scope* scope) {
  for (auto& child : node.children()) {
    if (child.type() != pugi::node_element) continue;
    std::string_view tag = child.name();
    if (tag == "Record") {
      FillRecord(child, scope);
    } else if (tag == "Value") {
      FillValue(child, scope);
    } else if (tag == "Template") {
      pugi::xml_node prototype = child.first_child();
      auto built = _built.find(prototype.offset_debug());
      if (!prototype || built == _built.end() || !built->second.Object) continue;
      Component* main = built->second.Main;
      // The id stands on the Template element and stores the prototype in a field around it. The
      // prototype itself is filled without an outer scope, so ids inside it cannot reach fields
      // outside.
      StoreId(child, main ? static_cast<Object*>(main) : built->second.Object, scope);
      Fill(prototype, nullptr);
    } else if (tag != "Set") {
      Fill(child, scope);
    }
  }
}

void Builder::FillRecord(const pugi::xml_node& node, const Scope* outer) {
  const TypeInfo* type = nullptr;
  void* value = FindField(node, outer, type);
  if (!value) return;
  // The record sits one level deeper here: Edit gives the value to write to, and its type is the
  // element type.
  if (type->Kind == ValueKind::Shared || type->Kind == ValueKind::Optional) {
    value = type->Edit(value);
    type = &type->Element();
  }
  if (type->Kind != ValueKind::Record)
    return Problem(node, std::string(node.attribute("id").value()) + " holds no record");
  // The record becomes the nearest scope, so ids inside it try its fields first and then those
  // further out.
  Scope self{{value, &type->Record()}, nullptr, outer};
  SetFields(node, self.Self);
  FillChildren(node, &self);
}

void Builder::FillValue(const pugi::xml_node& node, const Scope* outer) {
  const TypeInfo* type = nullptr;
  void* value = FindField(node, outer, type);
  if (!value) return;
  std::string text = node.text().get();
  // References are resolved by key or path; ParseValue handles the other kinds.
  if (type->Kind == ValueKind::Ref) return SetReference(node, *static_cast<AnyRef*>(value), *type, text);
  if (!ParseValue(*type, value, text)) Problem(node, "\"" + text + "\" is no " + std::string(type->Name));
}

// Goes from the nearest scope outwards and returns the first match, with its type in `type`. For
// "_cells[]" the name is "_cells", and the result is a new entry at the list's end. Each
// successful call for a list adds an entry, so it must be called once per element.
void* Builder::FindField(const pugi::xml_node& node, const Scope* outer, const TypeInfo*& type) {
  std::string id = node.attribute("id").value();
  bool isEntry = id.ends_with("[]");
  std::string name = isEntry ? id.substr(0, id.size() - 2) : id;
  auto look = [&](const Target& target) -> void* {
    const FieldInfo* field = target.Record ? target.Record->Find(name) : nullptr;
    if (!field) return nullptr;
    void* value = field->In(target.Start);
    type = field->Type;
    if (isEntry && type->Kind == ValueKind::List) {
      value = type->Append(value);
      type = &type->Element();
    }
    return value;
  };
  for (const Scope* scope = outer; scope; scope = scope->Outer) {
    if (void* value = look(scope->Self)) return value;
    if (!scope->Object) continue;
    for (auto& component : scope->Object->Components()) {
      // Already searched as the scope's own target.
      if (component.get() == scope->Self.Owner) continue;
      if (void* value = look(TargetOf(*component))) return value;
    }
  }
  Problem(node, "no field " + name + " around this element");
  return nullptr;
}

void Builder::StoreId(const pugi::xml_node& node, Object* object, const Scope* outer) {
  if (!node.attribute("id")) return;
  const TypeInfo* type = nullptr;
  void* value = FindField(node, outer, type);
  if (!value) return;
  // Besides being a reference, the field must accept the object's type; otherwise the element is
  // reported.
  if (type->Kind != ValueKind::Ref || !Point(*static_cast<AnyRef*>(value), type->Element().Name, object)) {
    Problem(node, std::string(node.attribute("id").value()) + " takes no " + node.name());
  }
}

// Styles come first, in the order they are named, then the attributes. A later value replaces an
// earlier one, so an attribute on the element beats its styles. The format's own attributes, such
// as those that IsOwnAttribute knows, are no fields.
void Builder::SetFields(const pugi::xml_node& node, const Target& target) {
  std::istringstream names(node.attribute("style").value());
  for (std::string name; names >> name;) {
    const Style* style = FindStyle(name);
    if (!style) Problem(node, "no style " + name);
    for (auto& [field, text] : style ? *style : Style()) SetField(node, target, field, text);
  }
  for (auto& attribute : node.attributes()) {
    if (!IsOwnAttribute(attribute.name())) SetField(node, target, attribute.name(), attribute.value());
  }
}

void Builder::SetField(const pugi::xml_node& node, const Target& target, const std::string& name,
                       const std::string& text) {
  const FieldInfo* field = target.Record ? target.Record->Find(name) : nullptr;
  if (!field) return Problem(node, std::string(node.name()) + " has no field " + name);
  void* value = field->In(target.Start);
  if (field->Type->Kind == ValueKind::Ref) {
    SetReference(node, *static_cast<AnyRef*>(value), *field->Type, text);
  } else if (!ParseValue(*field->Type, value, text)) {
    Problem(node, name + " takes no \"" + text + "\"");
  }
}

// An empty text clears the reference, "#key" means an object of this layout, and anything else is
// looked up as a resource. `wanted` is the type the reference demands.
void Builder::SetReference(const pugi::xml_node& node, AnyRef& ref, const TypeInfo& type, const std::string& text) {
  std::string_view wanted = type.Element().Name;
  if (text.empty()) {
    ref = {};
  } else if (text.starts_with('#')) {
    Object* object = FindKey(node, std::string_view(text).substr(1));
    if (!object) return Problem(node, "no key " + text.substr(1));
    if (!Point(ref, wanted, object)) Problem(node, text + " is no " + std::string(wanted));
  } else if (!PointToResource(ref, wanted, text)) {
    Problem(node, "no " + std::string(wanted) + " at " + text);
  }
}

// The keys of the file come first, then those of the templates that the element and those around it use.
Object* Builder::FindKey(const pugi::xml_node& node, std::string_view key) {
  // "list/row" means the key "row" inside the template that the element "list" uses. Without a
  // slash, substr takes the whole key. Once the first part is a key of this file, the templates
  // around are no longer asked.
  size_t slash = key.find('/');
  if (auto found = _keys.find(key.substr(0, slash)); found != _keys.end()) {
    const Built& built = found->second;
    if (slash == key.npos) return built.Main ? static_cast<Object*>(built.Main) : built.Object;
    return built.Template ? FindKeyIn(*built.Template, *built.Object, key.substr(slash + 1)) : nullptr;
  }
  return FindKeyOfTemplates(node, key);
}

// Climbs from the element to the top, so the innermost template with that key wins.
Object* Builder::FindKeyOfTemplates(const pugi::xml_node& node, std::string_view key) {
  for (pugi::xml_node around = node; around.type() == pugi::node_element; around = around.parent()) {
    auto built = _built.find(around.offset_debug());
    if (built == _built.end() || !built->second.Template) continue;
    if (Object* object = FindKeyIn(*built->second.Template, *built->second.Object, key)) return object;
  }
  return nullptr;
}

// "_icon._label", "_cells[2]": through references and records.
Target Builder::FollowPath(const Target& from, std::string_view path) {
  // An empty path gives the start itself. Every step has to end in a reference to a component or
  // in a record, even the last one, since the caller wants something with fields. Any failure
  // gives an empty Target.
  Target at = from;
  while (!path.empty() && at.Record) {
    size_t end = std::min(path.find('.'), path.size());
    std::string_view step = path.substr(0, end);
    path = end < path.size() ? path.substr(end + 1) : std::string_view();
    size_t bracket = std::min(step.find('['), step.size());
    const FieldInfo* field = at.Record->Find(step.substr(0, bracket));
    if (!field) return {};
    void* value = field->In(at.Start);
    const TypeInfo* type = field->Type;
    if (bracket < step.size()) {
      // For "_cells[2]" the bracket is at 6 of 9 characters, so one character from 7 on is taken:
      // "2". An index outside the list finds nothing.
      std::vector<float> index = ParseNumbers(step.substr(bracket + 1, step.size() - bracket - 2));
      if (type->Kind != ValueKind::List || index.empty() || index[0] < 0 || index[0] >= type->Count(value)) return {};
      value = type->At(value, static_cast<size_t>(index[0]));
      type = &type->Element();
    }
    if (type->Kind == ValueKind::Ref) {
      auto* component = dynamic_cast<Component*>(static_cast<AnyRef*>(value)->Target());
      if (!component) return {};
      at = TargetOf(*component);
    } else if (type->Kind == ValueKind::Record) {
      at = {value, &type->Record()};
    } else {
      return {};
    }
  }
  return at;
}

// Changes a part of what the element made. "/row._label" starts at the template's key "row" and
// follows "_label" from there; a path without a slash starts at the main component.
void Builder::SetPart(const pugi::xml_node& node, const Built& used) {
  std::string path = node.attribute("at").value();
  Target part;
  if (path.starts_with('/') && used.Template) {
    size_t end = std::min(path.find('.'), path.size());
    // In "/row._label" the dot is at 4, so 3 characters after the slash are the key.
    Object* object = FindKeyIn(*used.Template, *used.Object, std::string_view(path).substr(1, end - 1));
    if (auto* component = dynamic_cast<Component*>(object)) {
      part = TargetOf(*component);
    } else if (auto* sceneObject = dynamic_cast<SceneObject*>(object)) {
      // A key that names an object without a main component offers the fields of its transform.
      part = TargetOf(*sceneObject->TransformPointer());
    }
    if (part.Record && end < path.size()) part = FollowPath(part, std::string_view(path).substr(end + 1));
  } else if (used.Main) {
    part = FollowPath(TargetOf(*used.Main), path);
  }
  if (!part.Record) return Problem(node, "no part " + path);
  SetFields(node, part);
  // Records have no owner, so they can neither be placed nor told that their fields have changed.
  if (part.Owner) {
    SetPlace(node, *part.Owner->SceneObject());
    part.Owner->OnFieldsSet();
  }
}

}  // namespace

void BuildLayout(LayoutFile& file, const std::string& text, const pugi::xml_document& document, bool isScene) {
  Builder(file, text).Build(document, isScene);
}

void BuildAsset(const std::string& path, const std::string& text, const pugi::xml_node& element, DataAsset& asset,
                const ClassInfo& type) {
  // The temporary file lends its path to the reports of problems; the result goes into `asset`.
  LayoutFile file{.Path = path};
  Builder(file, text).Fill(element, asset, type);
}

}  // namespace engine::detail
