/*
 * Checks that read marks belong to one player each, and that the news and help refer only to pages
 * and pictures that exist. The first test alternates between reading, marking and moving the
 * clock, so its steps depend on each other. The second gathers the html of pages, articles and
 * help items into one string and searches it with regular expressions; a new page is covered only
 * when its path is added there.
 */
#include <regex>

#include "engine/files/Files.h"
#include "engine/render/Png.h"
#include "game/net/records/Common.h"
#include "game/net/records/Home.h"
#include "game/net/records/Information.h"
#include "server/RulesTest.h"
#include "server/core/player/HomeButtons.h"

namespace server {

class NewsRulesTest : public RulesTest {
protected:
  std::string Unread() {
    auto counts = Ask("SubContents/GetSubContentsUnreadCount").SubContentsGetSubContentsUnreadCountResponse;
    // Reads like "3/4", related topics before banner topics; a side with nothing unread is empty.
    return counts->MiscUnreadCount + "/" + counts->BannerUnreadCount;
  }
  auto Articles() {
    return Ask("Information/GetInformationList").InformationGetInformationListResponse->InformationList;
  }
  std::string Badge() { return HomeButtonsOf(Player())->Information->BadgeText; }
};

TEST_F(NewsRulesTest, EachPlayerHasReadMarksAndNobodyHasNone) {
  // Nobody has logged in yet: the request is accepted but leaves no mark.
  Ask("SubContents/ReadSubContents", SubContentsReadSubContentsRequest{"misc"});
  EXPECT_EQ(Unread(), "/");

  Begin("settled");
  // Asking for the list also marks these eight, so the badge below counts only the four banner
  // topics.
  EXPECT_EQ(Articles().size(), 8u);
  Ask("SubContents/ReadSubContents", SubContentsReadSubContentsRequest{"misc"});
  EXPECT_EQ(Unread(), "/4");
  EXPECT_EQ(Badge(), "4");
  SetTime("2030-01-05 00:00:00");
  // This Saturday brings a ninth article, so 4 becomes 5. The badge must be asked for before
  // Articles(), which would mark the new one as seen.
  EXPECT_EQ(Badge(), "5");
  EXPECT_EQ(Articles().size(), 9u);

  // From here the requests come from a second player, to whom the marks of the first do not apply.
  _client = AddPlayer("settled");
  EXPECT_EQ(Unread(), "3/4");
}

TEST_F(NewsRulesTest, AllLinksAndPicturesOfNewsAndHelpExist) {
  Begin("settled");
  SetTime("2030-01-05 00:00:00");
  // With this address the server's own links begin with "@/", which lets the patterns below tell
  // them from links that lead elsewhere.
  _world->Address = "@";
  std::string html;
  for (const char* path :
       {"SubContents/Misc", "SubContents/Banner", "SubContents/Comic", "SubContents/Cast", "Invite", "faq",
        "wp/contact-bug", "wp/contact-jewel", "wp/contact-data-linkage", "wp/contact-opinion"}) {
    html += _dispatcher->Page(path, "").value();
  }
  for (auto& article : Articles()) {
    html +=
        Ask("Information/GetInformationDescriptionById", InformationGetInformationDescriptionByIdRequest{article->Id})
            .InformationGetInformationDescriptionByIdResponse->Description;
  }
  auto items = [&](const std::string& category) {
    return Ask("Help/GetItemList", HelpGetItemListRequest{category}).HelpGetItemListResponse->ItemList;
  };
  auto help = Ask("Help/GetCategoryList").HelpGetCategoryListResponse;
  for (auto& category : help->CategoryList) {
    EXPECT_FALSE(items(category->CategoryId).empty()) << category->CategoryId;
    for (auto& item : items(category->CategoryId)) html += item->Description;
  }
  EXPECT_TRUE(items("unknown").empty());

  const std::string pictures = engine::Paths::BuiltContent() + "/Server/Pictures/";
  // Group 2 matches only for pictures and group 3 is the rest: "@/pictures/a.png" is looked for as
  // the file "a.png", "@/faq" as the page "faq".
  const std::regex address("(src|href)=[\"']@/(pictures/)?([^\"']+)");
  for (std::sregex_iterator found(html.begin(), html.end(), address), end; found != end; ++found) {
    std::string name = (*found)[3];
    EXPECT_TRUE((*found)[2].matched ? engine::FileExists(pictures + name) : _dispatcher->Page(name, "").has_value())
        << name;
  }
  // Else the text jumps when the picture comes.
  const std::regex picture("<img[^>]*>"), sized("width=[\"'](\\d+)[\"'] height=[\"'](\\d+)[\"'].*@/pictures/([^\"']+)");
  for (std::sregex_iterator found(html.begin(), html.end(), picture), end; found != end; ++found) {
    const std::string tag = found->str();
    std::smatch parts;
    // The test has to stop here when nothing matches, because the lines below read the matched
    // parts. The pattern wants width, height and source in that order.
    ASSERT_TRUE(std::regex_search(tag, parts, sized)) << tag << " names no size";
    auto [width, height] = engine::detail::SizeOfPng(pictures + parts[3].str());
    // Only the shape is compared, so a picture of 600 by 300 may be shown at 300 by 150.
    EXPECT_NEAR(std::stof(parts[1]) / std::stof(parts[2]), static_cast<float>(width) / height, 0.01f) << tag;
  }
}

}  // namespace server
