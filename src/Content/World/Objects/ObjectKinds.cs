namespace Pallmere.Content.World;

/// <summary>The trees of nodes that world objects behave by. Each feature adds its own kinds, in its folder.</summary>
public static partial class ObjectKinds
{
    /// <summary>Wobbles at a click, and that is all.</summary>
    public static BaseStateChart Decoration(WorldObjectComponent subject) => Standing(new BlockClickStateChart());

    /// <summary>Holds cells or marks a place, and shows nothing.</summary>
    public static BaseStateChart Unseen(WorldObjectComponent subject) => new EmptyStateChart();

    /// <summary>What all that stands on cells has in common. The behaviour starts again whenever it ends, as long as the entity exists.</summary>
    public static BaseStateChart Standing(BaseStateChart behaviour) => new LoadViewStateChart
    {
        LoadedStateChart =
            new MoveModeColliderStateChart { CreatedColliderStateChart = new EntityExistsChoiceStateChart { Exists = behaviour } },
    };
}
