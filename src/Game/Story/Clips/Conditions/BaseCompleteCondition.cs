namespace Pallmere.Game.Story;

/// <summary>A condition for which a checkpoint waits. Each playback has its own copy, which is checked once per frame.</summary>
public abstract class BaseCompleteCondition
{
    public bool IsInitialized { get; private set; }

    protected TutorialServiceLocator Locator { get; private set; } = null!;

    public void Init(TutorialServiceLocator locator)
    {
        if (IsInitialized)
            throw new InvalidOperationException($"Tutorial condition lifecycle violation. Can not Init condition twice {GetType().Name}");
        IsInitialized = true;
        Locator = locator;
        InitCondition();
    }

    /// <summary>Ends all subscriptions that the condition has made in its own name.</summary>
    public void Uninit()
    {
        if (!IsInitialized)
            throw new InvalidOperationException($"Tutorial condition lifecycle violation. Can not Uninit condition twice {GetType().Name}");
        IsInitialized = false;
        Locator.MessageHub.UnsubscribeAll(this);
        UninitCondition();
    }

    public abstract bool IsCompleted();

    public virtual BaseCompleteCondition Copy() => (BaseCompleteCondition)MemberwiseClone();

    protected virtual void InitCondition() { }

    protected virtual void UninitCondition() { }
}
