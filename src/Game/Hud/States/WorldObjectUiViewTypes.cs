namespace Pallmere.Game.Hud;

/// <summary>The screens that objects in the world open, both at home and elsewhere.</summary>
public sealed class WorldObjectUiViewTypes
{
    public required UiViewType AnimalEncounterScreenViewType { get; init; }
    public required UiViewType BuildingConstructionScreenViewType { get; init; }
    public required UiViewType BuildableTreasureConstructionScreenViewType { get; init; }
    public required UiViewType ConversionScreenViewType { get; init; }
    public required UiViewType LockableTreasureScreenViewType { get; init; }
    public required UiViewType ProductionScreenViewType { get; init; }
    public required UiViewType StarRatingScreenViewType { get; init; }
}
