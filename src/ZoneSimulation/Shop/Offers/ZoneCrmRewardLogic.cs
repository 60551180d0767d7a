namespace Modules.ZoneSimulation.Logic;

/// <summary>A campaign's reward, kept until the player collects it. A second one replaces the first, as on the server.</summary>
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

        // What nobody takes now must not hold back the rest, and waits for another day.
        var rewards = pending.Rewards.Rewards.ToLookup(Locator.ItemLogic.IsGrantable);
        List<ZoneIntData> granted = [.. rewards[true]];
        if (granted.Count == 0)
            throw Refusal("Nothing of the crm reward can be granted now");

        GrantAll(granted);
        Publish(new ZoneCrmRewardCollectedEvent(granted));
        pending.Rewards = rewards.Contains(false) ? new() { Rewards = [.. rewards[false]] } : default;
    }
}
