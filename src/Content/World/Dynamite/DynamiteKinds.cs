namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>
    /// Dynamite. If it is part of a map, a click shows its range, and it explodes for diamonds. If the player is placing it, it can only be
    /// moved.
    /// </summary>
    public static ObjectKind Dynamite(ExplosionEffectConfig blast) => subject => new DynamitePlacementChoiceStateChart
    {
        PrePlacedDynamite = Standing(Priced(new PremiumCostInteractionStateChart
        {
            OverlayPosition = TopOf(subject),
            ShowCosts = new HighlightObjectsInPreplacedDynamiteStateChart { WhileHighlighted = new BlockClickStateChart() },
            Interaction = new DynamiteExplosionStateChart { ExplosionEffectConfig = blast },
        })),
        UserPlacedDynamite = new LoadViewStateChart
        {
            LoadedStateChart = new BlockClickStateChart { ColliderConfig = Box(new Vector2(1.6f), 1.5f) },
        },
    };
}
