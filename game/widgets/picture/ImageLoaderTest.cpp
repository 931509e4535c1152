/*
 * The loader under test gets its pictures from subjects that the test fires by hand, so each
 * moment between request and arrival can be looked at. Load sends a request whose callbacks write
 * into _told, Arrive or Fail answers it, and Told reads the notes and empties them. What is
 * unloaded is gathered in a static string.
 */
#include "game/widgets/picture/ImageLoader.h"

#include "engine/render/Material.h"
#include "engine/ui/Image.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/button/SimpleButtonImage.h"

namespace {

using engine::Ref;

// Pictures arrive when the test says so.
class HeldLoader : public ImageLoader {
public:
  // Asking for a bundle creates its subject on first use; later requests for the same name share
  // it.
  std::map<std::string, engine::Subject<Ref<engine::Sprite>>> Arrivals;
  // Static because it is read after the loader has been destroyed. SetUp has to empty it, or the
  // notes of an earlier test would remain.
  static inline std::string Unloaded;

protected:
  engine::Stream<Ref<engine::Sprite>> Fetch(const std::string& bundle, const std::string&) override {
    return Arrivals[bundle];
  }
  void Unload(const std::string& bundle) override { Unloaded += bundle + " "; }
  FIELDS_ON(ImageLoader)
};
REGISTER(HeldLoader);

class ImageLoaderTest : public WidgetTest {
protected:
  void SetUp() override {
    WidgetTest::SetUp();
    Show("<HeldLoader name='loader'><Image here='1' Sprite='icon/gift'/></HeldLoader>");
    _loader = Get<HeldLoader>("loader");
    HeldLoader::Unloaded.clear();
  }
  void Load(const std::string& bundle) {
    auto note = [this](const std::string& text) {
      // Each callback leaves its word and a space, so one string shows which callbacks ran and in
      // what order.
      return engine::Callback(engine::App::Owner(), [=, this] { _told += text + " "; });
    };
    _loader->Load(bundle, bundle, note(bundle), note("failed:" + bundle));
  }
  void Arrive(const std::string& bundle) { _loader->Arrivals[bundle].Next(Icon(bundle)); }
  static Ref<engine::Sprite> Icon(const std::string& name) {
    return engine::Resources::Load<engine::Sprite>("icon/" + name);
  }
  std::string Told() { return std::exchange(_told, ""); }
  // 0 for an image without a material of its own.
  float Whiteness() {
    auto material = _loader->Image()->Material();
    return material ? material->GetFloat(ImageLoader::Whiteout) : 0;
  }

  Ref<HeldLoader> _loader;

private:
  std::string _told;
};

TEST_F(ImageLoaderTest, ThePictureComesOutOfWhite) {
  // An empty name leaves the image as it was, without white.
  Load("");
  EXPECT_EQ(Whiteness(), 0);
  Load("coin");
  EXPECT_EQ(Whiteness(), 1);
  // The old sprite stays under the white until the new one arrives.
  EXPECT_EQ(_loader->Image()->Sprite(), Icon("gift"));
  Arrive("coin");
  EXPECT_EQ(Told(), "coin ");
  EXPECT_EQ(_loader->Image()->Sprite(), Icon("coin"));
  EXPECT_TRUE(_loader->IsLive());
  // Half of the 0.3 s fade, so half white; the next 0.2 s go past its end.
  Pass(0.15f);
  EXPECT_NEAR(Whiteness(), 0.5f, 0.05f);
  Pass(0.2f);
  EXPECT_EQ(Whiteness(), 0);

  Load("coin");  // is there already
  EXPECT_EQ(Told(), "coin ");
  EXPECT_EQ(Whiteness(), 0);
  _loader->SetForceAnimation(true);
  Load("coin");
  // The forced load doesn't call back at once as the one before it did; it waits for a new
  // arrival.
  EXPECT_EQ(Told(), "");
  EXPECT_EQ(Whiteness(), 1);
}

TEST_F(ImageLoaderTest, APictureThatFollowsAnotherIsWhiteFromItsFirstFrameOn) {
  _loader->SetWhiteout(false);
  Load("coin");
  EXPECT_EQ(Whiteness(), 0);
  Arrive("coin");
  // Nothing was white during the load, yet the arrival starts at full white, before any time has
  // passed.
  EXPECT_EQ(Whiteness(), 1);
}

TEST_F(ImageLoaderTest, TheLatestRequestWins) {
  Load("coin");
  Load("jewel");
  // The second Load has dropped this subscription, so the arrival leaves neither a note nor a
  // sprite.
  Arrive("coin");
  Arrive("jewel");
  EXPECT_EQ(Told(), "jewel ");
  EXPECT_EQ(_loader->Image()->Sprite(), Icon("jewel"));
}

TEST_F(ImageLoaderTest, AReplacedPictureGoesAtOnce) {
  Load("coin");
  Arrive("coin");
  _loader->Replace("coin");
  EXPECT_EQ(_loader->Image()->Sprite(), Icon("coin")) << "is there already";
  _loader->Replace("jewel");
  // The layout's own icon, not the coin, stands in until the jewel arrives.
  EXPECT_EQ(_loader->Image()->Sprite(), Icon("gift"));
  Arrive("jewel");
  EXPECT_EQ(_loader->Image()->Sprite(), Icon("jewel"));
}

TEST_F(ImageLoaderTest, AFailureBringsTheFirstPictureBackAndCanBeTriedAgain) {
  Load("coin");
  _loader->Arrivals["coin"].Fail(std::runtime_error("no net"));
  // The normal callback comes first, the one for the error after it.
  EXPECT_EQ(Told(), "coin failed:coin ");
  EXPECT_EQ(_loader->Image()->Sprite(), Icon("gift"));
  // A failed subject is finished, so the second try needs a fresh one.
  _loader->Arrivals["coin"] = {};
  Load("coin");
  Arrive("coin");
  EXPECT_EQ(_loader->Image()->Sprite(), Icon("coin"));
}

TEST_F(ImageLoaderTest, GivesBackWhatItHasLoadedWhenItGoes) {
  // The second coin is fetched again because jewel was asked for in between. The star never
  // arrives and must be missing from the unloaded names.
  for (auto bundle : {"coin", "jewel", "coin", "star"}) {
    Load(bundle);
    if (bundle != std::string("star")) Arrive(bundle);
  }
  engine::DestroyNow(_loader->SceneObject());
  EXPECT_EQ(HeldLoader::Unloaded, "coin jewel coin ");
}

TEST_F(ImageLoaderTest, AButtonKeepsThePictureInEveryState) {
  SimpleButtonImage* image = &_loader->SceneObject()->Add<SimpleButtonImage>();
  image->Initialization();
  _loader->LoadSimpleButtonImage("coin");
  Arrive("coin");
  // A change of state makes the button's part choose its sprite again; the loaded one must come
  // out of it, not the icon of the layout.
  image->SetState(SimpleButtonState::Disabled);
  EXPECT_EQ(_loader->Image()->Sprite(), Icon("coin"));
}

}  // namespace
