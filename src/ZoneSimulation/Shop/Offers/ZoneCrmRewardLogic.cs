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

        var rewards = pending.Rewards.Rewards;
        GrantAll(rewards);
        Publish(new ZoneCrmRewardCollectedEvent(rewards));
        pending.Rewards = default;
    }
}
