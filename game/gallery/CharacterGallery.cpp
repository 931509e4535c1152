#include "game/gallery/CharacterGallery.h"

#include "engine/render/Screen.h"
#include "engine/ui/Button.h"
#include "game/framework/Common.h"
#include "game/puppet/model/swing/SwingManager.h"

REGISTER(CharacterGallery);

void CharacterGallery::OnStart() {
  engine::Screen::SetMultiSample(4);
  Common::Swing().IsWind = true;
  Common::Swing().WindVector = _breeze;
  for (const Tab& tab : _tabs) tab.Button->OnClick().Subscribe(*this, [this, tab] { Open(tab); });
  Open(_tabs.front());
}

void CharacterGallery::Open(const Tab& chosen) {
  for (const Tab& tab : _tabs) tab.Mark->SetActive(tab.Page == chosen.Page);
  engine::DestroyNow(_page);  // else two cameras would draw this frame
  _page = engine::Clone(chosen.Page);
  _page->SetName(chosen.Page->Name());
}
