/*
 * Redraws the stamina tooltip once a second from the user's data, which subclasses select; the
 * passed data is not used.
 */
#include "game/services/StaminaToolTipComponentBase.h"

#include "engine/text/TextGraphic.h"
#include "game/core/TimeUtility.h"
#include "game/data/DataManager.h"
#include "game/data/UserStaminaData.h"
#include "game/framework/Common.h"

StaminaToolTipComponentBase& StaminaToolTipComponentBase::SetData(const ToolTipDataBase*) {
  // Drawn at once, as the interval alone would leave old text standing for the first second.
  Draw();
  _recoveryTimeDisable.Subscribe(engine::Interval(1), *this, [this] { Draw(); });
  return *this;
}

void StaminaToolTipComponentBase::Draw() {
  bool isFull = !Stamina().IsNotMax();
  _nextObject->SetActive(!isFull);
  _fullObject->SetActive(isFull);
  engine::TimeSpan rest = !isFull ? Stamina().RecoveryTime - Common::Data().Now() : engine::TimeSpan();
  std::string time = TimeUtility::ConvertToRemainingTime(rest);
  // Cuts "01:02:05" to "02:05"; the text must have at least five characters.
  _recoveryTimeText->SetText(time.substr(time.size() - 5));  // minutes and seconds
}
