/*
 * Builds the pages for questions and contact from the catalogue's "support/" pages. The forms for
 * failures, purchases and linkage also end with a table of the player's id, version and device,
 * taken from the query of the address.
 */
#include "engine/files/Url.h"
#include "server/core/Call.h"
#include "server/core/WebPage.h"

// The support site of installations that name no other.
namespace server {
namespace {

std::string WritePage(Call& call, std::string_view name) {
  return StyledPage(call, call.Catalogue.Page("support/" + std::string(name)));
}

// What helps whoever is told of it.
std::string WriteForm(Call& call, std::string_view name) {
  std::string rows;
  for (auto [label, key] :
       {std::pair("ユーザーID", "userId"), {"バージョン", "appVersion"}, {"OS", "osVersion"}, {"端末", "deviceName"}}) {
    // The order matters: the value is cut out of the query before decoding, so an encoded "&" does
    // not split it. Escaping comes last, so "%3C" becomes "<" and then "&lt;", which shows as
    // text.
    std::string value = EscapeHtml(engine::UrlDecode(QueryValue(call.Parameter, key)));
    rows += "<tr><th>" + std::string(label) + "</th><td>" + value + "</td></tr>";
  }
  return WritePage(call, name) + "<table>" + rows + "</table>";
}

const WebPage questions({"faq", [](Call& call) { return WritePage(call, "faq"); }});
const WebPage failure({"wp/contact-bug", [](Call& call) { return WriteForm(call, "failure"); }});
const WebPage purchase({"wp/contact-jewel", [](Call& call) { return WriteForm(call, "purchase"); }});
const WebPage linkage({"wp/contact-data-linkage", [](Call& call) { return WriteForm(call, "linkage"); }});
const WebPage opinion({"wp/contact-opinion", [](Call& call) { return WritePage(call, "opinion"); }});

}  // namespace
}  // namespace server
