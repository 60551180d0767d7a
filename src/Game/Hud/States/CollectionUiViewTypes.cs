namespace Pallmere.Game.Hud;

/// <summary>The two collections on a stage with landmarks.</summary>
public sealed class CollectionUiViewTypes
{
    public required UiViewType MainHudCollectionsViewType { get; init; }
    public required UiViewType MainHudCardCollectionViewType { get; init; }
    public required UiViewType CollectionsScreenViewType { get; init; }
    public required UiViewType CardCollectionScreenViewType { get; init; }
}
