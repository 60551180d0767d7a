namespace Pallmere.Game.Story;

/// <summary>Shows a text on the hint screen, which must be open.</summary>
public sealed class TimelineLabelAsset : TutorialPlayableAsset<TimelineLabelBehaviour>
{
    /// <summary>The key of the text, or an empty key to remove it.</summary>
    public string Message { get; init; } = "";

    /// <summary>The duration in seconds, or 0 for the default of the hint screen.</summary>
    public float Duration { get; init; }
}

public sealed class TimelineLabelBehaviour : TutorialPlayableBehaviour<TimelineLabelAsset>
{
    protected override void OnEnter() =>
        MessageHub.Publish(new HintChangedEvent(Clip.Message == "" ? "" : Loca.GetText(Clip.Message), Clip.Duration));
}
