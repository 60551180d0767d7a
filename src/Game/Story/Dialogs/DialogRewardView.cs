namespace Pallmere.Game.Story;

/// <summary>Shows the rewards at the end of a completed quest's dialog.</summary>
public sealed class DialogRewardView : Component
{
    [UiRef] public ImageWithNumber[] Rewards = [];

    public void Set(List<ZoneIntData> rewards) => Rewards.ShowEach(rewards, static (image, reward) => image.Set(reward));
}
