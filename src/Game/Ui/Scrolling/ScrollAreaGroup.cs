namespace Pallmere.Game.Ui;

/// <summary>Scales the items of a sideways scroll view by their place on the screen.</summary>
[ForElement("Scroll")]
public sealed class ScrollAreaGroup : Component, IUpdate
{
    [UiRef(Own = true)] public ScrollView ScrollRect = null!;
    public bool EnableScaling = true;

    /// <summary>The scale over the place, from 0 at the left edge of the screen to 1 at the right.</summary>
    public KeyCurve ScaleCurve = KeyCurve.Linear((0, 0.5f), (1, 0.5f));

    private readonly List<ScrollAreaItem> _scrollAreaItems = [];

    public Rectangle Content => ScrollRect.Content;

    public void RegisterItem(ScrollAreaItem item) => _scrollAreaItems.Add(item);

    public void UnregisterItem(ScrollAreaItem item) => _scrollAreaItems.Remove(item);

    public void UpdateItems() => _scrollAreaItems.ForEach(static item => item.UpdateSize());

    public void Update() => UpdateItems();

    protected override void OnEnabled() => UpdateItems();
}
