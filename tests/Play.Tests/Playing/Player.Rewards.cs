namespace Pallmere.Play.Tests;

public sealed partial class Player
{
    /// <summary>The icons that are on their way to a counter or into the barn.</summary>
    public static IEnumerable<MovingItemResource> GoodsInFlight =>
        LoadedScenes.FindAll<MovingItemResource>().Where(static icon => icon.IsRunning);

    /// <summary>Waits for the reward screen and claims its cards when all of them are visible.</summary>
    public IEnumerator ClaimRewards()
    {
        yield return UntilOpen<RewardScreenView>();
        // Otherwise the key would close the tooltip of a reward.
        Robot.Move(1, 1);
        yield return Wait(2);
        yield return Escape();
        yield return UntilClosed<RewardScreenView>();
        yield return Wait(0.3f);
    }
}
