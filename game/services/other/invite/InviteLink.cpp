/*
 * Turns the server's tracker into a plain link and builds the share addresses around it. The
 * constructor unescapes once and each address escapes anew, so the link is never escaped twice
 * over.
 */
#include "game/services/other/invite/InviteLink.h"

#include "engine/files/ParseError.h"
#include "engine/files/Url.h"
#include "game/core/define/ConfiguredText.h"

namespace {

// Names a setting and a path; the host is looked up when the address is built, so a changed
// setting counts from then on.
constexpr Define::ConfiguredText TwitterPost{"Share.TwitterUrl", "/intent/tweet"};
constexpr Define::ConfiguredText LineMessage{"Share.LineUrl", "/R/msg/text/"};
constexpr Define::ConfiguredText FacebookPost{"Share.FacebookUrl", "/sharer.php"};

constexpr const char* TwitterInviteText = "一緒にルミヴェルやろうよ";
constexpr const char* TwitterHashTag = "ルミヴェル";
constexpr const char* LineInviteText = "一緒にルミヴェルやろうよ！";

}  // namespace

InviteLink::InviteLink(const std::string& tracker) {
  try {
    _url = engine::UrlDecode(tracker);
  } catch (const engine::ParseError&) {
    _url = tracker;
  }
}

std::string InviteLink::TwitterAddress() const {
  return std::string(TwitterPost) + "?text=" + engine::UrlEncode(TwitterInviteText) +
         "&hashtags=" + engine::UrlEncode(TwitterHashTag) + "&url=" + engine::UrlEncode(_url);
}

std::string InviteLink::LineAddress() const {
  // LINE takes one message and no named values, so text and link are joined first and escaped
  // together.
  return std::string(LineMessage) + "?" + engine::UrlEncode(LineInviteText + _url);
}

std::string InviteLink::FacebookAddress() const { return std::string(FacebookPost) + "?u=" + engine::UrlEncode(_url); }
