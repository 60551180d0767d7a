/*
 * Finds a SequencePlayer by its object's name on creation and plays it on entry. A wrong name
 * therefore fails before the clip starts. There is no exit step, so the sequence isn't stopped
 * with the clip.
 */
namespace Pallmere.Game.Story;

/// <summary>Starts the sequence of another object, which then plays in real time.</summary>
[Spare]
public sealed class TriggerTimelineAsset : TutorialPlayableAsset<TriggerTimelineBehaviour>
{
    public required string DirectorName { get; init; }
}

public sealed class TriggerTimelineBehaviour : TutorialPlayableBehaviour<TriggerTimelineAsset>
{
    private SequencePlayer _director = null!;

    protected internal override void OnCreated() => _director = LoadedScenes.Find(Clip.DirectorName)?.Get<SequencePlayer>()
        ?? throw new InvalidOperationException($"Director {Clip.DirectorName} not found");

    protected override void OnEnter() => _director.Play();
}
