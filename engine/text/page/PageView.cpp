/*
 * Shows a web page or an HTML text in a scrolling window laid over a reference rectangle. Loads
 * end in Finish, either from the answer polled each frame or through FinishLater, and Finish
 * passes the text to the content and then tells the listeners. The number in _load tells a late
 * result whether it is still wanted. Showing and hiding is separate from loading: Move drives
 * Place over time, starting from the frame that UpdateFrame measures.
 */
#include "engine/text/page/PageView.h"

#include "engine/app/Frame.h"
#include "engine/app/Time.h"
#include "engine/files/Log.h"
#include "engine/files/OpenUrl.h"
#include "engine/net/WebRequest.h"
#include "engine/stream/Sources.h"
#include "engine/text/page/PageContent.h"
#include "engine/text/page/PageStyle.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Mask.h"
#include "engine/ui/ScrollView.h"

namespace engine {

REGISTER(PageView);

namespace {

constexpr size_t LargestPage = 2 << 20;  // bytes
constexpr float LongestWait = 15;        // seconds
constexpr float ProgressWidth = 4;
constexpr float ShortestProgress = 24;
constexpr Color ProgressColor(0.29f, 0.24f, 0.55f, 0.45f);

void Stretch(RectTransform& rect, Vec2 anchorMin) {
  rect.SetAnchorMin(anchorMin);
  rect.SetAnchorMax({1, 1});
  rect.SetPivot({0, 1});
  rect.SetSize({});
  rect.SetAnchoredPosition({});
}

}  // namespace

void PageView::OnCreate() { BuildWindow(); }

void PageView::BuildWindow() {
  Ref<engine::SceneObject> window = engine::SceneObject::NewRect("Page", Transform());
  window->SetLayer(SceneObject()->Layer());
  // The window stays hidden until Show, though pages can be loaded into it before.
  window->SetActive(false);
  _window = window->RectTransform();
  window->Add<CanvasGroup>();
  window->Add<Mask>();
  _backdrop = window->Add<Image>();
  _scroll = window->Add<ScrollView>();

  Ref<engine::SceneObject> content = engine::SceneObject::NewRect("Content", _window);
  // Anchored to the upper edge only, it takes the width of the window while its height is left to
  // the page.
  Stretch(*content->RectTransform(), {0, 1});
  _content = content->Add<detail::PageContent>();
  _content->OnLink().Subscribe(*this, [this](const std::string& link) { Follow(link); });
  _scroll->SetContent(content->RectTransform());
  _scroll->OnMoved().Subscribe(*this, [this](Vec2) { ShowProgress(); });

  Ref<engine::SceneObject> progress = engine::SceneObject::NewRect("Progress", _window);
  Image& bar = progress->Add<Image>();
  bar.SetColor(ProgressColor);
  // Touches on the bar go on to the page beneath.
  bar.SetTakesTouches(false);
  _progress = progress->RectTransform();
  _progress->SetAnchorMin({1, 1});
  _progress->SetAnchorMax({1, 1});
  _progress->SetPivot({1, 1});
  ApplyLook();
}

void PageView::OnFieldsSet() {
  // Fields can be set before the window is built; BuildWindow applies the look itself at its end.
  if (_window) ApplyLook();
}

void PageView::ApplyLook() {
  _backdrop->SetColor(_background);
  _scroll->SetMovement(_bounces ? ScrollMovement::Elastic : ScrollMovement::Clamped);
}

void PageView::SetReference(const Ref<engine::RectTransform>& reference) {
  _reference = reference;
  UpdateFrame();
}

void PageView::SetBackground(engine::Color color) {
  _background = color;
  ApplyLook();
}

void PageView::SetBounces(bool bounces) {
  _bounces = bounces;
  ApplyLook();
}

// Reports 200 like a page that came over the web, but with no address.
void PageView::LoadHtml(const std::string& html) { FinishLater(html, {200, ""}); }

void PageView::LoadUrl(const std::string& url) {
  if (!detail::IsWebAddress(url)) {
    Log::Warning("no page of the web: " + url);
    return FinishLater(detail::FailedPage, {0, url});
  }
  // Makes a result of FinishLater that is still on its way out of date.
  _load++;
  _isLoading = true;
  _request = WebRequest::New("GET", url);
  _request->SetTimeout(LongestWait);
  _request->SetSizeLimit(LargestPage);
  _request->Send();
  _answer.Subscribe(EveryFrame(), *this, [this, url] {
    if (!_request->IsDone()) return;
    _answer.Clear();
    TakeAnswer(url);
  });
}

void PageView::TakeAnswer(const std::string& url) {
  // Emptied before Finish, because a listener there may start the next load and set a new request.
  Ref<WebRequest> request = std::exchange(_request, {});
  // An error that brings a text, such as a server's own page for a 404, is shown as it came;
  // FailedPage stands in only when there is an error and no text.
  bool isPage = request->Error().empty() || !request->Text().empty();
  if (!request->Error().empty()) Log::Warning("page " + url + ": " + request->Error());
  Finish(isPage ? request->Text() : detail::FailedPage, {request->ResponseCode(), url});
}

void PageView::Stop() {
  // Ends a load with an empty page and the code 0, so listeners still hear of its end. When
  // nothing loads, the page on show stays.
  if (_isLoading) FinishLater("", {0, ""});
}

// Lets a load without a request end later as well, and drops a request under way. If this load has
// number 5 and another begins before it arrives, _load is 6 by then and the result is ignored.
void PageView::FinishLater(std::string html, PageResult result) {
  _answer.Clear();
  _request = {};
  _isLoading = true;
  detail::Arrive([view = Ref<PageView>(this), load = ++_load, html = std::move(html), result = std::move(result)] {
    if (view && view->_load == load) view->Finish(html, result);
  });
}

void PageView::Finish(const std::string& html, const PageResult& result) {
  _isLoading = false;
  // The frame comes first, since Load lays the page out for the size the window has then.
  // Listeners come last and find everything in place.
  UpdateFrame();
  _content->Load(html, result.Url);
  ShowProgress();
  _onPageFinished.Next(result);
}

void PageView::Follow(const std::string& link) {
  // Links with other schemes, such as mailto, do nothing.
  if (!detail::IsWebAddress(link)) return;
  if (_opensBrowser) {
    OpenUrl(link);
    return;
  }
  LoadUrl(link);
}

void PageView::UpdateFrame() {
  if (!_window) return;
  const engine::RectTransform& reference = *Reference();
  engine::Rect rect = reference.Rect();
  // Two corners go through world space into the space of this view, so the reference may sit
  // elsewhere in the scene with a scale of its own.
  Vec2 min = Transform()->ToLocal(reference.ToWorld(Vec3(rect.Min()))).XY();
  Vec2 max = Transform()->ToLocal(reference.ToWorld(Vec3(rect.Max()))).XY();
  _frame = {min.x, min.y, max.x - min.x, max.y - min.y};
  _window->SetSize(_frame.Size());
  // Puts the window fully in view; a movement under way sets its own place again with its next
  // step.
  Place(1, false, PageEdge::None);
  _content->Arrange();
  ShowProgress();
}

void PageView::Show(bool fades, PageEdge edge, float seconds) { Move(true, fades, edge, seconds); }
void PageView::Hide(bool fades, PageEdge edge, float seconds) { Move(false, fades, edge, seconds); }

void PageView::Move(bool shows, bool fades, PageEdge edge, float seconds) {
  // A new movement replaces the one under way, so a Show during a Hide is not switched off at the
  // end of the old one.
  _movement.Clear();
  if (shows) {
    _window->MoveLast();
    _window->SceneObject()->SetActive(true);
    UpdateFrame();
  }
  bool isAtOnce = (!fades && edge == PageEdge::None) || seconds <= 0;
  // The start is captured once and copied with the step, so the call below and those of each frame
  // count from the same moment. Unscaled time keeps it moving while the game's time stands still.
  auto step = [=, this, start = Time::UnscaledNow()] {
    float done = isAtOnce ? 1 : std::min(1.0f, static_cast<float>(Time::UnscaledNow() - start) / seconds);
    Place(shows ? done : 1 - done, fades, edge);
    if (done < 1) return;
    _movement.Clear();
    if (!shows) _window->SceneObject()->SetActive(false);
  };
  if (!isAtOnce) _movement.Subscribe(EveryFrame(), *this, step);
  // The first step runs at once, or the window would stand at its final place until the next
  // frame, where UpdateFrame has just put it.
  step();
}

// `share` = how much of the way into view is done.
void PageView::Place(float share, bool fades, PageEdge edge) {
  // The rest of the way is the distance from the frame: at a share of 0.25 from the left with a
  // width of 400, the window stands 300 to the left. Hide runs the share from 1 to 0 and so leaves
  // by the edge it is given.
  float rest = 1 - share;
  Vec2 away;
  if (edge == PageEdge::Left) away.x = -_frame.Width * rest;
  if (edge == PageEdge::Right) away.x = _frame.Width * rest;
  if (edge == PageEdge::Top) away.y = _frame.Height * rest;
  if (edge == PageEdge::Bottom) away.y = -_frame.Height * rest;
  _window->SetLocalPosition(Vec3(_frame.Center() + away));
  _window->SceneObject()->Get<CanvasGroup>()->SetAlpha(fades ? share : 1);
}

// Tells that there is more than the window shows.
void PageView::ShowProgress() {
  float window = _frame.Height, content = _content->RectTransform()->Rect().Height;
  // One unit of tolerance keeps rounding from showing the bar on a page that fits.
  bool isLonger = content > window + 1;
  _progress->SceneObject()->SetActive(isLonger);
  if (!isLonger) return;
  // The bar is to the window as the window is to the page: 600 of 2400 gives 150. Very long pages
  // would make it too small to see, so it stops at 24.
  float height = std::max(ShortestProgress, window * window / content);
  _progress->SetSize({ProgressWidth, height});
  // A position of 1 is the start of the page and leaves the bar at the top; at 0 it has moved down
  // by 600 - 150 = 450 and touches the lower edge.
  _progress->SetAnchoredPosition({0, -(1 - _scroll->VerticalPosition()) * (window - height)});
}

}  // namespace engine
