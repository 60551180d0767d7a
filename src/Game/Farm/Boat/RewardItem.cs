namespace Pallmere.Game.Farm;

public sealed class RewardItem : Component
{
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public Label Amount = null!;

    public static void ShowAll(RewardItem[] views, IReadOnlyList<ZoneIntData> rewards) =>
        views.ShowEach(rewards, static (view, reward) => view.SetData(reward.ZoneType, reward.Value));

    public void SetData(Key icon, int amount)
    {
        Icon.ZoneType = icon;
        Amount.Text = StringViewFormatter.IntToStringSeparator(amount);
    }
}
