namespace Pallmere.Content.World;

/// <summary>The behaviours of world objects, built from nodes. Each feature adds its own kinds in its folder.</summary>
public static partial class ObjectKinds
{
    public static FadeObjectStateChartConfig Fades { get; } = new() { FadeToFullyVisibleDuration = 0.4f, FadeOutDuration = 0.3f };

    /// <summary>A decoration, which only wobbles when it is clicked.</summary>
    public static BaseStateChart Decoration(WorldObjectComponent subject) => Standing(new BlockClickStateChart());

    /// <summary>An invisible object that reserves cells or marks a place.</summary>
    public static BaseStateChart Unseen(WorldObjectComponent subject) => new EmptyStateChart();

    /// <summary>
    /// Adds what all objects on cells have in common. The behaviour starts again whenever it ends, as long as the entity exists.
    /// </summary>
    /// <param name="behaviour">The behaviour, which must wait somewhere.</param>
    /// <param name="isInTheWay">Whether characters have to walk around the object.</param>
    public static BaseStateChart Standing(BaseStateChart behaviour, bool isInTheWay = true) =>
        new LoadViewStateChart { LoadedStateChart = OnCells(behaviour, isInTheWay) };

    /// <summary>Does the same for an object whose view is loaded by another node.</summary>
    public static BaseStateChart OnCells(BaseStateChart behaviour, bool isInTheWay = true)
    {
        var movable =
            new MoveModeColliderStateChart { CreatedColliderStateChart = new EntityExistsChoiceStateChart { Exists = behaviour } };
        var shown = new FadeInStateChart { Config = Fades, FullyVisibleStateChart = movable };
        var grounded = new ApplySplatmapPatchStateChart
        {
            DefaultPatch = GroundPatches.Under, SplatMapApplied = new HighlightableObjectStateChart { SelectableStateChart = shown },
        };
        return isInTheWay ? new BlockNavMeshStateChart { AfterNavMeshBlockedStateChart = grounded } : grounded;
    }
}
