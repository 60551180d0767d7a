/*
 * Swaps an animation into a named slot of a character's animator and blends to it for the length
 * of the clip. OnCreated finds the animator and starts the load, OnEnter swaps and blends in,
 * OnExit blends back, and OnClipDestroyed empties the slot. The loaded animation and the
 * replacement flag carry the state between these steps.
 */
namespace Pallmere.Game.Story;

/// <summary>Lets a character play an animation that belongs to the cinematic, until the clip ends.</summary>
[Spare]
public sealed class PlayCustomAnimationAsset : TutorialPlayableAsset<PlayCustomAnimationBehaviour>, IPreloadEntities
{
    public EntityReference TargetReference { get; init; }
    public bool TargetIsPlayerCharacter { get; init; }
    public required AnimationClipAssetReference AnimationClipReference { get; init; }

    /// <summary>The animation for the player's character if it is a man.</summary>
    public AnimationClipAssetReference? AnimationClipReferenceMale { get; init; }
    public float TransitionDuration { get; init; } = 0.5f;

    /// <summary>
    /// The player flag takes precedence over TargetReference.
    /// </summary>
    public EntityId Target => TargetIsPlayerCharacter ? EntityIdConstants.PlayerCharacter : TargetReference;

    public void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) => entitiesToPreload.Add(Target);
}

public sealed class PlayCustomAnimationBehaviour : TutorialPlayableBehaviour<PlayCustomAnimationAsset>
{
    private const string CustomClipName = "customLoop";

    private Animator _animator = null!;
    private AnimationClip? _animationClip;
    private bool _hasReplacedClip;

    public override void OnClipDestroyed()
    {
        // Waits until the clip is destroyed, since the blend out of OnExit still shows the custom
        // animation.
        if (_hasReplacedClip && _animator.IsAlive())
            _animator.ReplaceClip(CustomClipName, null);
    }

    protected internal override void OnCreated()
    {
        if (Clip.Target.IsInvalid)
            throw new InvalidOperationException("No target reference set for PlayCustomAnimationBehaviour");
        _animator = Locator.ObjectOf(Clip.Target).GetInChildren<Animator>()
            ?? throw new InvalidOperationException("No animator found on target.");
        // Only the player's character can get the male animation; if that is null, the common one
        // is loaded.
        var isMale = Clip.TargetIsPlayerCharacter && !Locator.Player.Customization.IsFemale;
        Locator.AssetService.LoadAssetReference<AnimationClip>(
            isMale ? Clip.AnimationClipReferenceMale ?? Clip.AnimationClipReference : Clip.AnimationClipReference, clip =>
                _animationClip = clip);
    }

    protected override void OnEnter()
    {
        // Null means that the load hasn't delivered yet, and the clip then does nothing.
        if (_animationClip == null)
            return;
        if (!_animator.HasClip(CustomClipName))
            throw new InvalidOperationException($"Controller {_animator} does not contain a clip named '{CustomClipName}'");
        // The swap comes before the blend, so the custom state doesn't start with the slot's
        // previous animation.
        _animator.ReplaceClip(CustomClipName, _animationClip);
        _hasReplacedClip = true;
        _animator.CrossFade("Base Layer.Custom", Clip.TransitionDuration);
    }

    protected override void OnExit()
    {
        if (_animationClip != null)
            _animator.CrossFade("Base Layer.Movement Blend", Clip.TransitionDuration);
    }
}
