namespace Pallmere.Game.MergeBoard;

/// <summary>The sticker album. It has a row for each chain, and a diamond for each new item.</summary>
public sealed class MergeTwoCollectionsScreenView : GameUiView
{
    [Install] public MergeAlbum Album = null!;

    [UiRef] public ScrollView Scroll = null!;
    [UiRef] public TabBarView Tabs = null!;
    [UiRef] public UiPooledItemsHandler[] Pages = [];
    [UiRef] public BadgeView[] Badges = [];

    /// <summary>The duration of scrolling in seconds.</summary>
    public float ScrollSpeed = 1;

    /// <summary>
    /// Returns the scroll position at which the row is as near to the upper edge as the content allows. The top is 1 and the bottom is 0.
    /// </summary>
    public static float ScrollTarget(float rowTop, float range) => range <= 0 ? 1 : 1 - Math.Clamp(rowTop / range, 0, 1);

    protected override void OnLoaded()
    {
        Tabs.Pages = [.. Pages.Select(static page => page.SceneObject)];
        Tabs.Changed.Add(_ => ScrollToNextItem());
    }

    protected override void OnOpeningView()
    {
        MessageHub.Subscribe<ZoneMergeTwoCollectionRewardCollectedEvent>(_ => OnCollectionRewardCollected(), this);
        foreach (var (page, rows) in Pages.Zip(Album.Tabs))
        {
            page.Show(rows,
                static (MergeTwoCollectionItemView view, MergeAlbum.Row row) => view.SetData(Loca.GetText(row.Name), row.FirstItem));
        }

        UpdateTabBadges();

        var withStickers = Array.FindIndex(Pages, static page => NextRowOf(page) != null);
        var shown = Math.Max(Tabs.SelectedIndex, 0);
        Tabs.Select(NextRowOf(Pages[shown]) == null && withStickers >= 0 ? withStickers : shown);
    }

    protected override void OnOpenedView()
    {
        if (!ScrollToNextItem())
            GlideTo(1);
    }

    private static IEnumerable<MergeTwoCollectionItemView> RowsOf(UiPooledItemsHandler page) =>
        page.SpawnedItems.Cast<MergeTwoCollectionItemView>();

    private static MergeTwoCollectionItemView? NextRowOf(UiPooledItemsHandler page) =>
        RowsOf(page).FirstOrDefault(static row => row.NewStickers.Any());

    private void OnCollectionRewardCollected()
    {
        UpdateTabBadges();
        // The rows stay where they are while a new sticker is in view, because the player already reaches for it.
        if (!RowsOf(Pages[Tabs.SelectedIndex]).SelectMany(static row => row.NewStickers).Any(IsInView))
            ScrollToNextItem();
    }

    private void UpdateTabBadges()
    {
        foreach (var (page, badge) in Pages.Zip(Badges))
            badge.Show(NextRowOf(page) != null);
    }

    private bool ScrollToNextItem()
    {
        if (NextRowOf(Pages[Tabs.SelectedIndex])?.Transform is not Rectangle row)
            return false;

        LayoutQueue.RebuildNow(Canvas.Rectangle);
        GlideTo(ScrollTarget(TopOf(row), Scroll.Range.Y));
        return true;
    }

    private bool IsInView(MergeTwoCollectionSlotItemView sticker)
    {
        var place = (Rectangle)sticker.Transform;
        var top = TopOf(place) - Scroll.Offset.Y;
        return top >= 0 && top + place.Rect.Height <= Scroll.Window.Rect.Height;
    }

    private float TopOf(Rectangle place) =>
        Scroll.Content.Rect.Max.Y - Scroll.Content.ToLocalPoint(place.ToWorldPoint(new Vector3(place.Rect.Max, 0))).Y;

    private void GlideTo(float position)
    {
        Tween.KillAll(this);
        if (Scroll.Range.Y > 0)
        {
            Tween.Value(Scroll.NormalizedPosition, new Vector2(0, position), ScrollSpeed, place => Scroll.NormalizedPosition = place)
                .For(this)
                .Play();
        }
    }
}
