namespace Pallmere.Content.World;

public static partial class ObjectKinds
{
    /// <summary>The first click shows the price of a turn, the second turns it.</summary>
    public static ObjectKind Lantern(SoundEffects sounds) => subject => Standing(new WorldPuzzlePieceStateChart
    {
        Interactable = OnceUnlocked(Selected(new WorldPuzzlePieceInteractionCostStateChart
        {
            OverlayPosition = TopOf(subject),
            CostOverlayVisible = new ClickableStateChart { ClickedStateChart = new EmptyStateChart() },
            Interaction = new InteractWithWorldPuzzlePieceActionStateChart(),
        })),
        Animating = InTurn(Sound(sounds.LanternLit), new BlockClickStateChart()),
        InteractionWaitDuration = 0.6f,
        PieceLocked = new BlockClickStateChart(),
        PuzzleSolved = new BlockClickStateChart(),
    });

    /// <summary>It is in the way until its puzzle is solved.</summary>
    public static BaseStateChart Boardwalk(WorldObjectComponent subject) => Standing(new WorldPuzzlePieceStateChart
    {
        PieceLocked = new BlockNavMeshStateChart { AfterNavMeshBlockedStateChart = new BlockClickStateChart() },
        PuzzleSolved = new EmptyStateChart(),
        Interactable = new EmptyStateChart(),
        Animating = new EmptyStateChart(),
    }, isInTheWay: false);
}
