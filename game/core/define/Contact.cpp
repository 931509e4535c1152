#include "game/core/define/Contact.h"

#include "engine/files/AppInfo.h"

namespace Define {

namespace {

// The store's address ends where the application's identifier begins.
std::string GetStorePage(const ConfiguredText& address) {
  std::string url = address;
  return url.empty() ? url : url + engine::AppInfo::Identifier();
}

}  // namespace

std::string Contact::GetUrlByKind(ContactTypeKind contactKind) {
  switch (contactKind) {
    case ContactTypeKind::FAQ:
      return FrequentlyAskedQuestionsUrl;
    case ContactTypeKind::Failure:
      return ContactBugUrl;
    case ContactTypeKind::JemPurchase:
      return ContactJewelUrl;
    case ContactTypeKind::DataLinkage:
      return ContactDataLinkageUrl;
    case ContactTypeKind::Opinion:
      return ContactOpinionUrl;
  }
  return "";
}

std::string ExternalUrl::ApplicationStoreUrl() { return GetStorePage({"ExternalUrl.ApplicationStoreUrl"}); }
std::string AppReview::ReviewUrl() { return GetStorePage({"AppReview.ReviewUrl"}); }

}  // namespace Define
