/*
 * Starts a standalone gallery scene and switches between its pages. StartUp logs in if needed,
 * waits for the settings and the puppet service, loads the motions, and only then builds the tabs
 * and opens the first page. After that each tab click goes to Open, which replaces the current
 * page. _page holds the one page that is alive.
 */
#include "game/gallery/CharacterGallery.h"

#include "engine/render/Screen.h"
#include "engine/text/RichText.h"
#include "engine/ui/Button.h"
#include "game/audio/SoundManager.h"
#include "game/boot/LoginManager.h"
#include "game/boot/MobileLoginApi.h"
#include "game/data/DataManager.h"
#include "game/data/PlayerPrefsManager.h"
#include "game/data/SettingManager.h"
#include "game/framework/Common.h"
#include "game/gallery/GalleryButtons.h"
#include "game/net/ServerSwitch.h"
#include "game/net/records/Login.h"
#include "game/puppet/assets/MotionRack.h"
#include "game/puppet/assets/PuppetManager.h"
#include "game/puppet/model/swing/SwingManager.h"

REGISTER(CharacterGallery);

void CharacterGallery::SetQuality(EffectQualityKind kind) {
  // Works on a copy and sets it as a new value, so the shared current setting is not altered in
  // place. CurrentQuality must already have a value, and just the effect part is replaced.
  auto quality = std::make_shared<DataManager::GameQualitySetting>(*Common::Data().CurrentQuality.Value());
  quality->EffectQualitySetting = *Common::Setting().GetEffectQualitySetting(kind);
  Common::Data().CurrentQuality.Set(quality);
  engine::Screen::SetMultiSample(4);
}

void CharacterGallery::OnStart() {
  Common::Swing().IsWind = true;
  Common::Swing().WindVector = _breeze;
  engine::Start(*this, StartUp());
}

engine::Routine CharacterGallery::StartUp() {
  // Skipped when a login already exists, so its session is kept.
  if (!Common::Login().IsReady()) {
    ServerSwitch().ResetIpEndPoint();  // a stored one may be that of an earlier run
    auto login = co_await MobileLoginApi().Login({.uuid = Common::PlayerPrefs().UuId()});
    // The session and the crypto switch are stored before the login is declared complete.
    Common::Data().SessionId = login->sessionId;
    Common::Data().DisableApiCrypto = login->mobile->application->disableApiCrypto;
    Common::Login().LoginCompleted();
  }
  Common::Sound().SetUseStreamingAssets(false);
  // SetQuality below reads the effect settings, so they have to be ready.
  co_await Common::Setting().IsReadyAsObservable();
  PuppetManager& service = Common::Puppet();
  service.Initialization();
  // Subscribed before StartUp, so that an early failure is not missed. A failure changes the
  // waiting text; the routine itself goes on only once the service is ready.
  service.StartUpFailedAsObservable().Subscribe(*this, [this] { _waitText->SetText(_failureText); });
  service.StartUp();
  co_await service.IsReadyAsObservable();

  // Before the first battle puppet: a motion group keeps the gaps that it was built with.
  engine::ResultSubject<std::string> downloaded;
  service.DownloadMotion(NamesOf(service.Dresser().Motion().MotionSet()),
                         {*this, [downloaded](const std::string& error) mutable { downloaded.Set(error); }});
  co_await downloaded.AsStream();

  SetQuality(EffectQualityKind::High);
  _waitText->SceneObject()->SetActive(false);
  for (Tab& tab : _tabs) AddTab(tab);
  // Comes after the loop, because Open uses the Mark of every tab and AddTab sets it. At least one
  // tab must be configured.
  Open(_tabs.front().Name);
}

// Takes the tab by reference so that Mark lands in _tabs. A tab named "cast" gets the button
// "cast_tab" and opens "cast_page".
void CharacterGallery::AddTab(Tab& tab) {
  engine::Ref<engine::Button> button = GalleryButtons::Make(_tabTemplate, _tabRow, tab.Name + "_tab", tab.Text);
  tab.Mark = button->Transform()->Find("mark")->SceneObject();
  button->OnClick().Subscribe(*this, [this, name = tab.Name] { Open(name); });
}

// Choosing the open tab again also destroys its page and loads a fresh one.
void CharacterGallery::Open(const std::string& name) {
  for (const Tab& tab : _tabs) tab.Mark->SetActive(tab.Name == name);
  engine::DestroyNow(_page);  // else two cameras would draw this frame
  _page = engine::Clone(engine::Resources::Load<engine::SceneObject>("Prefab/gallery/" + name + "_page"));
  _page->SetName(name + "_page");
}
