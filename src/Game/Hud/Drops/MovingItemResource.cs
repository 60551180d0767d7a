/*
 * Moves one flying icon by running several step sequences side by side. SetResource has to come
 * before Play, because Play registers the current type and category with ItemManager and
 * StopAnimation removes the same pair. On each tick UpdateAnimation adds up the moves of the
 * sequences and calls StopAnimation once none has steps left. Disabling the component or the end
 * of the no-target animation leads there too, and OnAnimationStopped then tells the owner.
 */
namespace Pallmere.Game.Hud;

/// <summary>One flying icon. Its sequences run at the same time, and their movements are added up.</summary>
public sealed class MovingItemResource : Component
{
    [Install] public ITickProvider TickProvider = null!;

    [UiRef] public ZoneTypeImage Image = null!;

    [UiRef] private readonly ItemAnimationSequence[] _parallelSequences = [];
    [UiRef(Optional = true)] private readonly SimpleUiAnimation? _noTargetFoundAnimation = null;
    private bool _started;

    public ZoneTypeNames.Group Category { get; private set; }

    public Key SubGroup { get; private set; }

    /// <summary>The amount by which its counter rises when it lands.</summary>
    public int Amount { get; private set; }

    public Action<MovingItemResource>? OnAnimationStopped { get; set; }

    public void SetResource(Key resource, ZoneTypeNames.Group group, int amount)
    {
        SubGroup = resource;
        Category = group;
        Amount = amount;
        Image.SetZoneTypeAndCategory(resource, AssetCategory.Icon);
    }

    public ItemAnimation? GetAnimation(int sequenceIdx, int stepIdx) =>
        _parallelSequences.ElementAtOrDefault(sequenceIdx)?.GetItemAnimation(stepIdx);

    public TargetItemBase? FindTarget() => ItemManager.FindTarget(Category, SubGroup);

    public void Play()
    {
        if (_started)
        {
            CoreLogger.Warning("Trying to start a MovingItemBase that is already started!");
            return;
        }

        _started = true;
        ItemManager.RegisterResource(Category, SubGroup);
        foreach (var sequence in _parallelSequences)
        {
            sequence.StartAnimation(this);
            // If starting a sequence has stopped this icon, going on would start further sequences
            // and subscribe a tick for an icon that has already been released.
            if (!_started)
                return;
        }

        TickProvider.Subscribe(UpdateAnimation, SubscriptionOrigin.Zone);
    }

    public void StopAnimation()
    {
        if (!_started)
            return;
        // Cleared first, so that a nested call, such as OnDisabled when the owner switches the
        // icon off, returns at the check above.
        _started = false;
        _noTargetFoundAnimation?.OnAnimationFinished = null;
        _noTargetFoundAnimation?.Stop(reset: true);
        ItemManager.UnregisterResource(Category, SubGroup);
        foreach (var sequence in _parallelSequences)
            sequence.StopAnimation();
        TickProvider.Unsubscribe(UpdateAnimation);
        // Comes last, because the owner may return the icon to a pool here, and its registration
        // and tick must be gone by then.
        OnAnimationStopped?.Invoke(this);
    }

    public void PlayNoTargetAnimationAndDestroy()
    {
        if (_noTargetFoundAnimation == null)
        {
            StopAnimation();
            return;
        }

        // The tick keeps running meanwhile, so the icon stops when either this animation or the
        // last sequence ends, whichever is first.
        _noTargetFoundAnimation.OnAnimationFinished = StopAnimation;
        _noTargetFoundAnimation.Play(backwards: false);
    }

    protected override void OnDisabled() => StopAnimation();

    private void UpdateAnimation(float deltaTime)
    {
        var isRunning = false;
        var move = Vector2.Zero;
        foreach (var sequence in _parallelSequences)
        {
            move += sequence.EvaluateAnimation(deltaTime, this);
            // Read after the evaluation, because that call may have moved on to the next step or
            // past the last one.
            isRunning |= sequence.HasStepsLeft;
        }

        Transform.LocalPosition += new Vector3(move, 0);
        if (!isRunning)
            StopAnimation();
    }
}
