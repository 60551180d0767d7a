namespace Pallmere.Game.Events;

/// <summary>Lists what an event pays, with a heading. It is hidden if there is nothing.</summary>
public sealed class EventRewardListView : Component
{
    [UiRef] public UiPooledItemsHandler Rewards = null!;

    public void Show(IReadOnlyCollection<ZoneIntData> rewards)
    {
        SceneObject.ActiveSelf = rewards.Count > 0;
        Rewards.Show(rewards, static (RewardImageWithTooltip item, ZoneIntData reward) => item.Set(reward));
    }
}
