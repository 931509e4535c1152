/*
 * Holds two constant texts: the default style sheet for pages and the small page shown when one
 * cannot be. Neither is built at run time, so a change here shows in all pages that leave the
 * matter to the defaults.
 */
#include "engine/text/page/PageStyle.h"

namespace engine::detail {

// The order matters where rules weigh the same: a table with border="0" matches both of the last
// two groups, and the later one takes the border away again. Margins in em follow the font size of
// the element itself, so 0.6em on an h1 of 24px is 14.4px. Lists inside lists lose their upper and
// lower margins by the longer selectors, which outweigh the general rule for lists. A closing
// parenthesis directly followed by a double quote would end the raw string.
const char* const PageStyle = R"(
html { display: block; }
head, link, meta, title, script, style, template, noscript, iframe, object, embed { display: none; }
body { display: block; margin: 12px; color: #2B2550; line-height: 1.7; }

address, article, aside, blockquote, center, dd, details, dialog, div, dl, dt, fieldset, figcaption, figure, footer,
form, header, hgroup, hr, legend, main, nav, section, summary { display: block; }
p, blockquote, figure, dl, ol, ul, pre { display: block; margin-top: 0.8em; margin-bottom: 0.8em; }
blockquote, figure { margin-left: 24px; margin-right: 24px; }
center { text-align: center; }
pre, code, kbd, samp, tt { white-space: pre-wrap; }

h1, h2, h3, h4, h5, h6 { display: block; font-weight: bold; line-height: 1.4; color: #4B3E8C; }
h1 { font-size: 24px; margin: 0.6em 0; }
h2 { font-size: 20px; margin: 0.7em 0; }
h3 { font-size: 18px; margin: 0.8em 0; }
h4, h5, h6 { font-size: 16px; margin: 0.9em 0; }

b, strong, th { font-weight: bold; }
i, em, cite, var, dfn { font-style: italic; }
u, ins { text-decoration: underline; }
s, strike, del { text-decoration: line-through; }
small { font-size: 0.8em; }
big { font-size: 1.25em; }
sub { vertical-align: sub; font-size: 0.8em; }
sup { vertical-align: super; font-size: 0.8em; }
mark { background: #FFE9A8; }
a { color: #DE3A7D; text-decoration: underline; }
br { display: inline-block; }
img { display: inline-block; }

ul { list-style-type: disc; padding-left: 24px; }
ol { list-style-type: decimal; padding-left: 28px; }
ul ul, ol ul { list-style-type: circle; }
ul ul, ul ol, ol ul, ol ol { margin-top: 0; margin-bottom: 0; }
li { display: list-item; }
dd { margin-left: 24px; }
hr { height: 1px; border: 0; margin: 12px 0; background: #D4CDEB; }

table { display: table; border-collapse: separate; border-spacing: 2px; }
caption { display: table-caption; text-align: center; }
thead { display: table-header-group; }
tbody { display: table-row-group; }
tfoot { display: table-footer-group; }
tr { display: table-row; }
td, th { display: table-cell; vertical-align: middle; padding: 2px 6px; }
th { text-align: center; }
table[border], table[border] td, table[border] th { border: 1px solid #D4CDEB; }
table[border="0"], table[border="0"] td, table[border="0"] th { border: 0; }
)";

// Loaded like any other page, with its style inline. It also replaces pages that are too large or
// too much work, and the tests compare text and height with it, so they follow a change of the
// wording.
const char* const FailedPage = "<p style='text-align:center'>ページを表示できませんでした。</p>";

}  // namespace engine::detail
