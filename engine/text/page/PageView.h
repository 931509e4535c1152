#pragma once
#include <string>

#include "engine/math/Color.h"
#include "engine/object/SceneObject.h"
#include "engine/reflect/Enum.h"
#include "engine/stream/Subject.h"

namespace engine {

class CanvasGroup;
class Image;
class ScrollView;
class WebRequest;
namespace detail {
class PageContent;
}

struct PageResult {
  int Status = 0;  // of the answer; 200 for a text, 0 without an answer
  std::string Url;
};

// Where a page comes from or goes to.
enum class PageEdge { None, Top, Left, Bottom, Right };
ENUM_NAMES(PageEdge, None, Top, Left, Bottom, Right)

// Shows an HTML page over a rectangle of the user interface, above its children. It runs no scripts and reads no local
// files. It is hidden until Show.
class PageView : public Component {
public:
  static constexpr bool IsRectangular = true;

  // The rectangle that the page covers; its own unless another is given.
  Ref<engine::RectTransform> Reference() const { return _reference ? _reference : RectTransform(); }
  void SetReference(const Ref<engine::RectTransform>& reference);
  engine::Color Background() const { return _background; }
  void SetBackground(engine::Color color);
  // Else they open in the view.
  void SetOpenLinksInExternalBrowser(bool opens) { _opensBrowser = opens; }
  // Whether the page can be pulled beyond its ends.
  void SetBounces(bool bounces);

  // What is asked for last ends in one event, in a later frame, whatever becomes of it.
  void LoadUrl(const std::string& url);
  void LoadHtml(const std::string& html);
  void Stop();
  Stream<PageResult> OnPageFinished() const { return _onPageFinished; }

  // With neither fade nor edge at once.
  void Show(bool fades = false, PageEdge edge = PageEdge::None, float seconds = 0.4f);
  void Hide(bool fades = false, PageEdge edge = PageEdge::None, float seconds = 0.4f);
  // Takes place and size of the reference again.
  void UpdateFrame();

  void OnCreate() override;
  void OnFieldsSet() override;
  FIELDS(AS(Reference, _reference), AS(Background, _background), AS(OpenLinksInExternalBrowser, _opensBrowser),
         AS(Bounces, _bounces))

private:
  void BuildWindow();
  void ApplyLook();
  void FinishLater(std::string html, PageResult result);
  void Finish(const std::string& html, const PageResult& result);
  void TakeAnswer(const std::string& url);
  void Follow(const std::string& link);
  void Move(bool shows, bool fades, PageEdge edge, float seconds);
  void Place(float share, bool fades, PageEdge edge);
  void ShowProgress();

  Ref<engine::RectTransform> _reference;
  engine::Color _background = engine::Color::Clear();
  bool _opensBrowser = false;
  bool _bounces = true;

  Subject<PageResult> _onPageFinished;
  Ref<engine::RectTransform> _window;
  Ref<Image> _backdrop;
  Ref<ScrollView> _scroll;
  Ref<detail::PageContent> _content;
  Ref<engine::RectTransform> _progress;
  engine::Rect _frame;
  int _load = 0;  // the number of the last one
  bool _isLoading = false;
  Ref<WebRequest> _request;
  SubscriptionSlot _answer, _movement;
};

}  // namespace engine
