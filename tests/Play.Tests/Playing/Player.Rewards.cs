namespace Pallmere.Play.Tests;

public sealed partial class Player
{
    /// <summary>Waits for the reward screen, lets its cards come, and takes them.</summary>
    public IEnumerator ClaimRewards()
    {
        yield return UntilOpen<RewardScreenView>();
        // A reward's tooltip would take the key.
        Robot.Move(1, 1);
        yield return Wait(2);
        yield return Escape();
        yield return UntilClosed<RewardScreenView>();
        yield return Wait(0.3f);
    }
}
