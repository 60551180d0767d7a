/*
 * Pairs of timeline clips, each an asset with settings and a behaviour that reads them through
 * Clip, which animate characters, start another sequence or fade an object. Where a clip needs its
 * target early, OnCreated finds or checks it and throws if the setup is wrong; OnEnter then
 * produces the visible effect. The animation clips also react in OnExit, while the sequence and
 * the fade are left to run on. Assets that point at an entity add it to the preload set.
 */
namespace Pallmere.Game.Story;

/// <summary>Lets a character play an animation that belongs to the cinematic, until the clip ends.</summary>
public sealed class PlayCustomAnimationAsset : TutorialPlayableAsset<PlayCustomAnimationBehaviour>, IPreloadEntities
{
    public EntityReference TargetReference { get; init; }
    public bool TargetIsPlayerCharacter { get; init; }
    public required AnimationClipAssetReference AnimationClipReference { get; init; }

    /// <summary>The animation for the player's character if it is a man.</summary>
    public AnimationClipAssetReference? AnimationClipReferenceMale { get; init; }
    public float TransitionDuration { get; init; } = 0.5f;

    /// <summary>
    /// The player flag wins, so a TargetReference set beside it is ignored.
    /// </summary>
    public EntityId Target => TargetIsPlayerCharacter ? EntityIdConstants.PlayerCharacter : TargetReference;

    public void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) => entitiesToPreload.Add(Target);
}

public sealed class PlayCustomAnimationBehaviour : TutorialPlayableBehaviour<PlayCustomAnimationAsset>
{
    /// <summary>
    /// The animator's controller must already contain a clip of this name, because the cinematic's
    /// animation is put in its place.
    /// </summary>
    private const string CustomClipName = "customLoop";

    private Animator _animator = null!;
    /// <summary>
    /// Null until the load that OnCreated starts has called back.
    /// </summary>
    private AnimationClip? _animationClip;
    /// <summary>
    /// Set only after OnEnter has replaced the clip, so that cleanup leaves an untouched animator
    /// alone.
    /// </summary>
    private bool _hasReplacedClip;

    public override void OnClipDestroyed()
    {
        // The replacement is undone here and not in OnExit, because the blend that OnExit starts
        // still needs the custom animation. The flag is tested first, as _animator is unassigned
        // if OnCreated threw.
        if (_hasReplacedClip && _animator.IsAlive())
            _animator.ReplaceClip(CustomClipName, null);
    }

    protected internal override void OnCreated()
    {
        if (Clip.Target.IsInvalid)
            throw new InvalidOperationException("No target reference set for PlayCustomAnimationBehaviour");
        _animator = Locator.ObjectOf(Clip.Target).GetInChildren<Animator>()
            ?? throw new InvalidOperationException("No animator found on target.");
        // True only for the player's character, so another target gets the common animation even
        // if a male one is set. A male player without a male animation falls back to the common
        // one too.
        var isMale = Clip.TargetIsPlayerCharacter && !Locator.Player.Customization.IsFemale;
        Locator.AssetService.LoadAssetReference<AnimationClip>(
            isMale ? Clip.AnimationClipReferenceMale ?? Clip.AnimationClipReference : Clip.AnimationClipReference, clip =>
                _animationClip = clip);
    }

    protected override void OnEnter()
    {
        // If the animation isn't loaded by now, the clip passes without it and the character keeps
        // its current state.
        if (_animationClip == null)
            return;
        // Checked before the replacement, so a failure leaves _hasReplacedClip false.
        if (!_animator.HasClip(CustomClipName))
            throw new InvalidOperationException($"Controller {_animator} does not contain a clip named '{CustomClipName}'");
        _animator.ReplaceClip(CustomClipName, _animationClip);
        _hasReplacedClip = true;
        _animator.CrossFade("Base Layer.Custom", Clip.TransitionDuration);
    }

    protected override void OnExit()
    {
        // Without a loaded animation there is nothing to blend back from.
        if (_animationClip != null)
            _animator.CrossFade("Base Layer.Movement Blend", Clip.TransitionDuration);
    }
}

public sealed class TriggerAnimationOnAnimatorAsset : TutorialPlayableAsset<TriggerAnimationOnAnimatorBehaviour>, IPreloadEntities
{
    public required string AnimationTrigger { get; init; }
    public bool TargetIsPlayerCharacter { get; init; }
    public EntityReference Reference { get; init; }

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
                "A 'TriggerAnimationOnAnimatorAsset' is not setup correctly. Either specify the player or a GUID reference as target");
        }
    }

    protected override void OnEnter()
    {
        // Looked up on entry, whereas OnCreated checks only that a target is set, so a missing
        // Animator shows up when the clip starts.
        _animator = Locator.ObjectOf(Clip.Target).GetInChildren<Animator>() ?? throw new InvalidOperationException(
            $"An referenced object does not have an Animator component attached. Cannot trigger '{Clip.AnimationTrigger}' State");
        _animator.SetTrigger(Clip.AnimationTrigger);
    }

    /// <summary>
    /// Clears a trigger that no transition has consumed yet, which could otherwise fire after the
    /// clip. The animator is null if OnEnter never found one.
    /// </summary>
    protected override void OnExit() => _animator?.ResetTrigger(Animator.HashOf(Clip.AnimationTrigger));
}

/// <summary>Starts the sequence of another object, which then plays in real time.</summary>
public sealed class TriggerTimelineAsset : TutorialPlayableAsset<TriggerTimelineBehaviour>
{
    public required string DirectorName { get; init; }
}

public sealed class TriggerTimelineBehaviour : TutorialPlayableBehaviour<TriggerTimelineAsset>
{
    private SequencePlayer _director = null!;

    /// <summary>
    /// A missing object and an object without a SequencePlayer end in the same exception, so the
    /// named object must be in a loaded scene when the clip is created.
    /// </summary>
    protected internal override void OnCreated() => _director = LoadedScenes.Find(Clip.DirectorName)?.Get<SequencePlayer>()
        ?? throw new InvalidOperationException($"Director {Clip.DirectorName} not found");

    protected override void OnEnter() => _director.Play();
}

public sealed class TutorialFadeObjectAsset : TutorialPlayableAsset<TutorialFadeObjectBehaviour>, IPreloadEntities
{
    public required EntityReference EntityId { get; init; }
    public float Opacity { get; init; } = 1;
    public float Duration { get; init; }

    public void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) => entitiesToPreload.Add(EntityId);
}

public sealed class TutorialFadeObjectBehaviour : TutorialPlayableBehaviour<TutorialFadeObjectAsset>
{
    /// <summary>
    /// An object without a FadeObjectView is skipped silently. Nothing restores the opacity when
    /// the clip ends.
    /// </summary>
    protected override void OnEnter() =>
        Locator.ObjectOf(Clip.EntityId).GetInChildren<FadeObjectView>()?.FadeOpacityTo(Clip.Opacity, Clip.Duration);
}
