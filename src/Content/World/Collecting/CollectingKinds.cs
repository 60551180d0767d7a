namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>The first click shows the price, the second sends the farmer.</summary>
    public static ObjectKind Obstacle(SoundEffects sounds) => subject =>
    {
        var (sound, debris, falls) = Interactions.FirstLootOf(subject) switch
        {
            ZoneTypeNames.Key.WoodLogs when TopOf(subject).Y > 2 => (sounds.TreeFalls, VisualEffects.Leaves, true),
            ZoneTypeNames.Key.WoodLogs => (sounds.Chop, VisualEffects.Chips, false),
            ZoneTypeNames.Key.Stones => (sounds.RockBreaks, VisualEffects.Pebbles, false),
            ZoneTypeNames.Key.Clay or ZoneTypeNames.Key.Sand => (sounds.Dig, VisualEffects.Clods, false),
            _ => (sounds.HarvestGrain, VisualEffects.Leaves, false),
        };
        // The energy may have gone into other work while the farmer was on her way.
        var clear = InTurn(new InvestLastEnergyStateChart(), new EnergyCostInteractionStateChart
        {
            ShowCosts = new EmptyStateChart(), Interaction = new CollectActionStateChart(),
        });
        var cleared = InTurn(new ClearedFeedbackStateChart { Falls = falls }, Effect(debris, TopOf(subject).Y / 2), Sound(sound));
        return Standing(OnceUnlocked(Selected(new EnergyCostInteractionStateChart
        {
            ShowEnergyOverlay = true,
            OverlayPosition = TopOf(subject),
            ShowCosts = Clicked(new EmptyStateChart { BlockForever = false }),
            Interaction = Work(subject, Interactions.For(subject), clear, feedback: cleared),
        })));
    };

    /// <summary>Gives its loot once, and stays.</summary>
    public static BaseStateChart Totem(WorldObjectComponent subject) => Standing(new CollectableChoiceStateChart
    {
        CollectableStateChart = new ClickableStateChart { ClickedStateChart = new CollectActionStateChart() },
        CollectedStateChart = new BlockClickStateChart(),
    });
}
