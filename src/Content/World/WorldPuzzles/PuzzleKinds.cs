namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>The first click shows the price of a turn. Each further one turns it, until it shines or is let go.</summary>
    public static ObjectKind Lantern(SoundEffects sounds) => subject =>
    {
        // All that it passes over in a turn, or it would swing away from under the pointer.
        var target = Box(subject.FootprintSize, TopOf(subject).Y);
        return Standing(new WorldPuzzlePieceStateChart
        {
            Interactable = OnceUnlocked(Priced(Turn(), target)),
            InteractableAgain = Turn(),
            Animating = InTurn(Sound(sounds.LanternLit), Still()),
            InteractionWaitDuration = 0.6f,
            PieceLocked = Still(),
            PuzzleSolved = Still(),
        });

        BlockClickStateChart Still() => new() { ColliderConfig = target };

        WorldPuzzlePieceInteractionCostStateChart Turn() => new()
        {
            OverlayPosition = TopOf(subject),
            CostOverlayVisible = new ClickableStateChart { ClickedStateChart = new EmptyStateChart(), ColliderConfig = target },
            Interaction = new InteractWithWorldPuzzlePieceActionStateChart(),
        };
    };

    /// <summary>It is in the way until its puzzle is solved.</summary>
    public static BaseStateChart Boardwalk(WorldObjectComponent subject) => Standing(new WorldPuzzlePieceStateChart
    {
        PieceLocked = new BlockNavMeshStateChart { AfterNavMeshBlockedStateChart = new BlockClickStateChart() },
        PuzzleSolved = new EmptyStateChart(),
        Interactable = new EmptyStateChart(),
        InteractableAgain = new EmptyStateChart(),
        Animating = new EmptyStateChart(),
    }, isInTheWay: false);
}
