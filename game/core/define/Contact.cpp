#include "game/core/define/Contact.h"

#include "engine/files/AppInfo.h"

namespace Define {

namespace {

// The store's address ends where the application's identifier begins.
std::string GetStorePage(const ConfiguredText& address) {
  std::string url = address;
  return url.empty() ? url : url + engine::AppInfo::Identifier();
}

// Without a site of its own the game server has the page.
std::string GetSupportPage(const ConfiguredText& page) {
  std::string url = page;
  return url.empty() ? page.Ending : url;
}

}  // namespace

std::string Contact::GetUrlByKind(ContactTypeKind contactKind) {
  switch (contactKind) {
    case ContactTypeKind::FAQ:
      return GetSupportPage(FrequentlyAskedQuestionsUrl);
    case ContactTypeKind::Failure:
      return GetSupportPage(ContactBugUrl);
    case ContactTypeKind::JemPurchase:
      return GetSupportPage(ContactJewelUrl);
    case ContactTypeKind::DataLinkage:
      return GetSupportPage(ContactDataLinkageUrl);
    case ContactTypeKind::Opinion:
      return GetSupportPage(ContactOpinionUrl);
  }
  return "";
}

std::string ExternalUrl::ApplicationStoreUrl() { return GetStorePage({"ExternalUrl.ApplicationStoreUrl"}); }
std::string AppReview::ReviewUrl() { return GetStorePage({"AppReview.ReviewUrl"}); }

}  // namespace Define
