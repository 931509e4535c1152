/*
 * Checks with drawn pictures that a player leaves out decoding while nobody looks, and that the
 * next drawing still shows the right picture. A second player that jumps to the same time serves
 * as the comparison.
 */
#include "engine/render/PictureTest.h"
#include "engine/render/Texture.h"
#include "engine/ui/TextureImage.h"
#include "engine/video/VideoPlayer.h"

namespace engine {
namespace {

using MoviePictureTest = PictureTest;

TEST_F(MoviePictureTest, PicturesThatNobodySeesAreLeftOutAndTheOneThatIsSeenIsRight) {
  Show(R"(<TextureImage name="screen" stretch="0 0 0 0"/>)");
  auto play = [](double from) {
    Ref<VideoPlayer> player = SceneObject::New("movie")->Add<VideoPlayer>();
    player->SetUrl("Movie/opanime_short.mp4");
    // Before the movie is ready its length is 0, and SetTime would cut any time down to 0.
    player->Prepared().Subscribe(*player, [=] { player->SetTime(from); });
    player->Play();
    for (int i = 0; i < 10 && !player->Texture(); i++) Steps(1);
    return player;
  };
  auto picture = [this](const Ref<VideoPlayer>& player) {
    player->Pause();
    Get<TextureImage>("screen")->SetTexture(player->Texture());
    Draw();
    return _picture.Data;
  };
  Ref<VideoPlayer> player = play(0);
  std::vector<uint8_t> first = picture(player);
  player->Play();
  int version = player->Texture()->Version();
  Steps(150);
  // The steps draw nothing, so the texture must not have been written.
  EXPECT_EQ(player->Texture()->Version(), version);
  std::vector<uint8_t> later = picture(player);
  EXPECT_TRUE(later != first);

  Ref<VideoPlayer> leaping = play(2);
  // It still counts as playing, but its time stands still.
  leaping->SetSpeed(0);
  leaping->SetTime(player->Time());
  Steps(3);
  EXPECT_TRUE(picture(leaping) == later);
}

}  // namespace
}  // namespace engine
