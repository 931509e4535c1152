#include "engine/render/DrawOrder.h"

#include <algorithm>

#include "engine/object/SceneObject.h"
#include "engine/render/SkinnedRenderer.h"
#include "engine/ui/Canvas.h"

namespace engine::detail {

namespace {

// Places among the children from the root down.
std::vector<int> PathOf(const Canvas& canvas) {
  std::vector<int> path;
  const Transform* transform = canvas.Transform().Get();
  for (; transform->ParentPointer(); transform = transform->ParentPointer()) path.push_back(transform->SiblingIndex());
  path.push_back(transform->InstanceId());
  std::reverse(path.begin(), path.end());
  return path;
}

bool IsBefore(const DrawEntry& a, const DrawEntry& b) {
  if (a.Layer != b.Layer) return a.Layer < b.Layer;
  if (a.Order != b.Order) return a.Order < b.Order;
  if (a.Distance != b.Distance) return a.Distance > b.Distance;
  if (!a.Canvas != !b.Canvas) return a.Canvas;
  if (a.Place != b.Place) return a.Place < b.Place;
  return a.Canvas && a.Canvas != b.Canvas && PathOf(*a.Canvas) < PathOf(*b.Canvas);
}

bool IsSolidBefore(const DrawEntry& a, const DrawEntry& b) {
  if (a.Turn != b.Turn) return a.Turn < b.Turn;
  return a.Order != b.Order ? a.Order < b.Order : a.Distance < b.Distance;
}

// A figure is all that hangs below one root bone: face, hair and wand are templates of their own in its skeleton. Its
// parts get one number for their marks and one distance, so that nothing is sorted between them.
void FindFigures(const View& view, DrawList& list) {
  if (std::none_of(list.begin(), list.end(), [](const DrawEntry& entry) { return entry.SolidRoot; })) return;
  std::vector<const Transform*> roots = SkinnedRenderer::LiveRoots(), figures;
  std::sort(roots.begin(), roots.end());
  const Transform *last = nullptr, *figure = nullptr;
  int number = 0;
  for (DrawEntry& entry : list) {
    if (!entry.SolidRoot) continue;
    if (std::exchange(last, entry.SolidRoot) != entry.SolidRoot) {
      figure = nullptr;
      for (const Transform* above = last; above; above = above->ParentPointer()) {
        if (std::binary_search(roots.begin(), roots.end(), above)) figure = above;
      }
      number = static_cast<int>(std::find(figures.begin(), figures.end(), figure) - figures.begin());
      if (number == std::ssize(figures)) figures.push_back(figure);
    }
    entry.Figure = number;
    if (figure) entry.Distance = Dot(figure->Position() - view.Position, view.Forward);
  }
}

// Among solid things the order of a board counts only against other boards: it follows all that lies behind it.
void PlaceBoards(DrawList::iterator first, DrawList::iterator end) {
  auto board = std::stable_partition(first, end, [](auto& entry) { return !entry.IsBoard; });
  for (; board != end; ++board) {
    auto place = board;
    while (place != first && place[-1].Distance <= board->Distance) --place;
    std::rotate(place, board, board + 1);
    first = place + 1;
  }
}

}  // namespace

void SortForDrawing(const View& view, DrawList& list) {
  FindFigures(view, list);
  std::stable_sort(list.begin(), list.end(), IsBefore);
  std::optional<int> layerWithSolids;
  for (auto first = list.begin(); first != list.end();) {
    int layer = first->Layer;
    auto end = std::find_if(first, list.end(),
                            [&](auto& entry) { return (entry.Canvas && !entry.IsBoard) || entry.Layer != layer; });
    auto others = std::stable_partition(first, end, [](auto& entry) { return entry.SolidRoot; });
    std::stable_sort(first, others, IsSolidBefore);
    if (others != first) layerWithSolids = layer;
    if (layerWithSolids == layer) PlaceBoards(others, end);
    for (; others != end && layerWithSolids == layer; ++others) others->NeedsDepth = others->IsAmongSolids = true;
    first = end == first ? end + 1 : end;
  }
}

}  // namespace engine::detail
