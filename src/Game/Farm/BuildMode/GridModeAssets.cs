namespace Pallmere.Game.Farm;

/// <summary>The models that placing and moving need.</summary>
public sealed class GridModeAssets : ConfiguredAsset
{
    /// <summary>The template of the grid. It has a <see cref="BuildingGridView"/> and a collider on the grid's layer.</summary>
    public required AssetReference GridPrefabReference { get; init; }

    /// <summary>The template of an arrow, which lies flat and points towards -z.</summary>
    public required AssetReference ArrowPrefab { get; init; }

    public required UiViewType ConfirmationPanelViewType { get; init; }
    public required VisualEffectDefinition ConstructEffect1X1 { get; init; }
    public required VisualEffectDefinition ConstructEffect3X3 { get; init; }
    public required VisualEffectDefinition ConstructEffect5X5 { get; init; }
    public required VisualEffectDefinition ConstructEffect7X7 { get; init; }
    public AudioContainer? PlaceSound { get; init; }
    public AudioContainer? RefuseSound { get; init; }
}
