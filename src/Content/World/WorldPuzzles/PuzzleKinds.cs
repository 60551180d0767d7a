namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>
    /// A lantern of a puzzle. The first click shows the price of a turn, and each further click turns it, until it shines or is deselected.
    /// </summary>
    public static ObjectKind Lantern(SoundEffects sounds) => subject =>
    {
        // The collider contains the whole area of the turn, because the lantern would otherwise move away from the pointer.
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

    /// <summary>A boardwalk, which blocks the path until its puzzle is solved.</summary>
    public static BaseStateChart Boardwalk(WorldObjectComponent subject) => Standing(new WorldPuzzlePieceStateChart
    {
        PieceLocked = new BlockNavMeshStateChart { AfterNavMeshBlockedStateChart = new BlockClickStateChart() },
        PuzzleSolved = new EmptyStateChart(),
        Interactable = new EmptyStateChart(),
        InteractableAgain = new EmptyStateChart(),
        Animating = new EmptyStateChart(),
    }, isInTheWay: false);
}
