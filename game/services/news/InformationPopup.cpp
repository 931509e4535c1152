/*
 * Shows either the articles beside their list or one server page, and switches between the two
 * when a tab is clicked. Initialization subscribes to the data before OnShow asks for the list, so
 * the answers find their listeners: a list goes to the scroller, whose choice requests an article,
 * and the article goes to the web view. _currentContent remembers what is shown and decides
 * whether a click changes anything.
 */
#include "game/services/news/InformationPopup.h"

#include "engine/text/page/PageView.h"
#include "game/core/define/Contact.h"
#include "game/framework/window/WindowBase.h"
#include "game/net/ServerSwitch.h"
#include "game/services/WebView.h"
#include "game/services/news/InformationController.h"
#include "game/services/news/InformationData.h"
#include "game/services/news/InformationScroller.h"
#include "game/widgets/button/ToggleButton.h"
#include "game/widgets/button/ToggleButtonGroup.h"
#include "game/widgets/text/MarkText.h"

REGISTER(InformationPopup);

void InformationPopup::OnInitialization() {
  _controller = RootWindow->GetController<InformationController>();
  _data = RootWindow->GetData<InformationData>();
  // The web views are initialized here, before the first settings are applied to one of them
  // below.
  SetParentAndRootAndInitializationUis(*this, {_informationScroller, _twoPaneWebView, _onePaneWebView, _tabGroup,
                                               _informationTab, _relatedTab, _topicsTab, _comicTab});
  SetWebViewSettings(*_twoPaneWebView, Links::InBrowser);
  _data->InformationList.Subscribe(*this, [this](const auto& list) {
    // A record may hold nothing, so it is tested before it is dereferenced.
    if (list.Has()) SetList(*list);
  });
  _data->DescriptionById.Subscribe(*this, [this](const auto& article) {
    if (article.Has()) _twoPaneWebView->ShowHtml(article->Description);
  });
  SetUpTabs();
}

void InformationPopup::SetUpTabs() {
  namespace Page = Define::ExternalUrl;
  // The selected tab has to agree with _currentContent, which starts as InformationKey.
  _tabGroup->SelectedToggleIndex(0);
  _informationTab->OnEnabledClickAsObservable().Subscribe(*this, [this] { ShowInformation(); });
  _relatedTab->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    ShowOutGameContents(Page::OutContentsRelatedUrl, Links::InBrowser);
    MarkRead(*_relatedBadge, "misc");
  });
  _topicsTab->OnEnabledClickAsObservable().Subscribe(*this, [this] {
    ShowOutGameContents(Page::OutContentsTopicsUrl, Links::InBrowser);
    MarkRead(*_topicsBadge, "banner");
  });
  // Links in the comic page stay inside the view, and this tab has no badge to clear.
  _comicTab->OnEnabledClickAsObservable().Subscribe(
      *this, [this] { ShowOutGameContents(Page::OutContentsComicUrl, Links::InView); });
}

void InformationPopup::OnShow() {
  ShowUis({_informationTab, _relatedTab, _topicsTab, _comicTab});
  _controller->GetInformationList();
  _controller->GetSubContentsUnreadCount().Subscribe(*this, [this](const auto& counts) { SetUnreadCounts(*counts); });
}

void InformationPopup::SetUnreadCounts(const CorvaneServer::SubContentsGetSubContentsUnreadCountResponse& counts) {
  ShowMarkText(_relatedBadge, _relatedBadgeText, counts.MiscUnreadCount);
  ShowMarkText(_topicsBadge, _topicsBadgeText, counts.BannerUnreadCount);
}

void InformationPopup::SetList(const CorvaneServer::InformationGetInformationListResponse& list) {
  // Set both ways, because a later list may bring articles after an empty one.
  _emptyObject->SetActive(list.InformationList.empty());
  _informationScroller->SetInformationData(list.InformationList);
}

// The article is shown anew, from its top.
void InformationPopup::ShowInformation() {
  // exchange stores the new content and returns the old, so a click on the tab already shown ends
  // here and does not reload.
  if (std::exchange(_currentContent, InformationKey) == InformationKey) return;
  _onePaneWebView->Hide();
  _onePaneArea->SetActive(false);
  _twoPaneArea->SetActive(true);
  _twoPaneWebView->Show();
  const auto& article = _data->DescriptionById.Value();
  // If no article has come, for example after a failed list request, the list is fetched again.
  // Its answer runs through SetList and the scroller's choice to an article, which the
  // subscription then shows.
  if (!article.Has()) return _controller->GetInformationList();
  _twoPaneWebView->ShowHtml(article->Description);
}

void InformationPopup::ShowOutGameContents(const std::string& path, Links links) {
  // Compares by path, so going from one server page to another passes on and loads the new one.
  if (std::exchange(_currentContent, path) == path) return;
  _twoPaneWebView->Hide();
  _twoPaneArea->SetActive(false);
  _onePaneArea->SetActive(true);
  _onePaneWebView->Show();
  // The pages share this view but differ in how links open, so the setting is renewed before each
  // load.
  SetWebViewSettings(*_onePaneWebView, links);
  _onePaneWebView->ShowUrl(ServerSwitch().IpEndPoint() + path);
}

void InformationPopup::MarkRead(engine::SceneObject& badge, const std::string& tab) {
  // The badge doubles as the unread flag. Once it is hidden, later visits to the tab send nothing
  // until new counts show it again.
  if (!badge.IsActiveSelf()) return;
  badge.SetActive(false);
  _controller->ReadSubContents(tab);
}

void InformationPopup::SetWebViewSettings(WebView& webView, Links links) {
  webView.NativeWebView().SetOpenLinksInExternalBrowser(links == Links::InBrowser);
  webView.NativeWebView().SetBounces(false);
}
