/*
 * Runs three widgets on their own: a ticker with notices, a carousel of tabs and a list with
 * pages. Each test instantiates a layout, lets a number of frames pass and reads positions, scales
 * or page numbers back from the objects. Two of the layouts are written out in the test, so the
 * expected numbers follow from the sizes given there.
 */
#include <cmath>
#include <string>

#include "engine/draw/label.h"
#include "engine/ui/layouts.h"
#include "game/uikit/lists/pager.h"
#include "game/uikit/lists/tab_carousel.h"
#include "game/uikit/ticker.h"
#include "tests/game/kit_test.h"

namespace game {
namespace {

class WidgetsTest : public KitTest {};

TEST_F(WidgetsTest, NoticesAppearStayAndMakeRoom) {
  Object& news = engine::Instantiate("uikit/Ticker");
  Object& line = *news.Find("Label_Message");
  const auto* label = line.Get<engine::Label>();
  // The line comes in from the right: after 30 frames it is still beyond 300, after 150 it rests
  // at -300, and 20 frames later it hasn't moved.
  Wait(30);
  const std::string first = label->text();
  EXPECT_GT(line.position().x, 300);
  Wait(120);
  const float rest = line.position().x;
  EXPECT_EQ(rest, -300);
  Wait(20);
  EXPECT_EQ(line.position().x, rest);
  Wait(1000);
  EXPECT_NE(label->text(), first);
}

TEST_F(WidgetsTest, TheChosenTabMovesToTheMiddle) {
  engine::AddLayout("Test/Tabs", R"(
<panel>
  <TabCarousel Tabs="#A #B #C" Notch="#Notch" Content="#List"/>
  <sprite name="A" at="-100,0" picture="white" size="50,50" scale="0.6"><touch/></sprite>
  <sprite name="B" picture="white" size="50,50"><touch/></sprite>
  <sprite name="C" at="100,0" picture="white" size="50,50" scale="0.6"><touch/></sprite>
  <object name="Notch"/>
  <panel name="List"/>
</panel>)");
  auto& tabs = *engine::InstantiateAs<TabCarousel>("Test/Tabs");
  // Writes the tabs from left to right. An x of -100, 0 or 100 becomes index 0, 1 or 2, and
  // rounding forgives small offsets.
  const auto places = [&] {
    std::string order = "...";
    for (const char* name : {"A", "B", "C"}) {
      const float x = tabs.object().Find(name)->position().x;
      order[static_cast<size_t>(std::lround(x / 100) + 1)] = *name;
    }
    return order;
  };
  // The row is a ring: with A in the middle, B follows on its right and C, the last one, comes
  // round to the left.
  tabs.Show(0);
  EXPECT_EQ(places(), "CAB");
  tabs.TurnTo(1);
  // Checked without a wait: the old content and the buttons must be off from the moment the turn
  // starts.
  EXPECT_FALSE(tabs.object().Find("List")->IsActive());
  EXPECT_TRUE(ButtonsHeld::Exists());
  Wait(40);
  EXPECT_EQ(places(), "ABC");
  EXPECT_TRUE(tabs.object().Find("List")->IsActive());
  EXPECT_FALSE(ButtonsHeld::Exists());
  EXPECT_NEAR(tabs.object().Find("B")->scale().x, 1, 0.001);
  EXPECT_NEAR(tabs.object().Find("A")->scale().x, 0.6, 0.001);
}

TEST_F(WidgetsTest, AListStopsAtWholePages) {
  engine::AddLayout("Test/Cells", R"(
<panel clip="300,200">
  <scroll direction="horizontal"/>
  <Pager Grid="#Row"/>
  <grid name="Row" cell="100,200" flow="columns" across="1" at="-100,0">
    <sprite picture="white" size="90,190"><touch/></sprite><sprite picture="white" size="90,190"><touch/></sprite>
    <sprite picture="white" size="90,190"><touch/></sprite><sprite picture="white" size="90,190"><touch/></sprite>
    <sprite picture="white" size="90,190"><touch/></sprite><sprite picture="white" size="90,190"><touch/></sprite>
    <sprite picture="white" size="90,190"><touch/></sprite>
  </grid>
</panel>)");
  auto& pager = *engine::InstantiateAs<Pager>("Test/Cells");
  Wait(2);
  pager.Refresh();
  // The clip is 300 wide and a cell 100, so three cells fill a page and seven cells need three
  // pages, the last with a single cell.
  EXPECT_EQ(pager.PageCount(), 3);
  // Lifts the finger where the drag ended, gives the list 90 frames to come to rest and returns
  // the page it stopped at.
  const auto drag = [&](float way) {
    Drag({0, 0}, {way, 0});
    Feel(engine::Touch::Phase::Ended, {way, 0});
    Wait(90);
    return pager.page();
  };
  // A drag of 40 springs back, one of 120 turns the page, though both are less than half of its
  // width.
  EXPECT_EQ(drag(-40), 0);
  EXPECT_NEAR(pager.object().position().x, 0, 1);
  EXPECT_EQ(drag(-120), 1);
  EXPECT_NEAR(pager.object().position().x, -300, 1);
  EXPECT_EQ(drag(-120), 2);
  // There is no page after the last one, so the same drag changes nothing.
  EXPECT_EQ(drag(-120), 2);
  EXPECT_EQ(drag(120), 1);
}

}  // namespace
}  // namespace game
