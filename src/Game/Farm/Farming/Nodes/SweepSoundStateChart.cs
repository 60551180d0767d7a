namespace Pallmere.Game.Farm;

/// <summary>Plays a note that becomes higher with each object of a sweep.</summary>
public sealed class SweepSoundStateChart() : BaseActionStateChart("SweepSoundState")
{
    [Install] public CropFarmingState CropFarmingState = null!;
    [Install] public IAudioService AudioService = null!;

    /// <summary>The notes, beginning with the lowest.</summary>
    public required IReadOnlyList<AudioContainer> Notes { get; init; }

    // The notes don't use the effects channel, on which each would interrupt the one before.
    protected override void Act() =>
        AudioService.PlayAudio(Notes[Math.Clamp(CropFarmingState.Streak - 1, 0, Notes.Count - 1)], 0, AudioChannel.HighPriority);
}
