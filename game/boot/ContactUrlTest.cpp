/*
 * Checks the whole query that the support page receives, from the root address set in Config to
 * the escaped values.
 */
#include "game/boot/ContactUrl.h"

#include "engine/files/Config.h"
#include "engine/files/Device.h"
#include "engine/files/Url.h"
#include "game/core/StringExtensions.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"
#include "game/framework/FrameworkTest.h"

namespace {

using ContactUrlTest = FrameworkTest;
using Define::Contact::ContactTypeKind;

TEST_F(ContactUrlTest, TellsThePageWhoAsks) {
  engine::Config::Set("Contact.RootUrl", "https://support.example");
  // The id holds characters that would break a query: the space is dropped, & becomes %26 and #
  // becomes %23, which gives 1234%265%236.
  Common::PlayerPrefs().SetMyUserId("12 34&5#6");
  std::string url = ContactUrl(ContactTypeKind::Opinion).GetUrlWithParameters();
  EXPECT_TRUE(url.starts_with("https://support.example/wp/contact-opinion?userId=1234%265%236&appVersion=1.0.0&"))
      << url;
  // The expected system text loses its spaces before it is encoded.
  std::string system = StringExtensions::ReplaceEmpty(engine::Device::OsText(), {" "});
  EXPECT_NE(url.find("&osVersion=" + engine::UrlEncode(system) + "&deviceName="), url.npos) << url;
}

}  // namespace
