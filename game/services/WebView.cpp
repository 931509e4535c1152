/*
 * Lays a web page over the component's rectangle. Showing goes through Prepare(), which subscribes
 * before the load starts and reveals the page when it has finished; hiding and closing blank the
 * page through Empty() and end one frame later. Both use the _disposable slot, so a page still on
 * its way can't appear once the end has begun.
 */
#include "game/services/WebView.h"

#include "engine/text/page/PageView.h"

void WebView::ShowUrl(const std::string& url) { Prepare().LoadUrl(url); }

void WebView::ShowHtml(const std::string& html) { Prepare().LoadHtml(html); }

engine::PageView& WebView::NativeWebView() {
  if (!_nativeWebView) _nativeWebView = SceneObject()->Add<engine::PageView>();
  return *_nativeWebView;
}

engine::PageView& WebView::Prepare() {
  engine::PageView& page = NativeWebView();
  _disposable.Subscribe(page.OnPageFinished(), *this, [&page] {
    page.UpdateFrame();
    page.Show();
  });
  // A popup may change its size with the player's window.
  _sizeWatch.Subscribe(engine::EveryFrame(), *this, [this, &page, size = RectTransform()->Rect().Size()]() mutable {
    // Keeps the new size and hands back the last one, so the page is moved only in frames where
    // the two differ.
    const engine::Vec2 before = std::exchange(size, RectTransform()->Rect().Size());
    if (size != before) page.UpdateFrame();
  });
  return page;
}

void WebView::UpdateFrame() { NativeWebView().UpdateFrame(); }

void WebView::Hide() {
  Empty([this] { ComponentUiBase::Hide(); });
}

void WebView::Close() {
  // Empty() would make a page just to blank it.
  if (_nativeWebView) {
    Empty([this] { ComponentUiBase::Close(); });
  } else {
    ComponentUiBase::Close();
  }
}

void WebView::Empty(std::function<void()> end) {
  _sizeWatch.Clear();
  engine::PageView& page = NativeWebView();
  page.Stop();
  page.LoadHtml("");
  _disposable.Subscribe(engine::NextFrame(), *this, [&page, end] {
    page.Hide();
    end();
  });
}

REGISTER(WebView);
