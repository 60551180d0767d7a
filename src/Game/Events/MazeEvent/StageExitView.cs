namespace Pallmere.Game.Events;

/// <summary>Tells the animator of an exit whether the player can pay its price.</summary>
public sealed class StageExitView : Component
{
    public const string StageExitPossible = "StageExitPossible";

    [Install] public IInfoService InfoService = null!;
    [Install] public MessageHub MessageHub = null!;

    public required Animator Animator { get; init; }

    protected override void OnStarted()
    {
        // The model may only stand there for a photograph, and then belongs to no entity.
        if (SceneObject.GetInParents<WorldObjectComponent>() is not { EntityId.IsValid: true } exit)
            return;

        var exits = InfoService.Stage.StageExit;
        var toll = exits.GetStageExitCosts(exit.ZoneType).ZoneType;
        UpdateAnimator();
        MessageHub.Subscribe<ZoneItemAddedOrRemovedEvent>(change =>
        {
            if (change.ResourceType == toll)
                UpdateAnimator();
        }, this);

        void UpdateAnimator() => Animator.SetBool(StageExitPossible, exits.IsStageExitPossible(exit.ZoneType));
    }

    protected override void OnDestroyed()
    {
        MessageHub.Forget(this);
    }
}
