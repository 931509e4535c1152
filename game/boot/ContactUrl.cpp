#include "game/boot/ContactUrl.h"

#include "engine/files/AppInfo.h"
#include "engine/files/Device.h"
#include "engine/files/Url.h"
#include "game/core/StringExtensions.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/framework/Common.h"

namespace {

// The site expects the values without blanks. A "#" or "&" in the name of a system would cut the address.
std::string Parameter(const char* format, const std::string& value) {
  return StringExtensions::Replace(format, "{0}", engine::UrlEncode(StringExtensions::ReplaceEmpty(value, {" "})));
}

}  // namespace

const std::string& ContactUrl::ChangeKind(Define::Contact::ContactTypeKind contactType) {
  BaseUrl = Define::Contact::GetUrlByKind(contactType);
  return BaseUrl;
}

std::string ContactUrl::GetParameters() const {
  using namespace Define::Contact;
  return Parameter(UserId, Common::PlayerPrefs().MyUserId()) + "&" + Parameter(AppVersion, engine::AppInfo::Version()) +
         "&" + Parameter(OsVersion, engine::Device::OsText()) + "&" + Parameter(DeviceName, engine::Device::Model());
}
