namespace Pallmere.Game.Story;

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
