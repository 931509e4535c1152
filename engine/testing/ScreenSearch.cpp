#include "engine/testing/ScreenSearch.h"

#include <algorithm>

#include "engine/render/Camera.h"
#include "engine/render/Screen.h"
#include "engine/text/Markup.h"
#include "engine/text/NovelText.h"
#include "engine/text/Utf16.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Mask.h"

namespace engine::detail {

namespace {

// The canvas that it is drawn with.
Ref<Canvas> CanvasOf(const SceneObject& object) {
  for (const SceneObject* at = &object; at; at = at->ParentObject()) {
    if (Ref<Canvas> canvas = at->Get<Canvas>(); canvas && canvas->IsEntry()) return canvas;
  }
  return {};
}

Vec2 ToPixels(const Canvas& canvas, Vec3 world) {
  const Canvas& root = canvas.Root();
  if (root.IsOverlay()) return world.XY();
  Ref<Camera> camera = root.Camera() ? root.Camera() : Camera::Main();
  return camera ? camera->WorldToScreen(world).XY() : Vec2();
}

struct PixelArea {
  Vec2 Min{1e30f, 1e30f}, Max{-1e30f, -1e30f};
  Vec2 Middle() const { return (Min + Max) / 2; }
  bool Meets(const PixelArea& other) const {
    return Min.x < other.Max.x && other.Min.x < Max.x && Min.y < other.Max.y && other.Min.y < Max.y;
  }
};

std::optional<PixelArea> AreaOf(const SceneObject& object) {
  const RectTransform* rect = object.RectPointer();
  Ref<Canvas> canvas = CanvasOf(object);
  if (!rect || !canvas) return {};
  PixelArea area;
  Rect local = rect->Rect();
  for (float x : {local.X, local.Right()}) {
    for (float y : {local.Y, local.Top()}) {
      Vec2 corner = ToPixels(*canvas, rect->ToWorld({x, y, 0}));
      area.Min = {std::min(area.Min.x, corner.x), std::min(area.Min.y, corner.y)};
      area.Max = {std::max(area.Max.x, corner.x), std::max(area.Max.y, corner.y)};
    }
  }
  return area;
}

// On the screen, inside of the masks above and not faded away.
bool IsVisible(const Graphic& graphic) {
  const SceneObject& object = *graphic.SceneObject();
  std::optional<PixelArea> area = AreaOf(object);
  PixelArea screen{{0, 0}, {static_cast<float>(Screen::Width()), static_cast<float>(Screen::Height())}};
  if (!area || !area->Meets(screen)) return false;
  float alpha = graphic.Color().A * graphic.Tint().A;
  bool isInGroups = true;
  for (const SceneObject* at = &object; at; at = at->ParentObject()) {
    if (Ref<CanvasGroup> group = at->Get<CanvasGroup>(); group && group->Enabled() && isInGroups) {
      alpha *= group->Alpha();
      isInGroups = !group->IgnoresParents();
    }
    if (Ref<Mask> mask = at->Get<Mask>(); mask && mask->Enabled() && at != &object) {
      std::optional<PixelArea> opening = AreaOf(*at);
      if (opening && !opening->Meets(*area)) return false;
    }
  }
  return alpha > 0.01f;
}

std::string ShownText(const TextGraphic& graphic) {
  std::string text = graphic.Text();
  if (auto* novel = dynamic_cast<const NovelText*>(&graphic)) text = Utf16Cut(text, novel->VisibleLength());
  if (!graphic.Markup()) return text;
  std::u16string units = ToUtf16(text);
  ParseMarkup(units);
  std::erase(units, u'\0');
  return FromUtf16(units);
}

std::vector<const SceneObject*> PathTo(const SceneObject& object) {
  std::vector<const SceneObject*> path;
  for (const SceneObject* at = &object; at; at = at->ParentObject()) path.insert(path.begin(), at);
  return path;
}

// Within one tree: children over their parents, later ones over earlier ones.
bool IsLaterInTree(const SceneObject& a, const SceneObject& b) {
  std::vector<const SceneObject*> pathA = PathTo(a), pathB = PathTo(b);
  size_t i = 0;
  while (i < pathA.size() && i < pathB.size() && pathA[i] == pathB[i]) i++;
  if (i == pathB.size()) return true;
  if (i == pathA.size()) return false;
  return pathA[i]->TransformPointer()->SiblingIndex() > pathB[i]->TransformPointer()->SiblingIndex();
}

bool IsPaintedOver(const SceneObject& a, const SceneObject& b) {
  Ref<Canvas> canvasA = CanvasOf(a), canvasB = CanvasOf(b);
  if (!canvasA || !canvasB) return canvasA != nullptr;
  if (canvasA == canvasB) return IsLaterInTree(a, b);
  auto order = [](const Canvas& canvas) {
    const Canvas& root = canvas.Root();
    return std::tuple(root.IsOverlay(), root.IsOverlay() || !root.Camera() ? 0 : root.Camera()->Depth(), canvas.Layer(),
                      canvas.Order());
  };
  return order(*canvasA) >= order(*canvasB);
}

bool IsWithin(const SceneObject& object, const SceneObject& tree) {
  return &object == &tree || object.TransformPointer()->IsBelow(*tree.TransformPointer());
}

std::string_view FileName(std::string_view path) { return path.substr(path.rfind('/') + 1); }

template <class F>
std::vector<Ref<SceneObject>> ActiveObjects(F matches) {
  std::vector<Ref<SceneObject>> found;
  for (auto& transform : FindAll<Transform>()) {
    if (matches(*transform->SceneObject())) found.push_back(transform->SceneObject());
  }
  return found;
}

}  // namespace

std::vector<VisibleText> VisibleTexts() {
  std::vector<std::pair<Vec2, VisibleText>> placed;
  for (auto& graphic : FindAll<TextGraphic>()) {
    if (!graphic->IsLive() || graphic->Text().empty() || !IsVisible(*graphic)) continue;
    Ref<SceneObject> object = graphic->SceneObject();
    placed.push_back({AreaOf(*object)->Middle(), {object, ShownText(*graphic)}});
  }
  std::stable_sort(placed.begin(), placed.end(), [](auto& a, auto& b) { return a.first.y > b.first.y; });
  std::vector<VisibleText> texts;
  for (auto& [place, text] : placed) texts.push_back(std::move(text));
  return texts;
}

std::vector<Ref<SceneObject>> ObjectsNamed(std::string_view name) {
  return ActiveObjects([&](const SceneObject& object) {
    return object.Name() == name || object.Name() == std::string(name) + "(Clone)" ||
           (!object.TemplatePath().empty() && FileName(object.TemplatePath()) == FileName(name));
  });
}

std::vector<Ref<SceneObject>> ObjectsInField(std::string_view name) {
  std::vector<Ref<SceneObject>> found;
  for (auto& component : FindAll<Component>()) {
    const FieldInfo* field = component->Class().Record().Find(name);
    if (!field || field->Type->Kind != ValueKind::Ref) continue;
    auto* ref = static_cast<const AnyRef*>(field->In(component->Class().Start(component.Get())));
    auto* target = dynamic_cast<Component*>(ref->Target());
    Ref<SceneObject> object = target ? target->SceneObject() : As<SceneObject>(Ref<Object>(ref->Target()));
    if (object && object->IsActive()) found.push_back(object);
  }
  return found;
}

std::vector<Ref<SceneObject>> ObjectsShowing(std::string_view text) {
  std::vector<Ref<SceneObject>> exact, holding;
  for (VisibleText& visible : VisibleTexts()) {
    if (visible.Text.find(text) == std::string::npos) continue;
    (visible.Text == text ? exact : holding).push_back(visible.Object);
  }
  return exact.empty() ? holding : exact;
}

std::vector<Ref<SceneObject>> OpenWindows() {
  return ActiveObjects([](const SceneObject& object) {
    if (object.TemplatePath().empty() || !object.RectPointer()) return false;
    for (const SceneObject* above = object.ParentObject(); above; above = above->ParentObject()) {
      if (!above->TemplatePath().empty()) return false;
    }
    return true;
  });
}

std::optional<Vec2> FreePlace(SceneObject& object) {
  std::vector<Vec2> places;
  if (std::optional<PixelArea> area = AreaOf(object)) places.push_back(area->Middle());
  bool takesTouches = false;
  for (auto& graphic : object.GetBelow<Graphic>()) {
    if (!graphic->IsLive() || !graphic->TakesTouches()) continue;
    takesTouches = true;
    if (std::optional<PixelArea> area = AreaOf(*graphic->SceneObject())) places.push_back(area->Middle());
  }
  for (Vec2 place : places) {
    std::optional<UiHit> hit = HitUi(place);
    Ref<SceneObject> met = hit ? hit->Graphic->SceneObject() : Ref<SceneObject>();
    bool isFree = takesTouches ? met && IsWithin(*met, object) : !met || !IsPaintedOver(*met, object);
    if (isFree) return place;
  }
  // What has no place on a canvas can't be covered.
  return places.empty() ? std::optional(Vec2()) : std::nullopt;
}

}  // namespace engine::detail
