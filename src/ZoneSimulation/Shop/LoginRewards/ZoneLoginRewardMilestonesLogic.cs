/*
 * Counts progress on the login calendar and turns it into milestone rewards that the player claims
 * one at a time. AddProgress raises the count by one and adds newly reached milestones to the
 * unclaimed list. ClaimMilestoneReward pays one of them and takes it off that list. Both work on
 * the state in track.LoginRewardMilestones and publish the same event when the progress changes.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Milestones for claimed days of the calendar. They start again when all of them were reached and claimed.</summary>
public sealed class ZoneLoginRewardMilestonesLogic(IZoneLocator locator, ILoginRewardMilestonesDataResolver track)
    : ZoneLogic(locator), IZoneLoginRewardMilestonesLogic
{
    public List<ZoneLoginRewardMilestoneEntryConfig> GetAllMilestones() => Design.LoginRewardMilestoneConfig.Entries ?? [];

    public List<EntityId> GetUnclaimedMilestones() => track.LoginRewardMilestones.UnclaimedMilestones ?? [];

    public int GetCurrentProgress() => track.LoginRewardMilestones.Progress;

    public void AddProgress()
    {
        var state = track.LoginRewardMilestones;
        var reached = RewardSteps.FindNewlyReached(GetSortedMilestones(), Requirement, state.LastUnlockedReward, state.Progress + 1);
        // LastUnlockedReward keeps its old value when this step reaches no milestone, so the next
        // search still starts from the right place.
        track.LoginRewardMilestones = new()
        {
            Progress = state.Progress + 1,
            UnclaimedMilestones = [.. GetUnclaimedMilestones(), .. reached],
            LastUnlockedReward = reached.LastOrDefault(state.LastUnlockedReward),
        };

        Publish(new ZoneLoginRewardMilestoneProgressChangedEvent());
    }

    public void ClaimMilestoneReward(EntityId milestoneId)
    {
        var unclaimed = GetUnclaimedMilestones();
        if (!unclaimed.Contains(milestoneId))
            throw Refusal($"Cannot find unclaimed login reward milestone with id {milestoneId}");

        // A milestone that no longer exists in the design pays nothing, but must not block the others.
        GrantAll(GetAllMilestones().Find(step => step.EntityId == milestoneId).Rewards ?? []);
        // Removed only after the grant, so a grant that throws leaves the milestone claimable.
        unclaimed.Remove(milestoneId);

        // With milestones at 3 and 7, the track restarts at 0 once progress is at least 7 and both
        // are claimed. Progress beyond 7 is dropped.
        if (unclaimed.Count == 0 && GetCurrentProgress() >= GetSortedMilestones().GetLast().ProgressRequirement)
        {
            track.LoginRewardMilestones = new() { UnclaimedMilestones = unclaimed };
            Publish(new ZoneLoginRewardMilestoneProgressChangedEvent());
        }
    }

    private static int Requirement(ZoneLoginRewardMilestoneEntryConfig step) => step.ProgressRequirement;

    /// <summary>
    /// ClaimMilestoneReward takes the last entry as the highest requirement, so it depends on this
    /// order.
    /// </summary>
    private List<ZoneLoginRewardMilestoneEntryConfig> GetSortedMilestones()
    {
        var milestones = GetAllMilestones();
        RewardSteps.Sort(milestones, Requirement);
        return milestones;
    }
}
