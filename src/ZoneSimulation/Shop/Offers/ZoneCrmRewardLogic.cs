namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The reward of a campaign, which is kept until the player collects it. As on the server, a second reward replaces the first.
/// </summary>
public sealed class ZoneCrmRewardLogic(IZoneLocator locator, ICrmRewardDataResolver pending) : ZoneLogic(locator), IZoneCrmRewardLogic
{
    public bool HasRewardData() => pending.Rewards.Rewards is [_, ..];

    public void StoreRewardData(List<ZoneIntData> rewards)
    {
        pending.Rewards = new() { Rewards = rewards };
        Publish(new ZoneCrmRewardAvailableEvent());
    }

    public void CollectRewards()
    {
        if (!HasRewardData())
            throw Refusal("There is no crm reward data!");

        // Items that can't be granted now must not prevent the others, and stay until another day.
        var rewards = pending.Rewards.Rewards.ToLookup(Locator.ItemLogic.IsGrantable);
        List<ZoneIntData> granted = [.. rewards[true]];
        if (granted.Count == 0)
            throw Refusal("Nothing of the crm reward can be granted now");

        GrantAll(granted);
        Publish(new ZoneCrmRewardCollectedEvent(granted));
        pending.Rewards = rewards.Contains(false) ? new() { Rewards = [.. rewards[false]] } : default;
    }
}
