/*
 * Fills an icon and two texts from a value before and after a change; totals are shortened, the
 * difference is not.
 */
#include "game/widgets/item/MoukoAmountOfChange.h"

#include "engine/text/TextGraphic.h"
#include "game/core/MetricPrefixUtility.h"
#include "game/widgets/picture/ImageLoader.h"

void MoukoAmountOfChange::Show() { _body->SetActive(true); }

void MoukoAmountOfChange::Hide() { _body->SetActive(false); }

void MoukoAmountOfChange::SetData(const std::string& assetName, int beforeValue, int afterValue) {
  _icon->Load(assetName);
  _beforeText->SetText(MetricPrefixUtility::Convert(beforeValue));
  int difference = afterValue - beforeValue;
  // The sign is written separately because abs drops it: 100 to 80 gives 80(-20).
  std::string sign = difference > 0 ? "+" : "-";
  _afterText->SetText(MetricPrefixUtility::Convert(afterValue) + "(" + sign + std::to_string(std::abs(difference)) +
                      ")");
}
