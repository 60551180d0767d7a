/*
 * Sets a trigger on the target's animator when the clip starts and clears it when the clip ends.
 * The target is checked on creation, but its Animator is searched for only on entry.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class TriggerAnimationOnAnimatorAsset : TutorialPlayableAsset<TriggerAnimationOnAnimatorBehaviour>, IPreloadEntities
{
    public required string AnimationTrigger { get; init; }
    public bool TargetIsPlayerCharacter { get; init; }
    public EntityReference Reference { get; init; }

    /// <summary>
    /// The player flag takes precedence over Reference.
    /// </summary>
    public EntityId Target => TargetIsPlayerCharacter ? EntityIdConstants.PlayerCharacter : Reference;

    public void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) => entitiesToPreload.Add(Target);
}

public sealed class TriggerAnimationOnAnimatorBehaviour : TutorialPlayableBehaviour<TriggerAnimationOnAnimatorAsset>
{
    private Animator? _animator;

    protected internal override void OnCreated()
    {
        if (Clip.Target.IsInvalid)
        {
            throw new InvalidOperationException(
                $"A '{Clip.GetType().Name}' is not setup correctly. Either specify the player or a GUID reference as target");
        }
    }

    protected override void OnEnter()
    {
        // Children are searched too, so the Animator may sit below the entity's own object.
        _animator = Locator.ObjectOf(Clip.Target).GetInChildren<Animator>() ?? throw new InvalidOperationException(
            $"An referenced object does not have an Animator component attached. Cannot trigger '{Clip.AnimationTrigger}' State");
        _animator.SetTrigger(Clip.AnimationTrigger);
    }

    /// <summary>
    /// A trigger stays set until a transition consumes it, so a leftover one is cleared here.
    /// </summary>
    protected override void OnExit() => _animator?.ResetTrigger(Animator.HashOf(Clip.AnimationTrigger));
}
