/*
 * Holds one loaded page, sizes itself to it and draws the band around the window. Load and newly
 * arrived pictures lead to Arrange, which lays out and marks the mesh as dirty; BuildMesh notes
 * the band it drew, and OnLate compares that with what is seen now.
 */
#include "engine/text/page/PageContent.h"

#include "engine/text/TextMesh.h"

namespace engine::detail {

REGISTER(PageContent);

void PageContent::Load(const std::string& html, const std::string& url) {
  _page = nullptr;  // before its pictures
  _pictures = {};
  _page = std::make_unique<HtmlPage>(html, url, _pictures);
  // Forgetting the size makes Arrange lay out the new page even if the window is unchanged.
  _arrangedFor = {};
  RectTransform()->SetAnchoredPosition({});
  Arrange();
}

void PageContent::Arrange() {
  Vec2 window = As<engine::RectTransform>(Transform()->Parent())->Rect().Size();
  if (!_page || window == _arrangedFor) return;
  _arrangedFor = window;
  _page->Arrange(window);
  RectTransform()->SetHeight(std::max(_page->Height(), window.y));
  SetMeshDirty();
}

PageContent::Band PageContent::Seen() const {
  float top = RectTransform()->AnchoredPosition().y;
  return {top, top + _arrangedFor.y};
}

void PageContent::OnLate() {
  if (_pictures.TakeArrived()) {
    _arrangedFor = {};
    Arrange();
  }
  Band seen = Seen();
  float height = RectTransform()->Rect().Height;
  // Limited to the page itself, so that pulling beyond its ends does not build the mesh again.
  if (std::max(seen.Top, 0.0f) < _drawn.Top || std::min(seen.Bottom, height) > _drawn.Bottom) SetMeshDirty();
}

void PageContent::BuildMesh(UiMesh& mesh) {
  if (!_page) return;
  Band seen = Seen();
  // Half a window more on both sides: 600 high and scrolled to 1000, it draws 700 to 1900, which
  // lasts for 300 units of scrolling.
  float more = _arrangedFor.y / 2;
  _drawn = {seen.Top - more, seen.Bottom + more};
  _page->Draw(mesh, _drawn.Top, _drawn.Bottom, MeshScale());
}

void PageContent::OnPointerClick(const PointerEvent* event) {
  if (!event || event->Button != 0 || !_page) return;
  std::optional<Vec2> place = PointerIn(*RectTransform(), event->Position);
  if (!place) return;
  std::string link = _page->LinkAt({place->x, -place->y});
  if (!link.empty()) _onLink.Next(link);
}

}  // namespace engine::detail
