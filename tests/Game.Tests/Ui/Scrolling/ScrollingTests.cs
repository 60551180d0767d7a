/*
 * Drives scroll views with made-up pointer input and checks where they come to rest, what they
 * cull and what they report. The tests build their views from short templates, lay them out with
 * `Pass`, send presses, moves and releases, and then compare offsets, scales and callbacks. Most
 * expected numbers follow from items 200 wide, so item n has its centre at 200n + 100.
 */
namespace Pallmere.Game.Tests;

public sealed class ScrollingTests : WidgetStage
{
    /// <summary>
    /// Twelve items make a content 2400 wide. The icon in each is the child whose active state
    /// shows whether the item is culled.
    /// </summary>
    private static readonly string Twelve =
        string.Concat(Enumerable.Repeat("<Box size='200' component='ScrollRectCulledElement'><Icon /></Box>", 12));

    /// <summary>
    /// A drag of 14 falls back to item 0, while 28 already leads on to item 1, far short of half an
    /// item. A drag of 700 covers 3.5 items and ends on item 4. With five active items even 300
    /// ends on item 0.
    /// </summary>
    [Theory]
    [InlineData(12, 14, 0)]
    [InlineData(12, 28, 1)]
    [InlineData(12, 700, 4)]
    [InlineData(5, 300, 0)]
    public void A_drag_ends_on_a_whole_item_and_a_short_one_still_leads_on(int items, float way, int item)
    {
        var snap = Make<ScrollRectSnap>($"<Scroll component='ScrollRectSnap' sideways='true'>{Twelve}</Scroll>");
        var told = 0;
        snap.ItemContainer.Children.Skip(items).ToList().ForEach(child => child.ActiveSelf = false);
        snap.OnScroll = index => told = index;
        Pass();
        Do(InputKind.PointerDown, 900, 250);
        Do(InputKind.PointerMove, 900 - way, 250);
        Do(InputKind.PointerUp, 900 - way, 250);
        Pass(2);
        Assert.Equal(item, told);
        Assert.Equal(200 * item, snap.ScrollRect.Offset.X, 0.5f);
    }

    [Fact]
    public void A_map_follows_the_first_finger_only_even_after_a_tap_and_zooms_about_a_pinch()
    {
        PointerModule.Current = new CustomInputModule { InputConfig = new InputConfigConfiguredAsset() };
        var map = Make<ScrollView>("<Scroll as='CustomScrollRect' free='true' ZoomEnabled='true' HasInertia='false'><Box size='3000' /></Scroll>");
        Click(100, 100, 1);
        Do(InputKind.PointerDown, 800, 100, 0);
        Do(InputKind.PointerMove, 500, 300, 0);
        // The offset is the finger's way alone, 800 - 500 and 300 - 100. A leftover from the tap
        // before would shift it.
        Assert.Equal(new Vector2(300, 200), map.Offset);

        Do(InputKind.PointerDown, 600, 300, 1);
        // Taken before the zoom: the content point midway between the fingers at 500 and 600. They
        // then spread from 100 to 300 apart about the same middle, so this point should stay near
        // it.
        var between = map.Content.ToElement(new Vector2(550, 300));
        Send(Touch(InputKind.PointerMove, 400, 300, 0), Touch(InputKind.PointerMove, 700, 300, 1));
        Assert.InRange(map.Content.LocalScale.X, 1.1f, 1.5f);
        Assert.InRange(Vector2.Distance(between, map.Content.ToElement(new Vector2(550, 300))), 0, 100);
        Send(Touch(InputKind.PointerUp, 400, 300, 0), Touch(InputKind.PointerUp, 700, 300, 1));
    }

    [Fact]
    public void What_is_scrolled_away_rests_and_is_pointed_at_from_the_edge()
    {
        var view = Make<ScrollView>($"<Scroll sideways='true'>{Twelve}</Scroll>");
        var pointer = Make<RewardPointerWidget>("<Use template='RewardPointer' />");
        var target = view.Content.SceneObject.Children[9];
        Pass();
        pointer.Show(PointerDirection.Down, (Rectangle)target.Transform);
        // Child 9 has its centre at 1900, far to the right, so the pointer waits at 900 with its
        // right arrow and the icon rests. At offset 1400 the centre is at 1900 - 1400 = 500, and
        // the pointer takes the direction it was asked for.
        Assert.Equal((900, true, false), (pointer.Transform.Position.X, pointer.PointerRight.IsActive, target.Children[0].IsActive));

        view.Offset = new Vector2(1400, 0);
        Pass();
        Assert.Equal((500, true, true), (pointer.Transform.Position.X, pointer.PointerDown.IsActive, target.Children[0].IsActive));
    }

    [Fact]
    public void An_item_grows_towards_the_middle_and_a_drag_on_it_scrolls_without_choosing_it()
    {
        var items = string.Concat(Enumerable.Repeat("<Box size='200' component='ScrollAreaItem' />", 12));
        var group = Make<ScrollAreaGroup>(
            $"<Scroll as='DefaultScrollRect' component='ScrollAreaGroup' sideways='true' HasInertia='false'>{items}</Scroll>");
        var third = group.SceneObject.GetAllInChildren<ScrollAreaItem>()[2];
        var story = new List<string>();
        // Full size in the middle, half size at both ends. The third item starts centred at 500
        // with scale 1; dragged by 250 it sits halfway to the edge and gets 0.75.
        group.ScaleCurve = KeyCurve.Linear((0, 0.5f), (0.5f, 1), (1, 0.5f));
        third.Init(2);
        third.OnItemSelected += index => story.Add($"chose {index}");
        third.OnEndDragAction += index => story.Add($"dragged {index}");
        Pass();
        Assert.Equal(1, third.Transform.LocalScale.X, 0.01f);

        // Pointer height and canvas height run in opposite directions, so the item's position is
        // mirrored.
        var y = 500 - third.Transform.Position.Y;
        Click(500, y);
        Do(InputKind.PointerDown, 500, y);
        Do(InputKind.PointerMove, 250, y);
        Do(InputKind.PointerUp, 250, y);

        Assert.Equal(["chose 2", "dragged 2"], story);
        Assert.Equal(0.75f, third.Transform.LocalScale.X, 0.01f);
    }
}
