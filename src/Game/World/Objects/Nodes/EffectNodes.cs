/*
 * Lets a chart produce an effect at one point of its flow. BaseActionStateChart calls Act on
 * entering its state and moves straight on to success, which is how PlayVFXStateChart publishes
 * its visual effect. TriggerSoundStateChart plays its sound in the initial state instead and takes
 * over the result of its child.
 */
namespace Pallmere.Game.World;

/// <summary>Performs a single action and succeeds.</summary>
public abstract class BaseActionStateChart(string stateName) : BaseStateChart
{
    /// <summary>
    /// Has no way to report a failure through a result: the node succeeds even if nothing was done.
    /// </summary>
    protected abstract void Act();

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var act = editor.State(stateName);
        init.Transition().Target(act);
        act.Entry(Act);
        act.Transition().Target(success);
    }
}

public sealed class PlayVFXStateChart() : BaseActionStateChart("PlayVFXState")
{
    /// <summary>
    /// Must be set explicitly, but may be null, which Act handles.
    /// </summary>
    public required VisualEffectDefinition? VisualEffectDefinition { get; init; }

    public Vector3 PositionOffset { get; init; }

    public Vector3 RotationOffset { get; init; }

    protected override void Act()
    {
        // A missing definition is only logged, and the chart goes on to success.
        if (VisualEffectDefinition is not { } effect)
        {
            PallmereCoreLogger.Error($"No VFX Definition Set in {nameof(PlayVFXStateChart)}");
        }
        else
        {
            MessageHub.Publish(
                new VisualEffectEvent(effect, effect.ParticleEffectPrefab, Transform, PositionOffset, RotationOffset, 1, 0, false));
        }
    }
}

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
        // Nothing waits for the sound to end, so the child can start while it is still playing.
        init.Entry(PlaySound);
        init.Transition().Target(editor.State("TriggeredAudioState").NestWithResult(SoundTriggeredStateChart, success, fail));
    }

    private void PlaySound()
    {
        // Having no sound is allowed and not logged; the child runs all the same.
        if (AudioToPlay == null)
            return;
        if (PlayAsMusic)
            AudioService.PlayMusic(AudioToPlay, 0, AudioBlendMode.CrossFade);
        else
            AudioService.PlayAudio(AudioToPlay, 0, AudioChannel.Effects);
    }
}
