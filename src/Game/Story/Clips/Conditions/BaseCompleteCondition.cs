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

/// <summary>A condition that is met when something happens while its checkpoint waits.</summary>
public abstract class ListeningCondition : BaseCompleteCondition
{
    protected bool IsDone { get; set; }

    public override bool IsCompleted() => IsDone;

    protected sealed override void InitCondition()
    {
        IsDone = false;
        Listen();
    }

    protected abstract void Listen();
}

/// <summary>A condition that is met as long as the function returns true.</summary>
public class StateCondition(Func<TutorialServiceLocator, bool> holds) : BaseCompleteCondition
{
    public override bool IsCompleted() => holds(Locator);
}

/// <summary>A condition that is met when all, any or none of its parts are met.</summary>
public sealed class CombinedCondition : BaseCompleteCondition
{
    private readonly BaseCompleteCondition[] _parts;
    private readonly int _least;
    private readonly int _most;

    private CombinedCondition(BaseCompleteCondition[] parts, int least, int most) => (_parts, _least, _most) = (parts, least, most);

    public static CombinedCondition All(params BaseCompleteCondition[] parts) => new(parts, parts.Length, parts.Length);

    public static CombinedCondition Any(params BaseCompleteCondition[] parts) => new(parts, 1, parts.Length);

    public static CombinedCondition Not(BaseCompleteCondition part) => new([part], 0, 0);

    public override bool IsCompleted()
    {
        var count = 0;
        foreach (var part in _parts)
            count += part.IsCompleted() ? 1 : 0;
        return count >= _least && count <= _most;
    }

    public override BaseCompleteCondition Copy() =>
        new CombinedCondition(Array.ConvertAll(_parts, static part => part.Copy()), _least, _most);

    protected override void InitCondition() => Array.ForEach(_parts, part => part.Init(Locator));

    protected override void UninitCondition()
    {
        foreach (var part in _parts.Where(static part => part.IsInitialized))
            part.Uninit();
    }
}
