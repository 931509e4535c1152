/*
 * Puts header and text into the data type that CommonToolTipComponent looks for and hands it to
 * the base.
 */
#include "game/framework/tooltip/CommonToolTip.h"

#include "game/framework/tooltip/CommonToolTipComponent.h"

void CommonToolTip::SetData(const std::string& header, const std::string& flavor) {
  auto data = std::make_shared<CommonToolTipComponent::CommonToolTipData>();
  data->HeaderString = header;
  data->FlavorString = flavor;
  SetToolTipData(data);
}

REGISTER(CommonToolTip);
