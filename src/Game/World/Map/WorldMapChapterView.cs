namespace Pallmere.Game.World;

/// <summary>Names the page of the map that is shown.</summary>
public sealed class WorldMapChapterView : Component
{
    [UiRef] public Label Chapter = null!;
    [UiRef] public Label Title = null!;
    [UiRef] public ScrollRectSnap ScrollRectSnap = null!;

    public void UpdateView(int selectedItem)
    {
        Chapter.Text = Loca.GetText($"ChapterMaps.Chapter{selectedItem + 1:00}");
        Title.Text = Loca.GetText($"ChapterMaps.ChapterName{selectedItem + 1:00}");
    }

    protected override void OnEnabled()
    {
        ScrollRectSnap.OnScroll += UpdateView;
        UpdateView(0);
    }

    protected override void OnDisabled() => ScrollRectSnap.OnScroll -= UpdateView;
}
