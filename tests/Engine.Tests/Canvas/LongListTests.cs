namespace Pallmere.Engine.Tests.Canvas;

/// <summary>
/// Tests a view with a height of 300 pixels at the bottom of the window. The height of its entries is estimated as 90, with gaps of 10.
/// </summary>
public sealed class LongListTests : CanvasStage
{
    private readonly DynamicCulledListLayouter _list;
    private readonly List<Entry> _entries = [.. Enumerable.Range(0, 1000).Select(static _ => new Entry(90))];

    public LongListTests()
    {
        var view = Add("View", 0, 0, 200, 300);
        view.Add<TouchArea>();
        var content = new Rectangle { AnchorMin = Vector2.UnitY, AnchorMax = Vector2.One, Pivot = Vector2.UnitY };
        _list = new SceneObject("Content", view, content).Add(new DynamicCulledListLayouter
        {
            View = view.Add(new ScrollView { Content = content }), Spacing = 10,
            AnimationProperties = new ItemAnimationProperties { TargetVelocity = 3000, Acceleration = 3000, SnapDistance = 12, SnapSpeed = 240 },
        });
        _list.SyncList(_entries, animate: false);
    }

    [Theory]
    [InlineData(false, 0, 0.5f, 0, 0, 2)]
    [InlineData(true, 0, 0.5f, 210, 0, 2)]
    [InlineData(false, 500, 0, 0, 500, 502)]
    [InlineData(false, 500, 1, 210, 498, 500)]
    [InlineData(true, 500, 0.5f, 105, 499, 501)]
    public void Only_what_is_seen_has_a_view(bool fromTop, int index, float pivot, float bottom, int first, int last)
    {
        _list.FromTop = fromTop;
        _list.JumpTo(index, new Vector2(pivot));
        Assert.Equal((bottom, first, last), (BottomOf(index), _list.FirstVisibleListIndex, _list.LastVisibleListIndex));
        Assert.Equal(3, _list.SceneObject.Children.Count);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_is_seen_stays_under_the_finger_while_entries_come_and_turn_out_larger(bool fromTop)
    {
        _list.FromTop = fromTop;
        _list.JumpTo(500, new Vector2(0.5f));
        Press(100, 100);
        Move(100, 120);
        _list.InsertListElement(0, new Entry(90));
        _list.AddListElement(new Entry(90));
        _list.InsertListElement(499, new Entry(400));
        _list.InsertListElement(504, new Entry(400));
        PassFrame();
        Move(100, 200);
        Assert.Equal(205, BottomOf(500), 0.1f);
        Move(100, 0);
        Assert.Equal(5, BottomOf(500), 0.1f);
        // Only the second of the two large entries has been visible, and so has been measured.
        Assert.Equal(1004 * 100 - 10 + 310, _list.View.Content.Size.Y);
        Release(100, 0);
    }

    [Fact]
    public void A_moved_entry_travels_in_front_of_those_that_make_room()
    {
        var story = new List<string>();
        _list.JumpTo(0, Vector2.Zero);
        _list.MoveListElement(_entries[2], -5, onElementReachedTarget: (_, _) => story.Add("arrived"));
        _list.OnFinishedAllAnimations(() => story.Add("all rest"));
        for (var i = 0; i < 4; i++)
            PassFrame();
        Assert.InRange(BottomOf(2), 100, 199);
        Assert.Equal(0, BottomOf(0));
        Assert.Same(_list.SceneObject.Children[^1].Transform, _list.GetRectTransformOf(_entries[2]));

        for (var i = 0; i < 90; i++)
            PassFrame();
        Assert.Equal((0, 100, 200), (BottomOf(2), BottomOf(0), BottomOf(1)));
        Assert.Equal(["arrived", "all rest"], story);
    }

    [Fact]
    public void Syncing_gives_back_the_views_of_entries_that_are_gone_and_refuses_twins()
    {
        _list.JumpTo(0, Vector2.Zero);
        Assert.Throws<ArgumentException>(() => _list.SyncList([_entries[0], _entries[0]], animate: false));
        _list.SyncList([_entries[1]], animate: false);
        Assert.Single(_list.SceneObject.Children);
        _list.ClearList();
        PassFrame();
        Assert.Equal((0, -1, -1), (_list.SceneObject.Children.Count, _list.LastItemIndex, _list.FirstVisibleListIndex));
    }

    private float BottomOf(int entry) => _list.GetRectTransformOf(_entries[entry]) is var view ? view!.Position.Y + view.Rect.Y : 0;

    private sealed class Entry(float height) : IDynamicListElement
    {
        public Rectangle AcquireElement() =>
            (Rectangle)new SceneObject("Row", transform: new Rectangle { SizeDelta = new Vector2(height) }).Transform;

        public void ReleaseElement(Rectangle instance) => instance.SceneObject.DestroyNow();

        public Vector2 GetSizeEstimate() => new(90);
    }
}
