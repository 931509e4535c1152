#pragma once
#include "engine/stream/Subject.h"
#include "engine/text/page/HtmlPage.h"
#include "engine/text/page/PagePictures.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/PointerEvent.h"

namespace engine::detail {

// The page itself, as high as it is, inside the window of a page view. Only what is near the window is drawn.
class PageContent : public Graphic, public PointerTarget {
public:
  void Load(const std::string& html, const std::string& url);
  // Fits the page to the size of the window.
  void Arrange();
  Stream<std::string> OnLink() const { return _onLink; }

  void BuildMesh(UiMesh& mesh) override;
  void OnLate() override;
  void OnPointerClick(const PointerEvent* event) override;
  FIELDS_ON(Graphic)

private:
  struct Band {
    float Top = 0, Bottom = 0;
  };
  Band Seen() const;

  Subject<std::string> _onLink;
  PagePictures _pictures;
  std::unique_ptr<HtmlPage> _page;
  Vec2 _arrangedFor;
  Band _drawn;
};

}  // namespace engine::detail
