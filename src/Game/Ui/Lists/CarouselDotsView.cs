/*
 * Keeps a list of dot instances, of which the first PaginationCount are active. InitCarousel fits
 * the list to the number of pages and ends with ActivatePage, which colours the active dots and
 * writes the page number if ShowPageIndex is set.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows a dot for each page, and highlights that of the visible one.</summary>
public sealed class CarouselDotsView : Component
{
    [UiRef] public SceneObject CarouselContainer = null!;
    [UiRef] public Template Dot = null!;
    [UiRef(Optional = true)] public Label? PageIndexText;
    public bool ShowPageIndex;
    public Color ActiveDotStyle = Color.White;
    public Color InactiveActiveDotStyle = Color.White.WithAlpha(128 / 255f);

    private readonly List<Image> _dots = [];

    public int PaginationCount { get; private set; }

    public void InitCarousel(int count, int activeDotId)
    {
        PaginationCount = count;
        // Dots are added but not destroyed: going from 5 pages to 3 hides two, and going back to 5
        // shows them again.
        while (_dots.Count < count)
            _dots.Add(Dot.Instantiate(CarouselContainer).Get<Image>()!);
        for (var i = 0; i < _dots.Count; i++)
            _dots[i].SceneObject.ActiveSelf = i < count;
        ActivatePage(activeDotId);
    }

    public void ActivatePage(int index)
    {
        // With 3 pages, an index of 7 becomes 2, and the text reads 3 / 3.
        index = index < 0 ? 0 : Math.Min(index, PaginationCount - 1);
        for (var i = 0; i < PaginationCount; i++)
            _dots[i].Color = i == index ? ActiveDotStyle : InactiveActiveDotStyle;
        if (ShowPageIndex)
            PageIndexText?.Text = $"{index + 1} / {PaginationCount}";
    }
}
