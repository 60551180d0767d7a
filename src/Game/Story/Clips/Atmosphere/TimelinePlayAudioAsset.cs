/*
 * Plays a sound once on entry, with the container, delay and channel of the clip. There is no exit
 * step, so the end of the clip doesn't cut the sound off.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class TimelinePlayAudioAsset : TutorialPlayableAsset<TimelinePlayAudioBehaviour>
{
    public required AudioContainer AudioContainer { get; init; }
    public float Delay { get; init; }
    public AudioChannel AudioChannel { get; init; } = AudioChannel.Effects;
}

public sealed class TimelinePlayAudioBehaviour : TutorialPlayableBehaviour<TimelinePlayAudioAsset>
{
    protected override void OnEnter() => Locator.AudioService.PlayAudio(Clip.AudioContainer, Clip.Delay, Clip.AudioChannel);
}
