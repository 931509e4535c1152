#pragma once
#include <memory>
#include <string>

#include "engine/math/Vectors.h"
#include "engine/render/Texture.h"

namespace engine {

class UiMesh;

namespace detail {

// Where a page's pictures come from.
class PictureSource {
public:
  virtual ~PictureSource() = default;
  // Starts to fetch it; the page is laid out again when it is there.
  virtual void Ask(const std::string& url) = 0;
  // None until it is there.
  virtual Ref<Texture> Find(const std::string& url) const = 0;
};

// An HTML text, laid out and drawn. Lengths are units of the layout, y goes down from the top. No scripts run, nothing
// but pictures is fetched.
class HtmlPage {
public:
  // A relative address in the page starts at `url`.
  HtmlPage(const std::string& html, const std::string& url, PictureSource& pictures);
  ~HtmlPage();

  // The window that the page fits into.
  void Arrange(Vec2 window);
  float Height() const;
  // The part from `top` to `bottom`, into a rectangle that hangs from its pivot; `scale` = pixels for a unit.
  void Draw(UiMesh& mesh, float top, float bottom, float scale);
  // The absolute address of the link at that place, "" = none.
  std::string LinkAt(Vec2 place);

private:
  class Container;
  std::unique_ptr<Container> _container;
};

}  // namespace detail
}  // namespace engine
