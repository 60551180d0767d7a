namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>An obstacle. The first click shows the price, and the second sends the farmer.</summary>
    public static ObjectKind Obstacle(SoundEffects sounds) => subject =>
    {
        var (sound, debris, falls) = Interactions.FirstLootOf(subject) switch
        {
            Key.WoodLogs when TopOf(subject).Y > 2 => (sounds.TreeFalls, VisualEffects.Leaves, true),
            Key.WoodLogs => (sounds.Chop, VisualEffects.Chips, false),
            Key.Stones => (sounds.RockBreaks, VisualEffects.Pebbles, false),
            Key.Clay or Key.Sand => (sounds.Dig, VisualEffects.Clods, false),
            _ => (sounds.HarvestGrain, VisualEffects.Leaves, false),
        };
        // The player may have spent the energy on something else while the farmer was on her way.
        var clear = InTurn(new InvestLastEnergyStateChart(), new EnergyCostInteractionStateChart
        {
            ShowCosts = new EmptyStateChart(), Interaction = new CollectActionStateChart(),
        });
        var cleared = InTurn(new ClearedFeedbackStateChart { Falls = falls }, Effect(debris, TopOf(subject).Y / 2), Sound(sound));
        return Standing(OnceUnlocked(Priced(new EnergyCostInteractionStateChart
        {
            ShowEnergyOverlay = true,
            OverlayPosition = TopOf(subject),
            ShowCosts = Clicked(new EmptyStateChart { BlockForever = false }),
            Interaction = Work(subject, Interactions.For(subject), clear, feedback: cleared),
        })));
    };

    /// <summary>An obstacle that is cleared in several pieces. Each piece costs the full price.</summary>
    public static ObjectKind GreatObstacle(SoundEffects sounds) => subject => new LoadRemainsViewStateChart
    {
        LoadedStateChart = OnCells(OnceUnlocked(Priced(Paid(showsCost: true, Work(
            subject, Interactions.For(subject),
            Paid(showsCost: false, InTurn(
                Effect(VisualEffects.Pebbles, TopOf(subject).Y / 2), Sound(sounds.RockBreaks), new CollectActionStateChart()))))))),
    };

    private static EnergyCostInteractionStateChart Paid(bool showsCost, BaseStateChart work) => new()
    {
        ShowEnergyOverlay = showsCost,
        AllowPartialEnergyInvestment = false,
        ShowCosts = showsCost ? Clicked(new EmptyStateChart { BlockForever = false }) : new EmptyStateChart(),
        Interaction = work,
    };

    /// <summary>An object that gives its goods once and isn't removed.</summary>
    public static ObjectKind Totem(SoundEffects sounds) => _ => Standing(new CollectableChoiceStateChart
    {
        CollectableStateChart =
            new ClickableStateChart { ClickedStateChart = InTurn(Sound(sounds.TotemWakes), new CollectActionStateChart()) },
        CollectedStateChart = new BlockClickStateChart(),
    });
}
