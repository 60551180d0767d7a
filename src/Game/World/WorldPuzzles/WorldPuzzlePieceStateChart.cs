namespace Pallmere.Game.World;

/// <summary>Follows the state of a piece of a puzzle: usable, moving, locked in its place, or part of a solved puzzle.</summary>
public sealed class WorldPuzzlePieceStateChart : BaseStateChart
{
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;

    public required BaseStateChart Interactable { get; init; }

    /// <summary>The node that follows a turn while the piece is still selected. The player has already accepted the price.</summary>
    public required BaseStateChart InteractableAgain { get; init; }

    public required BaseStateChart PieceLocked { get; init; }

    public required BaseStateChart PuzzleSolved { get; init; }

    public required BaseStateChart Animating { get; init; }

    /// <summary>The seconds in which the piece moves and can't be clicked.</summary>
    public float InteractionWaitDuration { get; init; } = 1;

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var choice = editor.Choice("PieceStateChoice");
        var solved = editor.State("PuzzleSolved").NestWithResult(PuzzleSolved, success, fail);
        var locked = editor.State("PieceLocked").NestWithResult(PieceLocked, success, fail);
        var interactable = editor.State("Interactable").NestWithResult(Interactable, success, fail);
        var animating = editor.State("WaitForInteractionAnimation").NestWithResult(Animating, success, fail);
        var turned = editor.Choice("PieceTurnedChoice");
        var again = editor.State("InteractableAgain").NestWithResult(InteractableAgain, success, fail);
        init.Transition().Target(choice);
        choice.Transition().Condition(IsPuzzleSolved).Target(solved);
        choice.Transition().Condition(IsLocked).Target(locked);
        choice.Transition().ElseCondition().Target(interactable);
        foreach (var waiting in (IStateChartStateEditor[])[interactable, again])
            waiting.Event<ZoneWorldPuzzlePieceStateChangedEvent>(changed => changed.EntityId == EntityId).Target(animating);
        animating.TransitionDelayed(turned, InteractionWaitDuration);
        turned.Transition().Condition(() => IsSelected() && !IsLocked() && !IsPuzzleSolved() && HasPrice()).Target(again);
        turned.Transition().ElseCondition().Target(choice);
        locked.Entry(Deselect);
        solved.Entry(Deselect);
        foreach (var unsolved in (IStateChartStateEditor[])[locked, interactable, again, animating])
            unsolved.Event<ZoneWorldPuzzleSolvedEvent>(_ => IsPuzzleSolved()).Target(solved);
    }

    /// <summary>A piece without a price would continue to turn by itself.</summary>
    private bool HasPrice() => InfoService.Stage.WorldPuzzle.GetInteractionCosts(WorldObject.ZoneType).Value > 0;

    private bool IsSelected() => WorldObjectSelectionService.IsSelected(EntityId);

    private void Deselect()
    {
        if (IsSelected())
            WorldObjectSelectionService.DeselectGameWorldObject();
    }

    private bool IsLocked() => InfoService.Stage.WorldPuzzle.IsPuzzlePieceLocked(EntityId);

    private bool IsPuzzleSolved() => InfoService.Stage.WorldPuzzle.IsPuzzleOfWorldPuzzlePieceSolved(EntityId);
}
