namespace Pallmere.Game.Hud;

/// <summary>A place on a screen where flying goods land. They find it while it is switched on.</summary>
public sealed class BrellowResourceDropTarget : Component
{
    public ZoneTypeNames.Group ResourceCategory;
    public ZoneTypeNames.Key SubType;

    /// <summary>Takes only its own type, not the rest of the category.</summary>
    public bool ForceSpecificId;

    /// <summary>The lowest wins.</summary>
    public int PriorityOrder;

    protected override void OnEnabled() => ItemManager.RegisterTarget(this);

    protected override void OnDisabled() => ItemManager.UnregisterTarget(this);
}
