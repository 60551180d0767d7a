namespace Pallmere.Game.People;

/// <summary>
/// Shows the number of cards until one of a certain rarity is guaranteed. It is hidden for packs without such a guarantee.
/// </summary>
public sealed class PityCounterView : CharacterWidget
{
    [UiRef] public Label RemainingText = null!;
    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;

    public void Show(Key pityType, Key rarity)
    {
        var hard = pityType == Key.None ? 0 : Player.PitySystemInfo.GetHardPity(pityType, rarity);
        SceneObject.ActiveSelf = hard > 0;
        if (hard <= 0)
            return;

        var counter = Player.PitySystemInfo.GetPityCounter(pityType, rarity);
        ProgressBar.SetPercentageInstantly((float)counter / hard);
        RemainingText.Text = $"{Math.Max(0, hard - counter)}";
    }
}
