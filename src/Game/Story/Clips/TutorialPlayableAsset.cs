namespace Pallmere.Game.Story;

/// <summary>The settings of a clip. The same object can't be used by two timelines at once.</summary>
public abstract class TutorialPlayableAsset : ClipAsset
{
    public string DebugName { get; set; } = "";

    public TutorialTimeline Timeline { get; set; } = null!;

    public TutorialServiceLocator Locator { get; set; } = null!;

    /// <summary>The duration of a clip is one step.</summary>
    public override double NaturalDuration => 1;
}

/// <inheritdoc/>
public abstract class TutorialPlayableAsset<TBehaviour> : TutorialPlayableAsset where TBehaviour : TutorialPlayableBehaviour, new()
{
    public sealed override ClipBehaviour CreateClipBehaviour(SequencePlayer player)
    {
        var behaviour = new TBehaviour { Asset = this };
        behaviour.OnCreated();
        return behaviour;
    }
}
