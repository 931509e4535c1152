/*
 * Maps a character to the name of its pose or idle motion through two parallel tables and one
 * shared lookup. Both public functions differ only in the table they pass, so the range check, the
 * error line and the fallback are the same for both.
 */
#include "game/core/define/Gacha.h"

#include "game/core/LogUtility.h"
#include "game/net/records/Kinds.h"

namespace Define::Gacha {

namespace {

// The order is that of the character numbers, and the table of idles must match it position by
// position, or a character would pose as one heroine and idle as another.
constexpr const char* Poses[] = {IrohaPose, KaoriPose, SeiraPose, KokoaPose,  AkisaPose,    AoPose,
                                 AkaPose,   ErizaPose, RiriPose,  HanabiPose, MariannePose, IkoPose};
constexpr const char* Idles[] = {IrohaIdle, KaoriIdle, SeiraIdle, KokoaIdle,  AkisaIdle,    AoIdle,
                                 AkaIdle,   ErizaIdle, RiriIdle,  HanabiIdle, MarianneIdle, IkoIdle};

// Taking the array by reference with its size fixed at 12 makes the compiler reject a table that
// has gained or lost an entry.
const char* MotionOf(const char* const (&motions)[12], CorvaneServer::CharacterKind characterKind) {
  // Kind 12 gives index 11, the last entry. Kind 0 wraps around to the largest size_t, so the
  // check below sends it to the fallback just as it does 13.
  auto index = static_cast<size_t>(characterKind) - 1;  // the heroines count from 1
  if (index < std::size(motions)) return motions[index];
  LogUtility::LogError("CharacterKindが存在しない");
  return motions[0];
}

}  // namespace

const char* GetPoseName(CorvaneServer::CharacterKind characterKind) { return MotionOf(Poses, characterKind); }
const char* GetIdleName(CorvaneServer::CharacterKind characterKind) { return MotionOf(Idles, characterKind); }

}  // namespace Define::Gacha
