namespace Pallmere.Game.Ui;

/// <summary>Shows several rewards beside each other, each with its tooltip.</summary>
public sealed class RewardRowView : Component
{
    [UiRef(Own = true)] public UiPooledItemsHandler Pool = null!;

    public void Show(IEnumerable<ZoneIntData> rewards, string amountPrefix = "") =>
        Pool.Show(rewards, (RewardImageWithTooltip item, ZoneIntData reward) => item.Set(reward, amountPrefix));
}
