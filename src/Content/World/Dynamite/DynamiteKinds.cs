namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>What lies on a map shows its reach at a click, and goes off for diamonds. What is in hand only has to be grabbed.</summary>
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
