namespace Pallmere.Game.Hud;

/// <summary>Leads to the sticker album, with a badge while a sticker's reward waits there.</summary>
public sealed class HudCollectionsButtonView : HudCardCollectionButtonView
{
    [UiRef] public BadgeView RewardAvailableBadge = null!;

    protected override void ShowButton()
    {
        base.ShowButton();
        RewardAvailableBadge.Show(InfoService.Player.MergeTwoCollectionsInfo.HasUncollectedRewards());
    }
}
