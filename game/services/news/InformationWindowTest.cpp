/*
 * Opens the news window by code and checks which article its data holds and what the popup shows.
 * The cases cover good, unknown and malformed ids, a failed list, an empty list and a return from
 * another tab.
 */
#include "game/services/news/InformationWindow.h"

#include "engine/testing/ExpectedErrors.h"
#include "engine/text/page/PageView.h"
#include "engine/ui/ScrollView.h"
#include "game/framework/window/MainCanvas.h"
#include "game/services/ServicesTest.h"
#include "game/services/news/InformationData.h"

class InformationWindowTest : public ServicesTest {
protected:
  // Looks for the title as the start of a heading in the loaded text; an article must have come,
  // or there is nothing to dereference.
  static bool ShowsArticle(const std::string& title) {
    auto& article = Common::MainCanvas().InformationWindow()->InformationData()->DescriptionById.Value();
    return article->Description.find("<h1>" + title) != std::string::npos;
  }
};

TEST_F(InformationWindowTest, ACodeNamesTheArticleElseTheFirstIsShown) {
  engine::ExpectError("不正なInformationIdです。");
  // Articles 1 and 6 are found by id. 123 is a number without an article and x is no number, yet
  // both end at the first article.
  for (auto [code, title] : {std::pair("information/1", "画面の動き"),
                             {"information/6", "ピックアップ"},
                             {"information/123", "ようこそ"},
                             {"information/x", "ようこそ"}}) {
    Open(code);
    EXPECT_TRUE(ShowsArticle(title)) << code;
    Play({std::string("wait ") + title + " in information_cell"});
    Back();
  }

  // Without an article the first tab asks for the list again.
  Play({R"(server {"FaultList": [{"Path": "Information/GetInformationList", "ErrorCode": 26000}]})"});
  Open("information");
  // OK dismisses the error. The detour over the comic tab is needed, since a click on the tab
  // already shown does nothing.
  Play({"tap OK", "tap 4コマまんが", "pass 0.3", "tap 最新情報", "wait ようこそ", "see not _onePaneArea", "pass 0.3"});
  EXPECT_TRUE(ShowsArticle("ようこそ"));
}

TEST_F(InformationWindowTest, WithoutArticlesANoticeStandsOnTheFirstTabOnly) {
  Open("information");
  auto none = engine::Rec<CorvaneServer::InformationGetInformationListResponse>::New();
  // Set directly into the data, this replaces the list that came from the server.
  Common::MainCanvas().InformationWindow()->InformationData()->InformationList.Set(none);
  Play({"wait お知らせはありません", "see not information_cell", "shot news_empty.png", "tap トピックス", "pass 0.3",
        "see not お知らせはありません", "tap 最新情報", "wait お知らせはありません"});
}

TEST_F(InformationWindowTest, AfterAnotherTabTheArticleStandsAtItsTop) {
  Open("information");
  auto article = engine::FindFirst<engine::PageView>()->SceneObject()->GetBelow<engine::ScrollView>().at(0);
  // 0 is the bottom and 1 the top, so the article must have been moved back up by the return to
  // its tab.
  article->SetVerticalPosition(0);
  Play({"tap トピックス", "pass 0.3", "tap 最新情報", "pass 0.3"});
  EXPECT_EQ(article->VerticalPosition(), 1);
}
