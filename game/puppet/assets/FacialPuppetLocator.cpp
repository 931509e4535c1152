/*
 * Searches the asset's settings for a motion and gives its facial expression in lower case.
 */
#include "game/puppet/assets/FacialPuppetLocator.h"

#include "game/core/StringExtensions.h"

REGISTER(FacialPuppetLocator);

std::string FacialPuppetLocator::GetFacialExpression(const std::string& motionName) const {
  return StringExtensions::ToLower(Find(motionName).FacialExpression);
}

FacialPuppetLocator::LocatorSetting FacialPuppetLocator::Find(const std::string& motionName) const {
  // The first match wins if a motion is listed twice.
  auto found = std::ranges::find(_settings, motionName, &LocatorSetting::Motion);
  return found == _settings.end() ? LocatorSetting() : *found;
}
