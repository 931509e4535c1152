/*
 * Turns the names a person would use into scene objects, and works out where on the screen a touch
 * would meet them. A name is tried as it stands first; if nothing is found, Query::Parse splits
 * off a number and a scope, and the search runs again within them. Candidates come from object,
 * layout and field names as well as from the texts on show. Questions of cover rest on the
 * painting order of PaintedGraphics, where a later entry lies over an earlier one, and on HitUi
 * for what a touch really meets. No results are kept here between calls, so an answer holds only
 * until the scene changes.
 */
#include "engine/testing/ScreenSearch.h"

#include <algorithm>
#include <set>

#include "engine/math/Numbers.h"
#include "engine/render/Camera.h"
#include "engine/text/Markup.h"
#include "engine/text/NovelText.h"
#include "engine/text/Utf16.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/EventSystem.h"
#include "engine/ui/InputField.h"
#include "engine/ui/Reach.h"

namespace engine::detail {

namespace {

using Objects = std::vector<Ref<SceneObject>>;

// The canvas that it is drawn with.
Ref<Canvas> CanvasOf(const SceneObject& object) {
  // Starts at the object itself. A canvas for which IsEntry is false is passed over, and the walk
  // goes on to its parents.
  for (const SceneObject* at = &object; at; at = at->ParentObject()) {
    if (Ref<Canvas> canvas = at->Get<Canvas>(); canvas && canvas->IsEntry()) return canvas;
  }
  return {};
}

// Root first, so that two paths can be compared from their common beginning.
std::vector<const SceneObject*> PathTo(const SceneObject& object) {
  std::vector<const SceneObject*> path;
  for (const SceneObject* at = &object; at; at = at->ParentObject()) path.insert(path.begin(), at);
  return path;
}

// Within one tree: children over their parents, later ones over earlier ones.
bool IsLaterInTree(const SceneObject& a, const SceneObject& b) {
  // The first step at which the paths part decides. For root/A/x against root/B that is A against
  // B, so the depth of x plays no part.
  std::vector<const SceneObject*> pathA = PathTo(a), pathB = PathTo(b);
  size_t i = 0;
  while (i < pathA.size() && i < pathB.size() && pathA[i] == pathB[i]) i++;
  // b is a itself or one of its parents, and a parent is painted before its children.
  if (i == pathB.size()) return true;
  if (i == pathA.size()) return false;
  return pathA[i]->TransformPointer()->SiblingIndex() > pathB[i]->TransformPointer()->SiblingIndex();
}

bool IsPaintedOver(const SceneObject& a, const SceneObject& b) {
  Ref<Canvas> canvasA = CanvasOf(a), canvasB = CanvasOf(b);
  // Without a canvas a covers nothing, while anything on a canvas covers a b that has none.
  if (!canvasA || !canvasB) return canvasA != nullptr;
  if (canvasA == canvasB) return IsLaterInTree(a, b);
  auto order = [](const Canvas& canvas) {
    // Compared from left to right: an overlay beats a canvas with a camera, then the camera's
    // depth counts, then layer and order. Overlays and canvases without a camera use depth 0.
    const Canvas& root = canvas.Root();
    return std::tuple(root.IsOverlay(), root.IsOverlay() || !root.Camera() ? 0 : root.Camera()->Depth(), canvas.Layer(),
                      canvas.Order());
  };
  // A tie between two canvases counts as painted over, so in doubt the object is held to be
  // covered.
  return order(*canvasA) >= order(*canvasB);
}

// Without a slash rfind gives npos, and npos + 1 wraps to 0, which leaves the whole path.
std::string_view FileName(std::string_view path) { return path.substr(path.rfind('/') + 1); }

template <class F>
void ForActiveObjects(SceneObject& object, F& visit) {
  // The object itself is not checked, so the caller must pass an active one. A child that is
  // switched off takes everything below it out of the walk.
  visit(object);
  for (Transform* child : object.TransformPointer()->Children()) {
    if (child->ObjectPointer()->IsActiveSelf()) ForActiveObjects(*child->ObjectPointer(), visit);
  }
}

template <class F>
void ForActiveObjects(F visit) {
  for (SceneObject* root : ActiveRoots()) ForActiveObjects(*root, visit);
}

// The objects that a field refers to, itself or as a list.
std::vector<SceneObject*> TargetsOf(const FieldInfo& field, Component& holder) {
  std::vector<SceneObject*> targets;
  auto add = [&](const void* value) {
    // A reference to a component stands for the object that carries it. An empty reference, or one
    // to another kind of object, fails both casts and adds nothing.
    Object* target = static_cast<const AnyRef*>(value)->Target();
    auto* component = dynamic_cast<Component*>(target);
    SceneObject* object = component ? component->ObjectPointer() : dynamic_cast<SceneObject*>(target);
    if (object) targets.push_back(object);
  };
  const TypeInfo& type = *field.Type;
  void* value = field.In(holder.Class().Start(&holder));
  if (type.Kind == ValueKind::Ref) add(value);
  if (type.Kind == ValueKind::List && type.Element().Kind == ValueKind::Ref) {
    for (size_t i = 0; i < type.Count(value); i++) add(type.At(value, i));
  }
  return targets;
}

// The field of a component further up that holds it, "" without one.
std::string FieldFor(const SceneObject& object) {
  // The search begins at the parent, so an object's own components never name it. The nearest
  // holder wins, and within it the first component and field that match.
  for (const SceneObject* above = object.ParentObject(); above; above = above->ParentObject()) {
    for (auto& component : above->Components()) {
      for (const FieldInfo& field : component->Class().Record().Fields) {
        if (std::ranges::count(TargetsOf(field, *component), &object)) return field.Name;
      }
    }
  }
  return "";
}

Objects ObjectsNamed(const std::string& name) {
  Objects named, held;
  std::string copy = name + "(Clone)";
  ForActiveObjects([&](SceneObject& object) {
    // Both sides are cut down to their last part, so a name with folders in it also finds a layout
    // of the same file name in another folder.
    bool isOfFile = !object.TemplatePath().empty() && FileName(object.TemplatePath()) == FileName(name);
    if (object.Name() == name || object.Name() == copy || isOfFile) named.push_back(object);
    for (size_t i = 1; i < object.Components().size(); i++) {  // the transform refers to nothing
      Component& component = *object.Components()[i];
      const FieldInfo* field = component.Class().Record().Find(name);
      if (!field) continue;
      for (SceneObject* target : TargetsOf(*field, component)) {
        // The walk meets active holders only, but their fields may point at objects that are
        // switched off.
        if (target->IsActive()) held.push_back(target);
      }
    }
  });
  // Objects found through a field come after those found by name. One that has the name as well,
  // or that several fields hold, is listed once.
  for (auto& object : held) {
    if (!std::ranges::count(named, object)) named.push_back(object);
  }
  return named;
}

// Declared early because the two call each other: a search parses its name, and a scope in
// parentheses is searched for in turn.
Objects Search(const std::string& name, bool mustBeVisible);

// "(button #2)" is another name as a whole.
Objects ScopesCalled(const std::string& name) {
  // What stands in parentheses may have a scope and a number of its own and must be visible. A
  // plain scope is matched by object, layout and field names, not by shown texts.
  bool isWhole = name.starts_with('(') && name.ends_with(')');
  return isWhole ? Search(name.substr(1, name.size() - 2), true) : ObjectsNamed(name);
}

// What a name with "in" and "#" asks for.
struct Query {
  std::string Name;
  // No value means no limit. An empty list means that a scope was asked for but not found, and
  // then Allows turns down every object.
  std::optional<Objects> Scopes;
  // Counted from 1; 0 means that no number was given.
  int Number = 0;

  static Query Parse(std::string text) {
    Query query;
    // The number comes off before the scope is read, so "a in b #2" means the second a within b. A
    // mark without a positive number behind it stays part of the text.
    if (size_t mark = text.rfind(" #"); mark != text.npos) {
      query.Number = std::max(0, ParseInt(text.substr(mark + 2)).value_or(0));
      if (query.Number > 0) text.erase(mark);
    }
    // An opening parenthesis binds first: "ok in (row in list)" is cut at 2, not at 10, which
    // keeps the scope whole. Without parentheses the last " in " counts, so "a in b in c" looks
    // for "a in b" within c. npos is the largest value, so min passes over a mark that is absent.
    if (size_t mark = std::min(text.find(" in ("), text.rfind(" in ")); mark != text.npos) {
      query.Scopes = ScopesCalled(text.substr(mark + 4));
      text.erase(mark);
    }
    query.Name = text;
    return query;
  }

  bool Allows(const Ref<SceneObject>& object) const {
    return !Scopes || std::ranges::any_of(*Scopes, [&](auto& scope) { return IsWithin(*object, *scope); });
  }
};

std::string InOneLine(std::string text) {
  // Breaks go without a space in their place. Name and text are both treated this way before they
  // are compared.
  std::erase(text, '\n');
  return text;
}

// Those that show exactly the text, else those whose text holds it, wherever its lines are broken.
Objects ObjectsShowing(const Query& query) {
  Objects exact, holding;
  const std::string name = InOneLine(query.Name);
  for (VisibleText& visible : VisibleTexts()) {
    const std::string text = InOneLine(visible.Text);
    // The scope is checked before the matches are sorted into the two lists; otherwise an exact
    // text outside of it would hide a partial match inside.
    if (text.find(name) == text.npos || !query.Allows(visible.Object)) continue;
    (text == name ? exact : holding).push_back(visible.Object);
  }
  return exact.empty() ? holding : exact;
}

void KeepVisible(Objects& objects) {
  if (objects.empty()) return;
  std::set<const SceneObject*> visible;
  for (const PaintedGraphic& painted : PaintedGraphics()) {
    if (!painted.IsVisible()) continue;
    // A visible graphic makes all its parents count as visible. The climb stops at the first one
    // already in the set, since its parents were added along with it.
    for (const SceneObject* at = &painted.Object(); at && visible.insert(at).second;) at = at->ParentObject();
  }
  // What lies on no canvas, a figure or a prop, counts as seen.
  std::erase_if(objects, [&](auto& object) { return object->RectPointer() && !visible.contains(object.Get()); });
}

// Row by row, each from the left.
void SortForReading(Objects& objects) {
  // Places count from the bottom, so y is negated to put the top first. Rounding keeps a row
  // together: middles at 700.2 and 699.8 both become 700, and then x decides.
  std::ranges::stable_sort(objects, {}, [](const Ref<SceneObject>& object) {
    Vec2 place = AreaOf(*object).value_or(PixelArea()).Middle();
    return std::pair(-std::lround(place.y), place.x);
  });
}

Objects Search(const Query& query, bool mustBeVisible) {
  Objects found = ObjectsNamed(query.Name);
  std::erase_if(found, [&](auto& object) { return !query.Allows(object); });
  // A number counts what a person sees, so hidden objects drop out before counting even when the
  // caller would accept them.
  if (mustBeVisible || query.Number > 0) KeepVisible(found);
  // Without a number, matches by text follow those by name. With one, texts are asked only when no
  // name matched, so the two kinds are never counted together.
  if (query.Number == 0 || found.empty()) std::ranges::copy(ObjectsShowing(query), std::back_inserter(found));
  if (query.Number == 0) return found;
  SortForReading(found);
  // Of three matches "#3" takes index 2, while "#4" gives an empty list.
  return query.Number <= std::ssize(found) ? Objects{found[query.Number - 1]} : Objects();
}

// A text may itself hold " in " or " #".
Objects Search(const std::string& name, bool mustBeVisible) {
  // The whole name goes first, with neither scope nor number.
  Objects found = Search(Query{name}, mustBeVisible);
  if (!found.empty()) return found;
  Query query = Query::Parse(name);
  // Each mark that Parse accepts shortens the name, so an unchanged name means the same search
  // again, which is spared.
  return query.Name == name ? found : Search(query, mustBeVisible);
}

template <class Role>
Component* NearestIn(const SceneObject& object) {
  // Components that aren't live are skipped and don't end the climb, so a parent can still answer.
  // The result is the component itself, whichever role it was found by.
  for (const SceneObject* at = &object; at; at = at->ParentObject()) {
    for (auto& component : at->Components()) {
      if (component->IsLive() && dynamic_cast<Role*>(component.get())) return component.get();
    }
  }
  return nullptr;
}

// A place where a touch meets that one of the graphics. Whole units of the layout stay inside of it.
std::optional<Vec2> PlaceOf(const std::vector<PaintedGraphic>& touchable, size_t index) {
  // Tried in this order: the middle first, then points further out, and the edges last.
  constexpr Vec2 shares[] = {{0.5f, 0.5f},  {0.25f, 0.5f}, {0.75f, 0.5f}, {0.5f, 0.2f}, {0.5f, 0.8f},
                             {0.04f, 0.5f}, {0.96f, 0.5f}, {0.5f, 0.05f}, {0.5f, 0.95f}};
  PixelArea shown = touchable[index].Shown().Grown(-2);
  if (shown.IsNothing()) return {};
  for (Vec2 share : shares) {
    Vec2 place = shown.At(share);
    auto covers = [&](const PaintedGraphic& later) { return later.Area.Cut(later.Opening).Grown(2).Holds(place); };
    // The list is in painting order, so only entries behind the index can lie on top. They are
    // tested with a margin of 2, and HitUi then has the last word.
    if (std::any_of(touchable.begin() + index + 1, touchable.end(), covers)) continue;
    std::optional<UiHit> hit = HitUi(place);
    // The hit must be this very graphic. Where a child that takes touches covers its button, the
    // button is found when the loop of ReachableControls comes to the child.
    if (hit && hit->Graphic == touchable[index].Graphic) return place;
  }
  return {};
}

}  // namespace

std::string ShownText(const TextGraphic& graphic) {
  std::u16string units = ToUtf16(graphic.Text());
  // Markup is parsed before the cut below, because VisibleLength is applied to the units that
  // remain after it.
  if (graphic.Markup()) ParseMarkup(units);
  if (auto* novel = dynamic_cast<const NovelText*>(&graphic)) {
    // Limited to the text: of 10 units, a length of -1 shows none and 99 shows all.
    units.resize(Clamp(novel->VisibleLength(), 0, static_cast<int>(units.size())));
  }
  // Zero units go last, so they still count towards the visible length.
  std::erase(units, u'\0');
  return FromUtf16(units);
}

std::vector<VisibleText> VisibleTexts(const std::vector<PaintedGraphic>& painted) {
  std::vector<std::pair<float, VisibleText>> placed;
  for (const PaintedGraphic& graphic : painted) {
    auto* text = dynamic_cast<TextGraphic*>(graphic.Graphic);
    // Only the raw text is tested for being empty. A text of which nothing is typed out yet stays
    // in the list with an empty string.
    if (!text || text->Text().empty() || !graphic.IsVisible()) continue;
    placed.push_back({-graphic.Area.Middle().y, {text->SceneObject(), ShownText(*text)}});
  }
  // Sorted by the negated height, so the top comes first; texts at the same height keep their
  // painting order.
  std::ranges::stable_sort(placed, {}, [](auto& entry) { return entry.first; });
  std::vector<VisibleText> texts;
  for (auto& [place, text] : placed) texts.push_back(std::move(text));
  return texts;
}

// Hidden objects are found by name here, yet texts and numbered names still look only at what is
// visible.
Objects ObjectsCalled(const std::string& name) { return Search(name, false); }
Objects VisibleObjectsCalled(const std::string& name) { return Search(name, true); }

std::string NameFor(const SceneObject& object) {
  constexpr int longestLabel = 16;
  for (auto& text : object.GetBelow<TextGraphic>()) {
    std::string shown = ShownText(*text);
    // A text that is empty, too long or of several lines is passed over, and the next one below
    // the object gets its turn.
    if (!shown.empty() && Utf16Length(shown) <= longestLabel && shown.find('\n') == shown.npos) return shown;
  }
  std::string field = FieldFor(object);
  return field.empty() ? object.Name() : field;
}

std::string PathFor(const SceneObject& object) {
  std::string path;
  for (const SceneObject* at : PathTo(object)) {
    // A layout with a canvas of its own starts the path afresh, so what it was opened under
    // doesn't show in the message.
    if (!at->TemplatePath().empty() && at->Get<Canvas>()) path.clear();
    std::string name = FieldFor(*at);
    if (name.empty()) name = at->TemplatePath().empty() ? at->Name() : FileName(at->TemplatePath());
    path += (path.empty() ? "" : "/") + name;
  }
  return path;
}

Objects OpenWindows() {
  Objects windows;
  ForActiveObjects([&](SceneObject& object) {
    if (object.TemplatePath().empty() || !object.RectPointer()) return;
    const SceneObject* above = object.ParentObject();
    while (above && above->TemplatePath().empty()) above = above->ParentObject();
    // The loop climbed past parents that came from no layout file, so an empty `above` means
    // outermost. A layout nested in another one without its own canvas belongs to that window.
    if (!above || object.Get<Canvas>()) windows.push_back(object);
  });
  return windows;
}

std::optional<Vec2> FreePlace(SceneObject& object) {
  // Something that takes touches needs a place where a touch arrives. For a mere label or picture
  // it is enough that its middle isn't covered.
  bool takesTouches = std::ranges::any_of(object.GetBelow<Graphic>(),
                                          [](auto& graphic) { return graphic->IsLive() && graphic->TakesTouches(); });
  if (takesTouches) return TouchPlaceOf(object);
  std::optional<PixelArea> area = AreaOf(object);
  if (!area) {  // what has no place on a canvas can't be covered
    Ref<Camera> camera = Camera::Main();
    // Without a main camera the answer is the zero point, not "none".
    return camera ? camera->WorldToScreen(object.Transform()->Position()).XY() : Vec2();
  }
  PixelArea shown = area->Cut(OpeningOf(object)).Cut(WholeScreen());
  if (shown.IsNothing()) return {};
  std::optional<UiHit> hit = HitUi(shown.Middle());
  Ref<SceneObject> met = hit ? hit->Graphic->SceneObject() : Ref<SceneObject>();
  // The label of a button may lie below what takes the button's touches.
  bool isOwnButton = met && ButtonOf(object) && ButtonOf(object) == ButtonOf(*met);
  // A hit counts as cover only when it is painted over the object; one behind it doesn't matter.
  // The test for a shared button asks first whether there is one, as two objects without buttons
  // would otherwise seem to share it.
  bool isFree = !met || isOwnButton || !IsPaintedOver(*met, object);
  return isFree ? std::optional(shown.Middle()) : std::nullopt;
}

bool IsOpenText(const SceneObject& object) {
  Ref<TextGraphic> text = object.Get<TextGraphic>();
  if (!text || text->Text().empty()) return false;
  std::vector<PaintedGraphic> all = PaintedGraphics();
  auto own = std::ranges::find(all, text.Get(), &PaintedGraphic::Graphic);
  // Only the middle of the text is tested, and only against later graphics that are visible and
  // take touches. A text that isn't painted at all is not open.
  return own != all.end() && own->IsVisible() && std::none_of(own + 1, all.end(), [&](const PaintedGraphic& later) {
           return later.TakesTouches && later.IsVisible() && later.Shown().Holds(own->Shown().Middle());
         });
}

bool AreTouchesOn() {
  // A scene without an event system counts as switched on, though ReachableControls finds nothing
  // in it.
  Ref<EventSystem> system = EventSystem::Current();
  return !system || system->IsLive();
}

Ref<Component> ButtonOf(const SceneObject& object) { return NearestIn<PointerTarget>(object); }

bool IsEnabled(const Component& control) {
  // A control that is no PointerTarget has no switch of its own and depends on IsInteractable
  // alone.
  auto* target = dynamic_cast<const PointerTarget*>(&control);
  return (!target || target->Interactable()) && IsInteractable(control);
}

std::vector<Control> ReachableControls(std::vector<PaintedGraphic> touchable) {
  if (!EventSystem::Current() || !AreTouchesOn()) return {};
  // Must come before PlaceOf, which treats every later entry as something that catches the touch.
  std::erase_if(touchable, [](const PaintedGraphic& painted) { return !painted.TakesTouches; });
  std::vector<Control> controls;
  // Null is in the set from the start, so a role that nobody fills counts as dealt with.
  std::set<Component*> found{nullptr};
  for (size_t i = 0; i < touchable.size(); i++) {
    const SceneObject& object = touchable[i].Object();
    Component *pressed = NearestIn<PointerTarget>(object), *dragged = NearestIn<DragTarget>(object);
    if (found.contains(pressed) && found.contains(dragged)) continue;
    std::optional<Vec2> place = PlaceOf(touchable, i);
    // Nothing is marked as found here, so another graphic of the same control can still supply a
    // place.
    if (!place) continue;
    for (Component* component : {pressed, dragged}) {
      // One graphic can yield two controls at the same place, such as a button to tap within a
      // list to drag. A component with both roles is listed once, as Drag unless it is an input
      // field.
      if (!found.insert(component).second) continue;
      using enum Control::Use;
      controls.push_back({component,
                          dynamic_cast<InputField*>(component) ? Type
                          : component == dragged               ? Drag
                                                               : Tap,
                          *place});
    }
  }
  return controls;
}

}  // namespace engine::detail
