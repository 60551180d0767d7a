/*
 * Starts the sound in the entry action of the initial state, then moves to a state that nests the
 * child, whose result becomes the node's own.
 */
namespace Pallmere.Game.World;

/// <summary>Starts a sound whenever it is entered, then runs its child.</summary>
public sealed class TriggerSoundStateChart : BaseStateChart
{
    [Install] public IAudioService AudioService = null!;

    public required BaseStateChart SoundTriggeredStateChart { get; init; }

    public required AudioContainer? AudioToPlay { get; init; }

    public bool PlayAsMusic { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        // The entry action only starts the sound, so the child doesn't wait for it to end.
        init.Entry(PlaySound);
        init.Transition().Target(editor.State("TriggeredAudioState").NestWithResult(SoundTriggeredStateChart, success, fail));
    }

    private void PlaySound()
    {
        // A missing sound is allowed here: it is skipped without an error and the child still
        // runs.
        if (AudioToPlay == null)
            return;
        if (PlayAsMusic)
            AudioService.PlayMusic(AudioToPlay, 0, AudioBlendMode.CrossFade);
        else
            AudioService.PlayAudio(AudioToPlay, 0, AudioChannel.Effects);
    }
}
