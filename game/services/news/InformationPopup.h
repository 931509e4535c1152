/*
 * Declares the news popup, whose tabs choose between two areas, each with a web view of its own.
 * It keeps no articles itself: it requests them through the controller and follows InformationData
 * for the answers.
 */
#pragma once
#include "game/framework/popup/PopUp.h"
#include "game/net/records/fwd.h"

class InformationController;
class InformationData;
class InformationScroller;
class WebView;

// The articles beside their list, or one page of the server across the whole popup.
class InformationPopup : public PopUp {
public:
  void OnInitialization() override;
  void OnShow() override;

private:
  // Stands in _currentContent for the article area, so it must differ from the path of every page
  // shown there.
  static constexpr const char* InformationKey = "information";
  // Where a link tapped inside a page opens: the external browser or the same view.
  enum class Links { InBrowser, InView };

  void SetUpTabs();
  void SetUnreadCounts(const CorvaneServer::SubContentsGetSubContentsUnreadCountResponse& counts);
  void SetList(const CorvaneServer::InformationGetInformationListResponse& list);
  void ShowInformation();
  void ShowOutGameContents(const std::string& path, Links links);
  void MarkRead(engine::SceneObject& badge, const std::string& tab);
  // Static, as it serves either web view and touches no state of the popup.
  static void SetWebViewSettings(WebView& webView, Links links);

  engine::Ref<ToggleButtonGroup> _tabGroup;
  engine::Ref<ToggleButton> _informationTab, _relatedTab, _topicsTab, _comicTab;
  // Their active state is also what MarkRead goes by.
  engine::Ref<engine::SceneObject> _relatedBadge, _topicsBadge;
  engine::Ref<engine::TextGraphic> _relatedBadgeText, _topicsBadgeText;
  engine::Ref<engine::SceneObject> _twoPaneArea, _onePaneArea, _emptyObject;
  engine::Ref<InformationScroller> _informationScroller;
  // With separate views, a server page does not replace the article's page.
  engine::Ref<WebView> _twoPaneWebView, _onePaneWebView;
  std::string _currentContent = InformationKey;  // else the path of the page
  engine::Ref<InformationController> _controller;
  engine::Ref<InformationData> _data;
  FIELDS_ON(PopUp, _tabGroup, _informationTab, _relatedTab, _topicsTab, _comicTab, _relatedBadge, _topicsBadge,
            _relatedBadgeText, _topicsBadgeText, _twoPaneArea, _onePaneArea, _emptyObject, _informationScroller,
            _twoPaneWebView, _onePaneWebView)
};
