#pragma once
#include <string>

#include "engine/reflect/Enum.h"
#include "game/core/define/ConfiguredText.h"

// Pages outside of the game.
namespace Define {

// The support site.
namespace Contact {

inline constexpr ConfiguredText RootUrl{"Contact.RootUrl"};  // ends in a slash
inline constexpr ConfiguredText ContactBugUrl{"Contact.RootUrl", "/wp/contact-bug"};
inline constexpr ConfiguredText ContactJewelUrl{"Contact.RootUrl", "/wp/contact-jewel"};
inline constexpr ConfiguredText ContactDataLinkageUrl{"Contact.RootUrl", "/wp/contact-data-linkage"};
inline constexpr ConfiguredText ContactOpinionUrl{"Contact.RootUrl", "/wp/contact-opinion"};
inline constexpr ConfiguredText FrequentlyAskedQuestionsUrl{"Contact.RootUrl", "/faq"};

// What a link tells the site about the player.
inline constexpr const char* UserId = "userId={0}";
inline constexpr const char* AppVersion = "appVersion={0}";
inline constexpr const char* OsVersion = "osVersion={0}";
inline constexpr const char* DeviceName = "deviceName={0}";

enum class ContactTypeKind { FAQ, Failure, JemPurchase, DataLinkage, Opinion };
ENUM_NAMES(ContactTypeKind, FAQ, Failure, JemPurchase, DataLinkage, Opinion)

std::string GetUrlByKind(ContactTypeKind contactKind);

}  // namespace Contact

// Below the game's web address, behind the tabs of the news.
namespace ExternalUrl {

inline constexpr const char* OutContentsRoot = "/SubContents";
inline constexpr const char* OutContentsRelatedUrl = "/SubContents/Misc?pf=google";
inline constexpr const char* OutContentsTopicsUrl = "/SubContents/Banner?pf=google";
inline constexpr const char* OutContentsComicUrl = "/SubContents/Comic?pf=google";

std::string ApplicationStoreUrl();

}  // namespace ExternalUrl

namespace AppReview {
std::string ReviewUrl();
}  // namespace AppReview

}  // namespace Define
