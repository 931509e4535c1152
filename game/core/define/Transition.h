/*
 * Holds two unrelated vocabularies for moving between screens. TransitionCode describes text codes
 * whose parts are split by a delimiter and whose first part picks the destination. Transition
 * names the visual effects that cover and uncover the screen and gives their durations. Both are
 * plain strings, so the compiler won't notice a code passed where an effect is expected.
 */
#pragma once

namespace Define {

namespace TransitionCode {

// A char and not a string: Root::Quest + Delimiter would move the pointer instead of joining text.
// Make one side a std::string first, which then gives "quest/".
inline constexpr char Delimiter = '/';

// The first part of a code names its target.
namespace Root {
// Match the whole first part, never just the start of the code: "card" also begins "cardCatalog",
// "cardExchange", "cardFirst" and "cardContainer", and "team" begins "teamRaid". The case counts
// too.
inline constexpr const char* Home = "home";
inline constexpr const char* Card = "card";
inline constexpr const char* CardCatalog = "cardCatalog";
inline constexpr const char* CardExchange = "cardExchange";
inline constexpr const char* Character = "character";
inline constexpr const char* Deck = "deck";
// Window::WindowKind has QuestSelect but no Quest, and it has no Tutorial or SerialCode.
// Capitalising the first letter of a code therefore does not always give the name of a window
// kind.
inline constexpr const char* Quest = "quest";
inline constexpr const char* Gacha = "gacha";
inline constexpr const char* Episode = "episode";
inline constexpr const char* Help = "help";
inline constexpr const char* Information = "information";
inline constexpr const char* Room = "room";
inline constexpr const char* RuneExchange = "runeExchange";
inline constexpr const char* Shop = "shop";
inline constexpr const char* ExchangeShop = "exchangeShop";
inline constexpr const char* Mission = "mission";
inline constexpr const char* Sabbath = "sabbath";
inline constexpr const char* Result = "result";
inline constexpr const char* Tutorial = "tutorial";
inline constexpr const char* Movie = "movie";
inline constexpr const char* Other = "other";
inline constexpr const char* MyProfile = "myProfile";
inline constexpr const char* SerialCode = "serialCode";
inline constexpr const char* Lottery = "lottery";
inline constexpr const char* CardFirst = "cardFirst";
inline constexpr const char* NymphEvent = "nymphEvent";
inline constexpr const char* RuneEvent = "runeEvent";
inline constexpr const char* TowerEvent = "towerEvent";
inline constexpr const char* BoxGachaEvent = "boxGachaEvent";
inline constexpr const char* Team = "team";
inline constexpr const char* TeamRaid = "teamRaid";
inline constexpr const char* CardContainer = "cardContainer";
inline constexpr const char* Inventory = "inventory";
inline constexpr const char* RuneCraft = "runeCraft";
}  // namespace Root

}  // namespace TransitionCode

namespace Transition {

// Applies to each half, so covering and uncovering take one second together, not counting whatever
// happens in between.
inline constexpr float DefaultTime = 0.5f;        // seconds of covering and of uncovering
inline constexpr float TipsAnimationTime = 0.2f;  // seconds in which the tips panel fades

// "In" shows the next screen, "Out" hides the present one. An L runs the other way, for the way back.
inline constexpr const char* CenterIn = "CenterIn";
// Center and Vertical have no L pair, unlike Horizontal and Hole, so there is no reversed name to
// ask for with these two.
inline constexpr const char* CenterOut = "CenterOut";
inline constexpr const char* VerticalIn = "VerticalIn";
inline constexpr const char* VerticalOut = "VerticalOut";
inline constexpr const char* HorizontalIn = "HorizontalIn";
inline constexpr const char* HorizontalOut = "HorizontalOut";
inline constexpr const char* HorizontalLIn = "HorizontalLIn";
inline constexpr const char* HorizontalLOut = "HorizontalLOut";
inline constexpr const char* HoleIn = "HoleIn";
inline constexpr const char* HoleOut = "HoleOut";
inline constexpr const char* HoleLIn = "HoleLIn";
inline constexpr const char* HoleLOut = "HoleLOut";

// Of the episode player.
inline constexpr const char* EpisodeFadeBlack = "EpisodeFadeBlack";
// The episode effects have no In and Out halves; one name stands for the whole effect. Don't build
// a pair by adding a suffix to it.
inline constexpr const char* EpisodeDeepSlide = "EpisodeDeepSlide";
inline constexpr const char* EpisodeShallowSlide = "EpisodeShallowSlide";
inline constexpr const char* EpisodeAutomaticDoor = "EpisodeAutomaticDoor";
inline constexpr const char* EpisodeMuddled = "EpisodeMuddled";
inline constexpr const char* EpisodeDimension = "EpisodeDimension";
inline constexpr const char* EpisodeFocus = "EpisodeFocus";
inline constexpr const char* EpisodeFocusFlip = "EpisodeFocusFlip";
inline constexpr const char* EpisodeRecall = "EpisodeRecall";
inline constexpr const char* EpisodeRecallCutoff = "EpisodeRecallCutoff";
inline constexpr const char* EpisodeClockwise = "EpisodeClockwise";
inline constexpr const char* EpisodeCounterClockwise = "EpisodeCounterClockwise";
inline constexpr const char* EpisodeHole = "EpisodeHole";

}  // namespace Transition

}  // namespace Define
