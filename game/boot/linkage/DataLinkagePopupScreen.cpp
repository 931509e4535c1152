#include "game/boot/linkage/DataLinkagePopupScreen.h"

#include "game/boot/linkage/DataLinkageCodeConfirmPopup.h"
#include "game/boot/linkage/DataLinkageInputPasswordConfirmPopup.h"
#include "game/boot/linkage/DataLinkageInputPopup.h"
#include "game/boot/linkage/DataLinkagePasswordIssueInputPopup.h"
#include "game/boot/linkage/DataLinkageSelectMethodPopup.h"
#include "game/boot/linkage/DataLinkageSourceUserDataConfirmPopup.h"

REGISTER(DataLinkagePopupScreen);

void DataLinkagePopupScreen::OnInitialization() {
  AddTaskList(Making(SelectMethodPopup, CodeConfirmPopup, InputPopup, SourceUserDataConfirmPopup,
                     PasswordIssueInputPopup, InputPasswordConfirmPopup),
              {*this, [this] { SetIsReady(true); }});
}

void DataLinkagePopupScreen::Open(PopupTypeKind kind, bool isRegistered) {
  IsReadyAsObservable().Subscribe(*this, [=, this] {
    if (!std::exchange(_wasOpened, true)) SelectMethodPopup->SetRegistered(isRegistered);
    SelectMethodPopup->SetPopupTypeKind(kind).Open();
  });
}
