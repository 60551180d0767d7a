/*
 * Shows the count of claimable challenges on the stage's HUD widget, and an advance when a removed
 * world object belongs to an unclaimed challenge.
 */
namespace Pallmere.Game.Story;

public sealed class StageChallengeHUD : StageProgressHud
{
    private IZoneStageChallengeInfo Challenges => InfoService.Stage.StageChallenge;

    protected override void OnOpenedView() => MessageHub.Subscribe<WorldObjectRemovedEvent>(OnRemoved, this);

    protected override void UpdateProgress()
    {
        var all = Challenges.GetChallengesInfo();
        var isFinalClaimed = Challenges.IsFinalRewardClaimed();
        // Once the final reward is claimed, open challenge rewards no longer notify.
        var notifies = !isFinalClaimed && all.Exists(static challenge => challenge is { IsClaimed: false, IsClaimable: true });
        Widget.ShowCount(Challenges.GetClaimableChallengeCount(all), all.Count, isFinalClaimed, notifies);
    }

    private void OnRemoved(WorldObjectRemovedEvent removed)
    {
        UpdateProgress();
        var key = Challenges.GetChallengeFromRemovedWorldObject(removed.ZoneType);
        // Key.None means that the object counts towards no challenge, so only the totals were
        // refreshed.
        if (key != Key.None && !Challenges.IsChallengeClaimed(key))
            Widget.ShowAdvance(key, Challenges.GetCollectedItemCount(key), Challenges.GetTotalItemCount(key));
    }
}
