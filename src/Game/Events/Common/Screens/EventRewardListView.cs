namespace Pallmere.Game.Events;

/// <summary>What an event pays, under a heading. It hides when that is nothing.</summary>
public sealed class EventRewardListView : Component
{
    [UiRef] public UiPooledItemsHandler Rewards = null!;

    public void Show(IReadOnlyCollection<ZoneIntData> rewards)
    {
        SceneObject.ActiveSelf = rewards.Count > 0;
        Rewards.Show(rewards, static (RewardImageWithTooltip item, ZoneIntData reward) => item.Set(reward));
    }
}
