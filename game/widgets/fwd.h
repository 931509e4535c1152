/*
 * Declares widget classes by name, so that a header can mention them in references and signatures
 * without including their definitions. Those in the framework namespace are also brought into the
 * global one by using declarations, while the others are declared there directly. Code that calls
 * a method of such a class, derives from it or needs its size must include the class's own header.
 */
#pragma once

namespace engine {
class TextGraphic;  // a label or a rich text
}

// The classes of this folder; see game/framework/fwd.h.
namespace Corvane::Framework {

// A class added to this block needs a using declaration below as well, or code outside the
// namespace must write its full name.
class BadgeCountIcon;
class BadgeTextIcon;
// The spelling has to match the definition; any other would declare a second class that is never
// completed.
class FlashGuage;
class NumericStepper;
class RateGauge;
class ScalableButton;
class ScalableText;
class SimpleButton;
class SimpleGauge;
class StateButtonBase;
class TabGroup;
class ToggleButton;

}  // namespace Corvane::Framework

using Corvane::Framework::BadgeCountIcon;
using Corvane::Framework::BadgeTextIcon;
using Corvane::Framework::FlashGuage;
using Corvane::Framework::NumericStepper;
using Corvane::Framework::RateGauge;
using Corvane::Framework::ScalableButton;
using Corvane::Framework::ScalableText;
using Corvane::Framework::SimpleButton;
using Corvane::Framework::SimpleGauge;
using Corvane::Framework::StateButtonBase;
using Corvane::Framework::TabGroup;
using Corvane::Framework::ToggleButton;

// Buttons
class BadgeButton;
class BadgeController;
class ButtonElementBase;
// The definition must take the same kind of parameter. A default argument may stand in only one of
// the two.
template <class TElement>
class ButtonElementContainer;
class FirstScreenButton;
class NumericStepperButton;
class SimpleButtonElement;
class SimpleButtonImage;
class SimpleButtonRichText;
class SimpleButtonStyledText;
class SimpleButtonText;
class SimpleElementContainer;
class ToggleButtonElement;
class ToggleButtonGroup;
class ToggleButtonImage;
class ToggleButtonStyledText;
class ToggleButtonText;
class ToggleElementContainer;

// Choices and input
class ComboBoxButton;
class CorvaneComboBox;
class CorvaneComboBoxList;
class CorvaneDropdown;
class CorvaneDropdownList;
class CountableInputField;
class DropdownButton;
class FixInputFieldCaret;
class JisCodeData;
class LengthCountText;

// Pictures, texts and counts
class CanvasAlphaFader;
class FadeMask;
class GraphicAlphaFader;
class ImageLoader;
class MarqueeText;
class PointCounter;
class RarityIcon;
class RarityImageComponent;
class TextAlphaFader;

// Items and lists
struct ClientMouko;
class ClientMoukoCell;
class ClientMoukoListPanel;
class CorvaneCellViewBase;
class CorvaneEnhancedScroller;
class CorvaneScrollRect;
class ScrollInitializer;
