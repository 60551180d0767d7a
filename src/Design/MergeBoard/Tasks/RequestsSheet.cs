using static Pallmere.Design.Chains;

namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key CrockeryTasks = NewKey(), FlowerTasks = NewKey(), NeedleworkTasks = NewKey();
    public static readonly Key ToolChestTasks = NewKey(), BeaconTasks = NewKey(), TeaSetTasks = NewKey(), WreathTasks = NewKey(), FlagTasks = NewKey();
}

/// <summary>
/// Tasks for the later producers. They appear whenever the player merges an item of the chain's second tier, so that no task needs items
/// that aren't available yet.
/// </summary>
internal sealed class RequestsSheet : ISheet
{
    public void Write()
    {
        Tasks(CrockeryTasks, whenOwned: Crockery[2],
            TaskOf([Crockery[3], Crockery[2]]), TaskOf([Crockery[4], Lights[3]]), TaskOf([Crockery[5]], 1 * BoxKey[1].Key));
        Tasks(FlowerTasks, whenOwned: Flowers[2], TaskOf([Flowers[3], Lights[3]]), TaskOf([Flowers[4]], 1 * LockedBox[1].Key));
        Tasks(NeedleworkTasks, whenOwned: Needlework[2],
            TaskOf([Needlework[3], Tools[4]]), TaskOf([Needlework[5], Lights[4]]), TaskOf([Needlework[6]], 1 * Parcel[1].Key));

        // Without a task for them, items that can't be merged further would fill the board for ever. The task only gives half the usual
        // reward, because it would otherwise be better than all others.
        foreach (var (tasks, chain) in new[]
        {
            (ToolChestTasks, Tools), (BeaconTasks, Lights), (TeaSetTasks, Crockery), (WreathTasks, Flowers), (FlagTasks, Needlework),
        })
        {
            var last = chain[chain.Tiers];
            Tasks(tasks, whenOwned: last, new ZoneMergeTwoTaskItem
            {
                Requirements = [1 * last.Key], Rewards = [3 * Energy, .. Economy.TaskReward(last.Effort / 2)],
            });
        }
    }
}
