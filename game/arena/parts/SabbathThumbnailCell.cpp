/*
 * Shows an opponent's defence as card thumbnails that open the card details on a tap. ShowDefense
 * pairs cells and units by index.
 */
#include "game/arena/parts/SabbathThumbnailCell.h"

#include "game/card/detail/CommonCardDetailPopup.h"
#include "game/card/grid/CardThumbnailCellData.h"
#include "game/framework/Common.h"
#include "game/framework/popup/PopUpManager.h"
#include "game/net/records/Arena.h"
#include "game/net/records/Cards.h"
#include "game/widgets/button/ToggleButton.h"

REGISTER(SabbathThumbnailCell);

void SabbathThumbnailCell::OnInitialization() {
  CardThumbnailColumnCellBase::OnInitialization();
  Toggle->FreezeInteraction = true;  // there is nothing to choose
  // The card is read at the tap, so the popup shows what the cell holds by then.
  Toggle->OnEnabledClickAsObservable().Subscribe(*this, [this] { Common::PopUp().Card(UserCardData, true).Show(); });
}

void SabbathThumbnailCell::ShowDefense(const std::vector<engine::Ref<SabbathThumbnailCell>>& cells,
                                       const SabbathUserRecord& opponent) {
  for (size_t i = 0; i < std::min(cells.size(), opponent->DefenseUnitList.size()); i++) {
    const CardRecord& card = opponent->DefenseUnitList[i]->Card;
    // A card id below 1 marks an empty place. Its cell hides, and the later units keep their own
    // positions.
    card->UserCardId < 1 ? cells[i]->Hide() : cells[i]->SetData(static_cast<int>(i), NewCardCellData({card}));
  }
}
