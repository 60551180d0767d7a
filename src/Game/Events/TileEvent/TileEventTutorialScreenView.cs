namespace Pallmere.Game.Events;

/// <summary>
/// Explains the board. After the last page comes the first one again, and the screen opens on the page that was shown last.
/// </summary>
public sealed class TileEventTutorialScreenView : GameUiView
{
    [UiRef] public CarouselDotsView CarouselDotsView = null!;
    [UiRef] public SceneObject[] Panels = [];
    [UiRef] public Button NextStep = null!;
    [UiRef] public Button PreviousStep = null!;

    private int _currentPage;

    public override void SetInitialData(IUiData? data)
    {
        _currentPage = (data as UiData?)?.Page ?? _currentPage;
        Turn(0);
    }

    protected override void OnLoaded()
    {
        NextStep.Clicked.Add(() => Turn(1));
        PreviousStep.Clicked.Add(() => Turn(-1));
    }

    private void Turn(int pages)
    {
        _currentPage = (_currentPage + pages + Panels.Length) % Panels.Length;
        CarouselDotsView.InitCarousel(Panels.Length, _currentPage);
        foreach (var (index, panel) in Panels.Index())
            panel.ActiveSelf = index == _currentPage;
    }

    public readonly record struct UiData(int Page) : IUiData;
}
