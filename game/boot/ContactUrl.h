#pragma once
#include <string>

#include "game/core/define/Contact.h"

// The address of a page of the support site, which is told who asks and from which device.
class ContactUrl {
public:
  std::string BaseUrl;

  explicit ContactUrl(Define::Contact::ContactTypeKind contactKind) { ChangeKind(contactKind); }
  const std::string& ChangeKind(Define::Contact::ContactTypeKind contactType);
  std::string GetParameters() const;
  std::string GetUrlWithParameters() const { return BaseUrl + "?" + GetParameters(); }
};
