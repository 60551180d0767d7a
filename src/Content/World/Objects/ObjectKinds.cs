namespace Pallmere.Content.World;

/// <summary>The trees of nodes that world objects behave by. Each feature adds its own kinds, in its folder.</summary>
public static partial class ObjectKinds
{
    public static FadeObjectStateChartConfig Fades { get; } = new() { FadeToFullyVisibleDuration = 0.4f, FadeOutDuration = 0.3f };

    /// <summary>Wobbles at a click, and that is all.</summary>
    public static BaseStateChart Decoration(WorldObjectComponent subject) => Standing(new BlockClickStateChart());

    /// <summary>Holds cells or marks a place, and shows nothing.</summary>
    public static BaseStateChart Unseen(WorldObjectComponent subject) => new EmptyStateChart();

    /// <summary>
    /// What all that stands on cells has in common. The behaviour starts again whenever it ends, as long as the entity exists.
    /// </summary>
    /// <param name="behaviour">Has to wait somewhere.</param>
    /// <param name="isInTheWay">False for what people walk over.</param>
    public static BaseStateChart Standing(BaseStateChart behaviour, bool isInTheWay = true) =>
        new LoadViewStateChart { LoadedStateChart = OnCells(behaviour, isInTheWay) };

    /// <summary>The same for a view that another node loads.</summary>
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
