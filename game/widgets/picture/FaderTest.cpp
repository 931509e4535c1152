/*
 * Three faders are built from small layouts, time is passed by hand, and the alpha that reaches
 * the drawn part is read back. The times are picked to fall in the middle of a way or just past
 * its end, where a wrong direction or length shows.
 */
#include "engine/text/Label.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "game/widgets/WidgetTest.h"
#include "game/widgets/picture/CanvasAlphaFader.h"
#include "game/widgets/picture/FadeMask.h"
#include "game/widgets/picture/TextAlphaFader.h"

namespace {

using engine::Ref;

class FaderTest : public WidgetTest {
protected:
  // Tolerance for alphas read while a fade runs; the resting values 0 and 1 are compared exactly.
  static constexpr float Near = 0.05f;
};

TEST_F(FaderTest, AGroupBlinksAndGoesAfterTheHalfCycle) {
  auto fader = ShowPart<CanvasAlphaFader>("<CanvasAlphaFader name='part'><CanvasGroup here='1'/></CanvasAlphaFader>");
  auto group = Get<engine::CanvasGroup>("part");
  EXPECT_EQ(group->Alpha(), 0);
  fader->SetFadeEnabled(true, 1);
  for (float alpha : {0.6f, 1.0f, 0.6f}) {
    Pass(0.8f);
    EXPECT_NEAR(group->Alpha(), alpha, Near);
  }
  Pass(0.4f);
  // This comes at 2.8 s, in the middle of a way of 0.8 s that ends at 3.2. At 3.0 the group must
  // still show, at 3.4 it must be gone.
  fader->SetFadeEnabled(false, 1);
  Pass(0.2f);
  EXPECT_GT(group->Alpha(), 0.6f);
  Pass(0.4f);
  EXPECT_EQ(group->Alpha(), 0);
}

TEST_F(FaderTest, TextsFadeTogether) {
  auto fader = ShowPart<TextAlphaFader>(
      "<TextAlphaFader name='part'><Label id='_components[]' name='a'/><Label id='_components[]'/></TextAlphaFader>");
  auto label = Get<engine::Label>("a");
  fader->SetFade(true, true, 1, 0, 1).Play();
  Pass(0.5f);
  EXPECT_NEAR(label->Color().A, 0.5f, Near);
  // 1.5 s in all is the middle of the way back, so the alpha is 0.5 again.
  Pass(1);
  EXPECT_NEAR(label->Color().A, 0.5f, Near);
  fader->Stop();
  EXPECT_EQ(label->Color().A, 1);
}

TEST_F(FaderTest, AMaskFadesAwayAndSaysSo) {
  auto mask =
      ShowPart<FadeMask>("<FadeMask name='part' _targetImage='#image'><Image key='image' name='image'/></FadeMask>");
  auto image = Get<engine::Image>("image");
  EXPECT_FALSE(image->Enabled());
  int ends = 0;
  auto count = [&] { ends++; };
  mask->StartMask(-1).Subscribe(engine::App::Owner(), count);
  Pass(0.5f);
  // Half of the one-second curve from the default 0.5 down to 0.
  EXPECT_NEAR(image->Color().A, 0.25f, Near);
  Pass(0.6f);
  EXPECT_FALSE(image->Enabled());
  EXPECT_EQ(ends, 1);

  // The curve counts seconds, not shares of the time.
  mask->StartMask(2).Subscribe(engine::App::Owner(), count);
  Pass(1.1f);
  EXPECT_FALSE(image->Enabled());
  EXPECT_EQ(ends, 1);
  // The alpha is set first and the fade stopped after it, so nothing overwrites the 1 and the end
  // is not counted.
  mask->SetMaskAlpha(1).Skip();
  Pass(2);
  EXPECT_EQ(image->Color().A, 1);
  EXPECT_EQ(ends, 1);
}

}  // namespace
