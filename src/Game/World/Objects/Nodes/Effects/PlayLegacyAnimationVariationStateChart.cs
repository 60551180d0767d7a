namespace Pallmere.Game.World;

/// <summary>Plays a clip that has another name on each model.</summary>
public sealed class PlayLegacyAnimationVariationStateChart : BaseLegacyAnimationStateChart
{
    /// <summary>The text that the clip's name must contain.</summary>
    public required string Filter { get; init; }

    protected override void PlayAnimation(IStateChartDoActivity activity)
    {
        if (Filter == "")
            PallmereCoreLogger.Error($"No Animation Filter Set in {nameof(PlayLegacyAnimationVariationStateChart)}");
        PlayFirst(clip => Filter != "" && clip.Name.Contains(Filter), activity);
    }
}
